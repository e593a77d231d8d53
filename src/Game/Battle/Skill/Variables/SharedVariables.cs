/*
 * Lets battle values travel between the tasks of a tree: each class closes SharedVariable over one
 * type and adds a conversion that wraps a plain value in a new variable. Tasks pass results on by
 * holding the same variable object, as SkillActs does with "Circle". So a step writes through
 * Value; assigning a plain value to a property of such a type puts a separate variable there.
 */
namespace Quarnel;

// The game's own kinds of tree variables. Values are copied in and out; a list is the same for all who hold its variable.

public sealed class SharedSearchActorType : SharedVariable<SearchActorType>
{
    public static implicit operator SharedSearchActorType(SearchActorType value) => new() { Value = value };
}

/// <summary>
/// ReadOrder fills the one named "LookDirection", and FaceAsOrdered turns by it only if the order
/// has a TouchPosition.
/// </summary>
public sealed class SharedDirection : SharedVariable<Direction>
{
    public static implicit operator SharedDirection(Direction value) => new() { Value = value };
}

public sealed class SharedLayer : SharedVariable<Layer>
{
    public static implicit operator SharedLayer(Layer value) => new() { Value = value };
}

public sealed class SharedCaptureState : SharedVariable<CaptureState>
{
    public static implicit operator SharedCaptureState(CaptureState value) => new() { Value = value };
}

public sealed class SharedProjectileInfo : SharedVariable<ProjectileInfoOld?>
{
    public static implicit operator SharedProjectileInfo(ProjectileInfoOld? value) => new() { Value = value };
}

/// <summary>
/// Slam lays the circle once, before the wind-up, so the picture, the search and the effect agree
/// even if the target walks off meanwhile.
/// </summary>
public sealed class SharedCircleShape : SharedVariable<Physics2D.CircleShape>
{
    public static implicit operator SharedCircleShape(Physics2D.CircleShape value) => new() { Value = value };
}

public sealed class SharedArcShape : SharedVariable<Physics2D.ArcShape>
{
    public static implicit operator SharedArcShape(Physics2D.ArcShape value) => new() { Value = value };
}

public sealed class SharedBoxShape : SharedVariable<Physics2D.BoxShape>
{
    public static implicit operator SharedBoxShape(Physics2D.BoxShape value) => new() { Value = value };
}

public sealed class SharedCastInfo : SharedVariable<CastInfo>
{
    public static implicit operator SharedCastInfo(CastInfo value) => new() { Value = value };
}

public sealed class SharedDispatchCommand : SharedVariable<DispatchCommand?>
{
    public static implicit operator SharedDispatchCommand(DispatchCommand? value) => new() { Value = value };
}

public sealed class SharedMoveCommand : SharedVariable<MoveCommand?>
{
    public static implicit operator SharedMoveCommand(MoveCommand? value) => new() { Value = value };
}

/// <summary>
/// Copies of the order still share its Targets list. Setting Target puts a new list into that copy
/// alone.
/// </summary>
public sealed class SharedUserSkillCommandData : SharedVariable<UserSkillCommandData>
{
    public static implicit operator SharedUserSkillCommandData(UserSkillCommandData value) => new() { Value = value };
}

public sealed class SharedFloatList : SharedVariable<List<float>?>
{
    public static implicit operator SharedFloatList(List<float>? value) => new() { Value = value };
}

public sealed class SharedIntList : SharedVariable<List<int>?>
{
    /// <summary>
    /// A List variable that is null becomes a variable holding null, but the literal null gives no
    /// variable at all. Hit tests for the latter in whom.
    /// </summary>
    public static implicit operator SharedIntList(List<int>? value) => new() { Value = value };
}

public sealed class SharedStringList : SharedVariable<List<string>?>
{
    public static implicit operator SharedStringList(List<string>? value) => new() { Value = value };
}

public sealed class SharedHitInfoList : SharedVariable<IReadOnlyList<HitInfo>?>
{
    /// <summary>
    /// Takes a List because C# allows no conversion operator from an interface; another
    /// IReadOnlyList must be set through Value.
    /// </summary>
    public static implicit operator SharedHitInfoList(List<HitInfo>? value) => new() { Value = value };
}

/// <summary>
/// MutationInfo has no fields, so all its values are equal.
/// </summary>
public sealed class SharedMutationInfo : SharedVariable<MutationInfo>
{
    public static implicit operator SharedMutationInfo(MutationInfo value) => new() { Value = value };
}

public sealed class SharedSummonInfo : SharedVariable<SummonInfo>
{
    public static implicit operator SharedSummonInfo(SummonInfo value) => new() { Value = value };
}

public sealed class SharedSkillStatusSnapShot : SharedVariable<SkillStatusSnapShot>
{
    public static implicit operator SharedSkillStatusSnapShot(SkillStatusSnapShot value) => new() { Value = value };
}

public sealed class SharedLevel : SharedVariable<Level?>
{
    public static implicit operator SharedLevel(Level? value) => new() { Value = value };
}
