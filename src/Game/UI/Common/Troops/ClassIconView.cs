/*
 * Shows a troop's class icon beside its number. Both Build paths end in the sized one, which fills
 * the two fields that the setters and OnBeforeShow write to. Data.Of turns an actor into the
 * argument, with None for a missing troop type.
 */
namespace View;

/// <summary>A troop's class and its number in the squad.</summary>
[Template]
public class ClassIconView : View<ClassIconView.Data>
{
    private Image _imgClassIcon = null!;
    private Label _txtClassText = null!;
    /// <summary>
    /// The index whose number is on the label; null until the first SetIndex, so that index 0 is
    /// written too.
    /// </summary>
    private int? _index;

    /// <param name="ClassType">None keeps the icon that is shown.</param>
    /// <param name="Index">The spawn index, from 0.</param>
    public sealed record Data(TroopType ClassType = TroopType.None, int Index = 0)
    {
        public static Data Of(IActionActor troop) => new(troop.Info.TroopType ?? TroopType.None, troop.GetSpawnIndex());
    }

    /// <summary>One of another size for a layout.</summary>
    public static Piece Make(float size) => Kit.Empty().Object.Add<ClassIconView>().Build(size);

    public static Sprite? GetClassIcon(TroopType classType) => PoolService.Load<Sprite>(Table.Actors.GetClassIconName(classType));

    public void SetIndex(int index)
    {
        // Index 0 reads "1" and index 4 reads "5"; an unchanged index leaves the label alone.
        if (_index != index)
            (_index, _txtClassText.Text) = (index, $"{index + 1}");
    }

    public void ShowIcon(bool isShown) => _imgClassIcon.Object.SetActive(isShown);

    public void SetGrey(bool isGrey) => _imgClassIcon.Color = _txtClassText.Color = isGrey ? Ink.Disabled : Ink.Bone;

    protected override void Build() => Build(26f);

    protected override Task OnBeforeShow(Data arg)
    {
        SetIndex(arg.Index);
        if (arg.ClassType != TroopType.None)
            _imgClassIcon.Sprite = GetClassIcon(arg.ClassType);
        return base.OnBeforeShow(arg);
    }

    private Piece Build(float size)
    {
        // The number takes 0.85 of the icon's size but at least 18: size 26 gives 22.1, size 20
        // would give 17 and is raised to 18.
        Kit.Row(
            Kit.Icon("class_troopdefault", size).As(out _imgClassIcon),
            Kit.Number(Math.Max(18f, size * 0.85f)).Outlined(3f).As(out _txtClassText)).Gap(size / 8f).AsRoot(Object);
        return Object;
    }
}

public sealed class ClassIconViewContainer : ViewContainer<ClassIconView, ClassIconView.Data>;
