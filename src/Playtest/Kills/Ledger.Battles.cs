/*
 * Compares the records before a frame with those after it, reads from them which step a battle has
 * taken, and complains where price, state and pay don't agree. BalanceBattles sends each run by
 * its old and new state to Open, GoOn or End, and passes the resulting moment on through Happened.
 * GoOn leaves a description of the squad in the preferences, where the next life of the program
 * finds it. CheckBeginning holds a resumed battle against that text and against the saved run.
 */
using UserData;

namespace Quarnel.Playtest;

// A battle is bought once, goes on where it was saved, and pays once, in the frame that ends it.
public sealed partial class Ledger
{
    private const string SquadKey = "Ledger.Squad";

    /// <summary>What a battle gives anew each time that it is set up. Modules give bonuses that come and go.</summary>
    private static readonly string[] LastingSources =
    [
        nameof(StageRewardComponent), nameof(UpgradeChipSystem), UpgradeChipSystem.CyberWareStatsKey, InGameModeStage.LabStats,
        InGameModeBase.AbilityStats,
    ];

    private InGameModeStage? _lastBattle;

    /// <summary>
    /// Null outside a battle's scene, even if the game still holds a mode, and null for a mode
    /// without stages.
    /// </summary>
    private static InGameModeStage? Battle => Game.GetCurrentScene() is IInGameScene ? Game.InGameModeBase as InGameModeStage : null;

    /// <summary>
    /// Troops and stats are sorted, so that the order in which the game holds them can't make equal
    /// squads differ. The stage is part of the text, so resuming at another one shows as well.
    /// </summary>
    private static string DescribeSquad(InGameModeStage battle) => $"stage {battle.CurrentStageNum}: " + string.Join("; ",
        from troop in battle.SubUnits
        orderby troop.DataId
        let stats = troop.Info.ExternalStatGroup.StatContainerMap.Where(static it => LastingSources.Contains(it.Key))
        select $"{troop.DataId} {string.Join(", ", stats.SelectMany(static it => DescribeStats(it.Value)).Order())}");

    /// <summary>
    /// A stat of zero reads like a missing one, and one decimal hides small differences: 1.26 and
    /// 1.3 are both 1.3.
    /// </summary>
    private static IEnumerable<string> DescribeStats(StatContainer<ExternalStatType> stats) =>
        from stat in Enum.GetValues<ExternalStatType>()
        where stat >= 0 && stats.GetValueOrDefault(stat) != 0f
        select $"{stat} {stats.GetValueOrDefault(stat):0.#}";

    /// <summary>Modules count in the values as they begin, and a revival mends the rover.</summary>
    private static string DescribeGains(BaseModePlayerState player)
    {
        var copy = player.Copy<BaseModePlayerState>();
        // Both sides of a comparison pass through here, so states that differ only in these two
        // values give the same text.
        copy.SaveValueContainer = new();
        (copy as DefenseModePlayerState)?.Rcr.HpRatio = 1f;
        return SerializeHelper.ToJson<object>(copy);
    }

    private static ModeSettings GetRun(Books books, ModeType mode) =>
        mode == ModeType.Rift ? books.Get<RiftInfiltrationModeSettings>() : books.Get<DefenseModeSettings>();

    private static int GetPrice(ModeSettings run) =>
        run is DefenseModeSettings defense ? defense.TableData.InGameInfo[defense.RegionIndex].TotalCostCount : 1;

    /// <summary>While a revival is offered the battle counts as over, but hasn't paid yet.</summary>
    private static bool IsPayOwed(ModeSettings run) => run is DefenseModeSettings { UnpaidProgress: not null };

    /// <returns>whether the frame was a battle's</returns>
    private bool BalanceBattles(Books before, Dictionary<Table.Items, int> turnover, bool hasWon, bool isMerged)
    {
        // The rift is balanced only in a frame in which the defense brings no moment.
        var moment = BalanceRun(ModeType.Defense, Currency.Power) ?? BalanceRun(ModeType.Rift, Currency.RiftInfiltration);
        // A win must fall into the frame that closes the run. Were the run still saved as open, a
        // game killed now would resume it and could win again.
        if (hasWon && !isMerged && Battle != null && moment != Moment.Result)
            Complain($"Can be won twice, for it doesn't end the battle: {Describe(turnover)}");
        if (moment != null)
            Happened?.Invoke(moment.Value);
        return moment != null || Battle != null;

        Moment? BalanceRun(ModeType mode, Currency price)
        {
            var (old, run) = (GetRun(before, mode), GetRun(_books, mode));
            var (wasOpen, isOpen) = (old.State == ModeState.Playing, run.State == ModeState.Playing);
            // Turnover is negative for what is spent: from 30 to 25 it is -5, so 5 were paid. A
            // gain makes this negative and passes the checks below.
            var paid = -turnover.GetValueOrDefault(Table.Items.GetItem(price)!);
            if (paid > 0 && !wasOpen && isOpen && !IsRightPrice(price, paid, GetPrice(run)))
                Complain($"Paid {paid} {price} in place of {GetPrice(run)} for a battle");
            // A price must open a run in its own frame or come with a win.
            if (paid > 0 && !hasWon && (wasOpen || !isOpen)) // a raid pays at once
                Complain($"Paid, and no battle begins: {Describe(turnover)}");
            // A defense that is lost with its pay open gives Defeat first. Later it either opens
            // again, as a revival, or stays closed while the debt goes, which is its End. The arm
            // with the condition must stand before the plain one, or Defeat would count as the
            // Result. A rift run never owes, so it ends at once.
            return (wasOpen, isOpen) switch
            {
                (false, true) => Open(old, run, isPaid: paid > 0, turnover),
                (true, true) => GoOn(before, old, run),
                (true, false) when IsPayOwed(run) => Moment.Defeat,
                (true, false) => End(before, run, hasWon),
                (false, false) when IsPayOwed(old) && !IsPayOwed(run) => End(before, run, hasWon),
                _ => null,
            };
        }
    }

    private Moment Open(ModeSettings old, ModeSettings run, bool isPaid, Dictionary<Table.Items, int> turnover)
    {
        // The debt alone isn't enough: the count of revivals must have risen too, say from 0 to 1.
        // Otherwise it is a new battle begun over an unpaid one.
        var isRevived = IsPayOwed(old) && run.BaseMyPlayerState.Ads.RevivalCount > old.BaseMyPlayerState.Ads.RevivalCount;
        if (isRevived)
        {
            var paid = -turnover.GetValueOrDefault(Table.Items.ItemMap[Table.Config.GetIntData("RevivalCostItemId")]);
            if (paid != 0 && paid != Table.Config.GetIntData("RevivalCostCount")) // a broadcast gives it for nothing
                Complain($"Not the price of a revival: {Describe(turnover)}");
            // Leaves before the squad is deleted, for a revived battle is still the same one.
            return Moment.Revival;
        }
        if (IsPayOwed(old))
            Complain("A battle begins before the last one has paid");
        // Until that tutorial is cleared, a battle may begin without a price.
        if (!isPaid && Game.UserData.Tutorial.IsClearedTutorial(TutorialType.TutorialInGameAll))
            Complain("A battle begins that nobody has paid for");
        // Else a new battle, once resumed, could be measured against the squad of an earlier one.
        PlayerServices.Preferences.Delete(SquadKey);
        return Moment.Entering;
    }

    private Moment? GoOn(Books before, ModeSettings old, ModeSettings run)
    {
        // Within one stage of the rift only a spin is looked for, and fewer stones tell it: 3 to 2
        // is a spin, 2 to 3 is none.
        if (old is RiftInfiltrationModeSettings rift && run is RiftInfiltrationModeSettings { Stage: var stage } next && stage == rift.Stage)
            return next.RiftStoneCount < rift.RiftStoneCount ? Spin(before, rift, next) : null;
        if (run.Stage < old.Stage)
            Complain($"The saved battle goes back from stage {old.Stage} to {run.Stage}");
        if (run.Stage <= old.Stage)
            return null;
        // Written in the frame in which the saved stage rises, so that text and record belong
        // together. It needs a battle in the scene, and replaces the text of the stage before.
        PlayerServices.Preferences.SetString(SquadKey, DescribeSquad(Battle!));
        return Moment.NextStage;
    }

    private Moment Spin(Books before, RiftInfiltrationModeSettings old, RiftInfiltrationModeSettings run)
    {
        // The count rises as a jackpot is used. If it goes from 0 to 1 the number of things won
        // must change as well; by how much isn't checked.
        if (CountJackpots(_books) > CountJackpots(before) && CountWinnings(run) == CountWinnings(old))
            Complain("A jackpot is used up without its prize");
        return Moment.Spin;

        static int CountJackpots(Books books) => books.Get<RiftInfiltrationUserData>().RiftInfiltrationDataList.Sum(static it => it.JackpotCount);

        static int CountWinnings(RiftInfiltrationModeSettings run) => run.ExcavationItemList.Sum(static won => won.Count);
    }

    /// <summary>
    /// Closing the run changes its own record, so a single changed record means that no other has
    /// taken in any pay. Goods don't show in that count, which is why a win is let through first.
    /// </summary>
    private Moment End(Books before, ModeSettings run, bool hasWon)
    {
        // Who leaves the rift before its first wave is owed nothing.
        if (!hasWon && _books.GetProgressSince(before).Count == 1 && run is not RiftInfiltrationModeSettings { TotalWave: 0 })
            Complain("A battle ends without its pay");
        return Moment.Result;
    }

    /// <summary>One that goes on must have all that it had, and nothing twice.</summary>
    private void CheckBeginning(InGameModeStage battle)
    {
        var run = GetRun(_books, battle.ModeType);
        // A battle taken up again in its first stage is known only by IsReconnect.
        if (run.Stage > 1 || run.IsReconnect)
            Happened?.Invoke(Moment.Resuming);
        // The squad is first described when stage 2 is reached, so before that there is nothing to
        // compare.
        if (run.Stage <= 1)
            return;
        // An empty text means that no squad was left, and only the gains are compared.
        var (squad, left) = (DescribeSquad(battle), PlayerServices.Preferences.GetString(SquadKey));
        if (left.Length > 0 && squad != left)
            Complain($"Resumed with {squad}\nbut left with {left}");
        var (gains, saved) = (DescribeGains(battle.MyPlayerState), DescribeGains(run.BaseMyPlayerState));
        if (gains != saved)
            Complain($"Resumed with {Contrast(gains, saved)}");
    }
}
