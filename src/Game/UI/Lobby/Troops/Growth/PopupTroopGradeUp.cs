/*
 * Shows what a promotion would change and carries it out on confirmation. OnBeforeShow fills the
 * face, the grade step and the stats from the troop record. GradeUp asks the user data to promote,
 * then closes this popup and opens PopupTroopPromotionEffect with the record from before.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Asks once more before a promotion. It costs nothing.</summary>
[Template]
public class PopupTroopGradeUp : CommonPopupView<TroopData>
{
    private TroopStatsView _troopStatsView = null!;
    private Image _portraitImage = null!;
    private Image _classImage = null!;
    private Label _nameText = null!;
    private Label _gradeText = null!;
    private Label _levelText = null!;
    private GameObject _fullExpGo = null!;

    protected override void Build() =>
        TroopKit.BuildPopup(Object, Popup("troop_tab_elevate", 820f,
            Row(
                TroopKit.TroopFace(out _portraitImage, out _classImage, 160f),
                Column(
                    Title().As(out _nameText),
                    Heading().As(out _gradeText),
                    Row(Number(26f).As(out _levelText), TroopKit.UpMark().As(out _fullExpGo))).Gap(4f).Grow()).Gap(28f),
            Child<TroopStatsView>().As(out _troopStatsView),
            Buttons(GreenButton("troop_promote").Named("gradeUpButton").OnClick(GradeUp).AtLeast(240f))));

    protected override async Task OnBeforeShow(TroopData troop)
    {
        await base.OnBeforeShow(troop);
        var row = Table.Actors.GetActor(troop.TroopId);
        await _troopStatsView.Show(TroopStatsView.Argument.OfPromotion(troop));
        _portraitImage.SetSprite(row.PortraitName);
        // The troop's row must have a type here: a null one throws, whereas the detail popup hides
        // the icon.
        _classImage.SetSprite(Table.Actors.GetClassIconName(row.TroopType!.Value));
        (_nameText.Text, _gradeText.Text) = (row.Name, PopupTroopPromotionEffect.DescribeStep(troop.Grade));
        // The stored level counts from zero, so a stored 9 reads lv.10. With MaxExp below 1 there
        // is no goal to show, and the experience stands alone.
        _levelText.Text = $"lv.{troop.Level + 1} ({(troop.MaxExp < 1 ? $"{troop.Exp}" : $"{troop.Exp}/{troop.MaxExp}")})";
        _fullExpGo.SetActive(troop.IsMaxExp);
    }

    private void GradeUp()
    {
        // Kept from before the promotion, because the effect works out the step from the old
        // grade: it names that grade and the one after it.
        var before = CachedData;
        // A click during closing does nothing, and a refused promotion leaves the popup open. The
        // effect appears just after a successful one.
        if (IsClosing || !GameSystem.UserData.Troops.GradeUp(before.TroopId))
            return;
        OnClose();
        GameSystem.Popup.GetOrSpawn<PopupTroopPromotionEffect>()?.Show(TroopStatsView.Argument.OfPromotion(before)).Forget();
    }
}
