/*
 * Sets up a battle for tests of a single troop and gives them ways to use a skill and read its
 * damage. Enlist comes before whatever needs the troop: it starts recording hits, spawns him with
 * his weapons, zeroes his critical and block chance, and then adds the modules. HitsOn and
 * DamageTo filter the recorded hits by victim.
 */
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>One troop who never hits critically and never blocks, so that the numbers are the cards', and dummies for him.</summary>
public abstract class TroopDrill<TTroop>(int troopId) : IDisposable where TTroop : Unit
{
    protected const float Left = -4f;
    protected const int DrifterId = 5001;

    private List<ActorEventBeHit> _hits = [];

    protected TestBattle Battle { get; } = TestBattle.Start();
    protected TTroop Troop { get; private set; } = null!;

    public void Dispose() => Battle.Dispose();

    protected void Enlist(params SquadModuleType[] modules) => Enlist([], modules);

    protected void Enlist(Weapon weapon, int level, params SquadModuleType[] modules) => Enlist([new(weapon, level)], modules);

    protected Unit Dummy(float distance, float z = 0f, int dataId = DrifterId)
    {
        var dummy = Battle.Spawn(dataId, InGameModeBase.EnemyTeam, Left + distance, z);
        // The huge health keeps a dummy standing through a test, and zero reduction lets an
        // attack's number arrive unchanged.
        dummy.Gain(ExternalStatType.PerMaxHp, 10_000f).Info.ActorStats.SetValue(ActorStatType.DMGReduction, 0f);
        return dummy;
    }

    protected Unit Friend(float distance) => Battle.Spawn(4001, Troop.Info.Team, Left + distance);

    /// <summary>
    /// The test object is the key of the lock, and UseOnce opens a skill with the same key. Skills
    /// that join the list later are not locked by an earlier call.
    /// </summary>
    protected void HoldFire() => Troop.ActorSystems.SkillSystem.AutoSkillList.ForEach(skill => skill.LockCanUse.Lock(this));

    /// <summary>Lets him use one of his own skills to its end, and nothing else.</summary>
    protected void UseOnce(string skillId)
    {
        var skill = Troop.FindSkill(skillId)!;
        HoldFire();
        skill.LockCanUse.Unlock(this);
        (skill as AutoSkillStatus)?.SetMaxGearGauge();
        WaitOut(skill);
        HoldFire();
    }

    protected void Order(string skillId, float? distance = null, IActionActor? target = null)
    {
        var place = distance == null ? (Vector3?)null : new Vector3(Left + distance.Value, 0f, 0f);
        Battle.Order(Troop, new SkillCommand(new()
        {
            SelectedSkillKey = skillId,
            Destination = place,
            TouchPosition = place,
            LookDirection = Direction.Right,
            Target = target?.Self ?? Target.Empty,
        }));
        WaitOut(Troop.FindSkill(skillId)!);
    }

    /// <summary>
    /// Rounding to two decimals lets tests compare floats such as 211.6 exactly.
    /// </summary>
    protected List<float> HitsOn(IActionActor victim) =>
        [.. _hits.Where(hit => hit.ActorId == victim.Id).Select(static hit => MathF.Round(hit.Info.Damage, 2))];

    protected float DamageTo(IActionActor victim) => MathF.Round(HitsOn(victim).Sum(), 2);

    private void WaitOut(ISkillStatus skill)
    {
        // The count is taken first, so that an End state left from an earlier run cannot satisfy
        // the wait.
        var runs = skill.RunCount;
        Battle.RunUntil(() => skill.RunCount > runs && skill.SkillState == SkillState.End, atMost: 5f);
    }

    private void Enlist(WeaponInfo[] weapons, SquadModuleType[] modules)
    {
        _hits = Battle.Record<ActorEventBeHit>();
        Troop = (TTroop)Battle.Troop(troopId, Left, weapons: weapons);
        Troop.Info.ActorStats.SetValue(ActorStatType.CriticalChance, 0f);
        Troop.Info.ActorStats.SetValue(ActorStatType.BLKChance, 0f);
        foreach (var module in modules)
            Troop.SquadModuleSystem!.CheatAdd(module, isReconnect: false);
    }
}
