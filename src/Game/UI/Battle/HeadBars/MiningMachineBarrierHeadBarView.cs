using static Quarnel.Kit;

namespace View;

/// <summary>The health of the mining machine's barrier. It has its place in the rift's HUD.</summary>
[Template]
public class MiningMachineBarrierHeadBarView : View
{
    private readonly List<HeadBarGaugeBase> _hpGaugeList = [];

    public void Initialize(IActionActor actor) => HeadBarGaugeBase.ShowAll(_hpGaugeList, actor);

    protected override void Build()
    {
        var gauge = HpGauge.Make("violet", steps: 8, Number(22f).Outlined(3f).Centred().Cover(0f, -6f, 0f, -6f));
        Strip(Icon("stat_shield", 30f).Color(Ink.Rift), Layers(Picture("kit_gauge"), gauge.Cover(3f)).Size(400f, 30f))
            .Padding(12f, 8f, 16f, 8f).AsRoot(Object);
        Object.CollectInChildren(_hpGaugeList, includeInactive: true);
    }
}
