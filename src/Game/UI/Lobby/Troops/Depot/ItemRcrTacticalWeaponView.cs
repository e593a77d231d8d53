/*
 * Shows one tactical weapon in two steps. ShowWeapon writes what the tables know: type, name,
 * description and frame colour. ShowOwned adds what the inventory knows: level, copies and the
 * unlocked look. For a weapon shown as locked, the caller sets level, count and lock through the
 * setters instead. The equip badge and the click action are left to the caller in both cases.
 */
using UserData;

namespace View.Lobby;

/// <summary>The cell of a weapon that the rover can call.</summary>
[Template]
public class ItemRcrTacticalWeaponView : ItemRcrWeaponView<ItemRcrTacticalWeaponView>
{
    public const string LevelUpClip = "RcrWeaponLevelup_Open";

    private Label _typeNameText = null!;
    private Label _descText = null!;
    private GameObject _euipGo = null!;

    public ItemRcrTacticalWeaponView SetDesc(string text) => Do(() => _descText.Text = text);

    /// <summary>The frame takes the colour of its type.</summary>
    public ItemRcrTacticalWeaponView SetFrame(TacticalWeaponType type) => Do(() => FrameImage.Color = RcrWeaponTexts.ColorOf(type));

    public ItemRcrTacticalWeaponView SetEquip(bool isEquip) => Do(() => _euipGo.SetActive(isEquip));

    /// <summary>
    /// Must follow SetLevel and SetCount, whose texts it replaces.
    /// </summary>
    public ItemRcrTacticalWeaponView SetUpdatePending(string text) => Do(() => (Copies.LevelText.Text, Copies.CountText.Text) = (text, ""));

    /// <param name="maxCount">Below 1 at the last level.</param>
    public ItemRcrTacticalWeaponView SetCount(bool isLevelUp, int count, int maxCount) => Do(() =>
    {
        if (maxCount < 1)
            Copies.ShowMax(count);
        else
            Copies.Show($"({count}/{maxCount})", count, maxCount, isLevelUp ? LevelUpSeconds : 0f);
    });

    /// <summary>What is told of it whether it is owned or not.</summary>
    public ItemRcrTacticalWeaponView ShowWeapon(Table.Items row)
    {
        // The item needs a row in the tactical weapon table. The type found there colours both the
        // type's name and the frame.
        var type = Table.TacticalWeapons.GetWeaponDataByItemId(row.Id)!.TacticalWeaponType;
        _typeNameText.Text = RcrWeaponTexts.Tint(Table.StringRcrWeapon.GetType(row.Key), type);
        return SetFrame(type).SetIcon(row.Icon).SetName(Table.StringRcrWeapon.GetName(row.Key))
            .SetDesc(RcrWeaponTexts.TintBrackets(row.Key, Table.StringRcrWeapon.GetSimpleDesc(row.Key)));
    }

    /// <summary>
    /// One copy is left out of the count, so 4 stored with a maxCount of 3 reads (3/3).
    /// </summary>
    public ItemRcrTacticalWeaponView ShowOwned(InventoryItem item, bool isLevelUp) =>
        SetLock(false).SetLevel(item.Level + 1).SetCount(isLevelUp, item.Count - 1, ItemHelper.GetWeaponMaxCount(item));

    protected override void Build()
    {
        // The base class builds the cell first; the badge is then pinned to its corner, outside
        // the column of texts.
        Build(LevelUpClip, Kit.Small().As(out _typeNameText), Kit.Paragraph().As(out _descText));
        Kit.Stamp("gear_equipped").As(out _euipGo).At(Pin.TopRight, -28f, 6f).AddTo(Object);
    }
}
