/*
 * Brings the player's troops and rover onto the field from their stored settings, then shows them
 * in the battle view. Spawning also writes to those settings: ids, spawn index, a missing default
 * weapon or tactical weapon entry. ShowSquad reads the spawned units and the player's TwRcr, so it
 * has to run after both kinds of spawn.
 */
using UserData;

namespace Quarnel;

// How the player's side comes onto the field.
public abstract partial class InGameModeBase
{
    /// <summary>The container of what a troop's abilities add.</summary>
    public const string AbilityStats = "Ability";

    /// <summary>With all that it wears and has gained.</summary>
    public Unit SpawnTroop(BaseModePlayerState player, TroopSettings settings, int spawnIndex, Vector3? position, bool isReconnect)
    {
        // Comes before the spawn info is built from these settings, so the troop already has its
        // weapon when it is initialized.
        GiveDefaultWeapon(player, settings);
        settings.SpawnIndex = spawnIndex;
        // A new id for each spawn, kept in the settings so that GetTroopSettings can find them by
        // the actor.
        settings.ActorId = IdGenerator.GetId();
        var spawnInfo = new ActorSpawnInfo(player.PlayerId, settings, player.Team) { IsReconnect = isReconnect };
        var troop = (Unit)SpawnActor(spawnInfo, position ?? Map!.GetSubUnitSpawnPos(spawnIndex));
        (troop.HeadBarView as TroopHeadBarView)?.SetClassIcon();

        AddAbility(troop, settings.AbilityId);
        AddAbility(troop, settings.AbilityId2);
        foreach (var cyberWare in settings.CyberWares)
        {
            troop.ActorSystems.UpgradeChipSystem.EquipCyberWare(cyberWare);
            cyberWare.UpgradeChips.ForEach(troop.ActorSystems.UpgradeChipSystem.EquipUpgradeChip);
        }
        // The flag is true here whatever isReconnect says.
        foreach (var mutation in settings.Mutations)
            troop.ActorSystems.MutationSystem.AddMutation(mutation, isReconnect: true);
        settings.Pets.ForEach(troop.ActorSystems.PetSystem.AddPet);
        troop.FinishSettings();
        return troop;
    }

    protected void SpawnRover(DefenseModePlayerState player, bool isReconnect)
    {
        var settings = player.Rcr;
        // Writes the empty choice back into the settings, so they and TwRcr hold the same object.
        var weapon = settings.TwSettings ??= new() { DataId = RcrTacticalWeapon.None };
        var spawnInfo = new ActorSpawnInfo(player.PlayerId, settings, player.Team) { IsReconnect = isReconnect };
        // HpRatio is a share of MaxHp: 0.5 starts the rover at half, and 0 makes its first update
        // kill it.
        player.TwRcr = new TwRcr(SpawnRCR(spawnInfo, Map!.SpawnRcrPoint.Position, settings.HpRatio), weapon);
    }

    /// <summary>Gives the troops their cards, and the tactical weapon its button.</summary>
    protected void ShowSquad(DefenseModePlayerState player)
    {
        if (View is not InGameDefenseView { Object.IsActive: true } view)
            return;
        view.TroopInfoViewContainer.Show([.. SubUnits.OfType<Unit>()]).Forget();
        if (player.TwRcr is { IsEmpty: false, ActorRcr: var rover })
            view.TacticalWeaponUIView.Show(new TacticalWeaponUIView.Data(rover, player)).Forget();
        else
            view.TacticalWeaponUIView.Hide().Forget();
    }

    /// <summary>
    /// Does nothing when the troop has no default weapon or carries it already, so a repeated spawn
    /// adds no second one. The pool's own object is handed over, not a copy; if the pool lacks it,
    /// the error is logged and a new one with 0 is used.
    /// </summary>
    private static void GiveDefaultWeapon(BaseModePlayerState player, TroopSettings settings)
    {
        var id = Table.Actors.ItemMap[settings.DataId].DefaultWeaponId;
        if (id == Weapon.None || settings.Weapons.Exists(weapon => weapon.Id == id))
            return;
        var owned = player.WeaponPool.Find(weapon => weapon.Id == id);
        if (owned == null)
            Log.Error($"Not Found DefaultWeaponId : {id}");
        settings.Weapons.Add(owned ?? new WeaponInfo(id, 0));
    }

    private static void AddAbility(Unit troop, string? abilityId)
    {
        // A missing or unknown ability is skipped without a log entry.
        if (abilityId == null || !Table.Ability.ItemMap.TryGetValue(abilityId, out var ability))
            return;
        // The second ability finds the container that the first one created, so both add to the
        // same one.
        var stats = troop.Info.ExternalStatGroup.GetOrCreateStatContainer(AbilityStats);
        stats.AddValue(ability.ExternalStatType, ability.StatValue);
        Log.Info($"AddAbilityStat : {ability.ExternalStatType} {ability.StatValue} : {stats.GetValue(ability.ExternalStatType)}");
    }
}
