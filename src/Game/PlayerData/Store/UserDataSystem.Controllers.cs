/*
 * Creates the controllers of the player's records, lists them for the rest of the system and runs
 * the checks due on entering the lobby. The instances are made once with the system, and a
 * repeated initialization starts the same ones again. ListControllers gives the order in which
 * they are initialized, checked and refreshed; a controller that is declared here but left out of
 * that list gets none of this.
 */
using UserData;

namespace InGame.System;

public partial class UserDataSystem
{
    public GameSettingsDataController GameSettings { get; } = new();

    public ProfileUserDataController Profile { get; } = new();

    public TutorialUserDataController Tutorial { get; } = new();

    public ReadyEnterInGameDataController ReadyEnterInGame { get; } = new();

    public DefenseModeSettingsDataController DefenseModeSetting { get; } = new();

    public RiftModeSettingDataController RiftModeSetting { get; } = new();

    public AdsLimitUserDataController AdsLimit { get; } = new();

    public RedDotUserDataController RedDot { get; } = new();

    public UserGuideDataController UserGuide { get; } = new();

    public DefenseWorldUserDataController DefenseWorld { get; } = new();

    public RiftInfiltrationUserDataController RiftInfiltration { get; } = new();

    public RaidUserDataController Raid { get; } = new();

    public LabUserDataController Lab { get; } = new();

    public WorkshopDataController Workshop { get; } = new();

    public MatForgeDataController MatForge { get; } = new();

    public TroopsUserDataController Troops { get; } = new();

    public RcrUserDataController Rcr { get; } = new();

    public StrategicTargetUserDataController StrategicTarget { get; } = new();

    public ShopUserDataController Shop { get; } = new();

    public ColonyUserDataController Colony { get; } = new();

    public ArchiveUserDataController Archive { get; } = new();

    public ObservedDataController Observed { get; } = new();

    public PowerEventDataController PowerEvent { get; } = new();

    public TriggerPackageUserDataController TriggerPackage { get; } = new();

    /// <summary>What has fallen due since the lobby was last open, one popup after the other.</summary>
    public async Task CheckEnterLobby()
    {
        InventorySystem.Currency.Check();
        // Read once, before the first popup: asked again later, the current scene could be the
        // next one, whose token isn't cancelled. Without a scene the default token never cancels,
        // so all checks run.
        var sceneEnd = GameSystem.GetCurrentScene()?.CTSOnExit?.Token ?? default;
        // Methods, not started tasks: each check begins only when the loop calls it, after the one
        // before has ended.
        Func<Task>[] checks =
        [
            DefenseWorld.CheckWorkShop, Profile.CheckLevel, Colony.CheckUnlock, Archive.CheckUnlock,
            StrategicTarget.CheckStrategicTargetReward, TriggerPackage.CheckPackageAll, RiftInfiltration.CheckUnlcok,
        ];
        foreach (var check in checks)
        {
            await check();
            // Looked at after each check, so one under way is finished: if the scene ends during
            // Colony.CheckUnlock, Archive.CheckUnlock doesn't start, and the tutorial check is
            // skipped too.
            if (sceneEnd.IsCancellationRequested)
                return; // the rest is told in the next lobby, not given unseen
        }

        Tutorial.CheckLobbyTutorial();
    }

    /// <summary>A controller may count on those before it.</summary>
    private IUserDataController[] ListControllers() =>
    [
        GameSettings, Profile, Tutorial, ReadyEnterInGame, DefenseModeSetting, RiftModeSetting, AdsLimit, RedDot, UserGuide,
        DefenseWorld, RiftInfiltration, Raid, Lab, Workshop, MatForge, Troops, Rcr, StrategicTarget, Shop, Colony, Archive,
        Observed, PowerEvent, TriggerPackage,
    ];
}
