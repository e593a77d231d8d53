namespace Sound;

public enum SoundType
{
    /// <summary>Music.</summary>
    BGM = 0,

    /// <summary>Everything else.</summary>
    SFX = 1,
}
