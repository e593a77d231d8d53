/*
 * Lets a developer change a run by key, and logs odds and texts. OnUpdate turns the keys into
 * calls; the public methods that touch the run check IsTrial again, as they can be called without
 * a key. The static ones need no run: both spin counters hand CountSpins a test for the prize they
 * wait for, and it spins the roulette until that comes.
 */
namespace Scene;

/// <summary>Short cuts for developers. Those that touch the run do nothing unless a start option has opened it.</summary>
public partial class InGameRiftInfiltrationScene
{
    private bool IsTrial => GameSystem.Scene.IsTrial;

    /// <summary>
    /// Two thirds of one in n: 10 outcomes give 0.1 * 2 / 3, about 0.067. Zero or less throws.
    /// </summary>
    public static double CalculateModifiedTripleMatchProbability(int numberOfOutcomes) =>
        numberOfOutcomes > 0 ? 1.0 / numberOfOutcomes * 2 / 3 : throw new ArgumentException("Number of outcomes must be positive");

    /// <summary>Logs how many spins a jackpot takes.</summary>
    public static void JackpotTryCount(int count)
    {
        // A jackpot that pays an InGameItem isn't counted, nor is a blank, since null doesn't
        // match the pattern.
        CountSpins(nameof(JackpotTryCount), count, static prize => prize is { IsJackpot: true, ItemTable.Type: not ItemType.InGameItem });
        Log.Info($"3개의 룰렛이 성공할 확률: {CalculateModifiedTripleMatchProbability(Table.RiftInfiltration.RiftItemList.Count):P6}");
    }

    /// <summary>Logs how many spins a blank takes.</summary>
    public static void JackpotTryCount2(int count) => CountSpins(nameof(JackpotTryCount2), count, static prize => prize == null);

    /// <summary>All expansions' texts at a level, in all languages, into the log.</summary>
    public void PrintDescriptions(int level)
    {
        foreach (var language in Enum.GetValues<LocalizationType>())
            Log.Info($"{Table.StringExpansions.DescPresenter.TestGetAllText(Mode, level, language)}");
    }

    public void GameFinish()
    {
        if (IsTrial)
            Mode.OnGameOver(true).Forget();
    }

    public void OnChangeStage(int stageNum)
    {
        if (!IsTrial)
            return;

        // As in the defense battle, the view's wave is cancelled before the mode changes the
        // stage.
        View.DeplyingForWaveView.CancelWave();
        Mode.OnChangeStage(stageNum);
    }

    public void AddRiftStone(int count)
    {
        if (IsTrial)
            Mode.CheatAddRiftStone(count);
    }

    public void ExcavationJackpot()
    {
        if (IsTrial)
            Mode.CheatExcavationJackpot();
    }

    protected override void OnUpdate()
    {
        // Every key needs a trial in play, even F4, whose method only logs and has no check
        // itself.
        if (!IsTrial || !Mode.IsPlay)
            return;

        if (Input.WentDown(Key.F1))
            Mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Expansion_Choice));
        else if (Input.WentDown(Key.F2))
            AddRiftStone(Mode.RiftInfiltrationTableData.RiftStoneMax);
        else if (Input.WentDown(Key.F3))
            ExcavationJackpot();
        else if (Input.WentDown(Key.F4))
            PrintDescriptions(level: 0);
        else if (Input.WentDown(Key.F6))
            OnChangeStage(Mode.CurrentStageNum + 1);
        else if (Input.WentDown(Key.F7))
            GameFinish();
    }

    /// <summary>
    /// Each trial spins until isWanted accepts a prize; null is passed on too, for a blank.
    /// </summary>
    private static void CountSpins(string name, int trials, Func<ItemData?, bool> isWanted)
    {
        List<int> spins = [];
        while (spins.Count < trials)
        {
            // The count starts at 1 for the spin that succeeds, and each miss adds one: three
            // misses and a hit make 4.
            spins.Add(1);
            while (!isWanted(Table.RiftInfiltration.ItemMap[1].GetRouletteItemAndResultItem(100f, out _)))
                spins[^1]++;
            // Logged after each trial, so average, least and most cover the trials up to now.
            Log.Info($"{name} : {spins[^1]} 평균 {spins.Average()} 작은 수 : {spins.Min()} 큰 수 : {spins.Max()}");
        }
    }
}
