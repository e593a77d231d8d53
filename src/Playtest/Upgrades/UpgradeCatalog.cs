/*
 * Builds the list of upgrades from the game's tables and the mutation pool. Each entry pairs an
 * action that gives the upgrade to a player with one that brings about the same player without it.
 * The sequences are lazy, so tables are read while somebody enumerates them. Steps of troop and
 * rover weapons can't be taken from a player; there the second action shortens the list in the
 * shared table row, and PutBack restores it. Enumerate before any row is shortened, for PutBack
 * keeps the list as it was found then.
 */
using System.Runtime.CompilerServices;
using UserData;

namespace Quarnel.Playtest;

/// <summary>All upgrades that the tables let a player have.</summary>
public static class UpgradeCatalog
{
    /// <summary>
    /// Modules that no troop can bear fall out here. Kinds that set no Bearers of their own pass or
    /// fail by what Upgrade starts with.
    /// </summary>
    public static IEnumerable<Upgrade> All =>
        SquadModules().Concat(WeaponModules()).Concat(Chips()).Concat(Mutations()).Concat(RoverWeapons()).Concat(Expansions())
            .Where(static upgrade => upgrade.Bearers.Count > 0);

    /// <summary>Each once for every mode that offers it.</summary>
    public static IEnumerable<Upgrade> ByMode =>
        All.SelectMany(static upgrade => upgrade.Modes, static (upgrade, mode) => upgrade with { Modes = [mode] });

    private static IEnumerable<Upgrade> SquadModules() => Table.SquadModules.Items.Where(static row => row.IsActive).Select(static row =>
        new Upgrade(UpgradeKind.SquadModule, $"{row.Id}", it => it.TryGive(row.Id),
            it => it.SquadModules.RemoveAll(held => held.Type == row.Id))
        {
            Bearers = Content.GetBearers(row),
            Modes = row.UsingModeTypes,
        });

    /// <summary>A lower level of the weapon would also hit less hard. So the level stays, and its row does without the module.</summary>
    private static IEnumerable<Upgrade> WeaponModules() =>
        from row in Table.Weapons.Items
        let whole = row.LockedInfos
        from step in whole
        where step.Type == WeaponLockType.AddModule
        select new Upgrade(
            UpgradeKind.WeaponModule,
            $"{((Table.Weapons.AddModuleParser)step.Parser).Value.Type}",
            it => it.Give(row.Id, step.UnlockLevel),
            _ => SetSteps(row, [.. whole.Except([step])]))
        {
            // The module is tried at the level that unlocks it, and only troops that can equip
            // this weapon count as bearers.
            Bearers = Content.Troops.FindAll(troop => row.CanEquipTroop(troop.Id)),
            PutBack = () => SetSteps(row, whole),
        };

    /// <summary>
    /// Of each chip type only the highest grade is tried. Taking it away clears all chips of every
    /// part, whatever their type.
    /// </summary>
    private static IEnumerable<Upgrade> Chips() =>
        from chip in Table.ItemUpgradeChips.Items
        group chip by chip.Type into grades
        let best = grades.MaxBy(static chip => chip.Grade)
        select new Upgrade(
            UpgradeKind.Chip,
            $"{best.Type}",
            it => it.Troops.ForEach(troop => troop.Give(best)),
            it => it.Troops.ForEach(static troop => troop.CyberWares.ForEach(static part => part.UpgradeChips.Clear())))
        {
            // Lets the survey compare with a plain battle that other upgrades share. That holds
            // only where the battle without the upgrade contains nothing on its behalf.
            NeedsNothing = true,
        };

    private static IEnumerable<Upgrade> Mutations()
    {
        foreach (var whole in new Config.DummyInGameData().MutationPool)
        {
            // The bare mutation is compared with troops that have none. Each sub type below is
            // compared with the bare mutation instead, so it can't share a plain battle. A type
            // with three sub types yields four upgrades.
            yield return new Upgrade(UpgradeKind.Mutation, $"{whole.Type}", Mutate(whole.Type, []), Cure) { NeedsNothing = true };
            foreach (var sub in whole.SubTypes)
                yield return new Upgrade(UpgradeKind.Mutation, $"{sub}", Mutate(whole.Type, [sub]), Mutate(whole.Type, []));
        }

        // Replaces the whole list, so a troop ends up with just this one mutation.
        static Action<BaseModePlayerState> Mutate(MutationType type, List<MutationSubType> subs) =>
            player => player.Troops.ForEach(troop => troop.Mutations = [new Mutation { Type = type, SubTypes = subs }]);

        static void Cure(BaseModePlayerState player) => player.Troops.ForEach(static troop => troop.Mutations = []);
    }

    private static IEnumerable<Upgrade> RoverWeapons() =>
    [
        .. Table.RcrBaseWeapons.Items.SelectMany(static row => WithSteps(
            $"{row.Id}", (rover, level) => rover.BaseWeapons = [new RcrBaseWeaponInfo(row.Id, level)],
                static rover => rover.BaseWeapons = [])),
        .. Content.TacticalWeapons.SelectMany(static id => WithSteps(
            $"{id}", (rover, level) => rover.TwSettings = new() { DataId = id, Level = level }, static rover => rover.TwSettings = null)),
    ];

    /// <summary>
    /// Yields the weapon itself at level 0 against a rover without it, then each step at its unlock
    /// level against the same level lacking that step. Steps at levels 3 and 6 thus make three
    /// upgrades.
    /// </summary>
    private static IEnumerable<Upgrade> WithSteps(string weapon, Action<RcrSettings, int> mount, Action<RcrSettings> unmount)
    {
        var row = Table.RcrWeapons.ItemMap[weapon];
        var whole = row.LockedInfos;
        yield return new Upgrade(UpgradeKind.Rover, weapon, it => mount(RoverOf(it), 0), it => unmount(RoverOf(it)))
        {
            // RoverOf casts to the defense player, so any other mode here would end in an
            // InvalidCastException.
            Modes = [ModeType.Defense],
        };
        foreach (var step in whole)
        {
            yield return new Upgrade(
                UpgradeKind.Rover, $"{step.Type}", it => mount(RoverOf(it), step.UnlockLevel),
                    _ => SetSteps(row, [.. whole.Except([step])]))
            {
                Modes = [ModeType.Defense],
                PutBack = () => SetSteps(row, whole),
            };
        }

        static RcrSettings RoverOf(BaseModePlayerState player) => ((DefenseModePlayerState)player).Rcr;
    }

    /// <summary>
    /// Removal goes by the row's own id. A turret or barrier that Expand gave along stays, so the
    /// comparison shows what the expansion itself adds.
    /// </summary>
    private static IEnumerable<Upgrade> Expansions() => Table.Expansions.Items.Where(static row => row.IsActive).Select(static row =>
        new Upgrade(UpgradeKind.Expansion, $"{row.Id}", it => Expand((RiftModePlayerState)it, row),
            it => ((RiftModePlayerState)it).Expansions.RemoveAll(held => held.Id == row.Id))
        {
            Modes = [ModeType.Rift],
        });

    /// <summary>With the turret or the barrier that it works on.</summary>
    public static void Expand(RiftModePlayerState player, Table.Expansions row, int level = 0)
    {
        // The turret comes along only if the row lists no needed expansions; the barrier below
        // depends on its tag alone.
        if (row.NeedExpansionDataList.Count == 0 && row.Tags.Contains(Table.ExpansionTag.NeedMiningMachineTurret))
            player.Give(Expansion.MachineGunTurret);
        if (row.Tags.Contains(Table.ExpansionTag.NeedMiningMachineBarrier))
            player.Give(Expansion.FlameBarrier);
        player.Give(row.Id, level);
    }

    /// <summary>Lets a weapon grow without learning anything.</summary>
    /// <returns>what puts it back</returns>
    public static Action TakeSteps(Table.Weapons row)
    {
        // Kept for the returned action. Nested calls on one row must be undone in reverse: the
        // second call finds an empty list and would put that back.
        var whole = row.LockedInfos;
        SetSteps(row, []);
        return () => SetSteps(row, whole);
    }

    // The game has no reason to change a row, and gets no way to.
    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "set_LockedInfos")]
    private static extern void SetSteps(Table.Weapons row, IReadOnlyList<Table.Weapons.LockInfo> steps);

    /// <summary>
    /// The setter is bound by name and exact types at run time, so renaming the property compiles
    /// and fails at the first call. Each row type needs its own overload.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "set_LockedInfos")]
    private static extern void SetSteps(Table.RcrWeapons row, IReadOnlyList<Table.RcrWeapons.LockInfo> steps);
}
