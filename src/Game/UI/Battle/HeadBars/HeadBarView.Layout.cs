using static Quarnel.Kit;

namespace View;

[Template]
public partial class HeadBarView
{
    private readonly List<HeadBarGaugeBase> _hpGaugeList = [];
    private ElementGroup _canvasGroup = null!;
    private GameObject _viewRoot = null!;

    protected override void Build() => BuildBar(72f, 8f, isOurs: false, HpGauge.Make().Cover(), IconStatus.Make(24f));

    /// <summary>There may be a hundred of them: no layout groups, and as few elements as will do.</summary>
    protected void BuildBar(float width, float height, bool isOurs, params ReadOnlySpan<Piece> pieces)
    {
        _canvasGroup = Object.Add(new ElementGroup { BlocksPointer = false });
        Picture(isOurs ? "kit_headbar_ours" : "kit_headbar_enemy").Size(width, height).At(Pin.Middle, 0f, height / 2f)
            .Pinned(pieces).As(out _viewRoot).AddTo(Object);
        _viewRoot.CollectInChildren(_hpGaugeList, includeInactive: true);
    }

    [Template("RcrHeadBarView", IsElement = true)]
    private static void BuildRover(GameObject bar)
    {
        var view = bar.Add<HeadBarView>();
        view.BuildBar(170f, 14f, isOurs: true, HpGauge.MakeOurs("bone", steps: 6).Cover(), IconStatus.Make(26f));
        view._viewRoot.Rect.AnchoredPosition += new Vector2(0f, 44f); // clear of what is mounted on the roof
    }
}
