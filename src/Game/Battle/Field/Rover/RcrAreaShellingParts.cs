namespace InGame.RCR;

/// <summary>The launcher of the signal that calls the guns. It smokes while they fire.</summary>
[Template("parts_areashelling")]
public class RcrAreaShellingParts : RCRParts
{
    private ParticleView _activeEffect = null!;

    public void PlayEffect() => _activeEffect.Play();

    /// <param name="isForce">also takes away the smoke that is there</param>
    public void StopEffect(bool isForce)
    {
        if (isForce)
            _activeEffect.Clear();
        _activeEffect.Stop();
    }

    protected override void Build()
    {
        Wear("parts_areashelling");
        var smoke = new Emitter(Figure.Ball)
        {
            Count = 0,
            Rate = 16f,
            Colors = [0xD8FF9E, 0x96FF1E, 0x93A63F],
            Size = (0.2f, 0.45f),
            Flight = Flight.Up,
            Cone = 12f,
            Speed = (1.2f, 1.8f),
            Life = (0.8f, 1.3f),
            Opacity = 0.75f,
            FadeOut = 0.7f,
            IsShaded = true,
        };
        _activeEffect = GetRoot("Projectile").Object.Add(new ParticleView(smoke) { PlaysOnAwake = false });
    }
}
