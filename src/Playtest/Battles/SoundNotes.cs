using System.Globalization;
using Quarnel.Engine.Sound;

namespace Quarnel.Playtest;

/// <summary>Writes down who sounds, and how loud: art/sound/listen.py mixes that and tells who is heard.</summary>
public sealed class SoundNotes : IDisposable
{
    private const float LeastChange = 0.002f;

    private readonly Dictionary<Voice, (int Number, float Loudness)> _known = [];
    private readonly StreamWriter _file;
    private readonly IDisposable _listening;

    private int _count;

    public SoundNotes(string file)
    {
        _file = new StreamWriter(file) { AutoFlush = true }; // a battle that is left in the middle closes nothing
        _listening = FrameLoop.Current.AfterFrame.Subscribe(Note);
    }

    public void Dispose()
    {
        _listening.Dispose();
        _file.Dispose();
    }

    /// <summary>A line: second, voice, loudness; its first line also file, kind and pitch. One that is gone is stopped, or has ended.</summary>
    private void Note()
    {
        var stage = FrameLoop.Current.Sounds;
        foreach (var voice in stage.Voices)
        {
            var loudness = voice.IsPaused ? 0f : voice.Loudness * stage.Share * (voice.Source.IsMusic ? stage.MusicShare : 1f);
            var isNew = !_known.TryGetValue(voice, out var known);
            if (!isNew && Math.Abs(loudness - known.Loudness) < LeastChange)
                continue;
            _known[voice] = (isNew ? ++_count : known.Number, loudness);
            var kind = voice.Source.IsMusic ? "music" : voice.IsLoop ? "loop" : "shot";
            Write(_known[voice].Number, loudness, isNew ? $" {Path.GetFileName(voice.Take.File)} {kind} {voice.Pitch:0.000}" : "");
        }
        foreach (var voice in _known.Keys.Except(stage.Voices).ToArray())
        {
            Write(_known[voice].Number, 0f, voice.WasStopped ? " stopped" : " ended");
            _known.Remove(voice);
        }
    }

    private void Write(int number, float loudness, string more) =>
        _file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Time.RealNow:0.000} {number} {loudness:0.0000}{more}"));
}
