using Quarnel.Engine.Sound;

namespace Quarnel.Engine.Tests;

public sealed class SoundTests : IDisposable
{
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

        Assert.InRange(_click.Length, 0.02f, 1f);
        _loop.Run(_click.Length - 0.02f);
        Assert.True(_source.IsPlaying);
        _loop.Run(0.1f);
        Assert.Equal(isLoop, _source.IsPlaying);
    }

    [Fact]
    public void TheOldestOfManyEqualShotsMakesRoom()
    {
        var siren = Assets.Load<AudioClip>("sounds/supplyrequest_siren")!;
        _source.PlayOneShot(siren);
        _source.PlayOneShot(_click);
        for (var i = 0; i < 20; i++)
            _source.PlayOneShot(_click);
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

        _source.Object.SetActive(false);
        _loop.Run(6f);
        Assert.Empty(_loop.Sounds.Voices);
        Assert.InRange(_loop.Sounds.MusicShare, 0.99f, 1f);
    }

    [Fact]
    public void AShotIsHeardThoughTheFrameThatBringsItLastsLonger()
    {
        _source.PlayOneShot(_click);
        _loop.Step(_click.Length * 3f);
        Assert.Single(_loop.Sounds.Voices);
        _loop.Step(_click.Length * 3f);
        Assert.Empty(_loop.Sounds.Voices);
    }

    [Fact]
    public void TheLastChordRingsOutUnderTheNextPiece()
    {
        var music = _source.Object.Add(new AudioSource { IsMusic = true, Clip = Assets.Load<AudioClip>("sounds/supplyrequest_siren") });
        music.Play();
        var voice = _loop.Sounds.Voices.Single();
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
    public void TheSumOfAllSoundsStaysBelowTheCeilingAndKeepsItsShape()
    {
        var limiter = new Limiter();
        var quiet = new float[4410];
        var loud = new float[quiet.Length];
        for (var i = 0; i < quiet.Length; i++)
            loud[i] = 8f * (quiet[i] = 0.5f * MathF.Sin(i * 0.13f));
        var heard = (float[])quiet.Clone();
        limiter.Run(heard);
        var delay = Array.FindIndex(heard, static sample => sample != 0f) - 1;
        Assert.InRange(delay, 0, 441);
        Assert.Equal(quiet[..^delay], heard[delay..]);

        for (var from = 0; from < loud.Length; from += 882) // a device asks in pieces of any size
            limiter.Run(loud.AsSpan(from, Math.Min(882, loud.Length - from)));
        Assert.InRange(loud.Max(), 0.7f, Limiter.Ceiling);
        Assert.InRange(loud.Min(), -Limiter.Ceiling, -0.7f);

        limiter.Run([float.NaN, float.NaN]);
        limiter.Run(quiet);
        Assert.InRange(quiet[^1], -0.5f, 0.5f); // one broken sample silences nothing that follows
    }
}
