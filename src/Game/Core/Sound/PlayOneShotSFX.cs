namespace Sound;

/// <summary>Plays one sound whenever its object is switched on.</summary>
public class PlayOneShotSFX(string soundId) : Component
{
    private readonly string _soundId = soundId;

    protected override void OnEnable() => SoundPlayerManger.Instance.PlayOneShotSFX(_soundId);
}
