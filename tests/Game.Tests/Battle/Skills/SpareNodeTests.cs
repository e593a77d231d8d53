using InGameHelper;
using Quarnel.Engine.Trees;
using Quarnel.Gallery;
using UserData;
using TargetType = Quarnel.ActorHelper.TargetType;

namespace Quarnel.Game.Tests;

/// <summary>Tasks that no tree uses yet: no battle would show that one of them is broken.</summary>
public sealed class SpareNodeTests : IDisposable
{
    private const string Shot = "rifleman_attack_rifleshot";
    private const string Spit = "drifter_attack_spit";

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly SharedFloat _number = new();
    private readonly SharedInt _whole = new();
    private readonly SharedVector3 _point = new();
    private readonly Unit _me;
    private readonly Unit _enemy;

    public SpareNodeTests()
    {
        _me = _battle.Spawn(4001, Skirmish.SquadTeam, x: -1f);
        _enemy = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 3f);
        _me.Target = _enemy.Self;
    }

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void EachQuestionHasBothAnswers()
    {
        var aimed = new SharedUserSkillCommandData { Value = new() { Destination = Vector3.One } };
        var (taken, free) = (new SharedCaptureState { Value = CaptureState.Captured }, new SharedCaptureState());
        var gap = 4f - _me.SizeRadius - _enemy.SizeRadius;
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
            yes => new UnitNode_IsApproachPoint { TargetPoint = _me.Position + (Vector3.UnitZ * (yes ? 0.05f : 0.15f)) },
            yes => new UnitNode_HasTarget { TargetType = yes ? TargetType.Self : TargetType.Target },
            yes => new UnitNode_CheckAttackDistance { TargetType = TargetType.Target, AttackDistance = gap + (yes ? 0.1f : -0.1f) },
            yes => After(() => _me.IsDyingOnBt = !yes, new UnitNode_IsAllive()),
            yes => After(() => _me.LockCanNotAct.SetLock(this, !yes), new UnitNode_IsCanAct()),
            yes => After(() => _me.SetPauseMainBt(!yes, this), new UnitNode_IsCanRunMainBt()),
            yes => LookInArc(yes ? Vector3.UnitX : Vector3.UnitZ),
            yes => After(() => PutEnemy(yes ? 8f : 3f), new UnitNode_IsTargetOutOfAttackRange { SkillId = Shot }),
            yes => new UnitNode_SetTargetOfCurrentSkill { SkillId = Shot, SearchRange = yes ? 12f : 2f },
        ];

        Assert.All(questions, ask => Assert.Equal((NodeStatus.Failure, NodeStatus.Success), (Run(ask(false)), Run(ask(true)))));

        void PutEnemy(float x) => _enemy.Transform.Position = Vector3.UnitX * x;

        static Node LookInArc(Vector3 direction)
        {
            var arc = new SharedArcShape();
            return new Sequence(
                new UnitNode_SetSharedArcCastShape { TargetType = TargetType.Self, Dir = direction, Radius = 12f, Shape = arc },
                new UnitNode_ArcCast { Shape = arc });
        }
    }

    [Fact]
    public void EachValueIsWorkedOut()
    {
        var (text, grenade) = (new SharedString(), _battle.Troop(4001, z: 3f, weapons: new WeaponInfo(Weapon.GrenadeGenerator, 0)));
        _me.BtExtraParams["Song"] = "low";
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

        Assert.All(sums, sum => Assert.Equal((NodeStatus.Success, sum.Expected), (Run(sum.Task), sum.Result.Boxed)));

        Run(new UnitNode_SetSharedSkillEffectValue { SkillId = "rifleman_auto_grenade", Multiplier = 2f, EffectValue = _number }, grenade);
        Assert.Equal(Table.UnitSkills.ItemMap["rifleman_auto_grenade"].EffectValues[0] * 2f, _number.Value);
    }

    [Fact]
    public void EachDeedIsDone()
    {
        var (buffs, orders) = (_enemy.ActorSystems.BuffSystem, _battle.Record<ActorEventCommandSkill>());
        _me.Info.Hp -= 50f;
        (Node Task, Func<bool> IsDone)[] deeds =
        [
            (new UnitNode_Heal { TargetType = TargetType.Self, HealAmount = 20f }, () => _me.Info.MaxHp - _me.Info.Hp == 30f),
            (new UnitNode_AddCustomBuff
            {
                TargetType = TargetType.Target,
                CustomBuffInfoId = "glue",
                BuffTypeId = "slow",
                Duration = 9f,
                StatValue = 10f,
                StatValueMultiplier = 3f,
            }, () => buffs.GetBuffs("glue", "slow") is [{ StatValue: 30f }] && Run(IsSlow(), _enemy) == NodeStatus.Success),
            (new UnitNode_RemoveBuff { TargetType = TargetType.Target, BuffInfoId = "glue" },
                () => Run(IsSlow(), _enemy) == NodeStatus.Failure),
            (new UnitNode_LockSkillCoolTime { IsLock = true, SkillType = SkillType.NormalSkill }, () => _me.FindSkill(Shot)!.IsLockCoolTime),
            (new UnitNode_SetNavmeshPriority { Priority = 3 }, () => _me.NavMeshAgent.Priority == 3),
            (new UnitNode_SetTarget { TargetId = 0, SetEmptyTarget = true }, () => !_me.Target.HasActor),
            (new UnitNode_SetTarget { TargetId = _enemy.Id }, () => _me.Target.Id == _enemy.Id),
            (new UnitNode_CancelActionSkill { UserSkillCommandData = new() }, () => orders is [{ State: ActorCommandSkillState.Cancel }]),
            (new UnitNode_RegistPet { PetId = 4006 }, () => _me.ActorSystems.FamilySystem.GetChildren() is [{ DataId: 4006 }]),
        ];

        Assert.All(deeds, deed =>
        {
            Assert.False(deed.IsDone());
            Run(deed.Task);
            Assert.True(deed.IsDone(), deed.Task.GetType().Name);
        });

        Run(new UnitNode_SetSharedPetPosition { Position = _point }, _me.ActorSystems.FamilySystem.GetChildren()[0]);
        Assert.Equal(_me.Position + Vector3.UnitX, _point.Value);

        static Node IsSlow() => new UnitNode_HasBuffType { BuffTypeId = "slow" };
    }

    [Fact]
    public void AWaitForAClipGoesByItsSpeed()
    {
        var tree = Plant(new UnitNode_WaitAnimation { WaitTime = 1f, AnimationSpeed = 2f, AnimationTime = 2f, RemainTime = _number }, _me);

        Assert.Equal(0.5f, _battle.RunUntil(() => !tree.IsRunning), tolerance: 0.05f);
        Assert.Equal(1.5f, _number.Value);
    }

    private static Node After(Action prepare, Node task)
    {
        prepare();
        return task;
    }

    private static BehaviorTree Plant(Node task, IActionActor actor) =>
        BtHelper.Plant(new BehaviorTree(), new TreeDefinition("test", _ => task), actor);

    private NodeStatus Run(Node task, IActionActor? actor = null)
    {
        var tree = Plant(task, actor ?? _me);
        _battle.Step();
        return tree.Status;
    }
}
