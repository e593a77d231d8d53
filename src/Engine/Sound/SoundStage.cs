using Quarnel.Engine.World;

namespace Quarnel.Engine.Sound;

/// <summary>
/// Everything that sounds right now. It runs without a sound device too: clips end when they would, so that whoever waits
/// for an end never hangs.
/// </summary>
public sealed class SoundStage
{
    // More equal shots at once only get louder, not richer.
    private const int MostEqual = 5;

    private const int MostOneShots = 40;

    // Equal shots in a row sound like a machine; each a little higher or lower, they sound like a fight.
    private const float PitchSpread = 0.05f;

    // How far music steps back behind loud effects, and how quickly it does so and returns.
    private const float Modesty = 0.4f;
    private const float StepBackSeconds = 0.08f;
    private const float ReturnSeconds = 0.9f;

    // Volumes of effects that together count as loud.
    private const float Loud = 2.5f;

    // A shot strikes and is gone. What lasts is made softer than that.
    private const float StrikeSeconds = 0.06f;
    private const float LastingStrike = 0.45f;

    // So much striking at once, as the root of its squares, is the most that a device can play: art/sound/listen.py tells the peaks.
    private const float MostStriking = 1.1f;
    private const float FullAgainSeconds = 0.3f;

    private readonly EffectDice _dice = new();

    public List<Voice> Voices { get; } = [];

    /// <summary>What music has to be multiplied with, so that effects are heard.</summary>
    public float MusicShare { get; private set; } = 1f;

    /// <summary>
    /// What all sounds have to be multiplied with: cut off by the device, their sum would crackle. It is foreseen here, for whatever
    /// listened on the device's own thread would have to wait for the collector, and tear holes into the sound.
    /// </summary>
    public float Share { get; private set; } = 1f;

    internal void Add(Voice voice)
    {
        if (voice.IsOneShot)
            MakeRoom(voice);
        Voices.Add(voice);
    }

    internal void StopAll(AudioSource source)
    {
        foreach (var voice in Voices)
        {
            if (voice.Source == source)
                voice.Stop();
        }
    }

    internal void Advance(float realSeconds)
    {
        var (loudness, striking) = (0f, 0f);
        var kept = 0;
        for (var i = 0; i < Voices.Count; i++)
        {
            var voice = Voices[i];
            voice.Advance(realSeconds);
            if (voice.IsOver)
                continue;
            if (!voice.Source.IsMusic && !voice.IsPaused)
                loudness += voice.Volume;
            var strike = voice.IsPaused ? 0f : voice.Loudness * (voice.IsOneShot ? MathF.Exp(-voice.Seconds / StrikeSeconds) : LastingStrike);
            striking += strike * strike;
            Voices[kept++] = voice;
        }
        Voices.RemoveRange(kept, Voices.Count - kept);

        Share = MathF.Min(MostStriking / MathF.Max(MostStriking, MathF.Sqrt(striking)), Share + (realSeconds / FullAgainSeconds));

        var share = 1f - (Modesty * Math.Min(1f, loudness / Loud));
        var seconds = share < MusicShare ? StepBackSeconds : ReturnSeconds;
        MusicShare += (share - MusicShare) * Math.Min(1f, realSeconds / seconds);
    }

    /// <summary>Ends the oldest of too many and tells equal ones apart.</summary>
    private void MakeRoom(Voice newcomer)
    {
        var (equal, all) = (0, 0);
        Voice? oldestEqual = null, oldest = null;
        foreach (var voice in Voices)
        {
            if (!voice.IsOneShot || voice.IsOver)
                continue;
            all++;
            oldest ??= voice;
            if (voice.Clip != newcomer.Clip)
                continue;
            equal++;
            oldestEqual ??= voice;
        }
        if (equal > 0)
            newcomer.Pitch *= 1f + (PitchSpread * ((2f * _dice.Share()) - 1f));
        if (equal >= MostEqual)
            oldestEqual!.Stop();
        else if (all >= MostOneShots)
            oldest!.Stop();
    }
}
