/*
 * Runs the main behaviour trees of troops and enemies through what can disturb them: interruption,
 * reloading, orders, death, the edge of the fight area and faulty data. The largest test takes its
 * cases from Skills, starts each skill with Begin, breaks it off with Interrupt and then checks
 * that the troop obeys again and that no listener, effect or looping sound is left over. The tests
 * at the end of the chain, which use TreeCheck, find in the trees themselves what would otherwise
 * show only in a fight.
 */
using Quarnel.Gallery;
using UserData;

namespace Quarnel.Game.Tests;

public sealed class MainTreeTests : IDisposable
{
    private const int Rifleman = 4001;
    private const int Shielder = 4002;
    private const string Shot = "rifleman_attack_rifleshot";

    private readonly TestBattle _battle = TestBattle.Start();

    /// <summary>
    /// Each way is tried twice on each skill, early and late, which makes twelve rounds a case. A
    /// new member also needs a case in Interrupt, which otherwise returns the troop undisturbed.
    /// </summary>
    public enum Break { Stunned, Held, Slain, KilledOutright, OrderedAway, Pooled }

    /// <summary>Each skill of each troop that there is: his own, and those of his weapons.</summary>
    public static TheoryData<int, Weapon, string> Skills()
    {
        // The method is static and runs apart from the test's own battle, so it opens a game for
        // the tables itself.
        using var game = TestGame.Open();
        var skills = new TheoryData<int, Weapon, string>();
        foreach (var troop in Table.Actors.Items.Where(static row => row.isPlayable && Templates.Exists(row.UnitPrefab)))
        {
            // Skills that run on death are left out, since Begin could not start them on a living
            // troop.
            foreach (var skill in troop.SkillIds.Where(static id => Table.UnitSkills.ItemMap[id].SkillCondition != SkillCondition.Die))
                skills.Add(troop.Id, Weapon.None, skill);
            foreach (var weapon in WeaponsOf(troop))
            {
                // Of a weapon's skills only those with a tree can be run and broken off.
                foreach (var skill in weapon.SkillIds.Where(static id => Table.UnitSkills.ItemMap[id].BTAssetName.Length > 0))
                    skills.Add(troop.Id, weapon.Id, skill);
            }
        }
        return skills;
    }

    public void Dispose() => _battle.Dispose();

    [Theory]
    [MemberData(nameof(Skills))]
    public void ASkillThatIsBrokenOffLeavesNothingBehind(int troopId, Weapon weapon, string skillId)
    {
        // The counts are taken before anybody is spawned and compared after all rounds, so even
        // one listener left by a single round fails the test.
        var before = Traces();
        foreach (var (how, isLate) in Enum.GetValues<Break>().SelectMany(static how => new[] { (how, false), (how, true) }))
        {
            var enemy = Dummy(x: 1.5f);
            var troop = _battle.Troop(troopId, weapons: new WeaponInfo(weapon, 0));
            var skill = Begin(troop, skillId, enemy);
            // The late round waits until the skill has left its Start state. The early one breaks
            // it off a step after it began.
            if (isLate)
                _battle.RunUntil(() => skill.SkillState != SkillState.Start);
            _battle.Step();

            // Interrupt may hand back another unit, so the old reference must not be used from
            // here on.
            troop = Interrupt(troop, how);
            enemy.Destroy();
            _battle.Run(1f);
            // Reaching a place on command proves that the tree runs again and that movement is not
            // locked.
            _battle.Order(troop, new MoveCommand(new Vector3(-3f, 0f, 1f), useStamina: false));
            _battle.RunUntil(() => troop.Position.GroundDistance(new Vector3(-3f, 0f, 1f)) < 0.2f, atMost: 6f);
            _battle.Run(0.6f);

            var physics = troop.ActorSystems.PhysicsSystem;
            Assert.True(troop is { CanAct: true, CanBeTarget: true, IsInvincible: false } && physics.CanMove, $"{how}: a lock is left");
            _battle.RunUntil(() => troop.NavMeshAgent.Radius == physics.OriginRadius, atMost: 3f); // his dog may just have slipped past
            Assert.DoesNotContain(troop.ActorSystems.SkillSystem.ActorSkillBTs, static tree => tree.IsRunning);
            _battle.RunUntil(() => !_battle.Loop.Sounds.Voices.Exists(static it => it is { IsLoop: true, IsOver: false }), atMost: 8f);
            troop.Destroy();
        }
        _battle.Run(20f); // what it has thrown lives on by itself for a while
        Assert.Equal(before, Traces());

        (int, int, int, int) Traces() => (
            _battle.System.EffectService.SpawnedEffects.Values.Sum(static living => living.Count),
            _battle.System.ActorEvent.ListenerCount,
            _battle.Loop.Streams.EveryFrame.ListenerCount,
            _battle.Loop.Streams.EveryFixedStep.ListenerCount);
    }

    [Fact]
    public void AnEmptyMagazineIsFilledBetweenTwoWholeShots()
    {
        var troop = _battle.Troop(Rifleman);
        Dummy(x: 4f);
        // Two rounds are left, so the reload comes after exactly two shots.
        troop.Info.ATKCount = 2;
        var shots = _battle.Record<ActorEventRunSkill>();

        _battle.RunUntil(() => troop.State.CurrentState == ActorStateType.Reload);
        var seconds = _battle.RunUntil(() => troop.Info.ATKCount > 0);

        Assert.Equal(2, shots.Count);
        Assert.Equal(1.2f, seconds, tolerance: 0.05f);
        // The next shot must follow at once, so the reload may not use up the attack's own waiting
        // time.
        _battle.RunUntil(() => shots.Count == 3, atMost: 0.2f);
    }

    [Fact]
    public void ATroopRunsThroughItsFriendsAsFarAsItsStaminaLasts()
    {
        var troop = _battle.Troop(Rifleman, x: -6f);
        var friend = _battle.Troop(Rifleman, x: -4f);
        // Stamina of 4 carries the troop four units, from -6 to -2, well short of its goal and
        // past the friend at -4.
        troop.Info.Stamina = 4f;

        _battle.Order(troop, new MoveCommand(new Vector3(6f, 0f, 0f), useStamina: true));
        // Both waits are needed: the second condition alone is already true before the run begins.
        _battle.RunUntil(() => troop.State.IsCommandMove);
        _battle.RunUntil(() => !troop.State.IsCommandMove);
        Assert.Equal(0f, troop.Info.MoveCoolTime, tolerance: 0.05f);
        _battle.Run(1f);

        Assert.Equal(-2f, troop.Position.X, tolerance: 0.1f);
        Assert.Equal(0f, friend.Position.GroundDistance(new Vector3(-4f, 0f, 0f)), tolerance: 0.35f);
        // Running through friends changes the agents for a time. Radius and priority must be back
        // for both, or later path finding would differ.
        Assert.All([troop, friend], static unit => Assert.Equal((0.3f, 50), (unit.NavMeshAgent.Radius, unit.NavMeshAgent.Priority)));
    }

    [Fact]
    public void WhoDiesOnTheWayDiesOnceAndComesBackWhole()
    {
        var troop = _battle.Troop(Rifleman);
        var deaths = _battle.Record<ActorEventDie>();
        _battle.Order(troop, new MoveCommand(new Vector3(6f, 0f, 0f), useStamina: false));
        _battle.Run(0.5f);

        troop.ForceKill();
        // Killing the dead again must not raise a second death event.
        troop.ForceKill();
        _battle.Run(2f);
        _battle.Order(troop, new MoveCommand(new Vector3(-6f, 0f, 0f), useStamina: false));
        _battle.Run(0.1f);
        // The place is read after the order given to the dead troop. The order must not be kept
        // and carried out once he lives again.
        var place = troop.Position;
        troop.Revive(1f);
        _battle.Run(1f);

        Assert.Single(deaths);
        Assert.Equal((place, 0.3f), (troop.Position, troop.NavMeshAgent.Radius));
    }

    [Fact]
    public void AnEnemyFightsWhereItCanBeSeen()
    {
        // The troop stands 0.6 inside the edge and the drifter 0.2 outside, so it could strike
        // from where it is. It has to step inside first.
        var edge = _battle.Mode.Map!.FightAreaRight;
        var troop = _battle.Spawn(Rifleman, Skirmish.SquadTeam, x: edge - 0.6f);
        var drifter = _battle.Enemy(5001, x: edge + 0.2f); // within reach already

        _battle.RunUntil(() => troop.Info.Hp < troop.Info.MaxHp, atMost: 3f);

        Assert.InRange(drifter.Position.X, troop.Position.X, edge);
    }

    [Theory]
    [InlineData(5302)]
    [InlineData(5303)]
    public void ABigEnemyShovesWhoeverBarsHisWayAndFightsWhenAllOfHimIsSeen(int machineId)
    {
        var edge = _battle.Mode.Map!.FightAreaRight;
        var guards = new[] { -0.7f, 0f, 0.7f }.Select(z => _battle.Spawn(Shielder, Skirmish.SquadTeam, x: edge - 0.6f, z: z)).ToList();
        var machine = _battle.Enemy(machineId, x: edge + 1.2f);
        // Invincible guards cannot be cleared away by killing, so the three of them bar the way
        // until the machine shoves them aside.
        guards.ForEach(static guard => guard.SetInvincible(true, guard));

        _battle.RunUntil(() => machine.State.CurrentState == ActorStateType.Skill, atMost: 8f);

        // The radius is added because the whole body, not just its middle, must be inside before
        // the skill starts.
        Assert.InRange(machine.Position.X + machine.SizeRadius, 0f, edge);
    }

    [Fact]
    public void AnEnemyThatWaitsForItsNextShotStands()
    {
        var edge = _battle.Mode.Map!.FightAreaRight;
        _battle.Spawn(Rifleman, Skirmish.SquadTeam, x: edge - 3f);
        var gunner = _battle.Enemy(5002, x: edge + 0.2f); // thrown back there after a shot
        // The long wait keeps the gunner from shooting while the test watches whether it stands
        // still.
        gunner.ActorSystems.SkillSystem.AutoSkillList[0].RemainNextWaitTime = 1.5f;

        _battle.RunUntil(() => gunner.Position.X <= edge, atMost: 1f);
        _battle.Run(0.1f);
        var place = gunner.Position;
        _battle.Run(0.5f);

        Assert.Equal(place, gunner.Position);
    }

    [Fact]
    public void AFieldObjectThatIsShotToPiecesGoes()
    {
        _battle.Troop(Rifleman);
        // Self is kept instead of the unit, because HasActor tells when the actor behind it is
        // gone.
        var crate = _battle.Mode.Spawn(1001, InGameModeBase.EnemyTeam, new Vector3(3f, 0f, 0f)).Self;

        _battle.RunUntil(() => !crate.HasActor, atMost: 5f);
    }

    [Fact]
    public void AFlyerThatIsStunnedFallsToTheGround()
    {
        var flyer = _battle.Enemy(5001, x: 4f);
        flyer.SetLayer(Layer.Air);
        // The body is lifted by hand so that the fall can be seen. At 0.7 seconds the stun of 1
        // second still lasts, so the fall cannot be put down to its end.
        flyer.View.AirRoot!.LocalPosition = Vector3.UnitY * 2f;
        _battle.Run(0.1f);

        flyer.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Stun(1f), 0);
        _battle.Run(0.7f);

        Assert.Equal((Layer.Ground, 0f), (flyer.Info.Layer, flyer.View.AirRoot.LocalPosition.Y));
    }

    [Theory]
    [InlineData("no_such_skill", "has no skill")]
    [InlineData("drop_cover", "drop_cover 스킬")] // a row without a tree
    [InlineData("rifleman_auto_grenade", "Unit is null")] // its tree is for a rifleman
    public void WhatIsMissingIsToldOnceAndTheBattleGoesOn(string skillId, string told)
    {
        var troop = _battle.Spawn(Rifleman, Skirmish.SquadTeam);
        var drifter = _battle.Enemy(5001, x: 2f);
        // A key without a row cannot be added, so that case orders a skill the drifter does not
        // have. Removing it below must then do no harm.
        if (Table.UnitSkills.ItemMap.ContainsKey(skillId))
            drifter.ActorSystems.SkillSystem.AddSkill(skillId, 0);

        // Three orders meet the same fault, yet only one error may be reported.
        for (var i = 0; i < 3; i++)
        {
            _battle.Order(drifter, new SkillCommand(new UserSkillCommandData { SelectedSkillKey = skillId }));
            _battle.Run(0.2f);
        }

        Assert.Contains(told, Assert.Single(_battle.TakeErrors()));
        drifter.ActorSystems.SkillSystem.RemoveSkill(skillId);
        _battle.RunUntil(() => troop.Info.Hp < troop.Info.MaxHp, atMost: 3f);
    }

    [Fact]
    public void AClipWithoutItsMarkIsToldOnceAndHitsNobody()
    {
        var troop = _battle.Spawn(Rifleman, Skirmish.SquadTeam);
        var drifter = _battle.Enemy(5001, x: 0.7f);
        // The idle clip has no 'Attack' mark, so the skill plays but never reaches its blow.
        // TreeCheck must name the same fault without a fight.
        drifter.View.ActorAnimationPlayer!.SetAnimationClip(AnimationState.Skill_1, "idle");

        _battle.Run(2f);

        Assert.Single(_battle.TakeErrors());
        Assert.Equal(troop.Info.MaxHp, troop.Info.Hp);
        Assert.Contains("no Skill_1 timing 'Attack'", Assert.Single(TreeCheck.FindFaults(drifter)));
    }

    [Fact]
    public void AWeaponCanBeChangedInTheMiddleOfItsSkill()
    {
        var troop = _battle.Troop(Rifleman);
        var enemy = Dummy(x: 4f);
        Begin(troop, Shot, enemy);

        // The weapon changes while the skill is running, and the shot already begun must still
        // hurt the enemy within half a second.
        troop.WeaponSystem.EquipWeapon(new WeaponInfo(Weapon.ServiceAssaultRifle, 1));

        _battle.RunUntil(() => enemy.Info.Hp < enemy.Info.MaxHp, atMost: 0.5f);
    }

    /// <summary>Catches a misspelt key before anybody has to see a unit stand about.</summary>
    [Fact]
    public void AllThatTreesNameExists()
    {
        // Faults are gathered over all actors and weapons before the assertion, so one run lists
        // them all.
        var faults = new List<string>();
        foreach (var row in Table.Actors.Items.Where(static row => row.BTAssetName.Length > 0 && Templates.Exists(row.UnitPrefab)))
        {
            var actor = _battle.Mode.Spawn(row.Id, Skirmish.SquadTeam, Vector3.Zero);
            faults.AddRange(TreeCheck.FindFaults(actor));
            foreach (var weapon in WeaponsOf(row))
            {
                // Trees depend on the weapon held, so the check is repeated after each change.
                actor.WeaponSystem.EquipWeapon(new WeaponInfo(weapon.Id, 0));
                faults.AddRange(TreeCheck.FindFaults(actor));
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static IEnumerable<Table.Weapons> WeaponsOf(Table.Actors troop) =>
        Table.Weapons.Items.Where(weapon => weapon.CanEquipTroopId == troop.Id);

    private Unit Dummy(float x)
    {
        var enemy = _battle.Spawn(5013, InGameModeBase.EnemyTeam, x);
        // The huge health lets the dummy outlast the skills tried on it.
        enemy.Gain(ExternalStatType.PerMaxHp, 10_000f);
        return enemy;
    }

    private ISkillStatus Begin(Unit troop, string skillId, Unit enemy)
    {
        // The key must belong to the troop or to a weapon he holds, as the result is used without
        // a null check.
        var skill = troop.FindSkill(skillId)!;
        // Cooldown and gauge are filled so that the skill can start now. An automatic skill then
        // starts by itself, while an action skill needs the order below.
        skill.FullChargeCoolTime();
        (skill as AutoSkillStatus)?.SetMaxGearGauge();
        if (skill is ActionSkillStatus)
        {
            var aim = new UserSkillCommandData { SelectedSkillKey = skillId, TouchPosition = enemy.Position, Target = enemy.Self };
            _battle.Order(troop, new SkillCommand(aim with { Destination = Vector3.UnitX / 2f, LookDirection = Direction.Right }));
        }
        // End is also the state of a skill that is not running, so leaving it means that the skill
        // has begun.
        _battle.RunUntil(() => skill.SkillState != SkillState.End);
        return skill;
    }

    /// <returns>who stands there afterwards</returns>
    private Unit Interrupt(Unit troop, Break how)
    {
        switch (how)
        {
            case Break.Stunned:
                troop.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Stun(0.5f), 0);
                break;
            case Break.Held:
                // The lock is held under this object as its key, so the release has to name the
                // same one.
                troop.SetCanAct(false, this, immediateCancelBt: true);
                _battle.Run(0.1f);
                troop.SetCanAct(true, this, immediateCancelBt: false);
                break;
            case Break.Slain:
                // Unlike ForceKill, this leaves it to the running battle to notice the death, so
                // the skill is broken off along another path.
                troop.Info.Hp = 0f;
                _battle.RunUntil(() => troop.IsDie, atMost: 2f);
                troop.Revive(1f);
                break;
            case Break.KilledOutright:
                troop.ForceKill();
                troop.Revive(1f);
                break;
            case Break.OrderedAway:
                _battle.Order(troop, new MoveCommand(Vector3.UnitZ, useStamina: false));
                break;
            case Break.Pooled:
                troop.Destroy();
                // The replacement has the same kind but is spawned without the weapon, and it may
                // be the very object just returned to the pool.
                return _battle.Troop(troop.DataId);
        }
        return troop;
    }
}
