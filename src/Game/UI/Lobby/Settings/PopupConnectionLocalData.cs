using UserData;

namespace View.Lobby;

/// <summary>What tells two states of an account apart at a glance.</summary>
/// <param name="WonRegionCount">null if that can't be read</param>
public sealed record ProgressInfo(ProfileUserData Profile, int? WonRegionCount, double SavedAt);

/// <summary>
/// The cloud holds progress that this machine doesn't know: which is to stay? Its result is true for this machine's, false for the
/// cloud's. Without a result both are as they were.
/// </summary>
public partial class PopupConnectionLocalData : CommonPopupView<(ProgressInfo? Local, ProgressInfo? Net), bool>
{
    private bool _isBusy;

    private UserDataSystem Records => GameSystem.UserData;

    /// <returns>false when the cloud's progress was taken: the lobby is being built anew from it</returns>
    public static async Task<bool> Ask()
    {
        var records = GameSystem.Instance.UserData;
        var (profile, regions) = (records.Profile.LocalData, await CountCloudRegions(records));
        var local = new ProgressInfo(profile, records.DefenseWorld.WonRegionCount, profile.LastUpdateTime);
        var net = records.Profile.NetData is { } other ? new ProgressInfo(other, regions, other.LastNetSaveTime) : null;
        if (await GameSystem.Instance.Popup.Spawn<PopupConnectionLocalData>()!.Show((local, net)) is not (true, false))
            return true;
        LobbyScene.Open().Forget();
        return false;
    }

    /// <summary>A later version may write this record otherwise. That is no reason not to ask.</summary>
    private static async Task<int?> CountCloudRegions(UserDataSystem records)
    {
        try
        {
            return (await records.NetHandler.Load<DefenseWorldUserData>())?.WonRegionCount ?? 0;
        }
        catch (Exception failure)
        {
            Log.Warning($"The cloud's regions can't be counted: {failure.Message}");
            return null;
        }
    }

    /// <summary>No answer.</summary>
    public override void OnClose() => Postpone();

    public async Task LocalSave()
    {
        if (await Transfer(() => Records.SaveToNetAllForce(replacesNews: true), "cloud_failed_upload"))
            await Close(true);
    }

    public async Task NetSave()
    {
        if (await Transfer(Records.LoadToNetAllForce, "cloud_failed_download"))
            await Close(false);
    }

    protected override Task OnBeforeShow((ProgressInfo? Local, ProgressInfo? Net) arg)
    {
        _local.Fill(arg.Local, arg.Net);
        _net.Fill(arg.Net, arg.Local);
        SetBusy(false);
        return base.OnBeforeShow(arg);
    }

    private async Task<bool> Transfer(Func<Task<bool>> transfer, string failureKey)
    {
        if (_isBusy || IsClosing)
            return false;
        SetBusy(true);
        if (await CloudTransfer.Try(transfer, failureKey))
            return true;
        SetBusy(false);
        return false;
    }

    private void SetBusy(bool isBusy)
    {
        _isBusy = isBusy;
        _local.Button.Interactable = _net.Button.Interactable = !isBusy;
    }

    private void Postpone()
    {
        if (_isBusy || IsClosing)
            return;
        Records.Profile.PostponeChoice();
        GameSystem.Toast.SetToastMessage(LocalizationManager.L("cloud_choice_postponed"));
        Close().Forget();
    }
}
