using static Quarnel.Kit;

namespace View;

/// <summary>The bar of something that is taken by standing near it. It shows while that is under way, and on a box still shut.</summary>
[Template]
public class CaptureHeadBar : HeadBarView
{
    private GameObject _hint = null!;

    protected override void Build()
    {
        var hint = Heading("capture_hint").Outlined().Centred().Size(460f, 36f).As(out _hint).On(Pin.Top, 0f, 24f);
        BuildBar(130f, 14f, isOurs: true, CaptureGauge.Make().Cover(), hint);
    }

    protected override void OnUpdate()
    {
        var isEmpty = CaptureGauge.SystemOf(_actor).CaptureProgress <= 0f; // also one that was left half taken, and has run empty
        var isShut = _actor is ModBox { IsOpen: false };
        _hint.SetActive(isEmpty && isShut);
        if (isEmpty && !isShut)
            FadeOut();
        else
            FadeIn();
    }
}
