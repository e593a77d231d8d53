namespace Quarnel;

/// <summary>The one arithmetic that turns table values, levels and modifiers into what battle and lobby show.</summary>
public sealed partial class StatCalculator
{
    public static float CalcStat(float origin, float value, CalcType calcType)
    {
        switch (calcType)
        {
            case CalcType.ADD:
                return origin + value;
            case CalcType.PER:
                return value / 100f * origin;
            case CalcType.PER_ADD:
                return value / 100f * origin + origin;
            case CalcType.MUL: // 100 halves, 300 leaves a quarter: it never takes everything
                return origin - origin * value / (Math.Abs(value) + 100f);
            case CalcType.PER_MINUS:
                return origin + value / -100f * origin;
            default:
                Log.Error($"CalcStat Error : {calcType}");
                return 0f;
        }
    }
}
