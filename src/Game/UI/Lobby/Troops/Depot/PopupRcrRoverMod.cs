/*
 * Raises a rover level that has no missions, and shows the built-in weapons in a row with the
 * levels that bring them. Build makes one Milestone for each table row and keeps its label and
 * cover in _weapons. Each show then writes the names and sets the covers by the rover's level.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A rover level that only has to be paid for.</summary>
[Template]
public class PopupRcrRoverMod : PopupRcrMod<RcrData>
{
    private const float WeaponSlot = 120f;

    /// <summary>
    /// Filled by Milestone while Build lays out the row, so it follows the table's order.
    /// </summary>
    private readonly List<(Table.RcrBaseWeapons Weapon, Label Name, GameObject Lock)> _weapons = [];

    protected override RcrData Current => Rover.RcrData;

    protected override void Build() => Build(
        "depot_rover_mod", Paragraph("depot_rover_mod_desc"), Filler(), Row([.. Table.RcrBaseWeapons.Items.Select(Milestone)]));

    protected override async Task OnBeforeShow(RcrData data)
    {
        await base.OnBeforeShow(data);
        await Refresh(data);
        foreach (var (weapon, name, cover) in _weapons)
        {
            // Read at each show, so a name that has changed since Build is picked up.
            name.Text = Table.Items.GetItem(weapon.Id)!.GetName();
            // The cover stays as long as IsUnlockBaseWeapon denies the level shown.
            cover.SetActive(!weapon.IsUnlockBaseWeapon(data.Level));
        }
    }

    protected override void Celebrate(PopupTroopLevelUpEffect.Data data)
    {
        var effect = GameSystem.Popup.GetOrSpawn<PopupTroopLevelUpEffect>();
        effect?.SetCloseCallback(); // a troop's may be left from its last use
        effect?.Show(data).Forget();
    }

    /// <summary>A weapon, and the level that brings it.</summary>
    private Piece Milestone(Table.RcrBaseWeapons weapon)
    {
        var icon = SlotIcon(Table.Items.GetItem(weapon.Id)!.Icon, WeaponSlot);
        var slot = Layers(Picture("kit_slot_grade_2"), icon, LockedSlotCover().As(out GameObject cover));
        // Left empty here; OnBeforeShow writes the name.
        var name = Plain("", 20f, TextFace.Bold).Centred().As(out Label label);
        _weapons.Add((weapon, label, cover));
        return Cell(slot.Size(WeaponSlot), name, Number(24f, StatTexts.LevelText(weapon.UnlockLevel)).Color(Ink.Second))
            .Gap(2f).Across(LayoutAlign.Middle).Padding(8f, 18f, 8f, 16f).Width(232f);
    }
}
