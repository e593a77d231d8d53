using InGame.AOE;

namespace Quarnel;

/// <summary>Lets the dog leap at its target. The storm goes on by itself.</summary>
public sealed class AttackDog_Hanging : UnitNode_Base<DogUnit>
{
    protected override NodeStatus OnUpdate()
    {
        Actor.DogStormController.Run(Actor.Target);
        return NodeStatus.Success;
    }
}

/// <summary>Takes the dog off the ground and out of harm's way, or puts it back. The end of the tree does that too.</summary>
public sealed class AttackDog_HangingSetting : UnitNode_Base<DogUnit>
{
    public required SharedBool IsSet { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Set(IsSet.Value);
        return NodeStatus.Success;
    }

    protected override void OnBehaviorCompleteAfterStart() => Set(false);

    private void Set(bool isSet)
    {
        Actor.ActorSystems.PhysicsSystem.SetMoveSystem(isSet ? MoveType.Transform : MoveType.NavMeshAgent);
        Actor.SetCanBeTarget(!isSet, this);
        Actor.SetInvincible(isSet, this);
    }
}

/// <summary>Throws the dog back to its tracker, and runs until it has landed. The flight outlasts the tree, which it breaks off.</summary>
public sealed class AttackDog_Eject : UnitNode_Base<DogUnit>
{
    private Task _task = Task.CompletedTask;

    protected override void OnStart()
    {
        base.OnStart();
        (_task = Actor.EjectionController.Run(AreaFactory.StageToken)).Forget();
    }

    protected override NodeStatus OnUpdate() => RunningWhile(!_task.IsCompleted);
}

/// <summary>Runs while the dog is a turret at work.</summary>
public sealed class AttackDog_DogTurret : UnitNode_Base<DogUnit>
{
    protected override NodeStatus OnUpdate() =>
        RunningWhile(Actor.ActorSystems.ModuleSystem.FindModule<DogTurretModule>() is { IsPause: false });
}

/// <summary>Takes all marks off the target and tells what they are worth as damage. Fails without any.</summary>
public sealed class DogNode_SetSharedMarkingDamge : UnitNode_Base
{
    private const float _bonusValue = 0.29f;

    public required SharedFloat DamageResult { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (!Actor.Target.TryGetActor<Unit>(out var victim) || FangTracker.CountMarks(victim) is not (> 0 and var marks))
            return NodeStatus.Failure;
        DamageResult.Value = Skill.Damage * ((marks / 100f) + _bonusValue) * marks;
        victim.ActorSystems.BuffSystem.RemoveAllBuff(FangTracker.MarkingBuffId);
        return NodeStatus.Success;
    }
}
