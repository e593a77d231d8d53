namespace InGame;

/// <summary>What the battle's cameras tell apart.</summary>
public static class RenderLayers
{
    public const string Default = "Default";

    /// <summary>Drawn once more, over the dimmed battle, while the player aims.</summary>
    public const string BulletTime = "BulletTime";
}
