/*
 * Fills a cell of the barracks list, and defines the Argument that the troop popup and its views
 * are shown with too. A null TroopData means the troop isn't owned and selects the locked look.
 * OnBeforeShow switches the groups and writes the texts, OnAfterShow shows or hides the model, and
 * OnUpdate follows the pointer. A cell can be shown again for another troop, so both looks are
 * switched on each show.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>A troop in the barracks: alive on its pedestal, or a grey picture with the way to get it.</summary>
public partial class CellBarrackTroop : View<CellBarrackTroop.Argument>
{
    /// <summary>
    /// Sets the models apart along x by their StudioIndex: index 3 stands at 300. Cells with the
    /// same index would share one place.
    /// </summary>
    private const float StudioDistance = 100f;

    /// <summary>
    /// The state at the last update, so that the ring and the pose start once per change and not on
    /// each frame.
    /// </summary>
    private bool _isPointed;

    /// <summary>What all screens of one troop are shown with.</summary>
    /// <param name="TableDataSubTroop">Its pet.</param>
    /// <param name="TroopData">A copy; null while the troop isn't owned.</param>
    public readonly record struct Argument(
        Table.Actors TableDataTroop,
        Table.Actors? TableDataSubTroop,
        TroopData? TroopData,
        bool ShowSubTroop = false,
        int StudioIndex = 0,
        bool IsInitTab = false)
    {
        /// <summary>
        /// Falls back to the troop itself where a pet is asked for but there is none.
        /// </summary>
        public Table.Actors ShownTable => ShowSubTroop ? TableDataSubTroop ?? TableDataTroop : TableDataTroop;

        /// <summary>For the screens that only an owned troop has.</summary>
        public TroopData Owned => TroopData ?? throw new InvalidOperationException($"Troop {TableDataTroop.Id} isn't owned");

        public static Argument Of(TroopData troop) => new(Table.Actors.GetActor(troop.TroopId), GetSubTroop(troop.TroopId), troop);
    }

    public static Table.Actors? GetSubTroop(int troopId) => troopId == ActorDataId.FangTracker ? Table.Actors.GetActor(ActorDataId.AttackDog) : null;

    public void SetButtonCallback(Action? action) => _button.SetClickEvent(() => action?.Invoke());

    /// <summary>
    /// Both are switched together, so a locked cell neither takes clicks nor reacts to a press.
    /// </summary>
    public void ButtonEnable(bool isEnabled) => _button.Enabled = _button.Object.Get<PressLook>()!.Enabled = isEnabled;

    protected override Task OnBeforeShow(Argument arg)
    {
        var (row, isOwned) = (arg.TableDataTroop, arg.TroopData != null);
        _stage.SetActive(isOwned);
        _illustration.Object.SetActive(!isOwned);
        _ownedGroup.SetActive(isOwned);
        _lockedGroup.SetActive(!isOwned);
        // Needs a row with a TroopType: Value throws on null.
        _classIcon.SetSprite(Table.Actors.GetClassIconName(row.TroopType!.Value));
        (_nameText.Text, _classText.Text) = (row.Name, row.TroopTypeName);
        ButtonEnable(isOwned);
        if (arg.TroopData is { } troop)
        {
            ShowGrowth(troop);
        }
        else
        {
            _illustration.SetSprite(row.IllustrationImage);
            (_getInfoText_1.Text, _getInfoText_2.Text) = (L(row.TroopGetInfoKey_1), L(row.TroopGetInfoKey_2));
        }
        return base.OnBeforeShow(arg);
    }

    /// <summary>
    /// The model is hidden for a troop that isn't owned, so a cell used before doesn't keep its
    /// former figure.
    /// </summary>
    protected override Task OnAfterShow(Argument arg) => arg.TroopData is { } troop
        ? _unitView.Show(new UnitRenderTextureView.Data(troop.TroopId, new Vector3(StudioDistance * arg.StudioIndex, 0f, 0f)))
        : _unitView.Hide();

    /// <summary>Who is pointed at shows what he can do.</summary>
    protected override void OnUpdate()
    {
        // Enabled counts too, so a cell that is disabled under the pointer loses its ring.
        var isPointed = _button.Enabled && _button.Object.Get<PressLook>()!.IsPointed;
        if (isPointed == _isPointed)
            return;
        _isPointed = isPointed;
        if (isPointed)
            FocusRing.Show(_plate, "kit_focus_20");
        else
            FocusRing.Hide(_plate);
        // Without a loaded actor the pose is skipped, and it isn't made up for until the pointer
        // comes back.
        if (isPointed)
            _unitView.LobbyActor?.Perform("idle_3");
    }

    private void ShowGrowth(TroopData troop)
    {
        // Goes 60 percent of the way from white to the grade's colour.
        _lamp.Color = Color.Lerp(Color.White, Ink.OfGrade((int)ItemHelper.GetGradeType(troop.Grade) + 1), 0.6f);
        // Levels are stored from 0 and shown from 1: a stored 4 reads "lv. 5".
        _levelText.Text = $"lv. {troop.Level + 1}";
        // The level cap is asked first, so MaxExp isn't used as a divisor there. The cast keeps 40
        // / 100 from becoming 0.
        _levelGauge.Set(troop.IsMaxLevel ? 1f : (float)troop.Exp / troop.MaxExp);
        _fullExpMarker.SetActive(troop.CanLevelUp);
        _gradeFrame.Initialize(troop.Grade);
        // Uses | and not ||, because each Mark call also switches its marker. With || the first
        // hit would skip the rest and leave those markers as the previous troop had them.
        _redDot.SetActive(
            Mark(_levelUpMarker, RedDatStringKey.Barracks_TroopLevelUp)
            | Mark(_cyberWareMarker, RedDatStringKey.Barracks_CyberWare)
            | Mark(_equipmentUpMarker, RedDatStringKey.Barracks_WeaponLevelUp)
            | Mark(_elevateMarker, RedDatStringKey.Barracks_TabElevate));

        bool Mark(GameObject marker, string key)
        {
            marker.SetActive(GameSystem.UserData.RedDot.IsRedDot(RedDotType.Barracks, key, $"{troop.TroopId}"));
            return marker.ActiveSelf;
        }
    }
}
