namespace Quarnel;

/// <summary>How a unit gets about.</summary>
public enum MoveType
{
    /// <summary>Over the ground, around what stands in the way.</summary>
    NavMeshAgent,

    /// <summary>Straight, as flyers do.</summary>
    Transform,
}
