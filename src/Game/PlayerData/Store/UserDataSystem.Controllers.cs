using UserData;

namespace InGame.System;

public partial class UserDataSystem
{
    public GameSettingsDataController GameSettings { get; } = new();

    public ProfileUserDataController Profile { get; } = new();

    public AdsLimitUserDataController AdsLimit { get; } = new();

    public RedDotUserDataController RedDot { get; } = new();

    public WorkshopDataController Workshop { get; } = new();

    public TroopsUserDataController Troops { get; set; } = new();

    public RcrUserDataController Rcr { get; } = new();

    /// <summary>What has fallen due since the lobby was last open, one popup after the other.</summary>
    public async Task CheckEnterLobby()
    {
        InventorySystem.Currency.Check();
        await Profile.CheckLevel();
    }

    /// <summary>A controller may count on those before it.</summary>
    private IUserDataController[] ListControllers() =>
    [
        GameSettings,
        Profile,
        AdsLimit,
        RedDot,
        Workshop,
        Rcr,
    ];
}
