using System.Diagnostics.CodeAnalysis;
using InGameHelper;

namespace Quarnel;

/// <summary>
/// A task that works for one actor. Whatever it begins, it ends in <c>OnEnd</c> (when the task is over) or in
/// <see cref="OnBehaviorCompleteAfterStart"/> (when its whole tree is): both also come when the actor is stunned, killed,
/// ordered away or pooled.
/// </summary>
public abstract class UnitNode_Base<TActor> : ActionNode, IChecksNames where TActor : class, IActionActor
{
    private SharedString? _skillId;

    public TActor Actor { get; set; } = null!;

    /// <summary>Whether it has begun in this run of its tree.</summary>
    public bool CanCompleteBT { get; private set; }

    /// <summary>The key of the skill that it works for. Unless one is given, that is the skill whose tree it stands in.</summary>
    public SharedString SkillId
    {
        get => _skillId ??= Tree.Variables.CurrentSkillId;
        init => _skillId = value;
    }

    /// <summary>The skill of <see cref="SkillId"/>, for tasks that stand in its own tree. Others ask <see cref="TryGetSkill"/>.</summary>
    protected ISkillStatus Skill =>
        Actor.FindSkill(SkillId.Value) ?? throw new InvalidOperationException($"{Object} has no skill '{SkillId.Value}'");

    protected GameSystem System => GameSystem.Instance;

    protected ActionActorContainer ActionActorContainer => System.ActionActorContainer;

    /// <summary>Those of the actor's player; enemies have none.</summary>
    protected SquadModuleSystem? SquadModuleSystem => Actor.SquadModuleSystem;

    protected WeaponSystem WeaponSystem => Actor.WeaponSystem;

    public virtual void CheckNames(TreeCheck check) => check.Skill(_skillId);

    protected override void OnAwake()
    {
        var id = BtHelper.GetActorId(Tree);
        Actor = ActionActorContainer.Get<TActor>(id) ?? throw new InvalidOperationException($"UnitNode_Base: Unit is null, Id = {id}");
        CanCompleteBT = false;
    }

    /// <summary>Call it from an override, or <see cref="OnBehaviorCompleteAfterStart"/> never comes.</summary>
    protected override void OnStart() => CanCompleteBT = true;

    protected sealed override void OnBehaviorComplete()
    {
        if (!CanCompleteBT)
            return;
        CanCompleteBT = false;
        OnBehaviorCompleteAfterStart();
    }

    /// <summary>Once, when the tree ends in any way, if this task has begun in that run.</summary>
    protected virtual void OnBehaviorCompleteAfterStart() { }

    /// <summary>The skill of <see cref="SkillId"/>. One that the actor lacks is reported.</summary>
    protected bool TryGetSkill([NotNullWhen(true)] out ISkillStatus? skill) => Actor.TryGetSkill(SkillId.Value, out skill);
}

/// <summary>A task for any kind of actor.</summary>
public abstract class UnitNode_Base : UnitNode_Base<IActionActor>;
