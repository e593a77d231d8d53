using Bootstrap;
using UserData;

namespace InGame.System;

// The whole account on its way to and from the cloud.
public partial class UserDataSystem
{
    private bool _isExchanging;

    private IEnumerable<IUserDataController> UploadedControllers => AllControllers.Where(controller => controller.UseNet);

    /// <summary>
    /// Replaces this machine's progress by the cloud's, as it was at the last look. False when offline or when the cloud holds nothing;
    /// then, as after an exception, everything is as it was.
    /// </summary>
    public Task<bool> LoadToNetAllForce() => TakeTurn(async () =>
    {
        try
        {
            if (await NetHandler.LoadAll() is not { } account)
            {
                EventLog.SendEvent("load_net_all_null");
                return false;
            }
            foreach (var controller in AllControllers.Where(it => account.ContainsKey(it.GetPath())))
                controller.Validate(account[controller.GetPath()]);
            var ours = Profile.Version == null ? null : CollectRecords(); // else nothing was ever saved here
            await NetHandler.GoOver(ours, note => TakeAccount(account, note));
            return true;
        }
        catch (Exception failure)
        {
            EventLog.SendEvent("load_net_all_error_" + failure.Message);
            throw;
        }
    });

    /// <summary>
    /// Saves this machine's progress to the cloud, whole and in one write, unless it is there already. False when that failed, when
    /// offline, and when the cloud has news: the player must not be told that he is saved.
    /// </summary>
    /// <param name="replacesNews">he has seen them, and has decided against them</param>
    public Task<bool> SaveToNetAllForce(bool replacesNews = false) => TakeTurn(async () =>
    {
        try
        {
            // The cloud may have changed since the start.
            if (!replacesNews && (!await Profile.UpdateNetData() || !Profile.IsCloudOurs))
                return false;
            var isNeeded = replacesNews || UploadedControllers.Any(IsLocalDataChanged) || !Profile.IsUploaded;
            if (isNeeded && !await NetHandler.SaveAll(CollectRecords()))
                return false;
            foreach (var controller in UploadedControllers)
                controller.OnUserDataSavedToServer();
            return true;
        }
        catch (Exception failure)
        {
            EventLog.SendEvent("save_net_all_error_" + failure.Message);
            throw;
        }
    });

    /// <summary>
    /// Saves to the cloud if the player wants that done by itself. When it fails it throws. Where another machine has saved meanwhile nothing
    /// is written: the lobby asks which progress is to stay.
    /// </summary>
    /// <param name="callbackProgress">Hears the share that is done.</param>
    public async Task SaveToNetAll(bool force = false, bool ignoreAutoSave = false, Action<float>? callbackProgress = null)
    {
        var isDue = ServerConfig.IsConnectNetworkAndLogin && (force || ignoreAutoSave || GameSettings.Data.IsAutoSaveOn);
        if (isDue && !await SaveToNetAllForce() && Profile.IsCloudOurs)
            throw new IOException("The progress didn't reach the cloud");
        callbackProgress?.Invoke(1f);
    }

    /// <summary>Sends a failure to the operators, with all records that the cloud may hold.</summary>
    public async Task Report(Exception e)
    {
        if (!ServerConfig.IsConnectNetwork || await NetHandler.FindReportDatabase() == null)
            return;
        var report = new ReportMetaData($"[Message] {e.Message}\n[STACK] {e.StackTrace}");
        foreach (var (path, record) in CollectRecords())
            report.UserData.Add(path, record);
        await NetHandler.Report(report);
    }

    /// <summary>One after the other: of two uploads at once, the one that arrives would tick off what the other has failed to bring.</summary>
    private async Task<bool> TakeTurn(Func<Task<bool>> exchange)
    {
        await Wait.Until(() => !_isExchanging);
        if (!ServerConfig.IsConnectNetworkAndLogin)
            return false;

        using var hold = new WaitingScreenHold(GameSystem, this);
        _isExchanging = true;
        try
        {
            return await exchange();
        }
        finally
        {
            _isExchanging = false;
        }
    }

    private Dictionary<string, BaseUserData> CollectRecords()
        => UploadedControllers.Select(controller => controller.GetUserDataFromServer()).ToDictionary();

    private async Task TakeAccount(IReadOnlyDictionary<string, string> account, string note)
    {
        var before = LocalHandler.GetTexts();
        var staying = AllControllers.Where(Stays).Select(one => one.GetPath()).Append("CheckVersion");
        var after = account.Prepend(new(ICloud.NoteKey, note)).UnionBy(before.IntersectBy(staying, static it => it.Key), static it => it.Key);

        try
        {
            // All at once: controllers wait for the cloud while they start, and a game that ends then must find a whole account.
            LocalHandler.ReplaceAll(after.ToDictionary());
            foreach (var controller in AllControllers)
                await controller.SetUserDataFromServer(account.GetValueOrDefault(controller.GetPath(), ""));
            GameSystem.Check();
        }
        catch
        {
            LocalHandler.ReplaceAll(before);
            await Initialize(GameSystem);
            GameSystem.Check();
            throw;
        }

        // A battle that was left was paid for with the progress that is gone.
        bool Stays(IUserDataController one) => one == Profile || one is { UseNet: false } and not IModeSettingsDataController;
    }
}
