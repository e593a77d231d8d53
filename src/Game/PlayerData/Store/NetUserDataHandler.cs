using System.Text.Json.Nodes;
using Bootstrap;

namespace UserData;

/// <summary>The records in the cloud, below the node of the user who was signed in when it was started.</summary>
public sealed class NetUserDataHandler : IUserDataHandler
{
    private CloudUser? _userCache;
    private CloudNode? _userDatabase;
    private CloudNode? _reportDatabase;

    public override bool IsActive => _userDatabase != null;

    public CloudNode? ReportDatabase => _reportDatabase;

    private CloudNode UserDatabase => _userDatabase ?? throw new InvalidOperationException("The cloud wasn't there at the start");

    public override Task Initialize()
    {
        if (ServerConfig.IsConnectNetworkAndLogin)
        {
            _userCache = Bootstrapper.Login.AuthInstance.CurrentUser!;
            _userDatabase = ServerConfig.GetUsersDB(_userCache.RecordsId);
            _reportDatabase = ServerConfig.GetReportDB(_userCache.UserId);
        }
        return Task.CompletedTask;
    }

    public override async Task<T?> Load<T>() where T : class
        => await Read(_userDatabase?.Child(GetPath<T>()), GetPath<T>()) is { } json ? GetDataFromJson<T>(json) : null;

    public override async Task<bool> Save<T>(T record)
    {
        await UserDatabase.Child(GetPath<T>()).Write(GetDataToJson(record));
        return true;
    }

    /// <summary>Replaces all that the cloud holds of the user, in one write.</summary>
    public async Task<bool> SaveAll(IReadOnlyDictionary<string, BaseUserData> records)
    {
        try
        {
            // As objects, or only what all records have in common would be written.
            await UserDatabase.Write(GetDataToJson(records.ToDictionary(entry => entry.Key, entry => (object)entry.Value)));
            return true;
        }
        catch (Exception failure)
        {
            EventLog.SendEvent("savemultiple_Failed_" + failure.Message);
            return false;
        }
    }

    /// <summary>Each record's text by its key; null when the cloud holds nothing of the user.</summary>
    public async Task<Dictionary<string, string>?> LoadAll()
    {
        if (await Read(_userDatabase, "All records") is not { } json || JsonNode.Parse(json)?.AsObject() is not { Count: > 0 } members)
            return null;
        return members.ToDictionary(member => member.Key, member => member.Value?.ToJsonString() ?? "null");
    }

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

    private static async Task<string?> Read(CloudNode? place, string name)
    {
        if (place is not { } node)
            return null;
        var json = await node.Read();

        // Not the text: it holds the ids of the player and his machine, and logs are sent around.
        Log.Info($"{name} from the cloud: {json?.Length ?? 0} letters");
        return string.IsNullOrEmpty(json) ? null : json;
    }
}
