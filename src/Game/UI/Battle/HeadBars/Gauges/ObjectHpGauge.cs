/*
 * Shows the health of an IHeadBarObject as a trailing fill and a number that is rounded up.
 * OnUpdate lets the fill follow and rewrites the number only when it changes.
 */
namespace View;

public abstract class BaseObjectHpGauge : View<IHeadBarObject>;

/// <summary>The health of something that is no actor.</summary>
public sealed class ObjectHpGauge : BaseObjectHpGauge
{
    private TrailingFill _hp = null!;
    private Label _txtHp = null!;
    /// <summary>
    /// With -1 the first update writes the number even if the health is zero.
    /// </summary>
    private int _shownHp = -1;

    private float Share => HeadBarGaugeBase.ShareOf(CachedData.Hp.Hp, CachedData.Hp.MaxHp);

    public static Piece Make()
    {
        var gauge = Kit.Empty();
        var view = new ObjectHpGauge { _hp = new TrailingFill(gauge.Object, "amber") };
        return gauge.With(view).Pinned(Kit.Number(18f).Outlined(3f).Centred().As(out view._txtHp).Size(90f, 24f).At(Pin.Top, 0f, 27f));
    }

    protected override Task OnBeforeShow(IHeadBarObject arg)
    {
        // Share reads CachedData and not arg, so the data must be cached by now.
        _hp.Reset(Share);
        return base.OnBeforeShow(arg);
    }

    protected override void OnUpdate()
    {
        _hp.Follow(Share);
        if ((int)MathF.Ceiling(CachedData.Hp.Hp) is var hp && hp != _shownHp)
            (_shownHp, _txtHp.Text) = (hp, $"{hp}");
    }
}
