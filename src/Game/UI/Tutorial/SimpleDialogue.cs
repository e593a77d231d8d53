/*
 * Lays out the box through which a tutorial talks, and fills it. Make puts the picture, text and
 * prompt into the fields of the component that it attaches to the plate, so SetIcon, SetPrompt and
 * CoShowDialog work only on a box that was made there. PopupTutorial sets the icon, steps through
 * CoShowDialog, and lights the prompt once it waits for a click.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>A troop's word over the radio. What stands in [brackets] is green.</summary>
public class SimpleDialogue : CommonDialogView
{
    private Image _troopImage = null!;
    private ElementGroup _prompt = null!;

    public static Piece Make()
    {
        var box = new SimpleDialogue();
        return Plate(Row(
            Layers(Picture("kit_backing"), Icon(168f).As(out box._troopImage).At(Pin.Bottom)).Size(168f).Align(LayoutAlign.Start),
            Column(
                Plain("", 29f).Wrapped().As(out box._dialogText),
                Filler(),
                Row(Note("tap_to_continue"), Icon("ui_right", 20f).Color(Ink.Gain).With(new Breathing()))
                    .Gap(8f).Gather(LayoutAlign.End).As(out box._prompt)).Gap(2f).Padding(0f, 10f, 0f, 0f).Grow())
            .Gap(24f).Across(LayoutAlign.Stretch))
            .Padding(14f, 14f, 28f, 14f).Width(800f).Fit(width: false).Light(Ink.Gain).Untouchable().With(new PopIn()).With(box);
    }

    public SimpleDialogue SetIcon(string spriteName)
    {
        _troopImage.SetSprite(spriteName);
        return this;
    }

    /// <summary>Whether it says that a click goes on.</summary>
    public void SetPrompt(bool isShown) => _prompt.Alpha = isShown ? 1f : 0f;

    public override IEnumerator<RoutineStep> CoShowDialog(string dialog)
    {
        // Runs at the call, not at the first step, since this method is no iterator itself.
        SetPrompt(false);
        // Replaces each bracket by itself, so a line needs them in pairs and can't show one.
        return base.CoShowDialog(dialog.Replace("[", "<color=#5CFC67>").Replace("]", "</color>"));
    }
}
