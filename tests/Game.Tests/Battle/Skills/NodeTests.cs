/*
 * Plants trees of one or a few tasks on the rifleman of the bench, lets the battle run, and then
 * checks the status of the tree and what its tasks left in the actor, the effects or the shared
 * variables. Results are read only after Battle.Step, Run or RunUntil has moved time on. Tasks in
 * a sequence hand values on through shared variables, so the one that writes must stand before the
 * one that reads. The expected places and hits rest on the rifleman starting at x = -1 with his
 * target at x = 3.
 */
using Quarnel.Gallery;
using static Quarnel.ActorHelper.TargetType;

namespace Quarnel.Game.Tests;

/// <summary>The tasks that the trees of the rifleman and the drifters don't use.</summary>
public sealed class NodeTests : NodeBench
{
    /// <summary>
    /// The timer of 9 seconds holds the sequence open, so the traces of the tasks before it can be
    /// read once while the tree runs and once after it was stopped.
    /// </summary>
    [Fact]
    public void WhatATreeBeganEndsWithIt()
    {
        // Buff and aura are tied to the tree by their flags. The aim line and the locks on acting
        // and moving have no such flag here and must go with the tree all the same.
        var tree = Plant(static skill => new Sequence(
            new UnitNode_UnableToMove(),
            new UnitNode_AddBuff { BuffInfoId = "assault_jumper_atk_up", TargetType = Self, RemoveBuffOnCompleteBT = true },
            new UnitNode_Effect { EffectName2 = "effect_boss_aura", TargetType = Self, RemoveOnCompleteBT = true },
            new UnitNode_AimEffect { AnimationState = AnimationState.Landing, StartKey = "Start", EndKey = "End", AnimationSpeed = 0.1f },
            new UnitNode_SetCanAct { CanAct = false },
            new Node_Timer { Duration = 9f }));
        Battle.Run(1f);
        Assert.Equal((false, false, true, 1, 1), Traces());

        // Stops the tree about 8 seconds before the timer would, so the clearing up has to come
        // from the stop and not from a sequence that reached its end.
        tree.Enabled = false;

        Assert.Equal((true, true, false, 0, 0), Traces());
        // This row of the table outlives the buff, so a buff that comes and goes must leave it as
        // it was.
        Assert.Equal(ViewLocation.HP, Table.BuffInfo.BuffInfosMap["assault_jumper_atk_up"].EffectLocation);

        (bool, bool, bool, int, int) Traces() => (
            Me.CanAct,
            !Me.ActorSystems.PhysicsSystem.LockCanMove.IsLock,
            Me.ActorSystems.BuffSystem.HasBuff("assault_jumper_atk_up"),
            Battle.System.EffectService.SpawnedEffects["effect_boss_aura"].Count,
            Battle.System.EffectService.SpawnedEffects["effect_line_aim"].Count);
    }

    [Theory]
    [InlineData("walk up to", 2.4f, 1.45f)]
    [InlineData("timed", 1f, 0.5f)]
    [InlineData("jump", 1f, 2f)] // there after one second, and stands for the other
    [InlineData("fly", 3f, 1f)]
    public void AUnitGetsWhereItIsSent(string way, float x, float seconds)
    {
        // Only the jump asks for the attack speed: 100 percent more of it cuts the flight of 2
        // seconds to 2 / (1 + 1) = 1. The timed move must keep its 0.5 seconds in spite of it.
        Me.Gain(ExternalStatType.PerATKSpeed, 100f);
        var tree = Plant(_ => way switch
        {
            "walk up to" => new UnitNode_Move { TargetType = ActorHelper.TargetType.Target, UseUpdateUtillArrive = true },
            "timed" => new UnitNode_Move
            {
                UsePosition = true,
                Position = Vector3.UnitX,
                UseDuration = true,
                Duration = 0.5f,
                UseUpdateUtillArrive = true,
            },
            "jump" => new UnitNode_Jump { Destination = Vector3.UnitX, Duration = 2f, CalcAttackSpeedBuff = true },
            _ => new UnitNode_Fly { UsePosition = true, Position = new Vector3(3f, 0f, 3f), Duration = 1f, HeightCurve = new() },
        });

        // RunUntil gives back the seconds that passed, and it must come first because status and
        // position are only final once the tree has ended.
        Assert.Equal(seconds, Battle.RunUntil(() => !tree.IsRunning), tolerance: 0.1f);
        Assert.Equal(NodeStatus.Success, tree.Status);
        Assert.Equal(x, Me.Position.X, tolerance: 0.11f);
    }

    /// <summary>
    /// No duration is set, so the tree has to end by itself, and with a failure, when the unit
    /// can't reach z = 6.
    /// </summary>
    [Fact]
    public void WhoGetsNoFurtherGivesUp()
    {
        var tree = Plant(static _ => new UnitNode_Move { UsePosition = true, Position = Vector3.UnitZ * 6f, UseUpdateUtillArrive = true });

        Assert.InRange(Battle.RunUntil(() => !tree.IsRunning), 2f, 3f);
        Assert.Equal(NodeStatus.Failure, tree.Status);
    }

    /// <summary>
    /// The friend at x = -1.8 stands 0.8 behind the caster. The cast to the back still finds
    /// nobody, since friends count only with FindAllTeam. A box of 3 around the caster reaches from
    /// -2.5 to 0.5, which takes in the friend but not the drifter at 3.
    /// </summary>
    [Theory]
    [InlineData(CastDirection.Front, false, 1)]
    [InlineData(CastDirection.Back, false, 0)]
    [InlineData(CastDirection.Center, true, 1)] // the friend, but not the caster
    public void ACastFindsWhoStandsOnItsSide(CastDirection side, bool isForAll, int expected)
    {
        Battle.Spawn(4001, Skirmish.SquadTeam, x: -1.8f);
        var tree = Plant(skill =>
        {
            // The first task writes the box into this variable and the second casts with it, so
            // their order matters.
            var box = skill.Get<SharedBoxShape>("Box");
            return new Sequence(
                new UnitNode_SetSharedBoxCastShape { TargetType = Self, CastDirectionType = side, Size = new Vector2(3f, 3f), Shape = box },
                new UnitNode_BoxCast { Shape = box, FindAllTeam = isForAll, ExceptSelf = true, CollisionUnitIds = skill.Found });
        });
        Battle.Step();

        // A cast that finds nobody fails, and the sequence with it; the list may then be null,
        // which counts as 0.
        Assert.Equal((expected > 0, expected), (tree.Status == NodeStatus.Success, tree.Variables.Found.Value?.Count ?? 0));
    }

    /// <summary>
    /// With a critical chance of 100 a plain 0 doesn't hold: the actor's own chance decides and 10
    /// becomes 15. A named variable does hold, even one that nothing sets, so the second hit stays
    /// at 10.
    /// </summary>
    [Fact]
    public void AGivenDamageLeavesTheActorsLuckOnlyForVariables()
    {
        Me.Gain(ExternalStatType.CriticalChance, 100f);
        var hits = Battle.Record<ActorEventBeHit>();

        Plant(static skill => new Sequence(Hurt(0f), Hurt(skill.Float("Never"))));
        Battle.Step();

        Assert.Equal([15f, 10f], hits.Select(static hit => hit.Info.Damage));

        static Node Hurt(SharedFloat chance) => new UnitNode_TryDamage
        {
            SkillId = "rifleman_attack_rifleshot",
            TargetType = ActorHelper.TargetType.Target,
            Damage = 10f,
            CriticalProbability = chance,
        };
    }

    [Fact]
    public void WhoIsSummonedStandsAheadAndObeysItsSummoner()
    {
        Plant(static skill =>
        {
            // The list of children is filled by one task, filtered in place by the next and read
            // by the last as the receivers of the order.
            var (summons, children) = (skill.Get<SharedSummonInfo>("Summons"), skill.Get<SharedIntList>("Children"));
            var foe = skill.Int("Foe");
            return new Sequence(
                new UnitNode_SetSharedSummonInfoFromSelf
                {
                    SummonUnitId = 5002,
                    SummonLocalPositionOffset = Vector3.UnitX,
                    SharedSummonInfoResult = summons,
                },
                new UnitNode_Summon { SharedSummonInfo = summons },
                new UnitNode_SetSharedFamilyIds { ChildrenIdList = children },
                new UnitNode_SetSharedFilterByUnitId { UnitId = 5002, FilteredIdList = children },
                new UnitNode_SetSharedActorInfo { TargetType = ActorHelper.TargetType.Target, ActorId = foe },
                new UnitNode_SendCommandSkillEvent { SkillId = "drifter_attack_gun", TargetIds = children, SkillTargetId = foe });
        });
        Battle.Step();

        var child = Assert.Single(Me.ActorSystems.FamilySystem.GetChildren());
        // The summoner stands at x = -1 and the offset is one along x, which makes zero. The team
        // is the summoner's.
        Assert.Equal((Vector3.Zero, Skirmish.SquadTeam), (child.Position, child.Info.Team));
        Battle.RunUntil(() => child.State.IsCommandSkill && child.Target.Id == Enemy.Id, atMost: 0.1f);
    }

    /// <summary>
    /// IntA wins over FloatA unless it is 0. The whole result is cut towards zero, so -7 / 2 gives
    /// -3 and not -4.
    /// </summary>
    [Theory]
    [InlineData(7, 0f, 2, 3.5f, 3)]
    [InlineData(-7, 0f, 2, -3.5f, -3)]
    [InlineData(0, 1.5f, 1, 1.5f, 1)]
    public void ADivisionTakesWholeNumbersUnlessTheyAreZero(int whole, float other, int divisor, float quotient, int truncated)
    {
        var (exact, cut) = (new SharedFloat(), new SharedInt());

        Plant(_ => new Node_ADvideB { IntA = whole, FloatA = other, IntB = divisor, ResultFloat = exact, ResultInt = cut });
        Battle.Step();

        Assert.Equal((quotient, truncated), (exact.Value, cut.Value));
    }
}
