/*
 * Builds a `BuffInfo` from the task's own settings and gives it to each target that still exists.
 * The base class gathers the target ids in `OnStart`; `OnUpdate` then calls `MakeBuff` once for
 * each target, because a value taken from maximum health differs between them. This task does not
 * take the buff back when the tree ends.
 */
namespace Quarnel;

/// <summary>What the value of a buff that a tree makes is taken from.</summary>
public enum StatValueType
{
    /// <summary>The task's own value.</summary>
    Inspector,

    /// <summary>Of whoever gets the buff.</summary>
    MaxHp,
}

/// <summary>Gives a buff that stands in no table.</summary>
public sealed class UnitNode_AddCustomBuff : UnitNode_UseTargetsBase
{
    public required string CustomBuffInfoId { get; init; }

    public required string BuffTypeId { get; init; }

    public required SharedFloat Duration { get; init; }

    public StatValueType StatValueType { get; init; }

    /// <summary>
    /// Ignored when `StatValueType` is `MaxHp`.
    /// </summary>
    public SharedFloat StatValue { get; init; } = 0f;

    public SharedFloat StatValueMultiplier { get; init; } = 1f;

    /// <summary>None shows nothing.</summary>
    public string? EffectName { get; init; }

    public ViewLocation EffectLocation { get; init; } = ViewLocation.Middle;

    public BuffEndConditionType BuffEndConditionType { get; init; } = BuffEndConditionType.Time;

    public bool CanOverlapStatValue { get; init; } = true;

    public override void CheckNames(TreeCheck check) => check.Template(EffectName);

    protected override NodeStatus OnUpdate()
    {
        using var targets = GetTargetActors();
        foreach (var target in targets)
            target.ActorSystems.BuffSystem.AddBuff(Actor.Id, MakeBuff(target), 0);
        return NodeStatus.Success;
    }

    /// <summary>
    /// The value is the chosen base times the multiplier: with `MaxHp`, a target of 2000 maximum
    /// health and a multiplier of 0.1 give 200; with `Inspector`, a `StatValue` of 30 gives 3.
    /// </summary>
    private BuffInfo MakeBuff(IActionActor target) => new()
    {
        ID = CustomBuffInfoId,
        BuffTypeId = BuffTypeId,
        EndConditionType = BuffEndConditionType,
        CanOverlapStatValue = CanOverlapStatValue,
        Duration = Duration.Value,
        StatValue = (StatValueType == StatValueType.MaxHp ? target.Info.MaxHp : StatValue.Value) * StatValueMultiplier.Value,
        StatValueUpgradeType = CalcType.ADD,
        EffectName = EffectName,
        EffectLocation = EffectLocation,
    };
}
