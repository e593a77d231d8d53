namespace Quarnel.Engine.Trees;

/// <summary>A tree's variables by name. Who asks for the same name twice gets the same variable.</summary>
public sealed class TreeVariables
{
    // They are few, and every actor that is spawned brings several trees: a list is as fast, and much smaller.
    private readonly List<SharedVariable> _variables = new(12);

    public SharedInt Int(string name) => Get<SharedInt>(name);

    public SharedFloat Float(string name) => Get<SharedFloat>(name);

    public SharedString Text(string name) => Get<SharedString>(name);

    public SharedVector3 Point(string name) => Get<SharedVector3>(name);

    public T Get<T>(string name) where T : SharedVariable, new()
    {
        if (Find(name) is not { } variable)
            _variables.Add(variable = new T { Name = name });
        return variable as T
            ?? throw new InvalidOperationException($"The tree's variable '{name}' is a {variable.GetType().Name}, not a {typeof(T).Name}");
    }

    public SharedVariable? Find(string name)
    {
        foreach (var variable in _variables)
        {
            if (variable.Name == name)
                return variable;
        }
        return null;
    }

    /// <summary>
    /// Hands a value to the tree from outside. One given before the tree has its definition is what a reset goes back to.
    /// </summary>
    public void Give(string name, SharedVariable value)
    {
        if (Find(name) is { } known)
        {
            known.Boxed = value.Boxed;
            return;
        }
        value.Name = name;
        _variables.Add(value);
    }

    /// <summary>From now on a reset goes back to the present values.</summary>
    public void Remember()
    {
        foreach (var variable in _variables)
            variable.Remember();
    }

    internal void Reset()
    {
        foreach (var variable in _variables)
            variable.Reset();
    }
}
