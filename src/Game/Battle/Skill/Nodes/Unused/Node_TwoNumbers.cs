namespace Quarnel;

/// <summary>A task about two numbers, each of which can be whole or not.</summary>
public abstract class Node_TwoNumbers : ActionNode
{
    public SharedInt IntA { get; init; } = 0;

    public SharedInt IntB { get; init; } = 0;

    public SharedFloat FloatA { get; init; } = 0f;

    public SharedFloat FloatB { get; init; } = 0f;
}
