/*
 * Draws a tactical weapon's charge as a number, a gauge and a line of text. OnAfterShow resets
 * what was remembered, then OnUpdate polls CachedData.TwRcr and writes to the elements only when
 * the state or the whole percent differs from _isAtWork or _shownPercent.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>How far the tactical weapon has charged; or that it is still at work, for then it doesn't.</summary>
[Template]
public class TacticalWeaponGaugeView : View<TacticalWeaponUIView.Data>
{
    private Gauge _sliderGauge = null!;
    private Label _txtTwName = null!;
    private Label _txtGauge = null!;
    private Image _imgTw = null!;
    private int _shownPercent;
    private bool _isAtWork;

    /// <summary>
    /// The pattern rules out a missing weapon and a maximum of zero before the division: 30 of 120
    /// gives 0.25, 130 of 120 is held at 1.
    /// </summary>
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
        // No percentage is negative, so the first update must write.
        _shownPercent = -1;
        ShowState(isAtWork: false);
        _imgTw.SetSprite(param.Weapon.IconName);
        return base.OnAfterShow(param);
    }

    protected override void OnUpdate()
    {
        if (CachedData.TwRcr is { ActorRcr: not null, IsRunningTacticalWeapon: var isAtWork } && isAtWork != _isAtWork)
            ShowState(isAtWork);
        // Cut off, not rounded: 0.999 reads 99%, and 100% waits for a full charge.
        var percent = (int)(GetGauge() * 100f);
        if (percent == _shownPercent)
            return;

        (_shownPercent, _txtGauge.Text) = (percent, $"{percent}%");
        _sliderGauge.Set(percent / 100f);
    }

    private void ShowState(bool isAtWork)
    {
        _isAtWork = isAtWork;
        _txtTwName.Text = isAtWork ? LocalizationManager.L("tacticalweapon_atwork") : CachedData.Weapon.Name;
        _txtTwName.Color = isAtWork ? Ink.Gain : Ink.Second;
    }
}
