namespace Quarnel;

/// <summary>The sounds of the fight. They are silent together while something more important is heard.</summary>
public static class BattleSound
{
    public const string LockKey = "InGame";

    /// <summary>An empty name plays nothing.</summary>
    public static void Play(string? tableId, float pitch = 1f)
    {
        if (!string.IsNullOrEmpty(tableId))
            SoundPlayerManger.Instance.PlayOneShotSFX(tableId, LockKey, pitch);
    }
}
