using System.Text.Json.Nodes;
using Bootstrap;

namespace UserData;

/// <summary>The account in the cloud, of the user who was signed in when it was started.</summary>
public sealed class NetUserDataHandler : IUserDataHandler
{
    private static readonly OldAccountNames OldNames = new(
        [
            "GameSettings", "ProfileUserData", "TutorialUserData", "ReadyEnterInGameData", "AdsLimitUserData", "DefenseWorldUserData",
            "RiftInfiltrationUserData", "RaidUserData", "LabUserData", "WorkshopUserData", "MatForgeUserData", "TroopUserData", "RcrUserData",
            "StrategicTargetUserData", "ShopUserData", "ColonyUserData", "ArchiveUserData", "ObservedData", "PowerEventData",
            "TriggerPackageUserData", "InventoryCurrencyUserData", "InventoryWeaponUserData", "InventoryRcrTacticalWeaponUserData",
            "InventoryRcrBaseWeaponUserData", "InventoryChipBrainUserData", "InventoryChipOrganUserData", "InventoryChipNeuroUserData",
            "InventoryChipBodyUserData", "InventoryMatSolaMetallumUserData", "InventoryMatVoidpteraUserData", "InventoryUnlockUserData",
        ],
        nameof(ProfileUserData), nameof(ProfileUserData.DeviceUniqueIdentifier), nameof(BaseUserData.LastUpdateTime), nameof(BaseUserData.LastNetSaveTime));

    private CloudUser? _userCache;
    private CloudNode? _userDatabase;
    private CloudNode? _reportDatabase;

    /// <summary>False while the cloud hasn't been reached.</summary>
    public override bool IsActive => _userDatabase != null;

    public CloudNode? ReportDatabase => _reportDatabase;

    public override Task Initialize()
    {
        if (ServerConfig.IsConnectNetworkAndLogin)
        {
            _userCache = Bootstrapper.Login.AuthInstance.CurrentUser!;
            _userDatabase = ServerConfig.GetUsersDB(_userCache.UserId);
            _reportDatabase = ServerConfig.GetReportDB(_userCache.UserId);
        }
        return Task.CompletedTask;
    }

    /// <inheritdoc cref="ICloud.FindNews"/>
    public Task<string?> FindNews() => _userDatabase!.Value.FindNews(OldNames);

    public override async Task<T?> Load<T>() where T : class
        => _userDatabase is { } node && await node.Child(GetPath<T>()).Read() is { Length: > 0 } json ? GetDataFromJson<T>(json) : null;

    /// <summary>For a record that makes sense by itself: the others stay as they are.</summary>
    public override async Task<bool> Save<T>(T record)
    {
        await _userDatabase!.Value.Child(GetPath<T>()).Write(GetDataToJson(record));
        return true;
    }

    /// <summary>The records' texts by their keys; null when there are none.</summary>
    public async Task<Dictionary<string, string>?> LoadAll()
        => _userDatabase is { } node && await node.Read() is { Length: > 0 } json && JsonNode.Parse(json) is JsonObject { Count: > 0 } account
            ? account.Where(static it => it.Value != null).ToDictionary(static it => it.Key, static it => it.Value!.ToJsonString()) : null;

    /// <summary>Replaces the account in one write.</summary>
    public async Task<bool> SaveAll(IReadOnlyDictionary<string, BaseUserData> records)
    {
        try
        {
            await _userDatabase!.Value.Write(ToJson(records));
            return true;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            EventLog.SendEvent("savemultiple_Failed_" + failure.Message);
            return false;
        }
    }

    /// <inheritdoc cref="ICloud.GoOver"/>
    public Task GoOver(IReadOnlyDictionary<string, BaseUserData>? ours, Func<string, Task> goOver)
        => _userDatabase!.Value.GoOver(ours == null ? null : ToJson(ours), goOver);

    /// <summary>Replaces the user's last report from this version. It never fails: it is called when something else has.</summary>
    public async Task Report(ReportMetaData meta)
    {
        try
        {
            if (await FindReportDatabase() is { } node)
                await node.Write(GetDataToJson(meta));
        }
        catch (Exception failure)
        {
            EventLog.SendEvent("Report_Failed_" + failure.Message);
        }
    }

    /// <summary>Tries once more to reach the cloud when it wasn't there at the start.</summary>
    public async Task<CloudNode?> FindReportDatabase()
    {
        if (_reportDatabase == null)
            await Initialize();
        if (_reportDatabase == null)
            EventLog.SendEvent("reportdatabase_is_null");
        return _reportDatabase;
    }

    /// <summary>As objects, or only what all records have in common would be written.</summary>
    private static string ToJson(IReadOnlyDictionary<string, BaseUserData> records)
        => SerializeHelper.ToJson(records.ToDictionary(static it => it.Key, static it => (object)it.Value));
}
