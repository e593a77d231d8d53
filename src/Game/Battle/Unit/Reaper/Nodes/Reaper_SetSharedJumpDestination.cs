/*
 * Works out a leap as a vector from the actor's place, adds it and clamps the sum to the fight
 * area before it writes the shared Destination. FindLeap tries the random branch first, then the
 * direction, then the target. With no target to leap at, the node fails and Destination keeps its
 * old value.
 */
namespace Quarnel;

/// <summary>Finds where a leap ends: before somebody, along a direction, or anywhere ahead. Missing numbers are the actor's.</summary>
public sealed class Reaper_SetSharedJumpDestination : UnitNode_UseTargetBase
{
    private const float ShortestStep = 0.01f;

    public bool UseRandomPosition { get; init; }

    public bool UseDirection { get; init; }

    public SharedVector3? Direction { get; init; }

    public required SharedVector3 Destination { get; init; }

    public SharedFloat? MaxJumpDistance { get; init; }

    /// <summary>How widely a random leap scatters across the field.</summary>
    public SharedFloat? MaxJumpHeight { get; init; }

    /// <summary>The gap that is left to the target.</summary>
    public SharedFloat? Offset { get; init; }

    private InGameModeBase Mode => System.InGameModeBase!;

    protected override NodeStatus OnUpdate()
    {
        UpdateTarget();
        if (FindLeap(Read(MaxJumpDistance, 0)) is not { } leap)
            return NodeStatus.Failure;
        Destination.Value = Mode.Map!.ClampPositionToFightArea(Actor.Position + leap);
        return NodeStatus.Success;
    }

    private static float Scatter(float width) => Dice.Range(-width / 2f, width / 2f);

    private Vector3? FindLeap(float longest)
    {
        if (UseRandomPosition)
        {
            return Mode.ModeType switch
            {
                ModeType.Defense => new Vector3(-longest, 0f, Scatter(Read(MaxJumpHeight, 1))),
                ModeType.Rift => (Mode.Map!.SpawnRcrPoint.Position - Actor.Position).Normalized() * longest,
                _ => Vector3.Zero,
            };
        }
        // X scales the leap, but Z is the width of the scatter: 4 gives anything from -2 to 2.
        if (UseDirection && Direction is { Value: var direction })
            return new Vector3(longest * direction.X, 0f, Scatter(direction.Z));
        if (!TryGetTargetActor(out var target))
            return null;
        var way = target.Position - Actor.Position;
        // Measured from edge to edge, less the gap: 10 away with radii of 0.5 and 0.5 and an
        // offset of 1 leaves 8, which a longest leap of 6 cuts to 6. Standing too close gives
        // 0.01, not a leap backwards.
        var step = way.Length() - Actor.SizeRadius - target.SizeRadius - Read(Offset, 2);
        return way.Normalized() * MathF.Min(MathF.Max(step, ShortestStep), longest);
    }

    /// <summary>
    /// Zero counts as missing, so a given 0 also falls back to the actor's value at the index.
    /// </summary>
    private float Read(SharedFloat? given, int index) => given is { Value: not 0f } ? given.Value : Actor.Info.EffectValues[index];
}
