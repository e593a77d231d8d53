/*
 * Draws one candidate as a card that is a button as a whole. Build lays out the portrait, the
 * texts and two ability rows once, and OnBeforeShow fills them from Data on each show. The card
 * keeps no choice of its own: a click passes its Index to OnClickFocus, and the focus changes when
 * the owner shows the card again with another IsFocus.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A troop that may join the squad, with the name and the abilities that it drew.</summary>
[Template]
public class CandidateCharacterItemView : View<CandidateCharacterItemView.Data>
{
    private readonly float _notSelectedAlpha = 0.3f;
    private readonly Label[] _abilityNames = new Label[2];
    private readonly Label[] _abilityDescs = new Label[2];
    private CustomButton _button = null!;
    private ElementGroup _group = null!;
    private GameObject _focus = null!;
    private PortraitView _portraitView = null!;
    private Label _class = null!;
    private Label _type = null!;
    private Label _name = null!;
    private Label _level = null!;

    /// <param name="SelectedIndex">The slot that it would fill.</param>
    public sealed record Data(Troop Troop, int Index, int SelectedIndex, bool IsFocus, Action<int> OnClickFocus);

    protected override void Build()
    {
        var head = Row(
            Layers(Child<PortraitView>().As(out _portraitView)).As(out _group),
            Column(Title().As(out _name), Row(Heading().As(out _class), Heading().As(out _type).Grow(), Number(26f).As(out _level)))
                .Gap(4f).Grow()).Gap(20f);

        // Only the face fades: the rest is what the two cards are compared by.
        var body = Layers(
            Picture("kit_plate_20"),
            Picture("kit_ready_20").Cover().As(out _focus),
            Column(head, Ability(0), Ability(1)).Gap(8f).Padding(20f).Gather(LayoutAlign.Middle));
        // The whole card is the button, so a click anywhere on it counts as choosing this
        // candidate.
        Rising(body, "kit_focus_20", rise: 4f).As(out _button).Size(712f, 288f).AsRoot(Object);
    }

    protected override async Task OnBeforeShow(Data arg)
    {
        var (troop, row) = (arg.Troop, Table.Actors.GetActor(arg.Troop.DataId));
        _group.Alpha = arg.IsFocus ? 1f : _notSelectedAlpha;
        _focus.SetActive(arg.IsFocus);
        // The handler uses the argument of the latest show, so a reused card reports the index of
        // the troop it shows now.
        _button.SetClickEvent(() => arg.OnClickFocus(arg.Index));
        (_class.Text, _type.Text) = (row.Name, $"({row.TroopTypeName})".WrapHTMLColor(row.TroopTypeColor));
        (_name.Text, _level.Text) = (TroopTexts.GetName(troop), TroopTexts.GetLevel(troop));
        // The first row is given a text for a troop without an ability, so it stays visible; the
        // second gets null and disappears when there is no second ability.
        ShowAbility(0, troop.AbilityId, LocalizationManager.L("has_no_ability"));
        ShowAbility(1, troop.AbilityId2, null);
        var classIcon = new ClassIconView.Data(row.TroopType ?? TroopType.None, arg.SelectedIndex);
        await _portraitView.Show(new PortraitView.Data(troop.DataId, classIcon));
    }

    private Piece Ability(int index) => Well(
        Heading().As(out _abilityNames[index]).Named("Name").Grow(),
        Heading().Color(Ink.Second).As(out _abilityDescs[index]).Named("Effect")).Height(48f).Named($"Ability_{index}");

    /// <summary>
    /// Fills the row built by Ability(index). An unknown or missing id gives no name, and then
    /// withoutOne decides: a text is shown in place of the name, null hides the row.
    /// </summary>
    private void ShowAbility(int index, string? abilityId, string? withoutOne)
    {
        var name = TroopTexts.FindAbilityName(abilityId) ?? withoutOne;
        // The parent of the name label is the whole row, with the effect beside it.
        _abilityNames[index].Object.Parent!.SetActive(name != null);
        _abilityNames[index].Text = name ?? "";
        _abilityDescs[index].SetTextOrHide(TroopTexts.FindAbilityEffect(abilityId));
    }
}
