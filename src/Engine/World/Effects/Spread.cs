namespace Quarnel.Engine.World;

/// <summary>Any number between two ends, drawn anew for each particle. Write <c>2f</c> or <c>(1f, 3f)</c>.</summary>
public readonly record struct Spread(float From, float To)
{
    public static implicit operator Spread(float always) => new(always, always);

    public static implicit operator Spread((float From, float To) ends) => new(ends.From, ends.To);
}
