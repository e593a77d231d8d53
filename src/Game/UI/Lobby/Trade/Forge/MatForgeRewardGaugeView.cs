/*
 * Builds a gauge for one mat grade: a row of segments, a grade label and a reward button with its
 * received and ready marks. Make lays out the pieces, keeps them in a new view and attaches that
 * view to the outer row. Initialize then fills them from one MatForgeGradeRewardData and may run
 * again on newer data. It must follow Make, because the fields it uses are null until then.
 */
using UserData;
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>Counts the deliveries of one grade up to their box.</summary>
[Element]
public sealed class MatForgeRewardGaugeView : GameSystemComponent
{
    private const int Segments = 4;

    private readonly Image[] _gaugeImages = new Image[Segments];

    private CommonFrameGradeView _commonFrameGradeView = null!;
    private Label _gradeText = null!;
    private Image _rewardImage = null!;
    private GameObject _receivedImage = null!;
    private GameObject _readyGo = null!;
    private CustomButton _rewardButton = null!;

    public static Piece Make(out MatForgeRewardGaugeView view)
    {
        view = new MatForgeRewardGaugeView();
        var segments = Row().Gap(0f);
        for (var i = 0; i < Segments; i++)
            Layers(Picture("kit_cell"), Picture("kit_cell_bone").As(out view._gaugeImages[i])).Size(80f, 22f).AddTo(segments.Object);
        var reward = Slot(2,
            Icon(48f).As(out view._rewardImage).On(Pin.Middle),
            Layers(Picture("kit_cover_slot"), Icon("ui_check", 40f).On(Pin.Middle)).As(out view._receivedImage).Cover(),
            SelectedLine().With(new Breathing()).Pinned(RedDot().On(Pin.TopRight, -4f, -4f)).As(out view._readyGo));
        // Needs the finished reward slot, since the grade frame is given the Face of that slot's
        // PressLook.
        view._commonFrameGradeView = new(CommonFrameGradeView.FrameGradeType.Grade_2, [reward.Object.Get<PressLook>()!.Face]);
        return Row(Column(Small().As(out view._gradeText), segments).Gap(4f).Grow(), reward.Size(76f).As(out view._rewardButton))
            .With(view);
    }

    public void Initialize(MatForgeGradeRewardData gauge)
    {
        var (color, box) = (Ink.OfGrade((int)ItemHelper.GetGradeType(gauge.GradeType) + 1), Table.Items.ItemMap[gauge.RewardItemId]);
        _commonFrameGradeView.Initialize(gauge.GradeType);
        (_gradeText.Text, _gradeText.Color) = (L(gauge.GradeType.ToString().ToLowerInvariant()), color);
        foreach (var (i, segment) in _gaugeImages.Index())
        {
            // All segments take the grade's colour, but only those with an index below Count are
            // switched on: a Count of 3 shows 0, 1 and 2 and hides 3. A Count above Segments just
            // fills the row.
            segment.Color = color;
            segment.Object.SetActive(gauge.Count > i);
        }
        _rewardImage.SetSprite(box.Icon);
        _receivedImage.SetActive(gauge.IsRewardReceived);
        _readyGo.SetActive(gauge.CanReward);
        // The handler keeps the gauge record it was built from, so a new record needs a new
        // Initialize. One button does both jobs: it claims the box when CanReward is set, and
        // otherwise opens a tooltip at the button with the box's name and the MaxCount needed.
        _rewardButton.SetClickEvent(() =>
        {
            if (gauge.CanReward)
                GameSystem.UserData.MatForge.ReceiveGradeReward(gauge.GradeType);
            else
                PopupToolTipView.Spawn(new ToolTipView.Param(box.GetName(), L("matforge_gauge_desc", gauge.MaxCount), _rewardButton.Rect));
        });
    }
}
