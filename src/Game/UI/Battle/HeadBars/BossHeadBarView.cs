using static Quarnel.Kit;

namespace View;

/// <summary>The bar of an enemy that the player must not lose sight of.</summary>
[Template]
public class BossHeadBarView : HeadBarView
{
    protected override void Build()
        => BuildBar(
            190f,
            20f,
            isOurs: false,
            HpGauge.Make(steps: 5).Cover(0f, 0f, 0f, 6f),
            TenacityGauge.Make().Cover(0f, 16f, 0f, 0f),
            IconStatus.Make(28f),
            Layers(Picture("kit_diamond_red"), Icon("ui_skull", 22f).On(Pin.Middle)).Size(40f).On(Pin.Left, -18f));

    protected override bool IsStartTransparent() => false;
}
