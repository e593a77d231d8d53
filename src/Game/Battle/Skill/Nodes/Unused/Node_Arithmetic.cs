/*
 * Feeds either the two float operands or the two whole ones to a subclass's `Calculate` when the
 * task starts, and stores the outcome in the result variable of the same kind.
 */
namespace Quarnel;

/// <summary>Makes one number of two of the same kind.</summary>
public abstract class Node_Arithmetic : Node_TwoNumbers
{
    public bool UseFloat { get; init; } = true;

    public SharedInt? ResultInt { get; init; }

    public SharedFloat? ResultFloat { get; init; }

    protected override void OnStart()
    {
        // The result of the other kind keeps its old value.
        if (UseFloat)
            ResultFloat?.Value = Calculate(FloatA.Value, FloatB.Value);
        else
            ResultInt?.Value = Calculate(IntA.Value, IntB.Value);
    }

    protected abstract T Calculate<T>(T a, T b) where T : INumber<T>;
}

public sealed class Node_AAddB : Node_Arithmetic
{
    protected override T Calculate<T>(T a, T b) => a + b;
}

public sealed class Node_AMultiplyB : Node_Arithmetic
{
    protected override T Calculate<T>(T a, T b) => a * b;
}
