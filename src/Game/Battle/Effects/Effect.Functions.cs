namespace InGame.Effect;

/// <summary>The functions that ride on an effect: those of its template for good, those asked for in play for one use.</summary>
public partial class Effect
{
    private readonly List<IEffectFunction> _lent = [];
    private readonly List<IEffectFunction> _spare = [];

    public List<IEffectFunction> EffectFunctions { get; } = [];

    /// <summary>For templates: a function that it has in every use.</summary>
    public Effect With(IEffectFunction function)
    {
        EffectFunctions.Add(function);
        return this;
    }

    /// <summary>
    /// Its function of that kind; without one it gets one until it goes back to the pool. The next user of the same
    /// object doesn't inherit a timer that he never set.
    /// </summary>
    public T GetFunction<T>() where T : class, IEffectFunction, new()
    {
        Init();
        if (Find<T>(EffectFunctions) is { } own)
            return own;

        var function = Find<T>(_spare) ?? new T();
        _spare.Remove(function);
        _lent.Add(function);
        EffectFunctions.Add(function);
        if (!function.IsInit)
            function.Init(this);
        if (IsPlaying)
            function.OnPlay();
        return function;
    }

    private static T? Find<T>(List<IEffectFunction> functions) where T : class
    {
        foreach (var function in functions)
        {
            if (function is T found)
                return found;
        }
        return null;
    }

    /// <summary>By index: a function may kill the effect, which shortens the list.</summary>
    private void Tell(Action<IEffectFunction> news)
    {
        for (var i = 0; _isInit && i < EffectFunctions.Count; i++)
            news(EffectFunctions[i]);
    }

    private void PutLentFunctionsAway()
    {
        foreach (var function in _lent)
        {
            EffectFunctions.Remove(function);
            _spare.Add(function);
        }
        _lent.Clear();
    }
}
