using System.Collections;
using System.Numerics;

namespace Quarnel.Engine.Trees;

/// <summary>A value that nodes of a tree exchange. Nodes that hold the same named variable see the same value.</summary>
public abstract class SharedVariable
{
    /// <summary>The tree's name for it; null for a value that only one node knows.</summary>
    public string? Name { get; internal set; }

    public bool IsBound => Name != null;

    public abstract object? Boxed { get; set; }

    internal abstract void Remember();

    internal abstract void Reset();
}

public abstract class SharedVariable<T> : SharedVariable
{
    private T _first = default!;
    private object?[] _firstItems = [];

    protected SharedVariable() { }

    protected SharedVariable(T value) => Value = value;

    public T Value { get; set; } = default!;

    public override object? Boxed
    {
        get => Value;
        set => Value = value == null ? default! : (T)value;
    }

    public override string ToString() => $"{Name ?? "local"} = {Value}";

    internal override void Remember()
    {
        _first = Value;
        _firstItems = Value is IList { IsFixedSize: false } list ? [.. list] : [];
    }

    /// <summary>Tasks fill lists in place, so a list gets its first items back too.</summary>
    internal override void Reset()
    {
        Value = _first;
        if (Value is not IList { IsFixedSize: false } list)
            return;
        list.Clear();
        foreach (var item in _firstItems)
            list.Add(item);
    }
}

public sealed class SharedInt : SharedVariable<int>
{
    public static implicit operator SharedInt(int value) => new() { Value = value };
}

public sealed class SharedFloat : SharedVariable<float>
{
    public static implicit operator SharedFloat(float value) => new() { Value = value };
}

public sealed class SharedBool : SharedVariable<bool>
{
    public static implicit operator SharedBool(bool value) => new() { Value = value };
}

public sealed class SharedString : SharedVariable<string?>
{
    public static implicit operator SharedString(string? value) => new() { Value = value };
}

public sealed class SharedVector2 : SharedVariable<Vector2>
{
    public static implicit operator SharedVector2(Vector2 value) => new() { Value = value };
}

public sealed class SharedVector3 : SharedVariable<Vector3>
{
    public static implicit operator SharedVector3(Vector3 value) => new() { Value = value };
}

public sealed class SharedCurve : SharedVariable<Curve?>
{
    public static implicit operator SharedCurve(Curve? value) => new() { Value = value };
}
