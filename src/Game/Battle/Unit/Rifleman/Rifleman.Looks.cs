namespace InGame.Actor;

public partial class Rifleman
{
    private static readonly Color Ember = Color.FromHex(0xFF5A14);

    private Tween? _barrelCooling;

    /// <summary>The glow of a barrel that a spree has overheated.</summary>
    public GameObject GoFxOverheatBarrel { get; private set; } = null!;

    public SpriteView SrOverheatBarrel { get; private set; } = null!;

    /// <summary>It glows for half of the time, and fades in the other half.</summary>
    public void HeatBarrel(float seconds)
    {
        CoolBarrel();
        GoFxOverheatBarrel.SetActive(true);
        SrOverheatBarrel.Color = Ember;
        _barrelCooling = Tween.Value(1f, 0f, seconds / 2f, heat => SrOverheatBarrel.Color = Ember with { A = heat }, this)
            .After(seconds / 2f)
            .With(Ease.InCubic)
            .OnComplete(CoolBarrel);
    }

    private void CoolBarrel()
    {
        _barrelCooling?.Kill();
        _barrelCooling = null;
        GoFxOverheatBarrel.SetActive(false);
    }

    [Template("RifleMan")]
    private static void Build(GameObject body)
    {
        var rifleman = body.Add(new Rifleman());
        rifleman.BuildBody("rifleman", ModelLight.Squad);

        // Points of the view don't follow the clips: a wide glow near his hands lies on the rifle however he holds it.
        var glow = new GameObject("OverheatBarrel", rifleman.View.GetRoot(ViewLocation.Projectile2).Object);
        glow.Transform.LocalPosition = new Vector3(-0.05f, 0.05f, -0.1f);
        rifleman.GoFxOverheatBarrel = glow;
        rifleman.SrOverheatBarrel = glow.Add(new SpriteView(Figure.Glow) { Size = new(1.3f, 0.9f), IsLight = true });
    }
}
