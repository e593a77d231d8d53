/*
 * Shows a squad module in one of three ways, told apart by the argument's type: held in battle,
 * listed in the archive, or looked at there by itself. OnBeforeShow loads the sprites, picks the
 * texts by that type and resets the focus and gift marks. A caller's SetFocus therefore has to
 * come after the showing, or it is lost.
 */
namespace View;

/// <summary>A squad module as a small icon: with its level in battle, as found or unknown in the archive.</summary>
public partial class SquadModuleIconView : View<SquadModuleIconView.BaseArg>
{
    private const string Unknown = "???";

    private readonly ViewSprites _unloadList = new();
    /// <summary>
    /// Kept along with _isCanRegister because the icon's fading and the check depend on both, while
    /// each setter brings only one.
    /// </summary>
    private bool _isFocus;
    private bool _isCanRegister;

    public abstract record BaseArg(SquadModuleType SquadModuleType);

    /// <param name="Level">From 0.</param>
    public sealed record InGameArg(SquadModuleType SquadModuleType, int Level) : BaseArg(SquadModuleType);

    public sealed record LobbyArchiveArg(SquadModuleType SquadModuleType, Action<SquadModuleType> OnClick) : BaseArg(SquadModuleType);

    public sealed record LobbyArchiveFocusArg(SquadModuleType SquadModuleType) : BaseArg(SquadModuleType);

    public void SetFocus(bool isFocus)
    {
        _goFocus.SetActive(_isFocus = isFocus);
        SetAlpha();
        SetIconCheck();
    }

    public void SetCanRegister(bool canRegister)
    {
        _goCanRegister.SetActive(_isCanRegister = canRegister);
        SetAlpha();
        SetIconCheck();
    }

    protected override Task OnBeforeShow(BaseArg arg)
    {
        var row = Table.SquadModules.ItemMap[arg.SquadModuleType];
        var archive = GameSystem.UserData.Archive.SquadModule;
        // In battle the module counts as known without asking the archive.
        var isKnown = arg is InGameArg || archive.IsFound(row.Id);
        _unloadList.Release();
        _unloadList.Load(_imgIcon, row.SpriteIconName);
        _frame.Initialize(row.Grade);
        _txtName.Text = isKnown ? row.Name : Unknown;
        _txtGrade.SetTextOrHide(arg is LobbyArchiveFocusArg ? row.GradeName : null);
        _txtGrade.SetColors(row.GradeGradient);
        // Levels run from 0 but are shown from 1: Level 0 with a LevelMax of 4 reads "1/5". A
        // listed module gets null, which hides the label.
        _txtLevel.SetTextOrHide(arg switch
        {
            InGameArg taken => $"{taken.Level + 1}/{row.LevelMax + 1}",
            LobbyArchiveFocusArg => isKnown ? $"{LocalizationManager.L("max_level")}:{row.LevelMax + 1}" : Unknown,
            _ => null,
        });
        _button.SetClickEvent(() => Click(row));
        // Clears a focus left from an earlier showing.
        SetFocus(false);
        SetCanRegister(arg is LobbyArchiveArg && archive.CanRegister(row.Id));
        return base.OnBeforeShow(arg);
    }

    protected override void OnReleaseInPool(bool isDestroy)
    {
        base.OnReleaseInPool(isDestroy);
        _unloadList.Release();
    }

    /// <summary>
    /// The argument's type decides again: a listed module calls its action, a held one opens a
    /// tooltip for its level, and one looked at by itself does nothing.
    /// </summary>
    private void Click(Table.SquadModules row)
    {
        if (CachedData is LobbyArchiveArg listed)
            listed.OnClick(row.Id);
        else if (CachedData is InGameArg taken)
            PopupToolTipView.Spawn(new ToolTipView.Param(
                row.Name, Table.StringSquadModule.DescPresenter.GetHeldDesc(row.Id, taken.Level), _button.Rect));
    }

    /// <summary>
    /// Faded whenever a check or gift lies over it.
    /// </summary>
    private void SetAlpha() => _imgIcon.Alpha = _isFocus || _isCanRegister ? 0.5f : 1f;

    private void SetIconCheck() => _goIconCheck.SetActive(_isFocus && !_isCanRegister);
}
