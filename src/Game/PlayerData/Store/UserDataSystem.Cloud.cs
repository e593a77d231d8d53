using Bootstrap;
using UserData;

namespace InGame.System;

// The whole account on its way to and from the cloud.
public partial class UserDataSystem
{
    private static readonly string[] PlainKeys = [GameSettingsDataController.LocalSFXVolumeKey, "CheckVersion"];

    private IEnumerable<IUserDataController> UploadedControllers => AllControllers.Where(controller => controller.UseNet);

    /// <summary>
    /// Replaces this machine's progress by the cloud's. False when offline or when the cloud holds nothing; then, as after an
    /// exception, everything is as it was.
    /// </summary>
    public async Task<bool> LoadToNetAllForce()
    {
        if (!ServerConfig.IsConnectNetworkAndLogin)
            return false;

        using var hold = new WaitingScreenHold(GameSystem, this);
        try
        {
            if (await NetHandler.LoadAll() is not { } account || !UploadedControllers.Any(one => account.ContainsKey(one.GetPath())))
            {
                EventLog.SendEvent("load_net_all_null");
                return false;
            }
            await TakeAccount(account);
            return true;
        }
        catch (Exception failure)
        {
            EventLog.SendEvent("load_net_all_error_" + failure.Message);
            throw;
        }
    }

    /// <summary>
    /// Replaces the cloud's progress by this machine's in one write, unless no record has changed. False when offline or when
    /// the write failed: the player must not be told that he is saved.
    /// </summary>
    public async Task<bool> SaveToNetAllForce()
    {
        if (!ServerConfig.IsConnectNetworkAndLogin)
            return false;

        using var hold = new WaitingScreenHold(GameSystem, this);
        try
        {
            var records = CollectRecords();
            if (UploadedControllers.Any(IsLocalDataChanged) && !await NetHandler.SaveAll(records))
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
    }

    /// <summary>
    /// Uploads the changed records one by one. When the cloud fails it throws, and the rest stay marked as changed. So do all where
    /// another machine has written meanwhile: the lobby asks which progress is to stay.
    /// </summary>
    /// <param name="callbackProgress">Hears the share that is done.</param>
    public async Task SaveToNetAll(bool force = false, bool ignoreAutoSave = false, Action<float>? callbackProgress = null)
    {
        if (!force && !(ServerConfig.IsConnectNetworkAndLogin && (ignoreAutoSave || GameSettings.Data.IsAutoSaveOn)))
        {
            callbackProgress?.Invoke(1f);
            return;
        }

        using var hold = new WaitingScreenHold(GameSystem, this);
        if (!force && await Profile.UpdateNetData() && !Profile.IsCloudOurs)
        {
            callbackProgress?.Invoke(1f);
            return;
        }

        var total = (float)(UserDataControllers.Count + InventorySystem.TotalContentCount);
        for (var i = 0; i < UserDataControllers.Count; i++)
        {
            // The profile always: it tells other machines who wrote last.
            await UserDataControllers[i].SaveToNet(force || UserDataControllers[i] == Profile);
            callbackProgress?.Invoke((i + 1) / total);
        }
        var first = UserDataControllers.Count / total;
        await InventorySystem.SaveToNetAll(force, share => callbackProgress?.Invoke(first + ((1f - first) * share)));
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

    private Dictionary<string, BaseUserData> CollectRecords()
        => UploadedControllers.Select(controller => controller.GetUserDataFromServer()).ToDictionary();

    private async Task TakeAccount(Dictionary<string, string> account)
    {
        var downloaded = new Dictionary<string, string>();
        foreach (var controller in UploadedControllers)
        {
            if (!account.TryGetValue(controller.GetPath(), out var json))
                continue;
            controller.Validate(json);
            downloaded.Add(controller.GetPath(), json);
        }

        var before = LocalHandler.GetTexts(AllControllers.SelectMany(GetKeys).Concat(PlainKeys));
        var after = LocalHandler.GetTexts(AllControllers.Where(Stays).Select(one => one.GetPath()));
        foreach (var (path, json) in downloaded)
            after[path] = json;

        try
        {
            // All at once: controllers wait for the cloud while they start, and a game that ends then must find a whole account.
            LocalHandler.ReplaceAll(after);
            foreach (var controller in AllControllers)
                await controller.SetUserDataFromServer(downloaded.GetValueOrDefault(controller.GetPath(), ""));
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

    private static string[] GetKeys(IUserDataController controller) =>
    [
        controller.GetPath(),
        controller.GetPath() + LocalUserDataHandler.GoodCopySuffix,
        controller.GetPath() + LocalUserDataHandler.UnreadableSuffix,
        GetChangedKey(controller),
    ];
}
