/*
 * Sets single enemies on troops that don't fight back and checks what their blows hit, how long
 * the ground warns, and what remains when they are disturbed or die. Victim makes a troop with so
 * many hit points that any loss shows, AllowOnly locks an enemy's skills down to one, and Hits
 * collects what a given skill strikes. Hits listens from the moment it is called, so it has to
 * come before the blow. Tests wait on Warnings or hits where they can and run a fixed time where
 * something must not happen. Clear empties the field between two runs in one battle.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public sealed class EnemyTests : IDisposable
{
    private const int Shielder = 4002;
    private const int Drone = 4004;
    private const int Drifter = 5001;
    private const int Mauler = 5013;
    private const int Conductor = 5022;
    private const int MartyrId = 5101;
    private const int WatcherId = 5102;
    private const int Pilgrim = 5201;
    private const int PilgrimDead = 5202;
    private const int HighDead = 5203;
    private const int ReaperId = 5204;
    private const int Sentry = 5301;
    private const int Worker = 5302;
    private const int War = 5303;
    private const int Bombard = 5304;
    private const int PostGun = 5306;
    /// <summary>
    /// A victim starts with exactly this many hit points, so anything below it means that he was
    /// hurt.
    /// </summary>
    private const float Plenty = 100_000f;

    /// <summary>
    /// Half the usual frame rate, so a simulated second takes half as many steps.
    /// </summary>
    private readonly TestBattle _battle = TestBattle.Start(frameSeconds: 1 / 30f);

    private static List<WarningView> Warnings => VisibleWorld.Current.Warnings;

    /// <summary>All that an enemy's row lets it hurt with.</summary>
    public static TheoryData<int, string> Blows()
    {
        // Test data is gathered before an instance of the class exists, so there is no battle yet
        // to take the tables from. A game is opened for the reading and closed again.
        using var game = TestGame.Open();
        var blows = new TheoryData<int, string>();
        foreach (var row in Table.Monsters.Items)
        {
            // A skill without damage or without a tree can't hurt by itself and gives no case. An
            // enemy with two skills that pass gives two.
            foreach (var skillId in row.SkillIds.Where(static id => Table.UnitSkills.ItemMap[id] is { PercentDamage: > 0f, BTAssetName: not "" }))
                blows.Add(row.Id, skillId);
        }
        return blows;
    }

    public void Dispose() => _battle.Dispose();

    /// <summary>A tree can run from end to end and miss every time.</summary>
    [Theory]
    [MemberData(nameof(Blows))]
    public void EachBlowHurtsWhoStandsStill(int enemyId, string skillId)
    {
        var (troop, enemy) = (Victim(), _battle.Enemy(enemyId, x: 1.5f));
        AllowOnly(enemy, skillId);
        // Such a skill runs when its owner dies, so waiting for a live enemy to use it would take
        // forever.
        if (Table.UnitSkills.ItemMap[skillId].SkillCondition == SkillCondition.Die)
            enemy.Kill();

        // The victim's own skills and the enemy's others are locked, so a loss of hit points comes
        // from the blow under test.
        _battle.RunUntil(() => troop.Info.Hp < Plenty, atMost: 15f);
    }

    /// <summary>The slowest troop, sent off a second after the warning began.</summary>
    [Theory]
    [InlineData(Mauler, "drifter_attack_slam")]
    [InlineData(Conductor, "conductor_charge")]
    [InlineData(Conductor, "conductor_rend")]
    [InlineData(MartyrId, "martyr_moverolling")]
    [InlineData(Pilgrim, "pilgrim_attack_staff")]
    [InlineData(PilgrimDead, "pilgrimdead_thicket")]
    [InlineData(HighDead, "pilgrimdead_attack_staff")]
    [InlineData(HighDead, "pilgrimhighdead_furrow")]
    [InlineData(ReaperId, "reaper_frenzy")]
    [InlineData(ReaperId, "reaper_judgement")]
    [InlineData(Sentry, "sentrymachine_sniping")]
    [InlineData(War, "warmachine_attack_cone")]
    [InlineData(War, "warmachine_explosion")]
    [InlineData(Bombard, "bombarddrone_attack")]
    public void AHeavyBlowHitsWhoStaysAndMissesWhoIsDraggedAway(int enemyId, string skillId)
    {
        // Both runs share one battle, and the one who stays goes first. If he weren't hit, the
        // miss of the other would mean nothing.
        Assert.Equal((true, false), (IsHit(isDragged: false), IsHit(isDragged: true)));

        bool IsHit(bool isDragged)
        {
            var (troop, enemy) = (Victim(), _battle.Enemy(enemyId, x: 2.5f));
            // A new recorder for each run, so that hits of the first don't count in the second.
            var hits = Hits(skillId);
            AllowOnly(enemy, skillId);
            if (skillId == "warmachine_explosion")
                enemy.Kill();

            _battle.RunUntil(() => Warnings.Count > 0);
            // The view itself is kept, so that the wait below ends with this warning even if
            // others have appeared meanwhile.
            var zone = Warnings[0];
            _battle.Run(TimeScaleSystem.BattleSpeed);
            if (isDragged)
                _battle.Order(troop, new MoveCommand(FindWayOut(troop, zone.Shape), useStamina: false));
            _battle.RunUntil(() => !Warnings.Contains(zone));
            // Leaves a moment for a blow that lands just as its warning goes.
            _battle.Run(0.2f);
            Clear();
            return hits().Count > 0;
        }
    }

    /// <summary>In a crowd the others jostle him while he takes aim.</summary>
    [Theory]
    [InlineData(Sentry, "sentrymachine_sniping")]
    [InlineData(War, "warmachine_attack_cone")]
    [InlineData(War, "warmachine_explosion")]
    [InlineData(Bombard, "bombarddrone_attack")]
    public void AHeavyBlowLandsWhereTheGroundIsRedThoughTheEnemyIsShoved(int enemyId, string skillId)
    {
        // One step along the field's depth, applied to the enemy after the ground has turned red.
        var (troop, enemy, shove) = (Victim(), _battle.Enemy(enemyId, x: 2.5f), new Vector3(0f, 0f, 1f));
        var hits = Hits(skillId);
        AllowOnly(enemy, skillId);
        if (skillId == "warmachine_explosion")
            enemy.Kill();
        _battle.RunUntil(() => Warnings.Count > 0);
        var zone = Warnings[0].Shape;
        // Where the blow would land if it followed the shoved enemy instead of the warning.
        var beside = zone with { Origin = zone.Origin + shove.XZO() };

        enemy.Transform.Position += shove;
        // Searches a grid in steps of 0.1, from -6 to 5.9 and from -3 to 2.9, for a place inside
        // the shifted shape and clear of the red one by the troop's radius and 0.05 more. Standing
        // there, he is hit only if the blow moved along. First throws if there is no such place.
        troop.Transform.Position = (
            from x in Enumerable.Range(-60, 120)
            from z in Enumerable.Range(-30, 60)
            select new Vector3(x / 10f, 0f, z / 10f))
            .First(place => beside.Touches(place.XZO(), 0f) && !zone.Touches(place.XZO(), troop.SizeRadius + 0.05f));
        _battle.RunUntil(() => Warnings.Count == 0, atMost: 8f);
        _battle.Run(0.2f);

        Assert.Empty(hits());
    }

    [Theory]
    [InlineData(Conductor, "conductor_charge", 1)]
    [InlineData(ReaperId, "reaper_frenzy", 3)]
    public void TheGroundIsRedNoLongerThanItIsDangerous(int enemyId, string skillId, int blows)
    {
        Victim();
        AllowOnly(_battle.Enemy(enemyId, x: 2.5f), skillId);
        var hits = Hits(skillId);

        // Waits for the last blow, which for the frenzy is the third. Half a second after it no
        // ground may still be red.
        _battle.RunUntil(() => hits().Count == blows);
        _battle.Run(0.5f);

        Assert.Empty(Warnings);
    }

    /// <summary>Neither how many stand there, nor how tired they are, nor how fast the battle runs.</summary>
    [Theory]
    [InlineData(0f, 2.28f)]
    [InlineData(-50f, 4.56f)]
    [InlineData(100f, 1.14f)]
    [InlineData(-120f, 22.8f)] // three magnetic shields at once
    public void OnlyAttackSpeedChangesHowLongAWarningLasts(float attackSpeed, float seconds)
    {
        // Three victims, none with any move cool-down left, stand for the crowd and the tiredness
        // that must make no difference.
        foreach (var z in new[] { -0.8f, 0f, 0.8f })
            Victim(z: z).Info.MoveCoolTime = 0f;
        _battle.System.TimeScale.SetTimeMultiplier("haste", 2f);
        var (mauler, hits) = (_battle.Enemy(Mauler, x: 1.5f), Hits("drifter_attack_slam"));
        mauler.Info.ExternalStatGroup.GetOrCreateStatContainer("haste").SetValue(ExternalStatType.PerATKSpeed, attackSpeed);

        _battle.RunUntil(() => Warnings.Count > 0);
        // Read from the battle's clock and not counted in frames, so the doubled speed above
        // doesn't enter into the result.
        var start = Time.Now;
        _battle.RunUntil(() => hits().Count > 0);

        // The time is 2.28 divided by the speed: -50 halves the speed and gives 4.56, and 100
        // doubles it and gives 1.14. At -120 the speed would be below zero; 22.8 shows that it
        // stops at a tenth.
        Assert.Equal(seconds, Time.Now - start, tolerance: 0.1f);
    }

    [Fact]
    public void HoweverMuchAnEnemyIsSlowedHeStrikesAgain()
    {
        Victim();
        var drifter = _battle.Enemy(Drifter, x: 1f);
        drifter.Info.ExternalStatGroup.GetOrCreateStatContainer("haste").SetValue(ExternalStatType.PerATKSpeed, -120f);
        var blows = _battle.Record<ActorEventAttack>();

        // The second blow is the point, since an attack whose wait never ended would still show
        // the first. Blows are counted by the enemy's id.
        _battle.RunUntil(() => blows.Count(blow => blow.ActorId == drifter.Id) > 1, atMost: 40f);
    }

    [Theory]
    [InlineData(MartyrId)]
    [InlineData(WatcherId)]
    [InlineData(Pilgrim)]
    [InlineData(ReaperId)]
    [InlineData(Sentry)]
    [InlineData(Worker)]
    [InlineData(War)]
    public void AnEnemyComesWithinReachWhateverIsDoneToItAndLeavesNothingBehind(int enemyId)
    {
        var troop = Victim(x: 5f);
        var enemy = _battle.Enemy(enemyId, x: 10.5f);
        // Kept because it can still be asked after the actor itself is gone.
        var self = enemy.Self;
        enemy.Info.Tenacity = 0f;
        // Uneven pauses, so that the disturbances fall into different moments of what the enemy is
        // doing.
        foreach (var seconds in new[] { 0.3f, 2.5f, 1.1f, 0.1f, 2f })
        {
            _battle.Run(seconds);
            if (self.IsDie)
                break;
            // The battle has seeded the dice, so each run draws the same disturbances.
            switch (Dice.Range(0, 3))
            {
                case 0:
                    self.AddBuff(troop.Id, BuffInfoFactory.Stun(0.3f));
                    break;
                case 1:
                    enemy.KnockBack(isLeft: false);
                    break;
                default:
                    enemy.KnockIn();
                    break;
            }
        }

        // Either it has died, or it has come out of every special state: it can be targeted and
        // hurt, can act, and stands on the ground inside the fight area. An enemy stuck in one of
        // them runs into the time limit.
        _battle.RunUntil(() => self.IsDie || (enemy is { CanBeTarget: true, IsInvincible: false, CanAct: true, Info.Layer: Layer.Ground }
            && ActorHelper.SkillTargetSearch.IsInFightArea(enemy.Position, enemy.SizeRadius)));
        Clear();
        // A looping sound has no end of its own, so one that is still playing was never stopped by
        // its owner.
        Assert.DoesNotContain(_battle.Loop.Sounds.Voices, static it => it is { IsLoop: true, IsOver: false });
    }

    [Fact]
    public void AWalkerThatHasGotOffTheGroundComesBack()
    {
        var (troop, mauler) = (Victim(), _battle.Enemy(Mauler, x: 2f));

        // The field is 7 deep with its middle at zero and so ends at 3.5; this is 2.9 beyond it.
        // Hurting the troop at zero takes finding the way back.
        mauler.Transform.Position = new Vector3(2f, 0f, 6.4f);

        _battle.RunUntil(() => troop.Info.Hp < Plenty);
    }

    [Fact]
    public void AMartyrWhoIsThrownBackInHisRollBurstsThereAndLeavesAPuddle()
    {
        var (troop, martyr) = (Victim(), (Martyr)_battle.Enemy(MartyrId, x: 5f));
        var (self, hits) = (martyr.Self, Hits("martyr_remnantofsacrifice"));
        _battle.RunUntil(() => martyr.IsRolling);

        martyr.KnockBack(isLeft: false);
        _battle.RunUntil(() => self.IsDie, atMost: 1f);
        // He burst where he was thrown, out of the troop's reach.
        Assert.Equal(Plenty, troop.Info.Hp);
        _battle.RunUntil(() => !self.HasActor);
        // The puddle is the one warning left once the martyr is gone, and the troop is put in its
        // middle.
        troop.Transform.Position = Assert.Single(Warnings).Shape.Origin.XOY();
        _battle.Run(7f);

        Assert.Equal(4, hits().Count); // he has missed the first
        Assert.Empty(Warnings);
    }

    [Fact]
    public void AWatcherMovesOnlyInFlightAndComesDownWhenThatIsBrokenOff()
    {
        var watcher = _battle.Enemy(WatcherId, x: 10f);
        _battle.RunUntil(() => watcher.Info.Layer == Layer.Air && watcher.CanAct);
        // Exact on purpose: while rising he must not have moved along the ground at all.
        Assert.Equal(10f, watcher.Position.X);
        Assert.InRange(watcher.View.Altitude, 1f, 2f);
        _battle.RunUntil(() => watcher.Info.Layer == Layer.Ground);
        // One flight has carried him 6, from 10 to 4.
        Assert.Equal(4f, watcher.Position.X, tolerance: 0.3f);

        _battle.RunUntil(() => watcher.Info.Layer == Layer.Air && watcher.CanAct);
        watcher.SetCanAct(true, this, immediateCancelBt: false);
        // Both are checked, since the layer could say ground while the body still hangs in the
        // air.
        _battle.RunUntil(() => watcher is { Info.Layer: Layer.Ground, View.Altitude: 0f }, atMost: 1f);
    }

    [Fact]
    public void ABombardDroneRisesAfterAStunAndLeavesTheFieldWorthNothing()
    {
        var drone = _battle.Enemy(Bombard, x: -6f);
        var (self, info) = (drone.Self, drone.Info);
        self.AddBuff(drone.Id, BuffInfoFactory.Stun(1f));
        // The fall has to be seen first, or the wait for cruising height could end before the
        // drone has sunk.
        _battle.RunUntil(() => info.Layer == Layer.Ground);
        _battle.RunUntil(() => drone.View.Altitude == BombardDrone.CruisingHeight);

        _battle.RunUntil(() => !self.HasActor, atMost: 5f);

        // Read from the info that was taken at the start, as the actor has left by now.
        Assert.False(info.GiveKillPoint);
    }

    [Fact]
    public void ThePilgrimsThornsHealHisFlockAndHurtTheSquad()
    {
        var pilgrim = (PilgrimBoss)_battle.Spawn(Pilgrim, InGameModeBase.EnemyTeam);
        var sheep = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 2f);
        var (near, far) = (_battle.Spawn(4001, Skirmish.SquadTeam, x: -2f), _battle.Spawn(4001, Skirmish.SquadTeam, x: -4f));
        sheep.Info.Hp = 100f;

        // Called directly, as Spawn has switched his tree off, and it takes effect without a frame
        // being run.
        pilgrim.AreaSkill();

        // The one of his flock gains 6. The troop at 2 loses 10 of its 500, and the one at 4 is
        // out of reach.
        Assert.Equal((106f, 490f, 500f), (sheep.Info.Hp, near.Info.Hp, far.Info.Hp));
    }

    [Fact]
    public void ThePilgrimRisesCallsThreeWavesAndRots()
    {
        var pilgrim = _battle.Enemy(Pilgrim, level: 50);
        // Noted before the kill, because another actor with its own numbers takes his place.
        var hp = pilgrim.Info.MaxHp;
        pilgrim.Kill();
        _battle.Run(2f);
        // Exactly one actor may be there: the old one is gone, and the new one hasn't called
        // anybody yet.
        var dead = Assert.Single(_battle.System.ActionActorContainer.GetAll());
        Assert.Equal((PilgrimDead, hp * 0.6f, hp * 0.6f), (dead.DataId, dead.Info.MaxHp, dead.Info.Hp));

        // The first loss of hit points marks the moment when the waves are out and the rot begins.
        // By then 17 have come, and the first loss is 4 percent.
        _battle.RunUntil(() => dead.Info.Hp < dead.Info.MaxHp);

        Assert.Equal(17, dead.ActorSystems.FamilySystem.GetChildren().Count);
        Assert.Equal(0.96f, dead.Info.Hp / dead.Info.MaxHp, tolerance: 0.001f);
    }

    [Theory]
    [InlineData(7f)] // his thorns are due
    [InlineData(9f)] // his flock is
    public void AFallenPilgrimNeitherStrikesNorCalls(float seconds)
    {
        var (troop, pilgrim) = (Victim(), _battle.Enemy(PilgrimDead, x: 2f));
        // With each skill locked, what can still happen is what his own timing brings about.
        AllowOnly(pilgrim, null);
        // Stops 0.2 seconds before the thorns or the flock are due. He is killed there, and the
        // half second that follows runs past the moment.
        _battle.Run(seconds - 0.2f);
        var hp = troop.Info.Hp;

        pilgrim.Kill();
        _battle.Run(0.5f);

        Assert.Equal((hp, 0), (troop.Info.Hp, _battle.System.ActionActorContainer.GetAll().Count(static it => it.DataId == Drifter)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterHisFrenzyTheReaperAvoidsAHitAndJudgesTheFarthest(bool isBrokenOff)
    {
        // The reaper at 2 has one victim 2 away and the other about 6, so it is clear who the
        // farthest is.
        var (front, back, reaper) = (Victim(), Victim(x: -3.5f, z: 2.5f), (Reaper)_battle.Enemy(ReaperId, x: 2f));
        var judged = Hits("reaper_judgement");
        _battle.RunUntil(() => reaper.HasAvoidChance);

        // A hit of a single point sets off the dodge that he is ready for.
        ActorHelper.Behaviour.DoDamage(1f, front.Self, front.Info.Team, null, reaper.Self);
        _battle.RunUntil(() => reaper.IsInvincible, atMost: 0.5f);
        if (isBrokenOff)
            reaper.SetCanAct(false, this, immediateCancelBt: true);
        _battle.Run(3f);

        // Broken off in his dodge he judges nobody; otherwise it is the one at the back, once.
        Assert.Equal(isBrokenOff ? [] : [back.Id], judged().Select(static hit => hit.Victim.Id));
        // Holds in both cases, since breaking off must also undo what the dodge switched off.
        Assert.True(reaper is { CanBeTarget: true, IsInvincible: false, NavMeshAgent.IsOn: true });
    }

    [Theory]
    [InlineData(0.7f, true)]
    [InlineData(1f, false)]
    public void AClawHitsWhoHasOnlyShiftedBeforeItLands(float shift, bool isHit)
    {
        var (troop, drifter) = (Victim(), _battle.Enemy(Drifter, x: 1f));
        var blows = _battle.Record<ActorEventStartSkill>();
        // The shift comes after the skill has begun, so the claw has already been aimed. Moving
        // away by 0.7 isn't enough to escape it, and 1 is.
        _battle.RunUntil(() => blows.Exists(blow => blow.ActorId == drifter.Id));

        troop.Transform.Position -= Vector3.UnitX * shift;
        _battle.Run(0.4f);

        Assert.Equal(isHit, troop.Info.Hp < Plenty);
    }

    [Fact]
    public void AMadOneStrikesThoseWhoMarchBesideHim()
    {
        // No troop is on the field, so a friend who loses hit points can only have been struck by
        // the mad one between them.
        var friends = new[] { -0.9f, 0.9f }.Select(z => _battle.Enemy(Drifter, x: 8f, z)).ToList();
        var mad = _battle.Enemy(Drifter, x: 8f);
        _battle.Run(1f);

        mad.Self.AddBuff(mad.Id, BuffInfoFactory.Madness(5f));

        _battle.RunUntil(() => friends.Exists(static friend => friend.Info.Hp < friend.Info.MaxHp), atMost: 5f);
    }

    [Fact]
    public void TheSentrysRayPassesItsKinAndDronesAndEndsInTheFirstTroop()
    {
        _battle.Spawn(Drone, Skirmish.SquadTeam);
        // All stand in one line. From 6 the ray meets the mauler at 2, the squad's drone at 0 and
        // the front troop at -1, and the troop at -3 is behind him.
        var (front, _, sentry) = (Victim(x: -1f), Victim(x: -3f), _battle.Enemy(Sentry, x: 6f));
        _battle.Spawn(Mauler, InGameModeBase.EnemyTeam, x: 2f);
        var hits = Hits("sentrymachine_sniping");
        AllowOnly(sentry, "sentrymachine_sniping");

        _battle.Run(6f);

        // Three hits, all on the front troop; an empty list would mean that the mauler or the
        // drone had stopped the ray.
        Assert.Equal([front.Id, front.Id, front.Id], hits().Select(static hit => hit.Victim.Id));
    }

    [Theory]
    [InlineData(2f, false)]
    [InlineData(5f, true)]
    public void OnlyASawAtFullSpeedShredsAndDrivesTheTracks(float seconds, bool isAtFullSpeed)
    {
        var (troop, machine) = (Victim(), _battle.Enemy(Worker, x: 1.2f));
        var shreds = Hits(WorkingMachine.PerfectShredderSkillKey);
        _battle.Run(seconds);
        // After 2 seconds the saw is still gathering speed and draws no blood; after 5 it does.
        Assert.Equal(isAtFullSpeed, troop.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Bleeding));

        // Far out of the saw's reach, so that the machine has to drive after him.
        troop.Transform.Position = new Vector3(-8f, 0f, 0f);
        _battle.Run(0.5f);
        Assert.Equal((isAtFullSpeed ? 1 : 0, isAtFullSpeed), (shreds().Count, machine.Info.MoveSpeed > 1.5f));
        _battle.Run(3f);
        // The extra speed wears off, and the machine is back at 1.
        Assert.Equal(1f, machine.Info.MoveSpeed);
    }

    /// <summary>Big enemies fight only once they are wholly on the field, and a gun can't walk there.</summary>
    [Fact]
    public void APostGunShootsFromTheFarthestOfItsPosts()
    {
        // Goes through the region's stages for the spawn points of this gun and takes the largest
        // X, so the test follows the data when posts are moved. Max throws if the gun has no post
        // there.
        var farthest = ModeDataHelper.GetDefenseWorldData("world3/region3").StageGroupDataList
            .Select(static group => group.StageDataList).OfType<ModeDefenseWaveStageData>()
            .SelectMany(static stage => stage.FieldActorGroupDataList).SelectMany(static camp => camp.ActorData)
            .Where(static entry => entry.Id == PostGun).SelectMany(static entry => entry.FieldSpawnPoints!).Max(static post => post.X);
        var troop = Victim(x: farthest - 4f);

        _battle.Enemy(PostGun, farthest);

        _battle.RunUntil(() => troop.Info.Hp < Plenty, atMost: 10f);
    }

    [Fact]
    public void EachMissileOfASalvoIsAnnouncedAroundTheTarget()
    {
        var troop = Victim(x: -3f);
        AllowOnly(_battle.Enemy(War, x: 6f), "warmachine_missilerain");

        _battle.RunUntil(() => Warnings.Count == 8);

        // All eight warnings lie there together before the first missile has landed.
        Assert.Equal(Plenty, troop.Info.Hp);
        Assert.All(Warnings, zone => Assert.InRange(Vector2.Distance(zone.Shape.Origin, troop.Position.XZO()), 0f, 3.2f));
        var blast = new Physics2D.CircleShape(Vector2.Zero, Warnings[0].Shape.Reach);
        // The fall must last at least as long as it takes to get out of a circle as wide as the
        // blast.
        Assert.True(InGame.AOE.AOE_WarMachineMissile.FallSeconds >= DangerZone.GetSecondsToEscape(blast));
    }

    /// <summary>
    /// Leaves a unit one skill that it can use at once, or none when the id is null. The unit
    /// itself is the key of the lock, so a second call replaces what the first has set.
    /// </summary>
    private static void AllowOnly(Unit unit, string? skillId)
    {
        (unit as Reaper)?.LastAvoidTime = (float)Time.Now; // his judgement only follows a dodge
        foreach (var skill in unit.ActorSystems.SkillSystem.GetSkillStatusList())
        {
            skill.FullChargeCoolTime();
            skill.LockCanUse.SetLock(unit, skill.Key != skillId);
        }
    }

    /// <summary>
    /// Tries distances from 0.25 to 5 in quarter steps, and at each of them 16 directions 22.5
    /// degrees apart, beginning with the one along negative X. Distance is the outer loop, so the
    /// first place found is among the nearest. It has to be clear of the zone by the troop's radius
    /// and 0.25 more.
    /// </summary>
    private static Vector3 FindWayOut(Unit troop, WarningShape zone) => (
        from steps in Enumerable.Range(1, 20)
        from turn in Enumerable.Range(0, 16)
        select troop.Position + (-Vector3.UnitX.TurnedOnGround(turn * 22.5f) * steps / 4f))
        .First(place => !zone.Touches(place.XZO(), troop.SizeRadius + 0.25f));

    /// <summary>Obeys orders, and neither fights, blocks nor dies.</summary>
    private Unit Victim(float x = 0f, float z = 0f)
    {
        var troop = _battle.Troop(Shielder, x, z);
        AllowOnly(troop, null);
        troop.Info.ActorStats.SetValue(ActorStatType.BLKChance, 0f);
        // The maximum goes up before the hit points, so they don't exceed it at any moment.
        troop.Info.ActorStats.SetValue(ActorStatType.MaxHp, Plenty);
        troop.Info.Hp = Plenty;
        return troop;
    }

    /// <summary>
    /// Gives back a function and not a list: each call filters anew what has been recorded so far,
    /// so one recorder serves both for waiting and for the final count. Damage that doesn't come
    /// from a skill has no id here and drops out.
    /// </summary>
    private Func<List<HitInfo>> Hits(string skillId)
    {
        var hits = _battle.Record<ActorEventBeHit>();
        return () =>
            [.. hits.Select(static it => it.Info).Where(hit => (hit.DamageFrom as ActorHelper.SkillDamageFrom)?.SkillId == skillId)];
    }

    /// <summary>Takes everybody away, and waits for what they have left to be over.</summary>
    private void Clear()
    {
        // Copied to a list first, since destroying an actor can change the container that is being
        // walked through.
        _battle.System.ActionActorContainer.GetAll().ToList().ForEach(static actor => actor.Destroy());
        _battle.RunUntil(() => Warnings.Count == 0, atMost: 6f);
        _battle.Run(0.6f);
    }
}
