namespace Bootstrap;

public enum Environment
{
    DEV = 0,
    PROD = 1,
}

/// <summary>Where in the cloud everything lies, and whether it can be reached.</summary>
public static class ServerConfig
{
    public static string DatabaseKey => PlayerServices.CloudAddress;

    public static Environment Environment => Environment.PROD;

    public static bool IsConnectNetwork => PlayerServices.Cloud.IsReachable;

    public static bool IsConnectLogin => Bootstrapper.Login.LoginSuccess;

    /// <summary>Whoever reads or writes records in the cloud asks this first. Then there is a signed-in user.</summary>
    public static bool IsConnectNetworkAndLogin
        => IsConnectLogin && IsConnectNetwork && Bootstrapper.Login.AuthInstance.CurrentUser != null;

    public static CloudNode GetDB(Environment? serverType = null) => new(PlayerServices.Cloud, (serverType ?? Environment).ToString());

    /// <summary>A player's account: a child for each record.</summary>
    public static CloudNode GetUsersDB(string userId, Environment? serverType = null) => GetDB(serverType).Child("Users").Child(userId);

    /// <summary>One report for each player and version.</summary>
    public static CloudNode GetReportDB(string userId, Environment? serverType = null)
        => GetDB(serverType).Child("Report").Child(Application.Version.Replace('.', '_')).Child(userId);

    public static CloudNode GetCouponDB(Environment? serverType = null) => GetDB(serverType).Child("Coupon");

    public static CloudNode GetAdminDataDB(Environment? serverType = null) => GetDB(serverType).Child("AdminData");

    public static CloudNode GetSettingsDB(Environment? serverType = null) => GetDB(serverType).Child("Settings");
}
