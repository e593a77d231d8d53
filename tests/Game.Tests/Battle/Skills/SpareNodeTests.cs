/*
 * Runs single tasks, or short sequences, on the bench and compares their answers, results or deeds
 * with tables of expectations. Run plants a task in a new tree and steps the battle once, so what
 * it checks must be settled within one step; the wait for a clip is run until it ends instead.
 * Actors and shared variables live on from row to row within a test, so the order of the rows is
 * part of the test.
 */
using Config;
using Quarnel.Gallery;
using UserData;
using TargetType = Quarnel.ActorHelper.TargetType;

namespace Quarnel.Game.Tests;

/// <summary>Tasks that no tree uses yet: no battle would show that one of them is broken.</summary>
public sealed class SpareNodeTests : NodeBench
{
    private const string Shot = "rifleman_attack_rifleshot";
    private const string Spit = "drifter_attack_spit";
    private const int ModBox = 1004;

    /// <summary>
    /// Tasks write their results into these three, and a later row overwrites or builds on what an
    /// earlier one left, so a value must be read right after its task has run.
    /// </summary>
    private readonly SharedFloat _number = new();
    private readonly SharedInt _whole = new();
    private readonly SharedVector3 _point = new();

    /// <summary>
    /// Each row builds its task for the answer that is wanted, and must fail for false and succeed
    /// for true. Values close to a limit show on which side it falls: 2 &gt;= 2 holds, while 2
    /// &gt;= 2.5 doesn't.
    /// </summary>
    [Fact]
    public void EachQuestionHasBothAnswers()
    {
        // Only this command has a destination, so the check for one must fail on the empty
        // command.
        var aimed = new SharedUserSkillCommandData { Value = new() { Destination = Vector3.One } };
        var (taken, free) = (new SharedCaptureState { Value = CaptureState.Captured }, new SharedCaptureState());
        // The centres stand 4 apart, from x = -1 to x = 3, but an attack distance counts from edge
        // to edge, so both radii come off. The question then tries 0.1 more and 0.1 less than this
        // gap.
        var gap = 4f - Me.SizeRadius - Enemy.SizeRadius;
        // These are functions because some rows change the actors before they hand out the task,
        // which must happen just before it runs. In the rows on hits the two flags are set against
        // each other, so a filter that reads the wrong one is caught. For HasTarget the type names
        // whose target is meant: the rifleman has one, the drifter has none.
        Func<bool, Node>[] questions =
        [
            yes => new Decorator_Not { Child = new Node_SharedBoolIsTrue { SharedBool = yes, Not = true } },
            yes => new Node_IsPassProbability { Probability = yes ? 100f : 0f },
            yes => new Node_CompareNumber { IntA = 2, IntB = 3, CompareLess = yes, CompareGreater = !yes },
            yes => new Node_IsAGreaterThanOrEqualToB { FloatA = 2f, FloatB = yes ? 2f : 2.5f },
            yes => new Node_IsALessThanOrEqualToB { UseFloat = false, IntA = 2, IntB = yes ? 2 : 1 },
            yes => new Node_IsEqualCaptureState { ACaptureState = taken, BCaptureState = yes ? taken : free },
            yes => new Node_FirstIntList { List = new() { Value = yes ? [7] : [] }, Result = _whole },
            yes => new Node_FilterHitInfosHasCritical { HitInfoList = new() { Value = [new() { IsCritical = yes, IsDie = !yes }] } },
            yes => new Node_FilterHitInfosHasDie { HitInfoList = new() { Value = [new() { IsCritical = !yes, IsDie = yes }] } },
            yes => new UnitNode_CheckCommandSkill { UserSkillCommandData = yes ? aimed : new(), CheckHasMoveDestination = true },
            yes => new UnitNode_IsDebuff { BuffID = yes ? Spit : "assault_jumper_atk_up" },
            yes => new UnitNode_IsApproachPoint { TargetPoint = Me.Position + (Vector3.UnitZ * (yes ? 0.05f : 0.15f)) },
            yes => new UnitNode_HasTarget { TargetType = yes ? TargetType.Self : TargetType.Target },
            yes => new UnitNode_CheckAttackDistance { TargetType = TargetType.Target, AttackDistance = gap + (yes ? 0.1f : -0.1f) },
            yes => After(() => Me.IsDyingOnBt = !yes, new UnitNode_IsAllive()),
            yes => After(() => Me.LockCanNotAct.SetLock(this, !yes), new UnitNode_IsCanAct()),
            yes => After(() => Me.SetPauseMainBt(!yes, this), new UnitNode_IsCanRunMainBt()),
            yes => LookInArc(yes ? Vector3.UnitX : Vector3.UnitZ),
            yes => After(() => PutEnemy(yes ? 8f : 3f), new UnitNode_IsTargetOutOfAttackRange { SkillId = Shot }),
            yes => new UnitNode_SetTargetOfCurrentSkill { SkillId = Shot, SearchRange = yes ? 12f : 2f },
        ];

        // False is asked first, and true then takes back what it did: the rifleman is no longer
        // dying, locked or paused when the next row begins.
        Assert.All(questions, ask => Assert.Equal((NodeStatus.Failure, NodeStatus.Success), (Run(ask(false)), Run(ask(true)))));

        void PutEnemy(float x) => Enemy.Transform.Position = Vector3.UnitX * x;

        static Node LookInArc(Vector3 direction)
        {
            // The drifter stands along x from the rifleman, so an arc towards x finds him and one
            // towards z misses. The first task has to fill the shape before the second casts it.
            var arc = new SharedArcShape();
            return new Sequence(
                new UnitNode_SetSharedArcCastShape { TargetType = TargetType.Self, Dir = direction, Radius = 12f, Shape = arc },
                new UnitNode_ArcCast { Shape = arc });
        }
    }

    /// <summary>
    /// Expected values are worked out by hand, such as 25 percent of 8 = 2, a clip of 3 seconds at
    /// double speed = 1.5, and -2.7 cut towards zero to -2.
    /// </summary>
    [Fact]
    public void EachValueIsWorkedOut()
    {
        var (text, grenade) = (new SharedString(), Battle.Troop(4001, z: 3f, weapons: new WeaponInfo(Weapon.GrenadeGenerator, 0)));
        // The row for the extra parameter reads this entry back by its key.
        Me.BtExtraParams["Song"] = "low";
        (Node Task, SharedVariable Result, object Expected)[] sums =
        [
            (new Node_AAddB { FloatA = 1.5f, FloatB = 2f, ResultFloat = _number }, _number, 3.5f),
            (new Node_AMultiplyB { UseFloat = false, IntA = 3, IntB = 4, ResultInt = _whole }, _whole, 12),
            (new Node_IncreaseCount { Count = _whole, IncreaseValue = 2 }, _whole, 14),
            (new Node_FloatToInt { FloatValue = -2.7f, IntValue = _whole }, _whole, -2),
            (new Node_SetSharedPercentValue { Percent = 25f, Value = 8f, Result = _number }, _number, 2f),
            (new Node_SetSharedDistance { A = Vector3.UnitY * 3f, B = Vector3.UnitZ * 4f, Distance = _number }, _number, 5f),
            (new Node_VectorAAddB { A = Vector3.One, B = Vector3.UnitX, Result = _point }, _point, new Vector3(2f, 1f, 1f)),
            (new UnitNode_SetSharedAnimLengthBaseActionSpeed { WaitTime = 3f, AnimationSpeed = 2f, Result = _number }, _number, 1.5f),
            (new UnitNode_SetSharedDirection { TargetType = TargetType.Target, Direction = _point }, _point, Vector3.UnitX),
            (new UnitNode_SetSharedBackwardPosition { TargetType = TargetType.Self, Distance = 2f, BackwardPosition = _point },
                _point, Vector3.UnitX * -3f),
            (new UnitNode_SetSharedExtraParam { Key = "Song", StrValue = text }, text, "low"),
        ];

        // The task runs before its result is read, as a tuple is evaluated from left to right. The
        // rows must keep their order: the count rises to 14 only because the product before it
        // left 12 in the same variable.
        Assert.All(sums, sum => Assert.Equal((NodeStatus.Success, sum.Expected), (Run(sum.Task), sum.Result.Boxed)));

        var found = new SharedIntList { Value = [-1, Me.Id, Enemy.Id] }; // the first has been destroyed
        // The same list is source and result, so the filter must cope with reading what it
        // replaces. The rifleman drops out because his DataId is another one.
        Run(new Node_FilterActorIds { ActorIds = found, DataId = Enemy.DataId, FilteredActorIds = found });
        Assert.Equal([Enemy.Id], found.Value);

        // Starts with a state other than the expected one, so that only a write by the task can
        // pass. The box itself runs the task, not the rifleman.
        var state = new SharedCaptureState { Value = CaptureState.Captured };
        Run(new UnitNode_SetSharedCaptureState { CaptureState = state }, Battle.Mode.Spawn(ModBox, Skirmish.SquadTeam, Vector3.UnitZ * 3f));
        Assert.Equal(CaptureState.Capturing, state.Value); // I stand beside it

        var jumper = Battle.Spawn(4003, Skirmish.SquadTeam, z: -3f);
        Run(new UnitNode_SetSharedActorEffectValue { Index = 2, Multiplier = 0.25f, EffectValue = _number, EffectValueInt = _whole }, jumper);
        // A quarter of the effect value is 12.5, and the whole number loses the half.
        Assert.Equal((12.5f, 12), (_number.Value, _whole.Value));

        // The troop with the generator runs this one, since the skill comes with that weapon. The
        // expectation is taken from the table, so new numbers there don't break it.
        Run(new UnitNode_SetSharedSkillEffectValue { SkillId = "rifleman_auto_grenade", Multiplier = 2f, EffectValue = _number }, grenade);
        Assert.Equal(Table.UnitSkills.ItemMap["rifleman_auto_grenade"].EffectValues[0] * 2f, _number.Value);
    }

    /// <summary>
    /// Each deed comes with a condition that must be false before it and true after it. Some
    /// conditions run a task themselves and so step the battle as well.
    /// </summary>
    [Fact]
    public void EachDeedIsDone()
    {
        var (buffs, orders) = (Enemy.ActorSystems.BuffSystem, Battle.Record<ActorEventCommandSkill>());
        var shakes = new List<ShakeCameraPower>();
        Battle.System.InGameEvent.AddListener((_, args) => shakes.AddRange(args.OfType<InGameEventRequestShakeCamera>().Select(static it => it.Power)));
        // Makes room for the heal: 50 are missing, 20 come back, 30 stay missing.
        Me.Info.Hp -= 50f;
        (Node Task, Func<bool> IsDone)[] deeds =
        [
            (new UnitNode_Heal { TargetType = TargetType.Self, HealAmount = 20f }, () => Me.Info.MaxHp - Me.Info.Hp == 30f),
            (new UnitNode_AddCustomBuff
            {
                TargetType = TargetType.Target,
                CustomBuffInfoId = "glue",
                BuffTypeId = "slow",
                Duration = 9f,
                StatValue = 10f,
                StatValueMultiplier = 3f,
            }, () => buffs.GetBuffs("glue", "slow") is [{ StatValue: 30f }] && Run(IsSlow(), Enemy) == NodeStatus.Success),
            (new UnitNode_RemoveBuff { TargetType = TargetType.Target, BuffInfoId = "glue" },
                () => Run(IsSlow(), Enemy) == NodeStatus.Failure),
            (new UnitNode_LockSkillCoolTime { IsLock = true, SkillType = SkillType.NormalSkill }, () => Me.FindSkill(Shot)!.IsLockCoolTime),
            (new UnitNode_SetNavmeshPriority { Priority = 3 }, () => Me.NavMeshAgent.Priority == 3),
            (new UnitNode_SetTarget { TargetId = 0, SetEmptyTarget = true }, () => !Me.Target.HasActor),
            (new UnitNode_SetTarget { TargetId = Enemy.Id }, () => Me.Target.Id == Enemy.Id),
            (new UnitNode_CancelActionSkill { UserSkillCommandData = new() }, () => orders is [{ State: ActorCommandSkillState.Cancel }]),
            (new Node_ShakeCamera { Power = ShakeCameraPower.Large }, () => shakes is [ShakeCameraPower.Large]),
            (new UnitNode_PlayTint { TintType = TintType.FullMoveCoolTime }, () => Me.View.Model!.Flash != Color.Black),
            (new UnitNode_RegistPet { PetId = 4006 }, () => Me.ActorSystems.FamilySystem.GetChildren() is [{ DataId: 4006 }]),
        ];

        // The order counts. The buff must be there before it can be removed, and the target must
        // be emptied before setting it to the drifter changes anything.
        Assert.All(deeds, deed =>
        {
            Assert.False(deed.IsDone());
            Run(deed.Task);
            // The name of the task tells which row failed.
            Assert.True(deed.IsDone(), deed.Task.GetType().Name);
        });

        // Needs the pet that the last deed registered, and runs on the pet, whose place is one
        // along x from its owner.
        Run(new UnitNode_SetSharedPetPosition { Position = _point }, Me.ActorSystems.FamilySystem.GetChildren()[0]);
        Assert.Equal(Me.Position + Vector3.UnitX, _point.Value);

        static Node IsSlow() => new UnitNode_HasBuffType { BuffTypeId = "slow" };
    }

    /// <summary>
    /// A wait of 1 second at double speed takes 0.5, and of the clip's 2 seconds 2 - 0.5 = 1.5
    /// remain.
    /// </summary>
    [Fact]
    public void AWaitForAClipGoesByItsSpeed()
    {
        var tree = Plant(_ => new UnitNode_WaitAnimation { WaitTime = 1f, AnimationSpeed = 2f, AnimationTime = 2f, RemainTime = _number });

        Assert.Equal(0.5f, Battle.RunUntil(() => !tree.IsRunning), tolerance: 0.05f);
        Assert.Equal(1.5f, _number.Value);
    }

    /// <summary>
    /// Prepares the actors while the row builds its task, and so before Run plants it and steps the
    /// battle.
    /// </summary>
    private static Node After(Action prepare, Node task)
    {
        prepare();
        return task;
    }
}
