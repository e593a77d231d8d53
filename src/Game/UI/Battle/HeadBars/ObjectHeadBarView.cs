/*
 * Keeps a health bar over an IHeadBarObject. Build makes the bar, OnAfterShow hands the object on
 * to the gauge, and OnLateUpdate moves the bar to the object's HeadBarPosition.
 */
using static Quarnel.Kit;

namespace View;

public interface IHp
{
    float Hp { get; }
    float MaxHp { get; }
}

/// <summary>Something with health that is no actor.</summary>
public interface IHeadBarObject
{
    Vector3 HeadBarPosition { get; }
    Vector3 Position { get; }
    IHp Hp { get; }
}

/// <summary>The bar over something that is no actor. It neither fades nor hides.</summary>
[Template]
public class ObjectHeadBarView : PositionSortingView<IHeadBarObject>
{
    private ObjectHpGauge _hpGauge = null!;

    /// <summary>
    /// It joins the group of HeadBarView without being one, so whoever walks that group must check
    /// the type, as FindInTheWay does.
    /// </summary>
    public override string GroupName => nameof(HeadBarView);

    public override float SortingOrder => SortingOrderOffset - CachedData.Position.Z;

    protected override void Build()
        => Picture("kit_headbar_enemy").Size(72f, 8f).On(Pin.Middle).Pinned(ObjectHpGauge.Make().As(out _hpGauge).Cover()).AddTo(Object);

    protected override async Task OnAfterShow(IHeadBarObject param)
    {
        await base.OnAfterShow(param);
        _hpGauge.Show(param).Forget();
    }

    protected override void OnLateUpdate()
    {
        if (ExistCachedData)
            Transform.Position = Canvas.PositionOf(CachedData.HeadBarPosition);
    }
}
