namespace Quarnel;

/// <summary>What actors do of their own accord. Each fails when it isn't due.</summary>
public static partial class MainBranches
{
    private const float RallyRadius = 3f;
    private const float ShortestRest = 2f;
    private const float LongestRest = 5f;
    private const float SecondsToRise = 0.8f;

    /// <summary>From that size on one is half out of the picture when he stands at the field's edge.</summary>
    private const float BigRadius = 0.5f;

    /// <summary>Of his radius: arms and weapons reach far beyond the body.</summary>
    private const float BigRoom = 1.4f;

    /// <summary>Nobody who bars his way at the edge holds him there: he shoves them aside.</summary>
    private const int ShovingPriority = 0;

    extension(TreeVariables mind)
    {
        private SharedString ChosenSkill => mind.Text("ChosenSkill");

        public Node Reload()
        {
            var clip = new UnitNode_Animation { AnimationState = AnimationState.Reload, IsWait = true, IsApplySpeedBuffValue = true };
            return new When(new UnitNode_CanReload(), InState(ActorStateType.Reload, new Selector(
                new UnitNode_AutoReload(),
                new Sequence(new UnitNode_Stop(), clip, new UnitNode_Reload()))));
        }

        /// <summary>Chooses a skill and a target, gets within reach and uses it. After a lost target it chooses anew.</summary>
        public Node Fight(SearchActorType search) => new Sequence(
            mind.ChooseSkill(search),
            new Always(NodeStatus.Success, new Sequence(mind.Approach(), mind.UseChosenSkill())));

        /// <summary>For what can't walk.</summary>
        public Node FightOnTheSpot() => new Sequence(mind.ChooseSkill(SearchActorType.Default), mind.UseChosenSkill());

        /// <summary>Marches on the squad.</summary>
        public Node Advance() => Run(new UnitNode_MoveToEndMoveArea());

        /// <summary>
        /// Comes on until its middle is on the field, and with that all of it in the picture; in the rift until the squad may
        /// fight it. Whoever is met at the edge, or thrown back there, would fight half unseen, or where nobody strikes back.
        /// </summary>
        public Node Enter() => new Sequence(new UnitNode_Is<Unit>(IsComingIn), mind.Advance());

        /// <summary>
        /// Goes to the middle of the field. Who stayed at its edge would hold enemies outside, where nobody can fight them.
        /// </summary>
        public Node Rally() => Run(new UnitNode_Is<Unit>(static unit =>
        {
            var middle = GameSystem.Instance.InGameModeBase!.Map!.FightAreaCollider.WorldCenter.XOZ();
            if (unit.Position.GroundDistance(middle) <= RallyRadius)
                return false;
            unit.ActorSystems.PhysicsSystem.MoveToDestination(middle);
            ActorHelper.Action.LookPosition(unit, middle);
            return true;
        }));

        /// <summary>Keeps near its owner.</summary>
        public Node Patrol()
        {
            var spot = mind.Point("PatrolSpot");
            var patrol = new UnitNode_PetPatrol { MinPatrolInterval = ShortestRest, MaxPatrolInterval = LongestRest, Destination = spot };
            var setOff = new UnitNode_Move { Position = spot, UsePosition = true, UseStamina = false, IsLookDestination = true };
            return Run(new Selector(new Sequence(patrol, setOff), new UnitNode_Is<Unit>(static pet => pet.NavMeshAgent.HasPath)));
        }

        /// <summary>Takes up again whom a stun or a push has brought down.</summary>
        public Node Rise(float altitude) => new Sequence(
            new UnitNode_Is<Unit>(unit => unit.View.Altitude < altitude / 2f),
            new UnitNode_SetLayer { TargetLayer = Layer.Air },
            new UnitNode_Animation { AnimationState = AnimationState.Depart },
            new UnitNode_Fly
            {
                HeightCurve = new Curve((0f, 0f), (0.5f, 0.7f * altitude), (1f, altitude)),
                Duration = SecondsToRise,
                OnlyUseHeight = true,
            });

        /// <summary>Is always due.</summary>
        public Node Stand() => new Sequence(
            new UnitNode_Do<Unit>(ActorHelper.Action.EndWalk),
            new UnitNode_ChangeState { StateType = ActorStateType.Idle },
            new UnitNode_Animation { AnimationState = AnimationState.Idle });

        /// <summary>The weapon stays up between two attacks.</summary>
        private UnitNode_SetTargetOfAutoSkillNew ChooseSkill(SearchActorType search) =>
            new() { CurrentSkillId = mind.ChosenSkill, SearchActor = search, WaitingState = AnimationState.IdleAttack };

        private UnitDecorator_IsTargetOutOfAttackRange Approach() =>
            new() { CurrentSkillId = mind.ChosenSkill, Child = Run(new UnitNode_FollowTarget()) };

        private UnitDecorator_InState UseChosenSkill() =>
            InState(ActorStateType.Skill, new UnitNode_UseSkill { SkillId = mind.ChosenSkill });
    }

    private static bool IsComingIn(Unit unit)
    {
        var (isOutside, isBig) = (IsOutside(unit), unit.SizeRadius >= BigRadius);
        if (isBig)
            unit.NavMeshAgent.Priority = isOutside ? ShovingPriority : unit.NavPriority;
        return isOutside;
    }

    private static bool IsOutside(Unit unit) => GameSystem.Instance.InGameModeBase switch
    {
        { ModeType: ModeType.Defense, Map: { } map } =>
            unit.Position.X + (unit.SizeRadius >= BigRadius ? unit.SizeRadius * BigRoom : 0f) > map.FightAreaRight,
        { ModeType: ModeType.Rift } => !ActorHelper.SkillTargetSearch.IsInFightArea(unit.Position, unit.SizeRadius),
        _ => false,
    };

    private static Sequence Run(Node setOff) => new(
        new UnitNode_IsCanMove(),
        setOff,
        new UnitNode_ChangeState { StateType = ActorStateType.Move },
        new UnitNode_Animation { AnimationState = AnimationState.Run, IsApplySpeedBuffValue = true });
}
