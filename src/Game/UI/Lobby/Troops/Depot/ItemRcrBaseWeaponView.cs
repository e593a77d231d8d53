/*
 * Shows one built-in rover weapon with its level, its copies and the first of its stats. ShowOwned
 * turns an inventory item into texts and a frame sprite, then chains the base class's setters with
 * its own. Build adds the stat row to the layout that the base class shares.
 */
using Config;
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The cell of a weapon that is built into the rover.</summary>
[Template]
public class ItemRcrBaseWeaponView : ItemRcrWeaponView<ItemRcrBaseWeaponView>
{
    public const string LevelUpClip = "RcrWeaponLevelup_OpenNormal";

    private Label _statNameText = null!;
    private Label _statValueText = null!;

    public ItemRcrBaseWeaponView SetStatName(string text) => Do(() => _statNameText.Text = text);

    public ItemRcrBaseWeaponView SetStatValue(string text) => Do(() => _statValueText.Text = text);

    /// <param name="maxCount">Negative at the last level; 0 while the weapon is locked.</param>
    public ItemRcrBaseWeaponView SetCount(int count, bool isLevelUp, int maxCount) => Do(() =>
    {
        // With a count of 2, a maxCount of -1 goes to ShowMax, 0 prints (2), and 5 prints (2/5).
        if (maxCount < 0)
            Copies.ShowMax(count);
        else
            Copies.Show(maxCount == 0 ? $"({count})" : $"({count}/{maxCount})", count, maxCount, isLevelUp ? LevelUpSeconds : 0f);
    });

    public ItemRcrBaseWeaponView ShowOwned(InventoryItem item, bool isLevelUp)
    {
        var (row, grade) = (item.ItemTable, ItemHelper.GetRcrWeaponLevelToGradeType(item.Level));
        // GetStats must yield at least one line, since the first is taken by index.
        var (statName, statValue) = RcrWeaponTexts.Split(RcrWeaponTexts.GetStats(row.Key, item.Level)[0]);
        // The sprite number is the grade's enum value plus one, so value 1 loads kit_slot_grade_2.
        FrameImage.SetSprite($"kit_slot_grade_{(int)ItemHelper.GetGradeType(grade) + 1}");
        // A stored level of 0 is shown as lv1, and a stored count of 4 as 3, because one copy is
        // left out.
        return SetIcon(row.Icon).SetName(row.GetName()).SetLock(false).SetStatName(statName).SetStatValue(statValue)
            .SetLevel(item.Level + 1, ConfigAsset.Instance.GradeGradient.GetValueOrDefault(grade))
            .SetCount(item.Count - 1, isLevelUp, ItemHelper.GetWeaponMaxCount(item));
    }

    protected override void Build() =>
        Build(LevelUpClip, Row(Body().Color(Ink.Second).As(out _statNameText), Number(26f).As(out _statValueText)));
}
