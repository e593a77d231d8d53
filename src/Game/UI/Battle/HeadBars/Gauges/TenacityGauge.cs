/*
 * Shows the actor's remaining share of tenacity as a violet trailing fill. Initialize sets it
 * without a trail, after the base has stored the actor that Share reads, and OnUpdate lets it
 * follow.
 */
namespace View;

/// <summary>How much more an enemy takes before it staggers.</summary>
public sealed class TenacityGauge : HeadBarGaugeBase
{
    private TrailingFill _tenacity = null!;

    private float Share => ShareOf(Actor.Info.Tenacity, Actor.Info.MaxTenacity);

    public static Piece Make()
    {
        var gauge = Kit.Empty().Named(nameof(TenacityGauge));
        return gauge.With(new TenacityGauge { _tenacity = new TrailingFill(gauge.Object, "violet") });
    }

    public override void Initialize(IActionActor actor)
    {
        base.Initialize(actor);
        _tenacity.Reset(Share);
    }

    protected override void OnUpdate() => _tenacity.Follow(Share);
}
