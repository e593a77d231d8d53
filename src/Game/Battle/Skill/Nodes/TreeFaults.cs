namespace Quarnel;

/// <summary>What is wrong with a tree would be met in every frame by every actor. The log hears of it once a battle.</summary>
public sealed class TreeFaults : Singleton<TreeFaults>
{
    private readonly HashSet<string> _reported = [];

    public static void Report(string fault)
    {
        if (Instance._reported.Add(fault))
            Log.Error(fault);
    }
}
