/*
 * Players for loops and long effects, each a handle on an audio source that the manager rented.
 * The manager constructs a player and calls Begin, which sets up the source, ties the player to
 * two cancellation tokens and plays. Kill, called by hand or by either token, gives the source
 * back and runs the end callback. Loops of one clip share a source through their SharedController,
 * so what one does to it the others hear.
 */
using Quarnel.Engine.Sound;

namespace Sound;

public partial class SoundPlayerManger
{
    public interface ISoundPlayer
    {
        void Play();

        void Kill();
    }

    /// <summary>A sound that goes on until its caller ends it, or the life that it is bound to.</summary>
    public abstract class BaseSFXPlayer(
        SoundPlayerManger manger, AudioSource source, AudioClip? clip, float volumeMultiplier, Action? onEnd) : ISoundPlayer
    {
        protected readonly AudioSource _source = source;

        private readonly SoundPlayerManger _manger = manger;
        private readonly Action? _onEnd = onEnd;

        private bool _isKill;
        private CancellationTokenSource? _lives;
        private CancellationTokenRegistration _forceKillRegister;

        public float VolumeMultiplier { get; set; } = volumeMultiplier;

        public AudioClip? Clip => _source.Clip;

        public float BaseVolume => _manger.GetVolume(SoundType.SFX);

        public bool IsMute => _manger._sfxSource.IsMuted;

        public virtual void Play()
        {
            if (!IsKill())
                _source.Play();
        }

        public virtual void Kill()
        {
            if (IsKill())
                return;
            // Set before anything else, so that a call coming back in here stops at the check
            // above: the source is returned once and the callback runs once.
            _isKill = true;
            // Goes by the clip still set on the source to find the loop's controller. The source
            // stays rented while other loops play on it.
            _manger.ReturnSoundPlayer(this, _source);
            _forceKillRegister.Dispose();
            _lives?.Dispose();
            // Comes last, when this player has let go of the source; for a loop from the sound
            // table it releases the clip.
            _onEnd?.Invoke();
        }

        /// <summary>
        /// Also logs a warning when the answer is yes, so it is a guard for calls on a dead player
        /// rather than a silent query.
        /// </summary>
        public bool IsKill()
        {
            if (_isKill)
                Log.Warning("SoundPlayer is already killed");
            return _isKill;
        }

        public void SetVolume(float volume)
        {
            // With effects at 0.5, a multiplier of 0.8 and an argument of 1 the source gets 0.4.
            if (!IsKill())
                _source.Volume = BaseVolume * VolumeMultiplier * volume;
        }

        /// <summary>Sounds from here on, unless one of the lives is over already.</summary>
        internal void Begin(CancellationToken allEnded, CancellationToken ended)
        {
            // Nothing is registered yet, so Kill finds no linked source to dispose of; it still
            // returns the rented source and runs the callback.
            if (allEnded.IsCancellationRequested || ended.IsCancellationRequested)
            {
                Kill();
                return;
            }
            _source.Clip = clip;
            _source.IsLoop = this is LoopSFXPlayer;
            _source.IsMuted = IsMute;
            SetVolume(VolumeMultiplier);
            // Either token ends the player: the manager's, cancelled by KillAllSoundPlayers, or
            // the caller's own.
            _lives = CancellationTokenSource.CreateLinkedTokenSource(allEnded, ended);
            _forceKillRegister = _lives.Token.Register(Kill);
            Play();
        }
    }

    /// <summary>A loop. All of one clip sound from one source.</summary>
    public sealed class LoopSFXPlayer(SoundPlayerManger manger, AudioSource source, AudioClip clip, float volumeMultiplier, Action? onEnd)
        : BaseSFXPlayer(manger, source, clip, volumeMultiplier, onEnd)
    {
        /// <summary>Somebody speaks, and goes on while the battle falls silent.</summary>
        public bool IsVoice { get; set; }

        /// <summary>
        /// Pauses the shared source, and with it every loop of this clip.
        /// </summary>
        public void Pause()
        {
            if (!IsKill())
                _source.Pause();
        }

        public sealed class SharedController(AudioSource source)
        {
            public List<LoopSFXPlayer> Players { get; } = [];

            public AudioSource SharedAudioSource { get; } = source;

            public void AddPlayer(LoopSFXPlayer player) => Players.Add(player);

            public void SetVolume(float volume)
            {
                // All players write to the same source, so the last in the list leaves its volume
                // there.
                foreach (var player in Players)
                    player.SetVolume(volume);
            }
        }
    }

    public sealed class SFXPlayer(SoundPlayerManger manger, AudioSource source, AudioClip? clip, float volumeMultiplier, Action? onEnd)
        : BaseSFXPlayer(manger, source, clip, volumeMultiplier, onEnd)
    {
        public void Stop()
        {
            if (!IsKill())
                _source.Stop();
        }

        public void Pause()
        {
            if (!IsKill())
                _source.Pause();
        }

        public void UnPause()
        {
            if (!IsKill())
                _source.Resume();
        }
    }
}
