namespace View;

/// <summary>The bar of something that is taken by standing near it. It shows while that is under way.</summary>
[Template]
public class CaptureHeadBar : HeadBarView
{
    protected override void Build() => BuildBar(130f, 14f, isOurs: true, CaptureGauge.Make().Cover());

    protected override void OnUpdate()
    {
        if (CaptureGauge.SystemOf(_actor).CurrentState == CaptureState.NotCaptured)
            FadeOut();
        else
            FadeIn();
    }
}
