/*
 * Holds the common ground for tests of a troop that brings a family of its own, such as dogs. The
 * constructor starts recording hits before anything is spawned, Enlist places the troop and adds
 * its modules, and the other helpers give orders, silence plain attacks and read the hits back.
 * Dispose ends the battle, so no state passes from one test to the next.
 */
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>A troop with drones or dogs on the left of the field, dummies before him, and no critical hits.</summary>
public abstract class OwnerTests<TTroop> : IDisposable where TTroop : Unit
{
    private const float Left = -4f;

    private readonly int _dataId;

    /// <summary>
    /// Battle is set by its initialiser, which runs before this body, so it can already be recorded
    /// from.
    /// </summary>
    protected OwnerTests(int dataId) => (_dataId, Hits) = (dataId, Battle.Record<ActorEventBeHit>());

    protected TestBattle Battle { get; } = TestBattle.Start();

    protected List<ActorEventBeHit> Hits { get; }

    public void Dispose()
    {
        Battle.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static int Count<T>() where T : Component => ObjectTree.Current.FindAll<T>().Count;

    protected TTroop Enlist(Weapon weapon, int level, params SquadModuleType[] modules)
    {
        var troop = (TTroop)Battle.Troop(_dataId, Left, weapons: new WeaponInfo(weapon, level));
        foreach (var module in modules)
            troop.SquadModuleSystem!.CheatAdd(module, isReconnect: false);
        // The family is gathered after the modules are on, so that a dog brought by a module is
        // covered too.
        foreach (var member in WithFamily(troop))
        {
            member.Info.ActorStats.SetValue(ActorStatType.CriticalChance, -100f);
            Assert.Empty(TreeCheck.FindFaults(member));
        }
        return troop;
    }

    protected Unit Dummy(float distance, float z = 0f)
    {
        var dummy = Battle.Spawn(5001, InGameModeBase.EnemyTeam, Left + distance, z);
        // The raised maximum HP lets a dummy outlast a long fight.
        dummy.Info.ExternalStatGroup.GetOrCreateStatContainer("Dummy").SetValue(ExternalStatType.PerMaxHp, 10_000f);
        return dummy;
    }

    /// <summary>No plain attacks any more, of his or of those that he has now.</summary>
    protected void HoldFire(TTroop troop)
    {
        // Only the first normal skill of each is locked, so skills given by Order stay available.
        // Nothing unlocks it again.
        foreach (var member in WithFamily(troop))
            member.ActorSystems.SkillSystem.GetSkillStatusList(SkillType.NormalSkill)[0].LockCanUse.Lock(this);
    }

    protected static void Wear(TTroop troop, UpgradeChipModuleType chip, params float[] values) =>
        troop.ActorSystems.ModuleSystem.AddModule(UpgradeChipModuleFactory.Create(chip, values, []), isReconnect: false);

    protected void Order(TTroop troop, string skillId, params Unit[] targets) =>
        Battle.Order(troop, new SkillCommand(new() { SelectedSkillKey = skillId, Targets = [.. targets.ToTargets()] }));

    protected void ClearStage() => Battle.System.InGameEvent.DispatchEvent(InGameEventType.ClearStage);

    /// <summary>
    /// Builds a new list at each call, in the order of the hits, so a later call sees later hits.
    /// </summary>
    protected List<float> DamagesTo(Unit victim) =>
        [.. Hits.Where(hit => hit.ActorId == victim.Id).Select(static hit => MathF.Round(hit.Info.Damage, 2))];

    private static IEnumerable<IActionActor> WithFamily(TTroop troop) => [troop, .. troop.ActorSystems.FamilySystem.GetChildren()];
}
