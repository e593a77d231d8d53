using System.Text.Json.Nodes;
using Bootstrap;

namespace UserData;

/// <summary>The account in the cloud, of the user who was signed in when it was started. It goes there whole, never a record alone.</summary>
public sealed class NetUserDataHandler : IUserDataHandler
{
    private CloudUser? _userCache;
    private CloudNode? _reportDatabase;

    /// <summary>Null while the cloud hasn't been reached.</summary>
    public CloudShelf? Shelf { get; private set; }

    public override bool IsActive => Shelf != null;

    public CloudNode? ReportDatabase => _reportDatabase;

    public override Task Initialize()
    {
        if (ServerConfig.IsConnectNetworkAndLogin)
        {
            _userCache = Bootstrapper.Login.AuthInstance.CurrentUser!;
            Shelf = new CloudShelf(ServerConfig.GetUsersDB(_userCache.RecordsId));
            _reportDatabase = ServerConfig.GetReportDB(_userCache.UserId);
        }
        return Task.CompletedTask;
    }

    /// <summary>As the cloud held it at the last look.</summary>
    public override Task<T?> Load<T>() where T : class
        => Task.FromResult(Shelf?.Latest?.Records[GetPath<T>()] is { } record ? GetDataFromJson<T>(record.ToJsonString()) : null);

    /// <summary>Adds a save to the cloud, in one write.</summary>
    public async Task<bool> SaveAll(IReadOnlyDictionary<string, BaseUserData> records)
    {
        try
        {
            await Shelf!.Add(ToJson(records));
            return true;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            EventLog.SendEvent("savemultiple_Failed_" + failure.Message);
            return false;
        }
    }

    /// <summary>Keeps there what the player gives up for the cloud's progress.</summary>
    public Task PutAside(IReadOnlyDictionary<string, BaseUserData> records)
        => Shelf!.PutAside(CloudSave.Make(CloudPast.Read(), ToJson(records), Utility.GetTime()));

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
    private JsonObject ToJson(IReadOnlyDictionary<string, BaseUserData> records)
        => JsonNode.Parse(SerializeHelper.ToJson(records.ToDictionary(static it => it.Key, static it => (object)it.Value)))!.AsObject();
}
