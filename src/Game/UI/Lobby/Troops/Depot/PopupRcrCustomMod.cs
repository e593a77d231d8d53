/*
 * Raises the rover's level where that level has missions, and shows the weapon it would bring and
 * up to three missions. A show awaits the base class, then Refresh for rover, stats and price,
 * then the weapon row and the mission rows. After a level-up the base class calls Celebrate, which
 * opens the effect popup and names the weapon gained.
 */
using Helper.Mission;
using UserData;
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>A rover level that has missions, and brings a weapon.</summary>
[Template]
public class PopupRcrCustomMod : PopupRcrMod<RcrUserData>
{
    private readonly CommonStatView[] _missions = new CommonStatView[3];
    private CommonStatView _unlockBaseWeapon = null!;

    protected override RcrUserData Current => Rover.Data;

    /// <summary>
    /// Asks for Level + 1, the level still to be bought. Celebrate asks for Level, which has risen
    /// by then. A level without a weapon shows dashes.
    /// </summary>
    public Task RefreshRcrBaseWeapon() => _unlockBaseWeapon.Show(Table.RcrBaseWeapons.GetUnlockBaseWeaponData(Rover.Level + 1) is { } weapon
        ? new CommonStatView.Argument(L("unlock_baseweapon"), NameOf(weapon), Icon: Table.Items.GetItem(weapon.Id)!.Icon)
        : new CommonStatView.Argument("-", "-"));

    public async Task RefreshRcrMission()
    {
        for (var i = 0; i < _missions.Length; i++)
        {
            // With two missions the third row has no entry and is hidden; a fourth mission would
            // have no row.
            if (CachedData.MissionDataList.ElementAtOrDefault(i) is not { } mission)
            {
                await _missions[i].Hide();
                continue;
            }
            var isOpen = !mission.IsMissionSuccess;
            // An open mission shows its count, such as 2/5, and a finished one shows no progress.
            var progress = isOpen ? $"{mission.CurrentCount}/{mission.MissionInfo.Count}" : "";
            await _missions[i].Show(new CommonStatView.Argument(MissionHelper.GetMissionDesc(mission.MissionInfo) ?? "", progress, isOpen));
        }
    }

    protected override void Build() =>
        Build("depot_custom_mod",
            CommonStatView.MakeLarge().As(out _unlockBaseWeapon),
            Heading("depot_missions"),
            Column([.. _missions.Select((_, i) => CommonStatView.MakeTask().As(out _missions[i], $"mission_{i + 1}"))]).Gap(6f));

    protected override async Task OnBeforeShow(RcrUserData data)
    {
        await base.OnBeforeShow(data);
        await Refresh(data.RcrData);
        await RefreshRcrBaseWeapon();
        await RefreshRcrMission();
    }

    protected override void Celebrate(PopupTroopLevelUpEffect.Data data)
    {
        var effect = GameSystem.Popup.GetOrSpawn<PopupCustomModEffect>();
        // Show is not awaited, so the weapon line is set without waiting for it to finish.
        effect?.Show(data).Forget();
        effect?.SetNewWeapon(L("unlock_baseweapon"),
            Table.RcrBaseWeapons.GetUnlockBaseWeaponData(Rover.Level) is { } weapon ? NameOf(weapon) : null);
    }

    private static string NameOf(Table.RcrBaseWeapons weapon) => Table.StringRcrWeapon.GetName(weapon.Id.ToString());
}
