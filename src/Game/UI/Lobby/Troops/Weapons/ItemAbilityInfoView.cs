/*
 * Describes a weapon in a text and up to six stat lines. OnBeforeShow chooses by item type: a
 * troop's weapon goes to TroopWeapon, both kinds of rover weapon go to RcrBaseWeapon, and for
 * other types text and rows stay as they were. Both paths write the description and end in
 * SetStats.
 */
using UserData;
using static Quarnel.ActorHelper;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>What a weapon of a troop or of the rover does, in words and in the numbers of its present level.</summary>
[Template]
public class ItemAbilityInfoView : View<InventoryItem>
{
    private readonly CommonStatView[] _statViews = new CommonStatView[6];
    private Label _descText = null!;

    public void TroopWeapon(InventoryItem item)
    {
        var weapon = Table.Weapons.GetWeaponDataByItemId(item.Id);
        // A troop the player doesn't own is replaced by new data with just its id, so that its
        // weapon can still be described.
        var troop = GameSystem.UserData.Troops.GetTroopData(weapon.CanEquipTroopId) ?? new TroopData(weapon.CanEquipTroopId);
        _descText.Text = weapon.Desc;
        // The numbers depend on the carrier too: the level is the item's, while stats and
        // cyberware are those of the troop.
        SetStats(Table.StringWeapon.GetStats(weapon.Id, new()
        {
            ActorStatContainer = ViewStatCalculator.GetActorStatContainer(troop),
            ExternalStatContainerGroup = ViewStatCalculator.GetExternalStatContainerGroup(StatTexts.CyberWaresOf(troop)),
            SelectedWeaponInfo = new WeaponInfo(weapon.Id, item.Level),
            SelectedTroopData = troop,
        }));
    }

    public void RcrBaseWeapon(string weaponId, int level)
    {
        _descText.Text = RcrWeaponTexts.TintBrackets(weaponId, Table.StringRcrWeapon.GetDesc(weaponId));
        SetStats(RcrWeaponTexts.GetStats(weaponId, level));
    }

    /// <param name="lines">Each reads "name:value".</param>
    public void SetStats(IReadOnlyList<string> lines)
    {
        // Goes over the six rows, not the lines, so that no row keeps an old value. With 4 lines,
        // rows 4 and 5 show dashes at quarter strength; a seventh line would not be shown.
        for (var i = 0; i < _statViews.Length; i++)
        {
            var (name, value) = i < lines.Count ? RcrWeaponTexts.Split(lines[i]) : ("-", "-");
            _statViews[i].Object.GetOrAdd<ElementGroup>().Alpha = i < lines.Count ? 1f : 0.25f;
            _statViews[i].Show(new CommonStatView.Argument(name, value)).Forget();
        }
    }

    /// <summary>
    /// Select uses the still empty array only for its length and indices, and each child is put
    /// into its slot as it is made. The array's length therefore decides how many rows there are.
    /// </summary>
    protected override void Build() =>
        Column(
            Paragraph().As(out _descText),
            Column([.. _statViews.Select((_, i) => Child<CommonStatView>().As(out _statViews[i], $"stat_{i}"))]).Gap(0f)).AsRoot(Object);

    protected override Task OnBeforeShow(InventoryItem item)
    {
        if (item.ItemTable.Type == ItemType.Weapon)
            TroopWeapon(item);
        else if (item.ItemTable.Type is ItemType.RcrBaseWeapon or ItemType.RcrTacticalWeapon)
            RcrBaseWeapon(item.ItemTable.Key, item.Level);
        return base.OnBeforeShow(item);
    }
}
