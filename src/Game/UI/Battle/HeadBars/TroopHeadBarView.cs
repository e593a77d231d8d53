namespace View;

/// <summary>The bar of one of the squad: it adds the class and number by which the card is found, and the auto skill's charge.</summary>
[Template]
public class TroopHeadBarView : HeadBarView
{
    private const float RoomWidth = 96f;
    private const float BarHeight = 22f;
    private const float HeightWithNumbers = 46f;

    /// <summary>From farther away nobody knows whose it is.</summary>
    private const float MostLift = 2f * HeightWithNumbers;
    private const float LiftPerSecond = 320f;

    private ClassIconView _classIconView = null!;
    private Vector2 _place;
    private float _lift;

    public override string GroupName => nameof(TroopHeadBarView);

    private float RoomHeight => _classIconView.IsShown ? HeightWithNumbers : BarHeight;

    private float Top => _place.Y + RoomHeight;

    public void SetClassIcon() => _classIconView.Show(ClassIconView.Data.Of(CachedData)).Forget();

    protected override void Build()
        => BuildBar(
            92f,
            18f,
            isOurs: true,
            HpGauge.MakeOurs("green", steps: 4).Cover(0f, 0f, 0f, 6f),
            SpGauge.Make().Cover(0f, 14f, 0f, 0f),
            IconStatus.Make(26f),
            ClassIconView.Make(20f).As(out _classIconView).At(Pin.TopLeft, -2f, 27f).Hidden());

    protected override Task OnBeforeShow(IActionActor arg)
    {
        _classIconView.Hide().Forget(); // a companion has none
        _lift = 0f;
        return base.OnBeforeShow(arg);
    }

    /// <summary>It climbs over the bars of those who stand before it.</summary>
    protected override Vector2 Place(Vector2 head)
    {
        var free = head.Y;
        while (FindInTheWay(head.X, free) is { } other)
            free = other.Top;
        var step = LiftPerSecond * Time.RealDelta;
        _lift += Math.Clamp(Math.Min(free - head.Y, MostLift) - _lift, -step, step);
        return _place = head + new Vector2(0f, _lift);
    }

    protected override void OnUpdate()
    {
        if (_classIconView.IsShown)
            _classIconView.SetIndex(CachedData.GetSpawnIndex());
    }

    private TroopHeadBarView? FindInTheWay(float x, float y)
    {
        var bars = Object.Parent!.Children;
        for (var i = 0; i < bars.Count; i++)
        {
            if (bars[i].Get<TroopHeadBarView>() is { IsShown: true } other && other.CanActive() && other.StandsBefore(this)
                && Math.Abs(x - other._place.X) < RoomWidth && y < other.Top && y + RoomHeight > other._place.Y)
                return other;
        }
        return null;
    }

    private bool StandsBefore(TroopHeadBarView other) => (SortingOrder, _actor.Id).CompareTo((other.SortingOrder, other._actor.Id)) > 0;
}
