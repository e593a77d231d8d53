/*
 * Takes down the region, the squad and whether the region was already won. Visit calls Current
 * before the fight, because IsRoutine comes from records that the battle itself can change.
 */
namespace Quarnel.Playtest;

/// <summary>A battle as it stood at its beginning.</summary>
/// <param name="Region">none in the rift</param>
/// <param name="IsRoutine">He has won there before.</param>
public sealed record Outing(InGameInfo? Region, bool IsRoutine, string Squad)
{
    public static Outing Current()
    {
        var (game, records) = (GameSystem.Instance, GameSystem.Instance.UserData);
        if (game.InGameModeBase is not InGameModeDefense mode)
            return new Outing(null, IsRoutine: false, "");
        var saved = records.DefenseModeSetting.CopyData;
        var region = Table.DefenseWorlds.ItemMap[saved.ModeTableId].InGameInfo[saved.RegionIndex];
        // A level of 0 prints as 1. A troop without data prints only its name and a space, since
        // null + 1 stays null.
        var squad = mode.SubUnits.Select(troop => $"{troop.Info.TableData.NameKey} {records.Troops.GetTroopData(troop.DataId)?.Level + 1}");
        return new Outing(region, Standing.IsWon(region), string.Join(", ", squad));
    }

    public override string ToString() => Region is { } region ? $"{region.WorldDataKey}{(IsRoutine ? " again" : "")} ({Squad})" : "rift";
}
