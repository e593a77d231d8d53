/*
 * Checks what a single hit does, from the damage formula to avoidance, shields, counters and the
 * order of module hooks. xUnit builds the class anew for each test case, so each starts with its
 * own battle, an attacker at x -1 and a victim at x 1, and Dispose ends that battle. Most tests
 * set a stat with Gain, strike through Hurt and compare the returned HitInfo with the HP that were
 * really lost. The hook test goes through Attack instead and lets the nested modules write each
 * call into one shared list.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public class HitTests : IDisposable
{
    private const int Rifleman = 4001;
    private const int Drifter = 5001;

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _attacker;
    private readonly Unit _victim;

    public HitTests()
    {
        _attacker = _battle.Spawn(Rifleman, Skirmish.SquadTeam, x: -1f);
        _victim = _battle.Spawn(Drifter, InGameModeBase.EnemyTeam, x: 1f);
    }

    public void Dispose() => _battle.Dispose();

    [Theory]
    [InlineData(0f, 0f, 10f)]
    [InlineData(100f, 0f, 15f)]
    [InlineData(0f, 100f, 20f)]
    [InlineData(100f, 100f, 30f)]
    public void CriticalAndWeakPointHitsMultiply(float criticalChance, float weakPointChance, float expected)
    {
        // Chances of 0 or 100 take luck out of the roll. Critical damage replaces the factor,
        // while weak point damage adds to it: 10 * 150% = 15, 10 * (100% + 100%) = 20, and both
        // together 10 * 1.5 * 2 = 30.
        var stats = new StatContainer<ActorStatType>(
        [
            (ActorStatType.CriticalChance, criticalChance),
            (ActorStatType.CriticalDamage, 150f),
            (ActorStatType.WPAChance, weakPointChance),
            (ActorStatType.WPADamage, 100f),
        ]);

        var hit = Assert.Single(ActorHelper.Behaviour.DoDamage(
            10f, new Target(_attacker), 0, new ActorHelper.EmptyDamageFrom(), stats, null, new Target(_victim)));

        Assert.Equal((expected, criticalChance > 0f, weakPointChance > 0f), (hit.Damage, hit.IsCritical, hit.IsWPA));
        Assert.Equal(_victim.Info.MaxHp - expected, _victim.Info.Hp);
    }

    [Fact]
    public void PoisonHasNoCriticalHits()
    {
        _victim.Gain(ExternalStatType.CritTakenChance, 100f);

        Assert.Equal(10f, Hurt(_victim, 10f).Damage); // it was 0: no attacker, no critical damage
    }

    [Fact]
    public void ArmourThatIsStrongerThanAHitHealsNobody()
    {
        // The first hit wounds the victim, so that a negative second one would show as regained
        // HP. With 50 defence against 10 damage the result has to stop at 0, not reach -40.
        Hurt(_victim, 20f);
        _victim.Gain(ExternalStatType.DEFPoint, 50f);

        Assert.Equal(0f, Hurt(_victim, 10f).Damage);
        Assert.Equal(_victim.Info.MaxHp - 20f, _victim.Info.Hp);
    }

    [Theory]
    [InlineData(ExternalStatType.DodgeChance, DamageBlockType.Dodge)]
    [InlineData(ExternalStatType.BLKChance, DamageBlockType.Block)]
    [InlineData(ExternalStatType.DRChance, DamageBlockType.Counter)]
    public void AVictimCanAvoidAHit(ExternalStatType chance, DamageBlockType expected)
    {
        _victim.Gain(chance, 100f);

        var hit = Hurt(_victim, 10f, _attacker);

        Assert.Equal((expected, 0f), (hit.DamageBlockType, hit.Damage));
        Assert.Equal(_victim.Info.MaxHp, _victim.Info.Hp);
        // A dodge or a block costs the attacker nothing, but a counter sends the full 10 back to
        // him.
        Assert.Equal(expected == DamageBlockType.Counter ? 10f : 0f, _attacker.Info.MaxHp - _attacker.Info.Hp);
    }

    [Theory]
    [InlineData(ExternalStatType.DRChance, 0f)] // both counter always: the first counter is the last word
    [InlineData(ExternalStatType.Thorns, 10f)]
    public void TwoWhoStrikeBackEndAtSomePoint(ExternalStatType stat, float victimLoses)
    {
        // Both sides get the stat, so an answer to an answer would go on without end. With
        // DRChance the victim returns the 10 and loses nothing. With Thorns he takes the 10 and
        // the attacker loses 100, which the attacker's own thorns must not answer.
        _attacker.Gain(stat, 100f);
        _victim.Gain(stat, 100f);

        Hurt(_victim, 10f, _attacker);

        Assert.Equal(victimLoses, _victim.Info.MaxHp - _victim.Info.Hp);
        Assert.Equal(stat == ExternalStatType.Thorns ? 100f : 10f, _attacker.Info.MaxHp - _attacker.Info.Hp);
    }

    [Fact]
    public void AShieldTakesAllOfAHitThatStillCountsInFull()
    {
        // The 50 is a percentage of maximum HP: with 200 HP the shield holds 100, and 70 are left
        // after the hit. HitInfo still reports 30, so Damage is not the same as HP lost.
        _victim.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Shield(50f), 0);

        var hit = Hurt(_victim, 30f);

        Assert.Equal((30f, false, _victim.Info.MaxHp), (hit.Damage, hit.IsDie, _victim.Info.Hp));
        Assert.Equal((_victim.Info.MaxHp * 0.5f) - 30f, InGameStatCalculator.GetShield(_victim));
    }

    [Fact]
    public void EveryHookHasItsPlace()
    {
        var heard = new List<string>();
        _attacker.ActorSystems.ModuleSystem.AddModule(new AttackerHooks(heard), isReconnect: false);
        // The module with the lower priority goes in first. The expected list can thus come from
        // sorting by Priority, higher first, and not from the order of adding.
        _victim.ActorSystems.ModuleSystem.AddModule(new VictimHooks(heard, "late", 0), isReconnect: false);
        _victim.ActorSystems.ModuleSystem.AddModule(new VictimHooks(heard, "early", 1), isReconnect: false);
        // Events land in the same list as the hooks, which fixes their place too: they follow
        // after the last damage hook.
        _battle.System.ActorEvent.AddListener((param, _) => heard.Add(param.GetType().Name));

        _attacker.Attack(10f, new ActorHelper.EmptyDamageFrom(), new Target(_victim));

        // The numbers trace the damage: 10 is doubled to 20 by the attacker, passes the checks and
        // the shield as 20, is doubled again to 40 by the final hook, and then grows by 1 with
        // each victim module. Both victim modules are asked everything except the shield question,
        // which goes to the first one alone.
        Assert.Equal(
            [
                "critical chance", "damage 10", "early can hit 20", "late can hit 20", "early counter", "late counter", "early shield 20",
                "final 20", "early taken 40", "late taken 41", nameof(ActorEventBeHit), nameof(ActorEventAttack),
            ],
            heard);
        Assert.Equal(_victim.Info.MaxHp, _victim.Info.Hp);
    }

    /// <summary>
    /// Strikes with no damage source and team -1, and with Target.Empty when there is no attacker.
    /// DoDamage yields one HitInfo per victim, so Single also fails the test if a hit is reported
    /// twice or not at all.
    /// </summary>
    private static HitInfo Hurt(IActionActor victim, float damage, IActionActor? attacker = null) => Assert.Single(
        ActorHelper.Behaviour.DoDamage(damage, attacker == null ? Target.Empty : new Target(attacker), -1, null, new Target(victim)));

    /// <summary>
    /// Empty life cycle methods, so that the recorders below contain just the hooks under test.
    /// </summary>
    private abstract class Hooks : IActorModule
    {
        public void Start(ModuleSystem system, bool isReconnect) { }

        public void Update() { }

        public void Pause(bool isPause) { }

        public void Kill() { }
    }

    /// <summary>
    /// The two CalcDamage hooks have the same signature, so they are implemented explicitly; one
    /// public method would serve both and the list couldn't tell them apart. Each doubles its
    /// input, which makes its place visible in the numbers that later hooks receive.
    /// </summary>
    private sealed class AttackerHooks(List<string> heard) : Hooks, ICalcCriticalChanceModule, ICalcATKDamageModule,
        ICalcRealFinalDamageModule
    {
        public float CalcCriticalChance(float originCriticalChance, Target target)
        {
            heard.Add("critical chance");
            // A chance of 0 keeps a critical hit from changing the numbers in the expected list.
            return 0f;
        }

        float ICalcATKDamageModule.CalcDamage(float originDamage, Target target,
            ActorHelper.BaseDamageFrom damageFrom, AttackType attackType)
        {
            heard.Add($"damage {originDamage}");
            return originDamage * 2f;
        }

        float ICalcRealFinalDamageModule.CalcDamage(float originDamage, Target target,
            ActorHelper.BaseDamageFrom damageFrom, AttackType attackType)
        {
            heard.Add($"final {originDamage}");
            return originDamage * 2f;
        }
    }

    /// <summary>
    /// Lets the hit through at each step: CanHit returns true and IsCounter false, since any other
    /// answer would end the chain before the later hooks are heard.
    /// </summary>
    private sealed class VictimHooks(List<string> heard, string name, int priority)
        : Hooks, ICalcBeforeCanHitModule, ICounterModule, ICalcHitShieldModule, ICalcHitDamageModule
    {
        public int Priority => priority;

        public bool HasShield => true;

        public bool CanHit(float originDamage, Target attacker)
        {
            heard.Add($"{name} can hit {originDamage}");
            return true;
        }

        public bool IsCounter(Target attacker, float damage)
        {
            heard.Add($"{name} counter");
            return false;
        }

        /// <summary>
        /// IsCounter refuses, so a call to this would be an error, and the exception makes the test
        /// fail.
        /// </summary>
        public void OnCounter(Target attacker, float damage) => throw new InvalidOperationException();

        public float CalcShieldDamage(float originDamage)
        {
            heard.Add($"{name} shield {originDamage}");
            return originDamage;
        }

        public float CalcDamage(float originDamage, Target attacker)
        {
            heard.Add($"{name} taken {originDamage}");
            // Adding 1 shows that the modules are chained: the second receives 41, the result of
            // the first, and not the 40 both started from.
            return originDamage + 1f;
        }
    }
}
