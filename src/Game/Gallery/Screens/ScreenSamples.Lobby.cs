/*
 * Fills the lobby's views, in good part from the game's own user data. SampleTargets writes its
 * states into the shared StrategicTarget controller, and the changes stay there after the view is
 * shown. Overloads that depend on them therefore call it before, or while, building their
 * argument.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Gallery;

internal static partial class ScreenSamples
{
    /// <summary>One mission is collected, one waits for that, one is open.</summary>
    private static StrategicTargetUserDataController SampleTargets()
    {
        // This is the live controller, not a copy made here, so whatever reads the user data later
        // sees these missions too.
        var targets = GameSystem.Instance.UserData.StrategicTarget;
        // Missions 0 and 1 are both cleared, but only 0 is marked as received, which leaves 1
        // waiting. Mission 2 gets a count of 60 and no clearing.
        targets.ClearMission(0);
        targets.ClearMission(1);
        targets.GetMissionData(0)!.IsRewardReceived = true;
        targets.GetMissionData(2)!.CurrentCount = 60;
        return targets;
    }

    private static async Task Show(LobbyView view)
    {
        // The missions are set before Prepare and Open, so both run with them in place.
        SampleTargets();
        await view.Prepare();
        await view.Open();
    }

    /// <summary>
    /// A new profile object, so the stored profile keeps its name and level.
    /// </summary>
    private static Task Show(ProfileInfoView view) => view.Show(new ProfileUserData { Name = "Marauder-0742", Level = 11, Exp = 30 });

    private static void Show(IntroOverlay view) => view.Show("img_arrival1", LocalizationManager.L("world_1_name"));

    private static Task Show(PopupStrategicTarget view) => view.Show(SampleTargets().Data);

    /// <summary>With all targets met; the lobby's own page shows it before that.</summary>
    private static async Task Show(StrategicTargetPreView view)
    {
        // Takes the controller as it stands, without SampleTargets. RefreshAllClear comes after
        // Show has ended, so its state is the one that remains.
        await view.Show(GameSystem.Instance.UserData.StrategicTarget);
        view.RefreshAllClear();
    }

    private static Task Show(StrategicTargetView view) => view.Show(SampleTargets().Data);

    private static Task Show(StrategicTargetLockView view) => view.Show((true, 2, SampleTargets().GetClearRewardItemData()));

    /// <summary>
    /// Mission 1 is the one that is cleared with its reward still waiting.
    /// </summary>
    private static Task Show(StrategicTargetMissionView view)
        => view.Show(new StrategicTargetMissionView.Argument(new ItemData(1, 150), SampleTargets().GetMissionData(1)!));

    /// <summary>
    /// Mission 2 is the one under way, with its count at 60.
    /// </summary>
    private static Task Show(MissionDataView view) => view.Show(SampleTargets().GetMissionData(2)!);

    private static Task Show(CommonMissionView view) => view.Show(SampleTargets().GetMissionData(2)!);

    private static Task Show(ButtonLanguageView view) => view.Show(new ButtonLanguageView.Arg(LocalizationType.Thai, IsSelected: true));

    private static Task Show(PopupUnlocked view)
        => view.Show(new InventoryItem(Table.Items.GetItem(TroopItem.DronePilot)!.Id, 1, level: 0));

    private static Task Show(PopupBaseLevelUp view)
    {
        // Uses the highest level that any mutation row names as the key into the user levels: with
        // rows at 1, 4 and 9 it takes level 9. That level must exist there.
        var level = Table.LevelUser.ItemMap[Table.Mutation.Items.Max(static row => row.Level)];
        // Both gains come from that same level's row, so they agree with the level shown.
        InventoryItem[] gains =
            [new(Table.Items.GetItem(Currency.Power)!.Id, level.RewardPower, 0), new(level.RewardId, level.RewardCount, 0)];
        return view.Show(new PopupBaseLevelUp.Argument(level, gains));
    }

    private static Task Show(PopupConnectionLocalData view)
    {
        var (local, net) = (GameSystem.Instance.UserData.Profile.LocalData, GameSystem.Instance.UserData.Profile.LocalData);
        (net.DeviceName, net.Level, net.LastNetSaveTime) = ("laptop", 11, Utility.GetTime() - 90_000);
        return view.Show((new ProgressInfo(local, 3, Utility.GetTime()), new ProgressInfo(net, 14, net.LastNetSaveTime)));
    }

    private static async Task Show(PopupAccel view)
    {
        // Refresh waits until Show has ended, so the lock time is set on a view that is already
        // up.
        await view.Show();
        view.Refresh(new HotSpotData { LockUntilTime = Utility.AddTimeM(Utility.GetTime(), 45) });
    }
}
