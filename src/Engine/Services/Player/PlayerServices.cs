namespace Quarnel.Engine;

/// <summary>What stands behind the player's data: made for the data folder when it is first asked for.</summary>
public static class PlayerServices
{
    private const string AccountNode = "Account";

    private static string? _folder;
    private static Preferences? _preferences;
    private static ICloud? _cloud;
    private static Identity? _identity;
    private static IAccounts? _accounts;
    private static IRewardedAds? _ads;

    public static Preferences Preferences => _preferences ??= new Preferences(Path.Combine(Folder, "player.db"));

    /// <summary>Whether what the player does is lost when he quits. Where nothing was asked for yet, nothing is.</summary>
    public static bool IsLosingData => _preferences is { CanSave: false };

    /// <summary>The folder that stands for the cloud.</summary>
    public static string CloudAddress => Application.HasSharedCloud ? Application.CloudFolder! : Path.Combine(Folder, "Cloud");

    public static ICloud Cloud
    {
        get => _cloud ??= new FolderCloud(new JsonFolder(CloudAddress, Application.HasSharedCloud));
        set => _cloud = value;
    }

    public static Identity Identity => _identity ??= LoadIdentity();

    public static IAccounts Accounts
    {
        get => _accounts ??= new LocalAccounts(Identity);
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
