using static Quarnel.Kit;

namespace View;

/// <summary>How far the tactical weapon has charged.</summary>
[Template]
public class TacticalWeaponGaugeView : View<TacticalWeaponUIView.Data>
{
    private Gauge _sliderGauge = null!;
    private Label _txtTwName = null!;
    private Label _txtGauge = null!;
    private Image _imgTw = null!;
    private int _shownPercent;

    public float GetGauge()
        => CachedData.TwRcr is { MaxTacticalPoint: > 0f } weapon ? Math.Clamp(weapon.TacticalPoint / weapon.MaxTacticalPoint, 0f, 1f) : 0f;

    protected override void Build()
        => Cell(
            Row(Icon(60f).Color(Ink.Disabled).As(out _imgTw), Number(38f).ToTheRight().As(out _txtGauge).Grow()).Padding(6f, 0f, 10f, 0f),
            Gauge("amber", steps: 4).As(out _sliderGauge),
            Plain("", 22f, TextFace.Bold).Color(Ink.Second).Centred().As(out _txtTwName))
            .Size(TacticalWeaponUIView.Width, TacticalWeaponUIView.Height).AsRoot(Object);

    protected override Task OnAfterShow(TacticalWeaponUIView.Data param)
    {
        (_txtTwName.Text, _shownPercent) = (param.Weapon.Name, -1);
        _imgTw.SetSprite(param.Weapon.IconName);
        return base.OnAfterShow(param);
    }

    protected override void OnUpdate()
    {
        var percent = (int)(GetGauge() * 100f);
        if (percent == _shownPercent)
            return;

        (_shownPercent, _txtGauge.Text) = (percent, $"{percent}%");
        _sliderGauge.Set(percent / 100f);
    }
}
