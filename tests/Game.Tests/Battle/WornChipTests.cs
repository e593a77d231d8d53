/*
 * Tests single chip modules on a troop at x -1 facing an enemy at x 1. Wear puts a module with
 * chosen values straight into the troop's module system, without an item or a table row. Hurt
 * deals damage directly and returns the hit, so a test need not wait for anyone to attack. Between
 * hits the tests run the battle for set times, because many chips depend on time or distance.
 */
using Quarnel.Gallery;
using UserData;
using Chip = InGame.UpgradeChipModuleType;

namespace Quarnel.Game.Tests;

public sealed class WornChipTests : IDisposable
{
    private const int Rifleman = 4001;
    private const int Drifter = 5001;

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _troop;
    private readonly Unit _enemy;

    public WornChipTests()
    {
        _troop = _battle.Spawn(Rifleman, Skirmish.SquadTeam, x: -1f);
        _enemy = _battle.Spawn(Drifter, InGameModeBase.EnemyTeam, x: 1f);
    }

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void ATroopFightsWithEveryChipAtOnce()
    {
        var troop = _battle.Troop(Rifleman, x: -3f);
        foreach (var row in Table.ItemUpgradeChips.Items)
            troop.ActorSystems.UpgradeChipSystem.EquipUpgradeChip(new UpgradeChipInfo(row.EnumKey, [0]));
        var attacker = _battle.Enemy(Drifter, x: -2f, level: 20);

        _battle.RunUntil(() => attacker.IsDie);

        // The catalogue must know exactly the kinds the enum lists, so a value without a module
        // class fails here.
        Assert.Equal(Enum.GetValues<Chip>().Order(), ModuleCatalog<Chip, UpgradeChipModuleInfo, BaseUpgradeChipModule>.Kinds.Order());
    }

    [Theory]
    [InlineData(Chip.GetLifeDrain, ExternalStatType.LifeDrain, 4f)]
    [InlineData(Chip.GetThorns, ExternalStatType.Thorns, 30f)]
    public void OfTwoOfAKindOneCounts(Chip chip, ExternalStatType stat, float expected)
    {
        Wear(chip, 3f);
        // For the life drain, 3 and then 4 must read as 4; adding them up would give 7.
        Wear(chip, 4f);
        _troop.Gain(ExternalStatType.PerMaxHp, 100f);

        _battle.Run(0.5f);

        Assert.Equal(expected, _troop.Info.ExternalStatGroup.GetAllValue(stat), 0.01f);
    }

    /// <summary>
    /// Each character is one hit, a second apart: a dash for a hit let through, otherwise the first
    /// letter of the block type. With 3, three hits pass and the fourth is blocked. The far counter
    /// with 2.5 answers at seconds 0, 3 and 6, the first hits after its rest. The enemy is 2 away,
    /// which is too far for a reach of 1 and too near for a least distance of 4.
    /// </summary>
    [Theory]
    [InlineData(Chip.BlockNextBeHit, new[] { 3f }, "---B---B")]
    [InlineData(Chip.CounterAndKnockBackNearEnemyAttack, new[] { 2f, 0f, 3f }, "--C--C--")]
    [InlineData(Chip.CounterAndKnockBackNearEnemyAttack, new[] { 1f, 0f, 1f }, "--------")] // out of reach
    [InlineData(Chip.CounterFarEnemyAttack, new[] { 2f, 2.5f }, "C--C--C-")]
    [InlineData(Chip.CounterFarEnemyAttack, new[] { 4f, 0f }, "--------")]
    public void GuardsComeInTheirRhythm(Chip chip, float[] values, string expected)
    {
        Wear(chip, values);

        var seen = string.Concat(expected.Select(_ =>
        {
            var hit = Hurt(_troop, _enemy, 1f);
            // Puts the enemy back in his place, as a counter may have knocked him away and the
            // next hit depends on the distance.
            _enemy.Transform.Position = new Vector3(1f, 0f, 0f);
            _battle.Run(1f);
            return hit.IsBlock ? hit.DamageBlockType.ToString()[0] : '-';
        }));

        Assert.Equal(expected, seen);
    }

    [Fact]
    public void AChipShowsItselfOnceASecondAtMost()
    {
        Wear(Chip.CounterFarEnemyAttack, 1f, 0f);

        // The calls run from left to right on one clock. The second hit adds no sign; after 0.9
        // seconds the first sign is gone and a new one is still held back; at 1.1 seconds it may
        // come again.
        Assert.Equal([1, 1, 0, 1], new[] { SignsAfterHit(), SignsAfterHit(), SignsAfterHit(0.9f), SignsAfterHit(0.2f) });

        int SignsAfterHit(float pause = 0f)
        {
            if (pause > 0f)
                _battle.Run(pause);
            Hurt(_troop, _enemy, 1f);
            return _battle.System.EffectService.SpawnedEffects[ChipSign.EffectName].Count;
        }
    }

    [Fact]
    public void NobodyCountersHimself()
    {
        // At no distance from himself he is well within the reach of 2, so only his being the
        // attacker can keep the counter from coming.
        Wear(Chip.CounterAndKnockBackNearEnemyAttack, 2f, 1f, 1f);

        Assert.False(Hurt(_troop, _troop, 1f).IsBlock);
    }

    [Theory]
    [InlineData(Chip.CriticalChanceUpUntilEnemyWeak, new[] { 34f }, 0.05f, 15f)] // three steps of injury make it certain
    [InlineData(Chip.CriticalChanceUpUntilEnemyWeak, new[] { 100f }, 1f, 10f)]
    [InlineData(Chip.CriticalChanceUpToBigEnemy, new[] { 100f }, 1f, 10f)]
    [InlineData(Chip.RandomNormalATKDamage, new[] { 300f, 300f }, 1f, 10f)] // no normal attack
    public void HitsChangeOnlyWhereTheChipSays(Chip chip, float[] values, float hpShare, float expected)
    {
        Wear(chip, values);
        _enemy.Info.Hp = _enemy.Info.MaxHp * hpShare;
        // The container holds critical damage but no critical chance, so a critical hit, 10 × 1.5
        // = 15, can only come from the chip.
        var stats = new StatContainer<ActorStatType>([(ActorStatType.CriticalDamage, 150f)]);

        var hits = ActorHelper.Behaviour.DoDamage(
            10f, _troop.Self, _troop.Info.Team, ActorHelper.EmptyDamageFrom.Nameless, stats, _troop.GetCalcAtkModules(), _enemy.Self);

        Assert.Equal(expected, hits[0].Damage);
    }

    [Fact]
    public void EachStageRefusesItsFirstStuns()
    {
        Wear(Chip.IgnoreCCAfterStartStage, 2f);
        // Bleeding comes first to show that it uses up neither of the two refusals, which are kept
        // for stuns.
        _troop.ActorSystems.BuffSystem.AddBuff(_enemy.Id, BuffInfoFactory.Bleeding(1f, 1f));

        Assert.Equal([false, false, true], new[] { Stun(), Stun(), Stun() });
        _battle.System.InGameEvent.DispatchEvent(InGameEventType.StartStage);
        Assert.False(Stun());

        // The state is read at once, and the second that follows outlasts the stun of 0.5, so the
        // next call starts with a troop who can act.
        bool Stun()
        {
            _troop.ActorSystems.BuffSystem.AddBuff(_enemy.Id, BuffInfoFactory.Stun(0.5f));
            var isStunned = !_troop.CanAct;
            _battle.Run(1f);
            return isStunned;
        }
    }

    [Fact]
    public void StandingStillArmsSoManyAttacks()
    {
        // The values are two seconds of standing, three attacks and a bonus of 50. At 1.9 seconds
        // there is nothing yet, at 2.1 it is armed.
        Wear(Chip.StopForATKDamageUp, 2f, 3f, 50f);
        _battle.Run(1.9f);
        Assert.Equal(0f, Bonus());
        _battle.Run(0.2f);

        Assert.Equal([50f, 50f, 50f, 0f], new[] { Strike(), Strike(), Strike(), Strike() });

        float Bonus() => _troop.Info.ExternalStatGroup.GetAllValue(ExternalStatType.FinalDamageUp);

        float Strike()
        {
            // The bonus is read before the hit that uses it up, so three strikes see 50 and the
            // fourth sees 0. No battle time passes between them in which he could arm again.
            var bonus = Bonus();
            Hurt(_enemy, _troop, 1f);
            return bonus;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheEndOfBleedingHealsTheLivingOnly(bool dies)
    {
        Wear(Chip.HealWhenEndNegativeEffect, 50f);
        _troop.IsSelfDestroy = true;
        var hits = _battle.Record<ActorEventBeHit>();
        _troop.ActorSystems.BuffSystem.AddBuff(_enemy.Id, BuffInfoFactory.Bleeding(20f, 3f));
        _battle.Run(2f);
        if (dies)
            _troop.ForceKill();
        _battle.Run(2f);

        Assert.NotEmpty(hits);
        // Half of the damage comes back when the bleeding ends: after 40 lost, 20 would be healed
        // and 20 stay missing. The second run carries the battle past the bleeding's three
        // seconds, and a dead troop must still be at 0 then.
        Assert.Equal(dies ? 0f : _troop.Info.MaxHp - (hits.Sum(static hit => hit.Info.Damage) / 2f), _troop.Info.Hp, 0.01f);
    }

    private static HitInfo Hurt(Unit victim, Unit attacker, float damage) =>
        ActorHelper.Behaviour.DoDamage(damage, attacker.Self, attacker.Info.Team, null, victim.Self)[0];

    private void Wear(Chip chip, params float[] values) =>
        _troop.ActorSystems.ModuleSystem.AddModule(UpgradeChipModuleFactory.Create(chip, values, []), isReconnect: false);
}
