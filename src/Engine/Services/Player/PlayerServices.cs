namespace Quarnel.Engine;

/// <summary>What stands behind the player's data: made for the data folder when it is first asked for.</summary>
public static class PlayerServices
{
    private const string AccountNode = "Account";

    /// <summary>A folder is one player's. Were his records kept under an id that lies there too, a machine that it hasn't reached would miss them.</summary>
    private const string RecordsId = "Player";

    private static string? _folder;
    private static Preferences? _preferences;
    private static ICloud? _cloud;
    private static Identity? _identity;
    private static IAccounts? _accounts;
    private static IRewardedAds? _ads;

    public static Preferences Preferences => _preferences ??= new Preferences(Path.Combine(Folder, "player.db"));

    /// <summary>Whether what the player does is lost when he quits. Where nothing was asked for yet, nothing is.</summary>
    public static bool IsLosingData => _preferences is { CanSave: false };

    public static ICloud Cloud
    {
        get => _cloud ??= Application.CloudFolder is { Length: > 0 } shared
            ? new FolderCloud(shared, isShared: true)
            : new FolderCloud(Path.Combine(Folder, "Cloud"));
        set => _cloud = value;
    }

    public static Identity Identity => _identity ??= LoadIdentity();

    public static IAccounts Accounts
    {
        get => _accounts ??= new LocalAccounts(Identity, RecordsId);
        set => _accounts = value;
    }

    public static IRewardedAds Ads
    {
        get => _ads ??= new SponsorBroadcasts();
        set => _ads = value;
    }

    private static string Folder => _folder ??= Application.DataFolder;

    /// <summary>Goes over to the player's data in another folder.</summary>
    public static void Open(string folder)
    {
        _preferences?.Dispose();
        (_folder, _preferences, _cloud, _identity, _accounts, _ads) = (folder, null, null, null, null, null);
    }

    /// <summary>A new machine takes over its player's id from the folder, if it lies there yet; the first one puts it there.</summary>
    private static Identity LoadIdentity()
    {
        var isReachable = Cloud.IsReachable;
        string? known = null;
        try
        {
            if (isReachable && Cloud.Read(AccountNode).GetAwaiter().GetResult()?.Trim('"') is { } account && Guid.TryParse(account, out _))
                known = account;
        }
        catch (IOException)
        {
            isReachable = false; // an account that can't be read must not be replaced
        }
        var identity = Identity.Load(Path.Combine(Folder, "identity.json"), known);
        if (isReachable && known == null)
            Cloud.Write(AccountNode, $"\"{identity.AccountId}\"").Forget();
        return identity;
    }
}
