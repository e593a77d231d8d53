/*
 * Decides which modules may be offered to a squad and which actors a module acts on.
 * GetGettableSquadModuleDataList keeps the active modules for which at least one unit passes
 * CanAppear. That checks level, linked weapon, technologies and needed modules, and leaves weapon
 * and target to CanAddActor. SquadModuleRunnerSystem calls CanAddActor as well, but for the
 * effected target, so a module can be offered through one actor and work on another.
 */
namespace InGame;

/// <summary>Which modules a squad may be offered, and whom they act on.</summary>
public partial class SquadModuleSystem
{
    /// <summary>A target type names one kind of troop by its row's id plus this.</summary>
    private const int FirstActorTarget = 10000;
    private const int LastActorTarget = 19999;

    /// <param name="addInfos">modules to count as taken, to see what taking them would open</param>
    public List<Table.SquadModules> GetGettableSquadModuleDataList(
        ModeType mode, IReadOnlyList<IActionActor> units, IReadOnlyList<SquadModuleInfo>? addInfos = null) =>
    [
        .. _infos.Values
            .Where(info => info.IsActive(mode) && units.Any(unit => CanAppear(info.Id, unit, addInfos)))
            .Select(static info => info.TableData),
    ];

    /// <inheritdoc cref="GetGettableSquadModuleDataList"/>
    public bool CanAppear(SquadModuleType type, IActionActor actor, IReadOnlyList<SquadModuleInfo>? addInfos = null)
    {
        // Holds every type but None, taken or not, so only None or an undefined value throws here.
        var info = _infos[type];
        if (info.IsMaxLevel || (info.IsLinkedWeapon && !CanTakeUp(info.LinkedWeapon, actor)))
            return false;
        if (!IsObtainedTechnology(type, OwnerPlayerId) || !HasNeedSquadModules(type, addInfos))
            return false;
        // Targets outside 0 to 19999 aren't tied to an actor and skip CanAddActor, its weapon
        // check included: 20000 passes at once, while 10012 must still fit the actor.
        return (int)info.TargetType is < 0 or > LastActorTarget || CanAddActor(type, actor, isCheckAppear: true);
    }

    /// <param name="isCheckAppear">whether it may be offered for the actor; else whether it acts on it</param>
    public static bool CanAddActor(SquadModuleType squadModuleType, IActionActor actor, bool isCheckAppear)
    {
        if (!IsEquippedNeedWeapon(squadModuleType, actor))
            return false;

        var row = Table.SquadModules.ItemMap[squadModuleType];
        var target = isCheckAppear ? row.TargetType : row.EffectedTargetType;
        // The exception for Rcr exists only here, since IsMeantFor says yes to Troop for any row.
        return target == SquadModuleTargetType.Troop ? actor is not Rcr : IsMeantFor(target, Table.Actors.ItemMap[actor.DataId]);
    }

    /// <summary>
    /// A row without a TroopType fits none of the five troop type targets, but can still be named
    /// by its id: target 10012 fits the row with id 12 alone.
    /// </summary>
    public static bool IsMeantFor(SquadModuleTargetType target, Table.Actors troop) => target switch
    {
        SquadModuleTargetType.None or SquadModuleTargetType.Troop => true,
        SquadModuleTargetType.Supporter => troop.TroopType != null,
        SquadModuleTargetType.Fighter => troop.TroopType == TroopType.Fighter,
        SquadModuleTargetType.Tanker => troop.TroopType == TroopType.Tanker,
        SquadModuleTargetType.Jammer => troop.TroopType == TroopType.Jammer,
        SquadModuleTargetType.Sniper => troop.TroopType == TroopType.Sniper,
        _ => (int)target == troop.Id + FirstActorTarget,
    };

    /// <summary>
    /// One fitting weapon is enough. A need of level 3 fails with that weapon at level 2, unless
    /// the module was added as a cheat; even then the weapon itself must be equipped.
    /// </summary>
    public static bool IsEquippedNeedWeapon(SquadModuleType squadModuleType, IActionActor actor)
    {
        var row = Table.SquadModules.ItemMap[squadModuleType];
        if (!row.IsNeedWeapon)
            return true;

        var isCheat = actor.SquadModuleSystem?._cheatAddTypes.Contains(squadModuleType) ?? false;
        return actor.WeaponSystem.EquippedWeapons.Any(weapon =>
            row.NeedWeapons.Any(need => need.Weapon == weapon.Id && (isCheat || need.Level <= weapon.Level)));
    }

    /// <summary>
    /// Without needs the answer is yes before the player's state is touched, so only modules with
    /// needs require a running battle.
    /// </summary>
    public static bool IsObtainedTechnology(SquadModuleType squadModuleType, int playerId) =>
        Table.SquadModules.ItemMap[squadModuleType].NeedTechnologies is var needs && (needs.Count == 0 || HasLearned(playerId, needs));

    /// <inheritdoc cref="GetGettableSquadModuleDataList"/>
    public bool HasNeedSquadModules(SquadModuleType type, IReadOnlyList<SquadModuleInfo>? addInfos)
    {
        // By index: each card of an offer asks this of every module for every troop.
        var needs = _infos[type].NeedSquadModuleDataList;
        for (var i = 0; i < needs.Count; i++)
        {
            // An entry in addInfos replaces the equipped one rather than adding to it: with a need
            // of 2, level 1 in addInfos fails even if level 3 is equipped.
            if ((Find(addInfos ?? [], needs[i].Type) ?? Get(needs[i].Type)) is not { } held || held.Level < needs[i].Level)
                return false;
        }
        return true;
    }

    private static SquadModuleInfo? Find(IReadOnlyList<SquadModuleInfo> infos, SquadModuleType type)
    {
        for (var i = 0; i < infos.Count; i++)
        {
            if (infos[i].Id == type)
                return infos[i];
        }
        return null;
    }

    /// <summary>
    /// All needs must be learned. Only the id is compared, not how often a technology was taken.
    /// </summary>
    private static bool HasLearned(int playerId, IEnumerable<Technology> needs) =>
        needs.All(need => GetPlayerState(playerId).WorkshopTechnologies.Any(learned => learned.Id == need));

    /// <summary>The player owns the weapon, and the troop has a hand free for it.</summary>
    private static bool CanTakeUp(Weapon weapon, IActionActor actor) =>
        GetPlayerState(actor.OwnerPlayerId).WeaponPool.Any(owned => owned.Id == weapon)
        && actor.WeaponSystem.EquippedWeapons.All(held => held.Type != Table.Weapons.ItemMap[weapon].Type);

    /// <summary>
    /// Throws both without a running mode and for a player the mode doesn't know.
    /// </summary>
    private static BaseModePlayerState GetPlayerState(int playerId) => GameSystem.Instance.InGameModeBase?.GetPlayerState(playerId)
        ?? throw new InvalidOperationException($"Player {playerId} takes no part in the battle");
}
