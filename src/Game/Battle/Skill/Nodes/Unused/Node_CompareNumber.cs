namespace Quarnel;

/// <summary>Compares in the first way asked for. Of each operand the whole number counts, unless the other is a variable.</summary>
public sealed class Node_CompareNumber : Node_TwoNumbers
{
    public bool CompareEqual { get; init; }

    public bool CompareGreater { get; init; }

    public bool CompareLess { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (CompareGreater && CompareLess)
            Log.ErrorOnce("숫자 비교에서 Greater와 Less를 동시에 사용할 수 없습니다.");
        if (!CompareEqual && !CompareGreater && !CompareLess)
            Log.ErrorOnce("숫자 비교에서 Equal, Greater, Less를 모두 사용하지 않았습니다.");
        var a = FloatA.IsNone() ? IntA.Value : FloatA.Value;
        var b = FloatB.IsNone() ? IntB.Value : FloatB.Value;
        return SuccessIf(CompareEqual ? a == b : CompareGreater ? a > b : CompareLess && a < b);
    }
}
