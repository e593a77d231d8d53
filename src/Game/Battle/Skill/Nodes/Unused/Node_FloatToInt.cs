namespace Quarnel;

/// <summary>Drops the fraction. What is too large becomes the largest whole number.</summary>
public sealed class Node_FloatToInt : ActionNode
{
    public required SharedFloat FloatValue { get; init; }

    public required SharedInt IntValue { get; init; }

    protected override void OnStart() => IntValue.Value = (int)FloatValue.Value;
}
