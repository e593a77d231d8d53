namespace InGame.Effect;

/// <summary>A skull on its way into the eater. It vanishes there, while its trail runs out.</summary>
public sealed class CorpseEaterSkull(params GameObject[] goListHide) : Effect
{
    private readonly GameObject[] _goListHide = goListHide;

    /// <param name="duration">seconds until then</param>
    public void Hide(float duration) => HideAfter(duration, UseToken).Forget();

    protected override void OnEnable() => Show(true);

    private async Task HideAfter(float seconds, CancellationToken gone)
    {
        await Wait.Seconds(seconds, gone);
        Show(false);
    }

    private void Show(bool isShown)
    {
        foreach (var part in _goListHide)
            part.SetActive(isShown);
    }
}
