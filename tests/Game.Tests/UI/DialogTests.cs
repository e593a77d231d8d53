/*
 * Checks how the dialogue view types a text into its label and speaks meanwhile. The constructor
 * puts the view on the label's own object under the scene's root. The tests start CoShowDialog as
 * a routine, run the game for part of the time it needs, and read the label, IsPlaying and the
 * voices.
 */
namespace Quarnel.Game.Tests.UI;

public sealed class DialogTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();
    private readonly Label _label;
    private readonly CommonDialogView _dialog;

    public DialogTests()
    {
        TestTables.Load();
        var box = Kit.Paragraph().As(out _label).AddTo(GameSystem.Instance.GetCurrentScene()!.UIRoot_1).Object;
        _dialog = box.Add<CommonDialogView>().SetDialogLabel(_label);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The seconds come to 0.03 for a letter and 0.06 for a space: "a &lt; b" takes 0.03 + 0.06,
    /// and the rest comes at once. With 0 seconds the routine is over as soon as it is started.
    /// </summary>
    [Theory]
    [InlineData("Hello there", 0.36f)] // ten letters and a pause
    [InlineData("<color=#96FF1E>Go</color>!", 0.15f)] // a tag costs a letter
    [InlineData("a < b", 0.09f)] // what looks like a tag and never ends comes at once
    [InlineData("<3", 0f)]
    [InlineData("", 0f)]
    public void ATextIsTypedLetterByLetterInItsPlace(string text, float seconds)
    {
        _dialog.StartRoutine(_dialog.CoShowDialog(text));
        Assert.Equal(seconds > 0f, _dialog.IsPlaying);
        var size = _label.PreferredSize;
        _game.Run(seconds * 0.6f);
        Assert.Equal(seconds > 0f, _dialog.IsPlaying);
        Assert.Equal(text, _label.Text + _label.Upcoming);
        Assert.Equal(size, _label.PreferredSize);
        _game.Run((seconds * 0.8f) + 0.2f); // each letter waits for a whole frame
        Assert.Equal((false, text), (_dialog.IsPlaying, _label.Text));
    }

    [Fact]
    public void WhoeverSpeaksIsHeardWhileTheBattleFallsSilent()
    {
        var sounds = SoundPlayerManger.Instance;
        _dialog.StartRoutine(_dialog.CoShowDialog("Everybody"));
        var voice = Assert.Single(_game.Loop.Sounds.Voices);
        sounds.SetVolume(SoundType.SFX, 0.5f);
        var volume = voice.Volume;

        // The fade takes 0.1 of the 0.2 seconds, while nine letters need 0.27, so the voice is
        // still speaking when it is compared.
        sounds.FadeOutLoopSound(0.1f, 0f);
        _game.Run(0.2f);

        Assert.InRange(volume, 0.1f, 0.9f);
        Assert.Equal(volume, voice.Volume);
    }

    [Fact]
    public void ASkippedTextStandsAtOnceAndABrokenOffOneIsSilent()
    {
        _dialog.StartRoutine(_dialog.CoShowDialog("A long story about the belt"));
        _game.Run(seconds: 0.2f);
        // Typed out, this text would need nearly a second; about 0.3 have gone when it is
        // compared.
        _dialog.SetSkip(true);
        _game.Run(seconds: 0.1f);
        Assert.Equal("A long story about the belt", _label.Text);

        _dialog.StartRoutine(_dialog.CoShowDialog("Another one"));
        _game.Run(seconds: 0.1f);
        Assert.Single(_game.Loop.Sounds.Voices);
        _dialog.Object.SetActive(false);
        _game.Step();
        Assert.Empty(_game.Loop.Sounds.Voices);
    }
}
