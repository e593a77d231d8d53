namespace View;

/// <summary>What an object becomes in a state.</summary>
[CopiedAlong]
public sealed record TorvicObjectAndValues<TTorvicObject, TTorvicObjectValue>(TTorvicObject TorvicObject, TTorvicObjectValue Value);

/// <summary>The value where only the object matters.</summary>
public readonly record struct EmptyTorvicObjectValue;

/// <summary>A state and all that it changes.</summary>
[CopiedAlong]
public sealed record StateGroup<TState, TTorvicObject, TTorvicObjectValue>(
    TState State, List<TorvicObjectAndValues<TTorvicObject, TTorvicObjectValue>> TorvicObjectAndValues);

/// <summary>A state and the objects that are on in it.</summary>
[CopiedAlong]
public sealed record StateGroup<TState>(TState State, List<GameObject> ViewList);
