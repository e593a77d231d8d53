namespace InGame.Actor;

/// <summary>Takes hits in place of its bearer's HP.</summary>
public class ShieldBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    /// <summary>In seconds, for shields that say nothing else.</summary>
    public static float Duration => 6f;
}
