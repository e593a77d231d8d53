/*
 * Fills the panel for one module and switches it between offer and description. SetFocus with a
 * nullable id reads the player's archive to find the state, then hands over to the overload that
 * draws it. PlayAnimUnlock only animates lines that are already filled, so the module must first
 * be shown as CompleteRegister. The focus counter links the two: a new focus ends an animation
 * that still runs.
 */
namespace View.Lobby;

/// <summary>The chosen module on its pedestal: first the reward for registering it, then all that it does.</summary>
public partial class SquadModuleArchiveInfoView : View
{
    /// <summary>
    /// Shorter than the half second of one flash, so the next line starts while the one before
    /// still glows.
    /// </summary>
    private const float SecondsPerLine = 0.16f;

    private SquadModuleType? _focusSquadModuleType;

    // Counts what the panel has shown: lines that still light up belong to the module before.
    private int _focusNumber;

    public enum State
    {
        /// <summary>Not found yet.</summary>
        Lock,
        ReadyRegister,
        CompleteRegister,
    }

    public void SetClickEvents(Action lookPath, Action getReward)
    {
        _btnLookPath.SetClickEvent(lookPath);
        _btnReward.SetClickEvent(getReward);
    }

    /// <param name="id">Null clears the pedestal.</param>
    public void SetFocus(SquadModuleType? id)
    {
        // Raised for null and for the same module too, so each call here stops a running
        // PlayAnimUnlock after its current wait.
        _focusNumber++;
        _exhibit.SetActive(id != null);
        if (id is not { } module)
        {
            _focusSquadModuleType = null;
            return;
        }

        var archive = GameSystem.UserData.Archive.SquadModule;
        // Found matters only while the module is unregistered; the next call lets registration win
        // over both other states.
        var unregistered = archive.IsFound(module) ? State.ReadyRegister : State.Lock;
        SetFocus(module, archive.IsRegistered(module) ? State.CompleteRegister : unregistered);
    }

    public void SetFocus(SquadModuleType id, State state)
    {
        var (row, isReady) = (Table.SquadModules.ItemMap[id], state == State.ReadyRegister);
        _focusedIconView.Show(new SquadModuleIconView.LobbyArchiveFocusArg(id)).Forget();
        // Compared before the field is overwritten, so the icon opens only for another module, not
        // when the same one changes state. Clearing the pedestal resets the field, and the same
        // module then opens anew.
        if (id != _focusSquadModuleType)
            _animFocusedIcon.Play(IconOpens);
        _focusSquadModuleType = id;

        _goStateBeforeRegister.SetActive(state != State.CompleteRegister);
        _goStateCompleteRegister.SetActive(state == State.CompleteRegister);
        _txtList.SetLines(state == State.CompleteRegister ? Table.StringSquadModule.GetDesc(id, showAllStats: true) : null, "· ");
        _txtRegisterDesc.Text = LocalizationManager.L(isReady ? "desc_can_register_to_archive" : "desc_register");
        _txtRegisterRewardAmount.Text = $"x{Table.Config.ArchiveRewardsCrystal[row.Grade]}";
        _goRegisterFill.SetActive(isReady);
        _btnReward.Interactable = isReady;
        _btnReward.Object.SetActive(state != State.CompleteRegister);
        _imgRewardBtnFrame.SetSprite("panel_tech_" + row.Grade.Key());
        _animatorRewardBtn.Play(isReady ? ButtonWaits : ButtonRests);
        _animatorDesction.Play(TextRests);
        // Jumps to the end of the flash, where the text is opaque. Without this, lines left at
        // alpha 0 by an interrupted PlayAnimUnlock would stay invisible.
        foreach (var line in _animList)
            line.Play(LineLightsUp, normalizedTime: 1f);
    }

    /// <summary>The lines of what was just registered light up one after the other.</summary>
    public async Task PlayAnimUnlock()
    {
        var focus = _focusNumber;
        foreach (var line in _animList)
            line.Play(LineWaits);
        _animatorDesction.Play(TextOpens);
        foreach (var line in _animList)
        {
            line.Play(LineLightsUp);
            // The count is compared after the wait, since the focus can move during it; going on
            // would replay the flash on another module's lines.
            if (await Wait.Seconds(SecondsPerLine, Object.DestroyToken).Quietly() || focus != _focusNumber)
                return;
        }
    }
}
