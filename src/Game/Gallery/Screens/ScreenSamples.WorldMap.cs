/*
 * Shows the world map, region, reconnect, team and clear reward views on the player's defense
 * records. The overloads write the wanted state into those records first, since the views or their
 * arguments are then built from them. World is a shortcut to the defense part of the records and
 * is looked up anew at each use.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Gallery;

internal static partial class ScreenSamples
{
    private static DefenseWorldUserDataController World => GameSystem.Instance.UserData.DefenseWorld;

    /// <summary>Some way into its world: a region won, a slot at rest.</summary>
    private static Task Show(WorldView view)
    {
        VisibleWorld.Current.Grounds[0].Enabled = false; // the stage's own
        // The world's number is the last character of the object's name: '2' - '0' gives 2. The
        // name must therefore end in a digit.
        World.SetDefenseWorldId(view.Object.Name[^1] - '0');
        GameSystem.Instance.UserData.Raid.SetClearRegionIndex(1);
        GameSystem.Instance.UserData.Raid.SetClearRegionIndex(3);
        World.GetIndexToHotSpotUserData(2).RegionIndex = 6;
        World.SetHotSpotLock(3);
        return view.Show(World.GetHotSpotUserData());
    }

    private static Task Show(PopupRegionSelection view) => view.Show(PopupRegionSelection.Argument.Of(World, 0, [0]));

    private static Task Show(PopupRefreshConflictZone view)
    {
        World.SetHotSpotLock(3);
        // The range leaves out the first hot spot.
        return view.Show(World.GetHotSpotUserData()[1..]);
    }

    private static Task Show(PopupReconnect view)
    {
        // Saved before the argument is made, because the argument is given only the user data and
        // the mode.
        GameSystem.Instance.UserData.DefenseModeSetting.Save(new DefenseModeSettings { ModeTableId = 1, RegionIndex = 2, Stage = 3 });
        return view.Show(new PopupReconnect.Arg(GameSystem.Instance.UserData, ModeType.Defense));
    }

    private static Task Show(TeamSelectPageView view)
    {
        var records = GameSystem.Instance.UserData;
        // HasTroop keeps owned troops from being added a second time.
        foreach (var troop in Table.Actors.Items.Where(row => row.isPlayable && !records.Troops.HasTroop(row.Id)))
            records.Troops.AddTroop(troop.Id);
        records.ReadyEnterInGame.SetInGameIndex(0);
        // The controller drives the view; its callback, whatever it is passed, abandons the view.
        new TeamSelectController(ModeType.Defense, new CharacterMaker(), view, records.ReadyEnterInGame)
            .Show(3, _ => view.Abandon().Forget());
        return Task.CompletedTask;
    }

    private static Task Show(ClearRewardView view) =>
        view.Show([.. World.GetIndexToInGameInfo(1).RewardTableData.GetRandomRewardItem(100f, 0f, true)]);
}
