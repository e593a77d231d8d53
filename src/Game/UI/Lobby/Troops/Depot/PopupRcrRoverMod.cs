using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A rover level that only has to be paid for.</summary>
[Template]
public class PopupRcrRoverMod : PopupRcrMod<RcrData>
{
    private const float WeaponSlot = 120f;

    private readonly List<(Table.RcrBaseWeapons Weapon, GameObject Lock)> _weapons = [];

    protected override RcrData Current => Rover.RcrData;

    protected override void Build() => Build(
        "depot_rover_mod", Paragraph("depot_rover_mod_desc"), Filler(), Row([.. Table.RcrBaseWeapons.Items.Select(Milestone)]));

    protected override async Task OnBeforeShow(RcrData data)
    {
        await base.OnBeforeShow(data);
        await Refresh(data);
        foreach (var (weapon, cover) in _weapons)
            cover.SetActive(!weapon.IsUnlockBaseWeapon(data.Level));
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
        var item = Table.Items.GetItem(weapon.Id)!;
        var slot = Layers(Picture("kit_slot_grade_2"), SlotIcon(item.Icon, WeaponSlot), LockedSlotCover().As(out GameObject cover));
        _weapons.Add((weapon, cover));
        var name = Plain(item.GetName(), 20f, TextFace.Bold).Centred();
        return Cell(slot.Size(WeaponSlot), name, Number(24f, StatTexts.LevelText(weapon.UnlockLevel)).Color(Ink.Second))
            .Gap(2f).Across(LayoutAlign.Middle).Padding(8f, 18f, 8f, 16f).Width(232f);
    }
}
