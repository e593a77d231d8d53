/*
 * Keeps two records of one player's expansions in step: EquippedExpansions, which is built once
 * from the saved settings and holds the live infos, and PlayerState.Expansions, which holds bare
 * ids and levels. Equip, SetLevel and Remove change the live record first, then dispatch an
 * ExpansionEvent with the live info, and change the saved list last. The remaining methods only
 * read; CanAppear decides whether an expansion can be offered, from its table row, the held levels
 * and the weapons on the mining machine.
 */
using System.Diagnostics.CodeAnalysis;
using UserData;
using static InGame.ExpansionEvent;

namespace InGame;

/// <summary>The expansions of one player in the rift. Every change is told to the runners, and noted for a resumed run.</summary>
public class ExpansionSystem(RiftModePlayerState playerState) : GameSystemClass
{
    public RiftModePlayerState PlayerState { get; } = playerState;

    /// <summary>In the order of their coming, which decides the turrets' sides.</summary>
    public OrderedDictionary<Expansion, ExpansionInfo> EquippedExpansions { get; } =
        new(playerState.Expansions.Select(static saved => KeyValuePair.Create(saved.Id, new ExpansionInfo(saved.Id, saved.Level))));

    public int OwnerPlayerId => PlayerState.PlayerId;

    public bool Has(Expansion id) => EquippedExpansions.ContainsKey(id);

    public bool TryGet(Expansion id, [NotNullWhen(true)] out ExpansionInfo? info) => EquippedExpansions.TryGetValue(id, out info);

    /// <summary>The level that it has when it is picked now.</summary>
    public int GetNextLevel(Expansion id) => TryGet(id, out var held) ? held.Level + 1 : 0;

    public List<Expansion> GetGettableExpansions() => [.. Table.Expansions.Items.Select(static row => row.Id).Where(CanAppear)];

    /// <summary>
    /// Needs the rift mode and its mining machine to exist. GetNextLevel gives 0 for an expansion
    /// not held, so one held at MaxLevel drops out, while a needed one counts only when held at
    /// need.Level or higher: needed at 0 and not held, 0 &gt; 0 fails; held at 0, 1 &gt; 0 passes.
    /// </summary>
    public bool CanAppear(Expansion id)
    {
        var row = Table.Expansions.ItemMap[id];
        var weapons = GameSystem.GetInGameMode<InGameModeRiftInfiltration>()!.MiningMachine!.ActorSystems.MiningMachineWeaponSystem;
        return row.IsActive
            && GetNextLevel(id) <= row.MaxLevel
            && (row.LinkedMiningMachineWeapon is not { } weapon || HasRoomFor(weapon, weapons))
            && (!row.Tags.Contains(Table.ExpansionTag.NeedMiningMachineTurret) || weapons.TurretCount > 0)
            && (!row.Tags.Contains(Table.ExpansionTag.NeedMiningMachineBarrier) || weapons.HasBarrier)
            && row.NeedExpansionDataList.All(need => GetNextLevel(need.Expansion) > need.Level);
    }

    public void Equip(Expansion id)
    {
        var info = new ExpansionInfo(id, 0);
        // Throws for an expansion already held, before anybody is told or anything is saved; a
        // higher level goes through SetLevel.
        EquippedExpansions.Add(id, info);
        Announce(info, ExpansionState.Equip);
        PlayerState.Expansions.Add(new ExpansionSetting(id, 0));
    }

    public void SetLevel(Expansion id, int level)
    {
        var info = EquippedExpansions[id];
        // Must come before the announcement: setting Level drops the cached EffectValues, so
        // runners that read them on the event get those of the new level.
        info.Level = level;
        Announce(info, ExpansionState.ChangeLevel);
        PlayerState.Expansions.Find(saved => saved.Id == id)!.Level = level;
    }

    public void Remove(Expansion id)
    {
        // Fetched before the removal because the event still has to carry it.
        var info = EquippedExpansions[id];
        EquippedExpansions.Remove(id);
        Announce(info, ExpansionState.Remove);
        PlayerState.Expansions.RemoveAll(saved => saved.Id == id);
    }

    private static bool HasRoomFor(MiningMachineMainWeapon weapon, MiningMachineWeaponSystem weapons) =>
        Table.MiningMachineWeapons.ItemMap[weapon].WeaponType == Table.MiningMachineMainWeaponType.Turret
            ? weapons.TurretCount < MiningMachineWeaponSystem.MaxTurretCount
            : !weapons.HasBarrier;

    private void Announce(ExpansionInfo info, ExpansionState state) =>
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.Expansion, new ExpansionEvent(info, state, OwnerPlayerId));
}
