using CommonHelper;
using UserData;
using static Quarnel.ActorHelper;

namespace View.Lobby;

/// <summary>How the lobby writes the stats of troops and rover.</summary>
internal static class StatTexts
{
    public static Table.StringStatMaker MakerOf(ActorStatType stat) => Table.StringStat.StatStringMakerMap[Table.StringStat.GetKey(stat)];

    public static string IconOf(ActorStatType stat) => stat switch
    {
        ActorStatType.ATKDamage => "icon_stat_attack",
        ActorStatType.ATKSpeed => "icon_stat_attackspeed",
        ActorStatType.RcrMaxHp => "icon_stat_maxhp",
        ActorStatType.MaxLevel => "icon_ui_level",
        _ => "icon_stat_" + stat.ToString().ToLowerInvariant(),
    };

    public static List<CyberWareInfo> CyberWaresOf(TroopData troop) => troop.CyberWareDataList.ConvertAll(part => new CyberWareInfo(part));

    /// <summary>With its cyberware and the chips in it.</summary>
    /// <param name="addLevel">So many levels further.</param>
    public static StatContainer<ActorStatType> StatsOf(TroopData troop, int addLevel = 0) =>
        ViewStatCalculator.CalcActorStatContainer(troop with { Level = troop.Level + addLevel }, CyberWaresOf(troop));

    /// <inheritdoc cref="StatsOf(TroopData, int)"/>
    public static StatContainer<ActorStatType> StatsOf(UserData.Rcr rover, int addLevel = 0)
    {
        var copy = rover.Copy();
        copy.Level += addLevel;
        return ViewStatCalculator.GetActorStatContainer(copy);
    }

    public static StatChange Compare(ActorStatType stat, StatContainer<ActorStatType> current, StatContainer<ActorStatType> next)
    {
        var maker = MakerOf(stat);
        var stored = stat == ActorStatType.RcrMaxHp ? ActorStatType.MaxHp : stat; // only its name is the rover's own
        return new StatChange(IconOf(stat), maker.Name, Write(current), Write(next));

        string Write(StatContainer<ActorStatType> stats) => maker.GetStatString(stats.GetValueOrDefault(stored), true, true);
    }

    public static string Arrow(string current, string next) =>
        current == next ? current : string.Format(StringHelper.ValueToNextValueKey, current, next);

    /// <param name="level">From 0, as it is stored.</param>
    public static string LevelText(int level, int addLevel = 0) =>
        addLevel == 0 ? $"lv.{level + 1}" : string.Format(StringHelper.LevelToNextLevelKey, level + 1, level + 1 + addLevel);
}

/// <summary>One stat before and after a step, ready to be shown.</summary>
public readonly record struct StatChange(string Icon, string Name, string Old, string New)
{
    public CommonStatView.Argument ToRow(bool hideLine = false) => new(Name, StatTexts.Arrow(Old, New), hideLine, Icon);
}
