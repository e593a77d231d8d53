namespace Quarnel;

/// <summary>Divides. Of each operand the whole number counts, unless it is 0.</summary>
public sealed class Node_ADvideB : Node_TwoNumbers
{
    /// <summary>Gets the quotient without its fraction.</summary>
    public SharedInt? ResultInt { get; init; }

    public SharedFloat? ResultFloat { get; init; }

    protected override void OnStart()
    {
        var dividend = IntA.Value != 0 ? IntA.Value : FloatA.Value;
        var divisor = IntB.Value != 0 ? IntB.Value : FloatB.Value;
        if (divisor == 0f)
            Log.ErrorOnce($"{Object.Name} : 0으로 나눌 수 없습니다.");
        ResultFloat?.Value = dividend / divisor;
        ResultInt?.Value = (int)(dividend / divisor);
    }
}
