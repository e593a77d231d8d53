namespace Quarnel;

/// <summary>Ids of actors, field items and the like: unique for the whole run, never 0.</summary>
public static class IdGenerator
{
    private static int globalId;

    /// <summary>Safe from any thread.</summary>
    public static int GetId() => Interlocked.Increment(ref globalId);
}
