/*
 * Lays out the popup for one stack of mats: its picture and rule, the monsters that carry it, and
 * below them a merge panel and a panel for a running merge. Build creates both panels, and Fill
 * later shows one of them or neither. The slider and the two step buttons all lead to
 * RefreshScrollbar, which turns a position or a count into the number of merges chosen.
 */
using static Quarnel.Kit;

namespace View.Lobby;

[Template]
public partial class PopupMatInfo
{
    private Label _typeText = null!;
    private Label _nameAndLevelText = null!;
    private Label _ruleText = null!;
    private ItemInventoryView _itemView = null!;
    private GameObject _sourceMonsterRoot = null!;
    /// <summary>
    /// Holds the slider and the merge button; shown while no merge runs and the stack is below its
    /// top level.
    /// </summary>
    private GameObject _mergeRoot = null!;
    private Label _mergeCountAndTimeText = null!;
    private Slider _scrollbar = null!;
    private GameObject _minusButton = null!;
    private GameObject _pulsButton = null!;
    private CustomButton _mergeButton = null!;
    /// <summary>
    /// Holds the progress of a running merge and takes the place of _mergeRoot.
    /// </summary>
    private GameObject _aeccelRoot = null!;
    private Label _aeccelProgressText = null!;
    private Label _aeccelTimeLeftText = null!;
    private Gauge _progressImage = null!;
    private Countdown _coRefreshMergeView = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _coRefreshMergeView = Object.Add<Countdown>();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        var merge = Column(
            Heading().Centred().As(out _mergeCountAndTimeText),
            Row(
                Layers(IconButton("ui_minus").As(out _minusButton).OnClick(() => Step(-1))).Size(54f),
                Slider().As(out _scrollbar).Grow(),
                Layers(IconButton("ui_plus").As(out _pulsButton).OnClick(() => Step(1))).Size(54f)).Gap(28f),
            Buttons(GreenButton(Icon("ui_merge", 28f).Color(Ink.Dark), "mat_merge").As(out _mergeButton)));
        var job = Column(
            Row(Heading().As(out _aeccelProgressText).Grow(), Icon("ui_clock", 30f).Color(Ink.Caution),
                Heading().Color(Ink.Caution).As(out _aeccelTimeLeftText)),
            Layers(Gauge("amber").As(out _progressImage).Cover(0f, 15f, 0f, 15f)).Height(54f),
            Buttons(SteelButton("accel_title").Named("aeccelButton").OnClick(OfferSpeedUp)));
        Popup(out _typeText, 880f,
            Row(
                ItemInventoryView.Make(176f).As(out _itemView),
                Column(Title().As(out _nameAndLevelText), Paragraph().As(out _ruleText)).Grow()).Gap(28f),
            Heading("mat_sources").Height(48f),
            Well(Grid(147f, 178f).As(out _sourceMonsterRoot).Grow()).Padding(16f),
            merge.Padding(0f, 12f, 0f, 0f).As(out _mergeRoot),
            job.Padding(0f, 12f, 0f, 0f).As(out _aeccelRoot))
            .Closable(OnClickCloseButton).AddTo(Object);
        // During a drag -1 leaves the handle where the player holds it, and the count is read from
        // its position.
        _scrollbar.ValueChanged = _ => RefreshScrollbar(-1);
        // On release the handle jumps to the whole count it stands for. With a maximum of 3 and
        // the slider at 0.4 the count is 1, so the handle moves to 1/3.
        _scrollbar.Released = () => Step(0);

        // The clamp keeps the count from 0 to the maximum, so a step below 0 cannot be mistaken
        // for the -1 that means the slider's own position.
        void Step(int units) => RefreshScrollbar(Math.Clamp(_currentMergeCount + units, 0, _maxMergeCount));
    }

    private CellMonsterPort AddMonster()
    {
        // Adds one more cell on each call; Fill empties the root before it starts a new set.
        CellMonsterPort.Make(out var cell, 112f).AddTo(_sourceMonsterRoot);
        return cell.Init();
    }
}
