using UserData;

namespace View;

/// <summary>
/// Plays one tutorial, row by row: it points, talks, and lets the player do one thing. Whatever it doesn't find it leaves out, so
/// there is always a way on.
/// </summary>
public partial class PopupTutorial : CommonPopupView<TutorialArgument>
{
    /// <summary>Real seconds that a row waits for something that isn't there or doesn't work.</summary>
    private const float Patience = 2f;

    private IReadOnlyList<Table.Tutorial> _tutorialTableDataList = [];
    private int _currentDialogIndex;
    private Routine? _coTutorial;
    private Routine? _coAutoTouch;
    private SimpleDialogue? _currentSimpleDialogue;
    private string? _currentDialogStringKey;
    private bool _isPlaying;
    private bool _isWaitingForPlayer;

    /// <summary>The name of the screen that the row is about; none when it only talks.</summary>
    private string? _screen;

    public TutorialUserDataController Tutorial => GameSystem.UserData.Tutorial;

    public Table.Tutorial CurrentTutorialTable => _tutorialTableDataList[Math.Min(_currentDialogIndex, _tutorialTableDataList.Count - 1)];

    public int CurrentDialogIndex => _currentDialogIndex;

    /// <summary>Unseen and out of the way, while another popup lies over what the row is about.</summary>
    public bool IsAside { get; private set; }

    /// <summary>Ends the tutorial, also before its last row. It counts as learnt.</summary>
    public override void OnClose()
    {
        if (!_isPlaying)
            return;
        var argument = CachedData;
        End();
        Tutorial.AddClearedTutorial(argument.Type);
        if (argument.FinishCallback is { } finish)
            Guard.Run(finish);
        base.OnClose();
    }

    public bool IsTeaching(TutorialType tutorial) => _isPlaying && CachedData.Type == tutorial;

    public bool IsAbout(BaseView screen) => screen.Object.Name == _screen;

    public void OnDialogTouch()
    {
        if (_currentSimpleDialogue is { IsPlaying: true } typing)
            typing.SetSkip(true);
        else if (_guide == null)
            OnNextTutorial();
    }

    /// <summary>Where any click goes on, Esc does too; and it does what the line says of it. Else it would lead out of the lesson.</summary>
    public void OnBackKey()
    {
        if (!_isPlaying)
            return;
        if (_guide is ControlGuide { LeadsBack: true } back)
            back.Press();
        else if (CurrentTutorialTable.DialogStringKey is { Length: > 0 } line && LocalizationManager.L(line).Contains("[Esc]"))
            PassOnBackKey().Forget();
        else
            OnDialogTouch();
    }

    protected override Task OnAfterShow(TutorialArgument param)
    {
        _tutorialTableDataList = Table.Tutorial.HasRows(param.Type) ? Table.Tutorial.GetTutorialData(param.Type) : [];
        (_currentDialogIndex, _isPlaying) = (0, true);
        StandAside(false);
        ResetMarks();
        if (_tutorialTableDataList.Count > 0)
        {
            BeginRow();
        }
        else
        {
            Log.Error($"The tutorial {param.Type} has no rows");
            Tutorial.StopTutorial();
        }
        return Task.CompletedTask;
    }

    /// <summary>Closed with all other popups, it leaves the screens in order and stays due.</summary>
    protected override Task OnBeforeClose()
    {
        End();
        return base.OnBeforeClose();
    }

    protected override void OnDestroy()
    {
        if (GameSystem.IsCreated)
            End();
        base.OnDestroy();
    }

    protected override void OnLateUpdate()
    {
        if (!_isPlaying)
            return;
        if (IsCovered() != IsAside)
            StandAside(!IsAside);
        MoveMarks();
        WatchGuide();
        if (!IsAside && CurrentTutorialTable is { OnDialogBackTouch: true, OnBackBlock: false } && Input.WentDown(Key.MouseLeft))
            OnDialogTouch(); // what lies below gets that click too
    }

    private bool IsCovered() => _screen != null && GameSystem.Popup.Top is { } top && !IsAbout(top);

    /// <summary>Rewards and other news come when they please: the player reads them first, and the row goes on afterwards.</summary>
    private void StandAside(bool isAside)
    {
        IsAside = isAside;
        (_group.Alpha, _group.BlocksPointer) = (isAside ? 0f : 1f, !isAside);
    }

    private void BeginRow()
    {
        _coAutoTouch?.Stop();
        _isWaitingForPlayer = false;
        _coTutorial = StartRoutine(CoTutorial(CurrentTutorialTable));
    }

    private IEnumerator<RoutineStep> CoTutorial(Table.Tutorial row)
    {
        ReturnLifted();
        ClearGuide();
        _currentSimpleDialogue?.SetPrompt(false);
        _screen = (row.TouchPath is [var touched, ..] ? touched : null) ?? (row.PointPath is [var pointed, ..] ? pointed : null);
        OnCircle(row.CirclePath);
        Tell(TutorialPhase.Begun);
        PointAt(row);
        _dialogTouchGo.SetActive(row is { OnDialogBackTouch: true, OnBackBlock: true });
        _backBlockGo.SetActive(row.OnBackBlock);
        if (row.WaitTime > 0f)
            HideDialogues(); // there is something to watch, and the last line is out of date
        yield return RoutineStep.RealSeconds(row.WaitTime);

        for (var waited = 0f; IsCovered() || (FindMissing(row) != null && waited < Patience); waited += IsAside ? 0f : Time.RealDelta)
            yield return RoutineStep.NextFrame;
        var missing = FindMissing(row);
        Tell(TutorialPhase.BeforeLine);
        HideDialogues();
        if (missing != null)
        {
            // The player may have left the screen before the line about it. What an open one lacks is our own fault.
            Action<string> tell = TutorialPath.Find([missing[0]]) == null ? Log.Warning : Log.Error;
            tell($"returnGo is null: row {row.Id} of the tutorials is left out, there is no '{string.Join('|', missing)}'");
        }
        else
        {
            for (var typing = Say(row); typing.MoveNext();)
                yield return typing.Current;
            BeginGuide(row);
            OnFontUI(row.FrontPath);
        }
        Tell(TutorialPhase.Shown);

        _isWaitingForPlayer = true;
        Log.Info($"Tutorial row {row.Id} : {_guide?.From} {_guide?.To}");
        if (missing != null || (_guide == null && !row.OnDialogBackTouch))
            OnNextTutorial();
        else if (_guide == null)
            AwaitClick(row.AutoTouch);
    }

    private static IReadOnlyList<string>? FindMissing(Table.Tutorial row) =>
        new[] { row.TouchPath, row.DragTargetName, row.PointPath, row.FrontPath }
            .FirstOrDefault(static path => path.Count > 0 && TutorialPath.Find(path) == null);

    private IEnumerator<RoutineStep> Say(Table.Tutorial row)
    {
        if (row.PosType == Table.TutorialDialogPosType.None || row.DialogStringKey == _currentDialogStringKey)
            return Enumerable.Empty<RoutineStep>().GetEnumerator();
        (_currentSimpleDialogue, _currentDialogStringKey) = (_simpleDialogue[(int)row.PosType], row.DialogStringKey);
        _currentSimpleDialogue.Object.SetActive(true);
        return _currentSimpleDialogue.SetIcon($"icon_port_{row.TroopType}".ToLowerInvariant())
            .CoShowDialog(LocalizationManager.L(row.DialogStringKey));
    }

    private void AwaitClick(float atMostSeconds)
    {
        _dialogTouchGo.SetActive(CurrentTutorialTable.OnBackBlock);
        _currentSimpleDialogue?.SetPrompt(true);
        if (atMostSeconds > 0f)
            _coAutoTouch = StartRoutine(GameSystem.Coroutine.CoDelaySecondsRealtime(atMostSeconds, OnDialogTouch));
    }

    private void OnNextTutorial()
    {
        if (!_isWaitingForPlayer)
            return;
        if (_currentDialogIndex + 1 >= _tutorialTableDataList.Count)
        {
            Tutorial.StopTutorial();
            return;
        }
        _currentDialogIndex++;
        BeginRow();
    }

    private async Task PassOnBackKey()
    {
        Tutorial.StopTutorial();
        await Close();
        GameSystem.Popup.PressBackKey();
    }

    private void Tell(TutorialPhase phase) => Guard.Run(() => CachedData.NextCallback?.Invoke(this, phase));

    private void HideDialogues()
    {
        foreach (var box in _simpleDialogue)
            box.Object.SetActive(false);
    }

    private void End()
    {
        if (!_isPlaying)
            return;
        (_isPlaying, _isWaitingForPlayer, _screen) = (false, false, null);
        (_currentSimpleDialogue, _currentDialogStringKey, _circletargetGo) = (null, null, []);
        _coAutoTouch?.Stop();
        _coTutorial?.Stop();
        ClearGuide();
        ReturnLifted();
        HideDialogues();
        Tutorial.Forget(this);
    }
}
