/*
 * Tests the mutations, which are abilities a troop gains, mostly through what they change in HP,
 * stats and buffs. Each test case has a fresh battle with one troop and one enemy 1.2 apart;
 * Mutate gives the troop its mutation, Hurt sets off the effect, and Run lets time pass for
 * cooldowns and durations. Lost, Stat and Record then read the outcome. Many waits lie just past a
 * time limit, so a change to a mutation's timing can break a test whose logic still holds. The
 * last test puts everything into one fight to show that the effects don't feed each other without
 * end.
 */
using Quarnel.Gallery;
using UserData;
using Sub = Quarnel.MutationSubType;

namespace Quarnel.Game.Tests;

public sealed class MutationTests : IDisposable
{
    private const int Rifleman = 4001;
    private const int Drifter = 5001;
    private const int Mauler = 5013;

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _troop;
    private readonly Unit _enemy;

    public MutationTests()
    {
        _troop = _battle.Spawn(Rifleman, Skirmish.SquadTeam, x: -1f);
        _enemy = _battle.Spawn(Drifter, InGameModeBase.EnemyTeam, x: 0.2f);
        // The troop stays in the battle after its death, so tests can revive it or go on reading
        // it.
        _troop.IsSelfDestroy = true;
    }

    private float MaxHp => _troop.Info.MaxHp;

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void RageFleshThrowsBackOneHeavyHitAndNeverItsOwn()
    {
        Mutate(MutationType.RageFlesh, Sub.RisingFlesh);
        // The limit lies between 14% and 16% of maximum HP. The troop's own heavy hit comes before
        // the enemy's, to show that it neither triggers the counter nor uses it up.
        var heavy = MaxHp * 0.16f;

        Assert.False(Hurt(_troop, _enemy, MaxHp * 0.14f).IsBlock);
        Assert.False(Hurt(_troop, _troop, heavy).IsBlock);
        var before = _troop.Info.Hp;
        Assert.Equal(DamageBlockType.Counter, Hurt(_troop, _enemy, heavy).DamageBlockType);

        // The counter heals 90% of the hit, 0.144 of maximum HP. The two earlier hits took 0.30,
        // so the heal has room and isn't cut off at the maximum.
        Assert.Equal(before + (heavy * 0.9f), _troop.Info.Hp, 0.01f);
        Assert.Equal(_enemy.Info.MaxHp - heavy, _enemy.Info.Hp, 0.01f);
        Assert.False(Hurt(_troop, _enemy, heavy).IsBlock);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterItsLeapATroopObeysAgain(bool diesInTheAir)
    {
        Mutate(MutationType.ReflexEvasion);
        Hurt(_troop, _enemy, 1f);
        _battle.Run(0.1f);
        // After 0.1 seconds the troop is in the air and locked.
        Assert.False(_troop.CanAct);
        if (diesInTheAir)
            _troop.ForceKill();
        _battle.Run(0.4f);
        // Both cases are revived, so the locks that are checked next must have been released by
        // the end of the leap or by the death.
        _troop.Revive(1f);

        Assert.True(_troop.CanAct);
        Assert.False(_troop.View.ActorAnimationPlayer!.AnimStateLock.IsLock);
        // The full leap leads 3 away from the enemy, from -1 to -4. Death stops it on the way, at
        // about -2.2.
        Assert.Equal(diesInTheAir ? -2.2f : -4f, _troop.Position.X, 0.2f);
    }

    [Fact]
    public void AnAllyEchoesTheScreamOnce()
    {
        // The ally stands between the troop and the far enemy, so its echo reaches someone the
        // first scream doesn't.
        _battle.Spawn(Rifleman, Skirmish.SquadTeam, x: -3f);
        var far = _battle.Spawn(Drifter, InGameModeBase.EnemyTeam, x: -5f);
        var buffs = _battle.Record<ActorEventGetBuff>();
        Mutate(MutationType.ShockwaveScream, Sub.Resonance, Sub.SonicationScream);

        Hurt(_troop, _enemy, 1f);
        _battle.Run(5f);

        // One crowd control buff for each enemy: a second echo, or an echo of the echo, would
        // lengthen the list. Damage comes from the scream alone, so the far enemy loses nothing.
        Assert.Equal([_enemy.Id, far.Id], buffs.Where(static it => it.BuffTypeTableData.IsCC).Select(static it => it.ActorId));
        Assert.Equal((_troop.Info.Damage, 0f), (Lost(_enemy), Lost(far)));
    }

    [Fact]
    public void ABerserkerGainsEveryStepAndLosesItsBonusWithTheFirstHealed()
    {
        Mutate(MutationType.Berserker, Sub.DeathlessMadman);

        // HP are set directly, with no hit and no heal, so the mutation has to notice the new
        // injury step within one frame. The bonus is 20 for a minor, 40 for a serious and 80 for a
        // fatal injury, and 0 at full HP. Going from 0.6 to 0.05 skips a step and must still give
        // the full 80.
        float[] bonuses = [.. new[] { 0.6f, 0.05f, 0.3f, 0.05f, 1f }.Select(share =>
        {
            _troop.Info.Hp = MaxHp * share;
            _battle.Step();
            return Stat(ExternalStatType.PerATKDamage);
        })];

        Assert.Equal([20f, 80f, 40f, 80f, 0f], bonuses);
    }

    [Fact]
    public void EachFatalInjuryMakesAMadmanInvincible()
    {
        Mutate(MutationType.Berserker, Sub.DeathlessMadman);

        foreach (var share in new[] { 0.05f, 0.3f, 0.05f })
        {
            _troop.Info.Hp = MaxHp * share;
            _battle.Run(0.1f);
            Assert.Equal(share < 0.1f, _troop.IsInvincible);
            // The wait lets the invincibility run out. The check at 0.3 then finds it gone, and
            // the second fall to 0.05 has to bring it back.
            _battle.Run(4f);
        }
    }

    [Fact]
    public void AnEmissionSetsOffNoOther()
    {
        var next = _battle.Spawn(Drifter, InGameModeBase.EnemyTeam, x: 2f);
        var beyond = _battle.Spawn(Drifter, InGameModeBase.EnemyTeam, x: 3.8f);
        // With 1 HP the neighbour dies of the emission, and that death is what could wrongly set
        // off a second one. The enemies stand 1.8 apart, so a second emission from the middle one
        // would hurt the last.
        next.Info.Hp = 1f;
        Mutate(MutationType.HeightenAggression, Sub.AgrressionEmission);
        // The casts are faked by dispatching their event, which builds up the attack speed bonus
        // without waiting for skills. It stands at 60 afterwards and is gone after 3.1 seconds.
        for (var i = 0; i < 35; i++)
            _battle.System.ActorEvent.DispatchEvent(new ActorEventStartSkill(_troop.Id, NormalSkill(), _enemy.Self));

        Hurt(_enemy, _troop, 1000f);

        Assert.Equal((60f, 0f, 0f), (Stat(ExternalStatType.PerATKSpeed), next.Info.Hp, Lost(beyond)));
        _battle.Run(3.1f);
        Assert.Equal(0f, Stat(ExternalStatType.PerATKSpeed));
    }

    [Fact]
    public void AnEmissionGoesFromVictimToVictimUntilOneStoodAlone()
    {
        var alone = _battle.Spawn(Drifter, InGameModeBase.EnemyTeam, x: 7f);
        var neighbour = _battle.Spawn(Drifter, InGameModeBase.EnemyTeam, x: 1f);
        Mutate(MutationType.HeightenAggression, Sub.AgrressionEmission);
        for (var i = 0; i < 35; i++)
            _battle.System.ActorEvent.DispatchEvent(new ActorEventStartSkill(_troop.Id, NormalSkill(), _enemy.Self));

        // Both blows strike the same two victims, and just the order differs. With the lone one
        // first, the emission finds nobody near and ends, so the neighbour stays unhurt. With the
        // other first, the neighbour loses 15% of that victim's maximum HP, which is 30 of 200.
        ActorHelper.Behaviour.DoDamage(1000f, _troop.Self, _troop.Info.Team, null, alone.Self, _enemy.Self);
        Assert.Equal(0f, Lost(neighbour));
        _enemy.Info.Hp = alone.Info.Hp = 1f;
        ActorHelper.Behaviour.DoDamage(1000f, _troop.Self, _troop.Info.Team, null, _enemy.Self, alone.Self);
        Assert.Equal(_enemy.Info.MaxHp * 0.15f, Lost(neighbour), 0.01f);
    }

    [Fact]
    public void AnyBuffMakesABracedBodyRest()
    {
        Mutate(MutationType.BodyProp);
        // Holding the luck fixed keeps the outcome from changing between runs.
        Dice.HoldLuck(10f);

        // A harmless shield already uses up the mutation, so the stun right after it gets no
        // answer. After 4.1 seconds the rest is over and a stun makes the troop unstoppable.
        _troop.Self.AddBuff(_troop.Id, BuffInfoFactory.Shield(10f));
        Assert.False(IsUnstoppableAfterAStun());
        _battle.Run(4.1f);
        Assert.True(IsUnstoppableAfterAStun());

        bool IsUnstoppableAfterAStun()
        {
            _troop.Self.AddBuff(_enemy.Id, BuffInfoFactory.Stun(1f));
            return _troop.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Unstoppable);
        }
    }

    [Fact]
    public void AHitThatIsDodgedWastesTheBloodOfTheNext()
    {
        Mutate(MutationType.SymbiosisBlood);
        _troop.Gain(ExternalStatType.DodgeChance, 100f);
        // IsBlock is true for a dodge as well, so this makes sure that the hit was really avoided.
        Assert.True(Hurt(_troop, _enemy, 100f).IsBlock);
        _troop.Gain(ExternalStatType.DodgeChance, -100f);

        // The first hit that lands after the dodge brings no damage to the enemy, even after 5.1
        // seconds; the second one does.
        foreach (var isWasted in new[] { true, false })
        {
            Hurt(_troop, _enemy, 100f);
            _battle.Run(5.1f);
            Assert.Equal(isWasted, Lost(_enemy) == 0f);
        }
    }

    [Fact]
    public void EveryMealOfABloodSuckerHealsAlsoWhenHeBathes()
    {
        Mutate(MutationType.BloodSucker, Sub.BloodBath);
        // Each round waits out the cooldown and sets the troop back to 1 HP, so the heal can be
        // read exactly: 1 plus 10% of the enemy's maximum, or 21 with 200 HP.
        for (var meal = 0; meal < 3; meal++)
        {
            _battle.Run(8.1f);
            _troop.Info.Hp = 1f;
            _enemy.Info.Hp = 1f;
            Hurt(_enemy, _troop, 1f);
            Assert.Equal(1f + (_enemy.Info.MaxHp * 0.1f), _troop.Info.Hp, 0.01f);
        }
    }

    [Fact]
    public void ResumedCorpseEatersHaveGrownByWhatTheSquadHasEaten()
    {
        var before = MaxHp;
        Unit[] squad = [_troop, _battle.Spawn(Rifleman, Skirmish.SquadTeam, x: 6f)];
        foreach (var troop in squad)
            troop.ActorSystems.MutationSystem.AddMutation(new Mutation { Type = MutationType.CorpseEater }, isReconnect: false);
        // Two skulls lie beside the first troop and one beside the second, so the two eat
        // different amounts.
        foreach (var x in new[] { -1.5f, -0.5f, 6f })
            PoolService.SpawnGameObject("field_item_skull_1", new Vector3(x, 0f, 0f));
        _battle.Run(12f);

        // ToList makes the resumed troops appear now, before the next line checks that the running
        // ones kept their size.
        var resumed = squad.Select(troop => Resume(troop.GetTroopSettings()!)).ToList();

        // Each skull adds 0.5% to its eater: 1% for two, 0.5% for one. A resumed troop gets the
        // share of the whole squad, 3 * 0.5% = 1.5%, whichever of the two it was.
        Assert.Equal([before * 1.01f, before * 1.005f], squad.Select(static troop => troop.Info.MaxHp));
        Assert.Equal([before * 1.015f, before * 1.015f], resumed.Select(static troop => troop.Info.MaxHp));

        Unit Resume(TroopSettings troop)
        {
            // The trip through JSON leaves just what a saved game would hold, so growth kept in
            // memory alone can't help the test pass.
            var saved = SerializeHelper.FromJson<TroopSettings>(SerializeHelper.ToJson(troop))!;
            _battle.Mode.MyPlayerState.Troops.Add(saved);
            return _battle.Mode.SpawnTroop(_battle.Mode.MyPlayerState, saved, spawnIndex: 0, position: null, isReconnect: true);
        }
    }

    [Fact]
    public void WhoIsSwallowedStrengthensAndComesBackHalfDigested()
    {
        Seize(_enemy);
        var hp = _enemy.Info.Hp;
        _battle.Run(5f);
        // While swallowed, the enemy counts as dead and the troop has 10% more damage. Losing the
        // mutation gives the prey back with half the HP it had when seized, and takes the bonus
        // away.
        Assert.Equal((true, 10f), (_enemy.IsDie, Stat(ExternalStatType.PerATKDamage)));

        _troop.ActorSystems.MutationSystem.RemoveMutation(MutationType.WeakPredation);

        Assert.Equal((true, 0f), (_enemy.CanAct, Stat(ExternalStatType.PerATKDamage)));
        Assert.Equal(hp / 2f, _enemy.Info.Hp, 1f);
    }

    [Fact]
    public void JawsCloseNeitherOnTheNextLifeOfAnObjectNorForTheDead()
    {
        Seize(_enemy);
        _enemy.Destroy();
        var next = _battle.Spawn(Drifter, InGameModeBase.EnemyTeam, x: 0.2f);
        // The pool returned the same object, so jaws that remember the object and not the life
        // would close on the newcomer.
        Assert.Same(_enemy, next);
        _battle.Run(5f);
        Assert.True(next.CanAct);

        Seize(next);
        _troop.ForceKill();
        _battle.Run(1f);
        // If the eater dies first, the prey must regain everything the seizure took: action,
        // targeting and vulnerability.
        Assert.True(next is { CanAct: true, CanBeTarget: true, IsInvincible: false });
    }

    [Fact]
    public void WhoWasDigestedLeavesTheFieldAsUsualInHisNextLife()
    {
        const int Watcher = 5102;
        Seize(_battle.Spawn(Watcher, InGameModeBase.EnemyTeam, x: -2f));
        // After 11 seconds digestion is complete. A later Watcher must not inherit its state, so
        // an ordinary death has to take it off the field.
        _battle.Run(11f);
        var next = _battle.Enemy(Watcher, x: 5f).Self;

        next.GetActor()!.ForceKill();

        Assert.False(next.HasActor);
    }

    [Fact]
    public void WhoWasDigestedCountsAsBeaten()
    {
        // The mission asks for 9 kills, so a single one is counted without completing it.
        var missions = MissionData.Begin([new MissionInfo(MissionType.MonsterKill, Drifter, 9)], _battle.System);
        _battle.System.UserData.StrategicTarget.Data.MissionDataList = missions;

        Seize(_enemy);
        _battle.Run(11f);

        Assert.Equal(1, missions[0].CurrentCount);
    }

    [Fact]
    public void NobodySwallowsHimselfOrALargerOne()
    {
        var mauler = _battle.Spawn(Mauler, InGameModeBase.EnemyTeam, x: -2f);
        Mutate(MutationType.WeakPredation).SetEffectValues(100);

        Hurt(_troop, _troop, 1f);
        Hurt(mauler, _troop, 1f);
        _battle.Run(1f);

        Assert.False(_troop.IsDie || mauler.IsDie);
    }

    [Fact]
    public void ACarapacePricksWhileItHoldsAndArmsUntilTheStageIsOver()
    {
        Mutate(MutationType.SpinyCarapace, Sub.WeaponizeCarapace, Sub.PermanentCarapace);
        _battle.Run(8f);
        // The expected thorns follow from maximum HP: for 100 HP, 100 * 0.15 * 0.7 * 0.15 = 1.575.
        Assert.Equal(MaxHp * 0.15f * 0.7f * 0.15f, Stat(ExternalStatType.Thorns), 0.01f);
        Assert.Equal(25f, Stat(ExternalStatType.PerATKDamage));

        // A hit of half the maximum HP breaks the carapace. Its thorns vanish, but the damage
        // bonus of 25 stays until the modules are paused.
        Hurt(_troop, _enemy, MaxHp / 2f);
        _battle.Run(0.1f);

        Assert.Equal((0f, 25f), (Stat(ExternalStatType.Thorns), Stat(ExternalStatType.PerATKDamage)));
        _troop.ActorSystems.ModuleSystem.Pause(true);
        Assert.Equal(0f, Stat(ExternalStatType.PerATKDamage));
    }

    [Fact]
    public void BurningSkinTicksEveryHalfSecondAndDiesDown()
    {
        var mauler = _battle.Spawn(Mauler, InGameModeBase.EnemyTeam, x: -2f);
        var hits = _battle.Record<ActorEventBeHit>();
        Mutate(MutationType.BurningSkin);

        _battle.Run(13f);

        // Other enemies may burn as well, so the hits of the Mauler are counted alone.
        var ticks = hits.FindAll(hit => hit.ActorId == mauler.Id);
        Assert.Equal(8, ticks.Count);
        // The damage falls evenly towards half over the 8 ticks: the last comes 7 steps after the
        // first, so it has 1 - 0.5 * 7 / 8 = 0.5625 of its strength.
        Assert.Equal(1f - (0.5f * 7 / 8), ticks[^1].Info.Damage / ticks[0].Info.Damage, 0.001f);
    }

    [Fact]
    public void AThingOfVoidFightsAndLeavesWithItsMaster()
    {
        Mutate(MutationType.AThingOfVoid);
        _enemy.ActorSystems.PhysicsSystem.Warp(new Vector3(6f, 0f, 0f));

        _battle.RunUntil(() => Lost(_enemy) > 0f, atMost: 10f);
        _troop.ForceKill();

        // The enemy and the dead troop, which stays because of IsSelfDestroy, are the two that
        // remain; a third would be the thing that outlived its master.
        Assert.Equal(2, _battle.System.ActionActorContainer.Count);
    }

    [Fact]
    public void EverythingAtOnceComesToAnEnd()
    {
        const int MostHitsInAFrame = 1000; // all blasts at once on thorns are about 450
        // Playable actors stand in a row at x -2, one unit apart, so the effects of neighbours can
        // reach each other.
        Unit[] squad = [.. Table.Actors.Items.Where(static row => row.isPlayable).Select((row, i) => _battle.Troop(row.Id, -2f, i - 2.5f))];
        _battle.Mode.MyPlayerState.WeaponPool.AddRange(new Config.DummyInGameData().WeaponPool);
        foreach (var module in Table.SquadModules.Items.Where(static row => row.IsActive))
            _battle.Give(module.Id);
        foreach (var systems in squad.Select(static troop => troop.ActorSystems))
        {
            foreach (var chip in Table.ItemUpgradeChips.Items.DistinctBy(static chip => chip.Type))
                systems.UpgradeChipSystem.EquipUpgradeChip(new UpgradeChipInfo(chip.EnumKey, [0]));
            foreach (var mutation in new Config.DummyInGameData().MutationPool)
                systems.MutationSystem.AddMutation(mutation, isReconnect: false);
        }
        for (var i = 0; i < 8; i++)
        {
            var stats = _battle.Enemy(i % 2 == 0 ? Drifter : Mauler, 0f, (i / 2f) - 2f, level: 400).Info.ExternalStatGroup;
            // Thorns answer the squad's hits and so feed possible chains, while the huge HP bonus
            // keeps the enemies in the fight long enough.
            stats.GetOrCreateStatContainer("test").SetValue(ExternalStatType.Thorns, 5f);
            stats.GetOrCreateStatContainer("test").SetValue(ExternalStatType.PerMaxHp, 5000f);
        }
        var hits = _battle.Record<ActorEventBeHit>();

        for (var frame = 0; frame < 12 * 60; frame++)
        {
            var before = hits.Count;
            _battle.Step();
            // Checked frame by frame, since effects that trigger one another without end would
            // pile up within a single step.
            Assert.InRange(hits.Count - before, 0, MostHitsInAFrame);
        }

        Assert.All(squad,
            static troop => Assert.Equal(Table.Mutation.Items.Count, troop.ActorSystems.MutationSystem.CurrentMutations.Count));
        // Without enough hits in total the limit above would prove nothing.
        Assert.True(hits.Count > MostHitsInAFrame);
        _battle.Leave();
    }

    /// <summary>
    /// Unlike a blow without a source, this passes the attacker's own team, also when a unit
    /// strikes itself. There is one victim, so the first result is the one wanted.
    /// </summary>
    private static HitInfo Hurt(Unit victim, Unit attacker, float damage) =>
        ActorHelper.Behaviour.DoDamage(damage, attacker.Self, attacker.Info.Team, null, victim.Self)[0];

    /// <summary>
    /// Measured against the current maximum, so a change of maximum HP moves this value too.
    /// </summary>
    private static float Lost(Unit unit) => unit.Info.MaxHp - unit.Info.Hp;

    private float Stat(ExternalStatType stat) => _troop.Info.ExternalStatGroup.GetAllValue(stat);

    private string NormalSkill() => _troop.ActorSystems.SkillSystem.GetSkillStatusList(SkillType.NormalSkill)[0].Data.Id;

    private MutationModule Mutate(MutationType type, params Sub[] branches)
    {
        _troop.ActorSystems.MutationSystem.AddMutation(new Mutation { Type = type, SubTypes = [.. branches] }, isReconnect: false);
        return _troop.ActorSystems.MutationSystem.GetMutation(type)!;
    }

    private void Seize(Unit prey)
    {
        // The mutation is added just once, because a test may seize twice with the same troop.
        _ = _troop.ActorSystems.MutationSystem.GetMutation(MutationType.WeakPredation) ?? Mutate(MutationType.WeakPredation);
        // A hit may fail to seize, so small hits are repeated until the prey can't be targeted any
        // more. A hundred tries of 0.1 cost it about 10 HP at most, and the limit turns a seizure
        // that doesn't come into a failed assertion instead of an endless loop.
        for (var tries = 0; prey.CanBeTarget && tries < 100; tries++)
            Hurt(prey, _troop, 0.1f);
        Assert.False(prey.CanBeTarget);
    }
}
