namespace InGame.Effect;

/// <summary>The sentry's ray. Asked to stop softly it pales where it is, and goes on following its ends meanwhile.</summary>
public sealed class SnipingLaser(params SpriteView[] spriteRenderers) : Effect
{
    private readonly SpriteView[] _spriteRenderers = spriteRenderers;

    private Tween? _fade;

    public override async Task SmoothStopAsync(bool detachParent = false)
    {
        _fade ??= Tween.Run(SecondsToFade, share => SetOpacity(1f - share), Transform).With(Ease.Linear);
        await Wait.Seconds(SecondsToFade, UseToken).Quietly();
    }

    protected override void OnInitializeInPool()
    {
        base.OnInitializeInPool();
        SetOpacity(1f);
    }

    protected override void OnReleaseInPool()
    {
        base.OnReleaseInPool();
        _fade?.Kill();
        _fade = null;
    }

    private void SetOpacity(float opacity)
    {
        foreach (var sprite in _spriteRenderers)
            sprite.Color = sprite.Color with { A = opacity };
    }
}
