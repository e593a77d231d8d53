/*
 * Ties sounds to an effect's course: one behaviour starts its list of sounds on every OnPlay, the
 * other holds a loop player from OnPlay until OnStop.
 */
namespace InGame.Effect;

/// <summary>Sounds when its effect begins.</summary>
public sealed class PlayOneShotSFX(params string[] soundTableIds) : BaseEffectFunction
{
    private readonly string[] _soundTableIds = soundTableIds;

    public override void OnPlay()
    {
        foreach (var id in _soundTableIds)
            BattleSound.Play(id);
    }
}

/// <summary>Sounds until its effect stops.</summary>
public sealed class PlayLoopSFX(string soundTableId) : BaseEffectFunction
{
    private readonly string _soundTableId = soundTableId;

    private SoundPlayerManger.LoopSFXPlayer? _loopSfxPlayer;

    /// <summary>
    /// A repeated OnPlay keeps the running loop; no token ends it, so OnStop must.
    /// </summary>
    public override void OnPlay() => _loopSfxPlayer ??= SoundPlayerManger.Instance.GetLoopSFXPlayer(_soundTableId, CancellationToken.None);

    public override void OnStop()
    {
        _loopSfxPlayer?.Kill();
        _loopSfxPlayer = null;
    }
}
