namespace View;

/// <summary>The bar of one of the squad: it adds the class and number by which the card is found, and the auto skill's charge.</summary>
[Template]
public class TroopHeadBarView : HeadBarView
{
    private ClassIconView _classIconView = null!;

    public override string GroupName => nameof(TroopHeadBarView);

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
        _classIconView.Hide().Forget(); // only who joins the squad gets one
        return base.OnBeforeShow(arg);
    }

    protected override void OnUpdate()
    {
        if (_classIconView.IsShown)
            _classIconView.SetIndex(CachedData.GetSpawnIndex());
    }
}
