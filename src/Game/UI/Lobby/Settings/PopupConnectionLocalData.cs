using UserData;

namespace View.Lobby;

/// <summary>
/// Another machine has saved to the cloud: which progress is to stay? Its result is true for this machine's, false for the cloud's.
/// Without a result both are as they were.
/// </summary>
public partial class PopupConnectionLocalData : CommonPopupView<(ProfileUserData? Local, ProfileUserData? Net), bool>
{
    private bool _isBusy;

    public override bool IsRegisterPopup => false;

    private UserDataSystem Records => GameSystem.UserData;

    /// <returns>false when the cloud's progress was taken: the lobby is being built anew from it</returns>
    public static async Task<bool> Ask()
    {
        var (popups, profile) = (GameSystem.Instance.Popup, GameSystem.Instance.UserData.Profile);
        if (await popups.Spawn<PopupConnectionLocalData>()!.Show((profile.LocalData, profile.NetData)) is not (true, false))
            return true;
        LobbyScene.Open().Forget();
        return false;
    }

    public override void OnClose() => LocalSave().Forget();

    public async Task LocalSave()
    {
        if (await Transfer(Upload, "cloud_failed_upload"))
            await Close(true);
    }

    public async Task NetSave()
    {
        if (await Transfer(Records.LoadToNetAllForce, "cloud_failed_download"))
            await Close(false);
    }

    protected override Task OnBeforeShow((ProfileUserData? Local, ProfileUserData? Net) arg)
    {
        _local.Fill(arg.Local, arg.Local?.LastUpdateTime ?? 0);
        _net.Fill(arg.Net, arg.Net?.LastNetSaveTime ?? 0);
        _laterRow.SetActive(false);
        SetBusy(false);
        return base.OnBeforeShow(arg);
    }

    private async Task<bool> Upload()
    {
        await Records.Profile.SaveToLocal(); // where nothing has changed since the last upload, nothing would be sent
        return await Records.SaveToNetAllForce();
    }

    private async Task<bool> Transfer(Func<Task<bool>> transfer, string failureKey)
    {
        if (_isBusy || IsClosing)
            return false;
        SetBusy(true);
        if (await CloudTransfer.Try(transfer, failureKey))
            return true;
        SetBusy(false);
        _laterRow.SetActive(true);
        return false;
    }

    private void SetBusy(bool isBusy)
    {
        _isBusy = isBusy;
        _local.Button.Interactable = _net.Button.Interactable = !isBusy;
    }

    /// <summary>The way on when the cloud fails. Saving by itself would answer the question behind the player's back.</summary>
    private void OnClickLater()
    {
        if (_isBusy)
            return;
        Records.GameSettings.SetAutoSave(false);
        Close().Forget();
    }
}
