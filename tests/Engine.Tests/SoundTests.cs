/*
 * Checks how the engine's sounds live and how loud they are, through what AudioSource and the
 * loop's list of voices report. Each test plays on one shared source, moves time by hand, then
 * looks at the voices and at the shares that turn sounds down. Expected loudness is mostly given
 * as a range, so that fades can be tuned without breaking the tests.
 */
using Quarnel.Engine.Sound;

namespace Quarnel.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the loop exists before the clip is loaded and
    /// the object is made.
    /// </summary>
    private readonly FrameLoop _loop = new();
    private readonly AudioClip _click = Assets.Load<AudioClip>("sounds/click")!;
    private readonly AudioSource _source = new GameObject().Add<AudioSource>();

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClipEndsInItsTimeWhileTheGameStandsStill(bool isLoop)
    {
        (_source.Clip, _source.IsLoop, Time.Scale) = (_click, isLoop, 0f);
        _source.Play();

        // A clip shorter than 0.02 would make the next line run for a negative time.
        Assert.InRange(_click.Length, 0.02f, 1f);
        _loop.Run(_click.Length - 0.02f);
        Assert.True(_source.IsPlaying);
        // Now 0.08 past the clip's end: a single play is over, a loop goes on.
        _loop.Run(0.1f);
        Assert.Equal(isLoop, _source.IsPlaying);
    }

    [Fact]
    public void TheOldestOfManyEqualShotsMakesRoom()
    {
        var siren = Assets.Load<AudioClip>("sounds/supplyrequest_siren")!;
        _source.PlayOneShot(siren);
        _source.PlayOneShot(_click);
        // With the click above that makes 21, of which at most 8 may remain. The siren began
        // before them all but must stay, so room is made among equal clips and not by age alone.
        for (var i = 0; i < 20; i++)
            _source.PlayOneShot(_click);
        // A millisecond is too short for a click to end by itself, so missing ones were displaced.
        _loop.Step(0.001f);

        var voices = _loop.Sounds.Voices;
        Assert.Contains(voices, voice => voice.Clip == siren);
        Assert.InRange(voices.Count(voice => voice.Clip == _click), 1, 8);
    }

    [Fact]
    public void MusicStepsBackBehindLoudEffectsAndReturns()
    {
        var siren = Assets.Load<AudioClip>("sounds/supplyrequest_siren")!;
        for (var i = 0; i < 4; i++)
            _source.PlayOneShot(siren);
        _loop.Run(0.5f);
        Assert.InRange(_loop.Sounds.MusicShare, 0.4f, 0.8f);

        // Switching the object off must end its voices; six seconds are then enough for the music
        // to come back.
        _source.Object.SetActive(false);
        _loop.Run(6f);
        Assert.Empty(_loop.Sounds.Voices);
        Assert.InRange(_loop.Sounds.MusicShare, 0.99f, 1f);
    }

    [Fact]
    public void AShotIsHeardThoughTheFrameThatBringsItLastsLonger()
    {
        _source.PlayOneShot(_click);
        // The frame lasts three times the clip. The voice must outlive it and end with the next
        // one, or a slow frame would swallow the sound.
        _loop.Step(_click.Length * 3f);
        Assert.Single(_loop.Sounds.Voices);
        _loop.Step(_click.Length * 3f);
        Assert.Empty(_loop.Sounds.Voices);
    }

    [Fact]
    public void AShotIsHeardThoughItBeganLongBeforeThePicture()
    {
        _source.PlayOneShot(_click);
        // The same must hold when the time goes by in Advance instead of a step.
        _loop.Advance(_click.Length * 3f);
        Assert.Single(_loop.Sounds.Voices);
    }

    [Fact]
    public void TheLastChordRingsOutUnderTheNextPiece()
    {
        var music = _source.Object.Add(new AudioSource { IsMusic = true, Clip = Assets.Load<AudioClip>("sounds/supplyrequest_siren") });
        music.Play();
        var voice = _loop.Sounds.Voices.Single();
        // Shortly before its end the music already counts as finished, though its voice still
        // sounds, so that the next piece can overlap it.
        _loop.Run(music.Clip!.Length - 0.3f);
        Assert.False(music.IsPlaying);

        music.Clip = _click;
        music.Play();
        Assert.False(voice.WasStopped);
    }

    [Fact]
    public void WhatReturnsFromSilenceSwells()
    {
        (_source.Clip, _source.IsLoop) = (_click, true);
        _source.Play();
        _loop.Step(0.01f);
        var voice = _loop.Sounds.Voices.Single();
        // A new sound starts at full loudness; only the return from silence is gradual, as the
        // values a tenth of a second and then a second later show.
        Assert.Equal(1f, voice.Loudness);

        _source.Volume = 0f;
        _loop.Run(0.2f);
        Assert.Equal(0f, voice.Loudness);
        _source.Volume = 1f;
        _loop.Run(0.1f);
        Assert.InRange(voice.Loudness, 0.05f, 0.5f);
        _loop.Run(1f);
        Assert.Equal(1f, voice.Loudness);
    }

    [Fact]
    public void WhatStrikesTogetherIsTurnedDownForThatMoment()
    {
        _source.PlayOneShot(_click);
        _loop.Step(0.01f);
        // One sound alone isn't turned down, which gives the five that start together a level to
        // compare with.
        Assert.Equal(1f, _loop.Sounds.Share);

        for (var i = 0; i < 5; i++)
            _source.PlayOneShot(Assets.Load<AudioClip>("sounds/supplyrequest_siren")!);
        _loop.Step(0.01f);
        Assert.InRange(_loop.Sounds.Share, 0.3f, 0.6f);
        _loop.Run(0.5f);
        Assert.Equal(1f, _loop.Sounds.Share);
    }
}
