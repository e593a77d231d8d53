namespace View;

/// <summary>Types a text letter by letter, with a voice.</summary>
[Element]
public class CommonDialogView : GameSystemComponent
{
    private const float dialogueDelay = 0.03f;
    private const float spaceDelay = 0.06f;

    protected Label _dialogText = null!;

    /// <summary>Shown while it types.</summary>
    protected GameObject? _dialogStartGo;

    /// <summary>Shown when all is said.</summary>
    protected GameObject? _dialogEndGo;

    private bool _isSkip;
    private SoundPlayerManger.LoopSFXPlayer? _speech;

    /// <summary>Until the text stands; also before the first one begins.</summary>
    public bool IsPlaying => !_isSkip;

    public CommonDialogView SetDialogLabel(Label label)
    {
        _dialogText = label;
        return this;
    }

    /// <summary>The whole text at once.</summary>
    public void SetText(string text) => Write(text, text.Length);

    /// <summary>The rest appears with the next letter.</summary>
    public CommonDialogView SetSkip(bool isSkip)
    {
        _isSkip = isSkip;
        return this;
    }

    /// <summary>For the caller to run on an object that is on.</summary>
    public virtual IEnumerator<RoutineStep> CoShowDialog(string dialog)
    {
        _isSkip = false;
        _dialogStartGo?.SetActive(true);
        _dialogEndGo?.SetActive(false);
        Write(dialog, 0);
        EndSpeech(); // of a text that was broken off
        var speech = _speech = SoundPlayerManger.Instance.GetLoopSFXPlayer("speech", DestroyToken);
        speech.IsVoice = true;

        // A tag that never ends takes the rest along.
        var openTag = dialog.IndexOf('<', dialog.LastIndexOf('>') + 1);
        var end = openTag < 0 ? dialog.Length : openTag;
        var (isSilent, due) = (false, Time.RealNow);
        for (var typed = 0; typed < end && !_isSkip;)
        {
            typed = EndOfLetter(dialog, typed);
            Write(dialog, typed);
            var isPause = dialog[typed - 1] is ' ' or '\n';
            due += isPause ? spaceDelay : dialogueDelay;
            if (due > Time.RealNow) // a slow frame brings several letters
                yield return RoutineStep.RealSeconds((float)(due - Time.RealNow));
            if (isPause)
                speech.Pause();
            else if (isSilent)
                speech.Play(); // from its start: to do that with every letter would make a rattle of it
            isSilent = isPause;
        }
        Write(dialog, dialog.Length);

        EndSpeech();
        _isSkip = true;
        _dialogStartGo?.SetActive(false);
        _dialogEndGo?.SetActive(true);
    }

    protected override void OnDisable() => EndSpeech();

    /// <summary>Tags come whole, and so do letters of two codes.</summary>
    private static int EndOfLetter(string text, int start)
    {
        if (text[start] == '<')
            return text.IndexOf('>', start) + 1;
        return char.IsSurrogatePair(text, start) ? start + 2 : start + 1;
    }

    private void Write(string text, int length) => (_dialogText.Text, _dialogText.Upcoming) = (text[..length], text[length..]);

    private void EndSpeech()
    {
        _speech?.Kill();
        _speech = null;
    }
}
