namespace Quarnel.Engine;

/// <summary>Runs foreign code so that its failure is logged and stops nothing else.</summary>
public static class Guard
{
    public static void Run<T>(T state, Action<T> step)
    {
        try
        {
            step(state);
        }
        catch (Exception failure)
        {
            Log.Error(failure);
        }
    }

    public static void Run(Action step) => Run(step, static it => it());
}
