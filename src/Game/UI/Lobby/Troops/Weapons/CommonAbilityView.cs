/*
 * Shows two abilities one above the other, each with a lock or check mark, a level and a text.
 * Build makes both cells once. OnBeforeShow colours plate and levels by grade, plays the burst if
 * a cell has just opened, and only then writes the new lock states, so the burst starts over the
 * old look.
 */
using Config;
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Two things that a weapon's steps open, on the plate of their grade.</summary>
[Template]
public class CommonAbilityView : View<CommonAbilityView.Argument>
{
    /// <summary>
    /// Used both for the burst that MakeCell builds and for the wait in PlayAnimation, so the mark
    /// changes when the burst is over.
    /// </summary>
    private const float UnlockSeconds = 0.75f;

    private readonly Entry[] _cells = new Entry[2];
    private Image _frameImage = null!;

    /// <param name="AnimUnlockCellIndex">The cell that has just opened.</param>
    /// <param name="Id">The weapon's item.</param>
    public readonly record struct Argument(
        GradeType GradeType, bool IsLock_1, int Level_1, string Desc_1, bool IsLock_2, int Level_2, string Desc_2,
        int? AnimUnlockCellIndex, int Id);

    /// <summary>
    /// PopupWeaponInfo reads this before it shows the next argument, to find out which cell has
    /// opened since.
    /// </summary>
    public Argument Arg => CachedData;

    public void Set(string name, string desc) => (_cells[0].Desc.Text, _cells[1].Desc.Text) = (desc, name);

    public async Task PlayAnimation(int cellIndex)
    {
        // Any index but 0 means the lower cell.
        _cells[cellIndex == 0 ? 0 : 1].Animator.SetTrigger("Unlock");
        await Wait.Seconds(UnlockSeconds, Object.DestroyToken);
    }

    protected override void Build() =>
        Layers(
            Picture("panel_popup_black_common").As(out _frameImage).Cover(),
            Column(MakeCell(out _cells[0]), Divider(), MakeCell(out _cells[1])).Gap(4f).Padding(20f, 12f, 32f, 12f)).AsRoot(Object);

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        _frameImage.SetSprite("panel_popup_black_" + arg.GradeType.ToString().ToLowerInvariant());
        foreach (var cell in _cells)
            cell.Level.SetColors(ConfigAsset.Instance.GradeGradient.GetValueOrDefault(arg.GradeType));
        if (arg.AnimUnlockCellIndex is { } opened)
            await PlayAnimation(opened);
        // Not the argument: it may have been shown anew meanwhile.
        _cells[0].Show(Arg.IsLock_1, Arg.Level_1, Arg.Desc_1);
        _cells[1].Show(Arg.IsLock_2, Arg.Level_2, Arg.Desc_2);
    }

    private static Piece MakeCell(out Entry entry)
    {
        var mark = Layers(Icon(30f).As(out Image sign).On(Pin.Middle)).Size(36f)
            .Bursting(out var animator, "Unlock", UnlockSeconds, Ink.Gain, 220f);
        var texts = Row(Number(26f).As(out Label level).Width(64f), Body().Wrapped().As(out Label desc).Grow().Shrinking()).Grow()
            .Shrinking();
        // The group covers level and text but not the mark, so a locked cell fades those two to
        // half while its lock stays at full strength.
        entry = new Entry(texts.Object.GetOrAdd<ElementGroup>(), sign, level, desc, animator);
        return Row(mark, texts).AtLeast(0f, 80f);
    }

    private sealed record Entry(ElementGroup Group, Image Sign, Label Level, Label Desc, Animator Animator)
    {
        public void Show(bool isLock, int level, string desc)
        {
            // The level is stored from 0 and LevelText adds one, so a step with level 2 reads
            // "lv.3".
            Sign.SetSprite(isLock ? "icon_ui_lock" : "icon_ui_check");
            Sign.Color = isLock ? Ink.Disabled : Ink.Gain;
            (Group.Alpha, Level.Text, Desc.Text) = (isLock ? 0.5f : 1f, StatTexts.LevelText(level), desc);
        }
    }
}
