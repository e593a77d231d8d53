/*
 * Plays sounds through the shared SoundPlayerManger and judges them by the voices of the game's
 * loop. The constructor opens a game, loads the test tables and runs a second before each test,
 * and Dispose closes the game again. Cancelled tokens and fades take effect as the game steps, so
 * the tests step or run before they count voices.
 */
using Quarnel.Engine.Sound;

namespace Quarnel.Game.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly TestGame _game = TestGame.Open();
    private readonly SoundPlayerManger _sound = SoundPlayerManger.Instance;

    public SoundTests()
    {
        TestTables.Load();
        _game.Run(1f);
    }

    private IEnumerable<Voice> Voices => _game.Loop.Sounds.Voices;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AOneShotSoundsUnlessItIsLockedOrHasOnlyJustBegun()
    {
        _sound.Lock("InGame");
        _sound.PlayOneShotSFX("rifleman_rifleshot", "InGame");
        Assert.Empty(Voices);

        _sound.Unlock("InGame");
        _sound.PlayOneShotSFX("rifleman_rifleshot", "InGame");
        // No time passes between the two calls, so the repeat is swallowed. "click" is another
        // sound and isn't held up by it.
        _sound.PlayOneShotSFX("rifleman_rifleshot", "InGame");
        _sound.PlayOneShotSFX("click");
        Assert.Equal(["rifleman_rifleshot", "click"], Voices.Select(static voice => voice.Clip.Name));
    }

    [Fact]
    public void LoopsOfOneClipShareASourceUntilTheLastIsKilled()
    {
        using var first = new CancellationTokenSource();
        using var second = new CancellationTokenSource();
        using var over = new CancellationTokenSource();
        over.Cancel();
        _sound.GetLoopSFXPlayer("speech", first.Token).VolumeMultiplier = 0.5f;
        _sound.GetLoopSFXPlayer("speech", second.Token);
        // Its token is cancelled before the call, so this player is dead from the start and
        // doesn't keep the shared source alive.
        var stillborn = _sound.GetLoopSFXPlayer("speech", over.Token);
        _game.Run(3f);
        Assert.Single(Voices);

        first.Cancel();
        _game.Step();
        Assert.Single(Voices);
        second.Cancel();
        _game.Step();
        Assert.Empty(Voices);
        Assert.True(stillborn.IsKill());
    }

    [Fact]
    public void LoopsStaySilentInAPauseThoughTheVolumeIsSetThere()
    {
        var loop = _sound.GetLoopSFXPlayer(Assets.Load<AudioClip>("sounds/speech"), 1f, default);
        Time.Scale = 0f;
        _sound.FadeInLoopSound(2f, 1f);
        // The later fade wins over the one begun just before it, and both run on although game
        // time stands still.
        _sound.FadeOutLoopSound(1f, 0f);
        _game.Run(1.1f);
        _sound.SetVolume(SoundType.SFX, 0.5f);
        _game.Run(1.1f);
        // Setting the volume must not undo the fade: half of a faded level of zero is still zero.
        // After the fade in below, the same setting gives 0.5.
        Assert.Equal(0f, Voices.Single().Volume);

        _sound.FadeInLoopSound(1f, 1f);
        _game.Run(1.1f);
        Assert.Equal(0.5f, Voices.Single().Volume);
        _sound.KillAllSoundPlayers();
        Assert.True(loop.IsKill());
    }
}
