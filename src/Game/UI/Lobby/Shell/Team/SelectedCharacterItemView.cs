/*
 * Shows one slot of the squad: a model on its stage above a plate with class, name, level and
 * abilities. OnBeforeShow first derives one of three states from Data and switches the matching
 * marker on, then fills or empties the rest. An empty slot and a hidden view both go through
 * Clear, so no text or model of an earlier troop remains.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A place in the squad with who stands on it, for good or on trial.</summary>
[Template]
public class SelectedCharacterItemView : View<SelectedCharacterItemView.Data>
{
    /// <summary>
    /// Holds one marker object for each state; Build has to register all three before the first
    /// show changes the state.
    /// </summary>
    private readonly StateGroupViewActiveController<ActiveState> _activeStates = new();
    private readonly Label[] _abilityNames = new Label[2];
    private UnitRenderTextureView _unitRenderTextureView = null!;
    private ClassIconView _classIconView = null!;
    private Label _class = null!;
    private Label _name = null!;
    private Label _level = null!;

    public enum ActiveState { Selecting, Selected, Empty }

    public sealed record Data(Troop? Troop, bool IsFocus, int SelectedDataIndex);

    protected override void Build()
    {
        var trial = Picture("kit_ready_20").Cover().Named("Selecting");
        var taken = Icon("ui_check", 36f).Color(Ink.Gain).At(Pin.BottomRight, -14f, 14f).Named("Selected");
        var empty = Icon("ui_person", 220f).Color(Ink.Bone.WithAlpha(0.12f)).At(Pin.Bottom, 0f, 90f).Named("Empty");
        Column(
            ModelStage(out _unitRenderTextureView, 360f, 620f).Pinned(empty),
            Cell(
                Row(ClassIconView.Make(32f).As(out _classIconView), Heading().As(out _class).Grow(), Number(22f).As(out _level)),
                Heading().As(out _name),
                Note().As(out _abilityNames[0]).Named("Ability_0"),
                Note().As(out _abilityNames[1]).Named("Ability_1")).Gap(4f).Padding(20f, 16f).Height(172f).Pinned(trial, taken))
            .Gap(16f).Width(360f).AsRoot(Object);
        _activeStates.Add(ActiveState.Selecting, trial.Object).Add(ActiveState.Selected, taken.Object).Add(ActiveState.Empty, empty.Object);
    }

    protected override async Task OnBeforeShow(Data arg)
    {
        // No troop means Empty whatever IsFocus says. A troop in focus is only on trial
        // (Selecting); one without focus has been picked (Selected).
        var state = arg.Troop == null ? ActiveState.Empty : arg.IsFocus ? ActiveState.Selecting : ActiveState.Selected;
        _activeStates.ChangeActiveState(state);
        if (arg.Troop is not { } troop)
        {
            await Clear();
            // An empty slot still shows the class view, since that carries the slot's index; only
            // its icon is turned off. The filled path must therefore turn the icon on again.
            await _classIconView.Show(new ClassIconView.Data(Index: arg.SelectedDataIndex));
            _classIconView.ShowIcon(false);
            return;
        }

        var row = Table.Actors.GetActor(troop.DataId);
        _class.Text = row.Name.WrapHTMLColor(row.TroopTypeColor);
        (_name.Text, _level.Text) = (TroopTexts.GetName(troop), TroopTexts.GetLevel(troop));
        // Abilities are listed for picked troops only. For one on trial null is passed, which
        // hides the label; its candidate card lists them already.
        _abilityNames[0].SetTextOrHide(state == ActiveState.Selected ? TroopTexts.FindAbilityName(troop.AbilityId) : null);
        _abilityNames[1].SetTextOrHide(state == ActiveState.Selected ? TroopTexts.FindAbilityName(troop.AbilityId2) : null);
        await _unitRenderTextureView.Show(new UnitRenderTextureView.Data(troop.DataId));
        await _classIconView.Show(new ClassIconView.Data(row.TroopType ?? TroopType.None, arg.SelectedDataIndex));
        _classIconView.ShowIcon(true);
    }

    protected override Task OnBeforeHide() => Clear();

    /// <summary>
    /// Empties the texts, hides both ability labels and returns the task that hides the model, so
    /// callers can wait until it is gone.
    /// </summary>
    private Task Clear()
    {
        _class.Text = _name.Text = _level.Text = "";
        Array.ForEach(_abilityNames, static label => label.SetTextOrHide(null));
        return _unitRenderTextureView.Hide();
    }
}
