namespace Sound;

/// <summary>Plays music and effects by the names of the sound table.</summary>
public class SoundPlayerManger : Singleton_Global<SoundPlayerManger>
{
    public bool IsPlayingBGM => false;

    public void PlayBGM(string tableId) { }

    public void StopBGM() { }
}
