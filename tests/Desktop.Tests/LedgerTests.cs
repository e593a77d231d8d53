/*
 * Tests that the Ledger reports dealings which a sudden end of the program would spoil, and stays
 * silent on proper ones. Each test loads the content, opens a Profile and a Session with a list
 * for faults, and plays a script in it. The first runs a table of deeds one after another in the
 * same session; the second tampers with a saved battle and resumes it. The helpers at the end
 * stage single dealings.
 */
using Data;
using InGame;
using Quarnel.Engine;
using Quarnel.Generated;
using Quarnel.Playtest;
using Scene;

namespace Quarnel.Desktop.Tests;

/// <summary>
/// Tests of one collection don't run side by side, which these need, as they work on the one
/// GameSystem.Instance.
/// </summary>
[Collection(nameof(PlaytestTests))]
[Trait("Length", "Long")]
public sealed class LedgerTests
{
    private static InGame.System.UserDataSystem Records => GameSystem.Instance.UserData;

    [Fact]
    public void WhatAKillWouldSpoilIsAFault()
    {
        Session.LoadContent();
        var faults = new List<string>();
        using var profile = new Profile();
        // Declared after the profile and so disposed before it.
        using var session = new Session(profile, seed: 1, faults);
        (Action Deed, string? Fault)[] deeds =
        [
            (() => Trade(crystals: 5, metal: 100), null),
            (() => Trade(crystals: 5, metal: 0), "Paid and not delivered: -5 Crystal"),
            (() => Trade(crystals: 0, metal: 100), "Can be won twice, for nothing says that it was: +100 Metal"),
            (() => Trade(crystals: 5, metal: 100 + Records.Troops.TroopDataList[0].Level++), "Not saved with"),
            (() => Records.PayItem(Currency.Power, 5), "Paid, and no battle begins: -5 Power"),
            (() => Records.DefenseModeSetting.SaveModeState(ModeState.Finish), "A battle ends without its pay"),
            (() => Records.DefenseModeSetting.SaveModeState(ModeState.Playing), "A battle begins that nobody has paid for"),
            (() => Records.DefenseModeSetting.SaveModeState(ModeState.Finish), "A battle ends without its pay"),
            (() => SetOut(power: 12), "Paid 12 Power in place of"),
            (() => Buy(crystals: 5, price: 5), null),
            (() => Buy(crystals: 4, price: 5), "Paid 4 Crystal in place of 5"),
            (() => Win(times: 1), null),
            (() => Win(times: 2), "One result counts as 2"),
            (() => Records.Profile.AddExp(5), "5 experience without a battle"),
            (() => { Win(times: 1); Records.Profile.AddExp(5); }, "10 experience for a region that gives 5"),
        ];
        var found = new List<string?>();

        session.Play(async () =>
        {
            Records.Tutorial.AddClearedTutorial(TutorialType.All);
            Records.DefenseModeSetting.Begin(new DefenseModeSettings { MyPlayerState = new() });
            _ = new Ledger();
            // The order counts: the deeds share one state, and those that finish or begin a battle
            // build on the mode state that earlier ones left.
            foreach (var (deed, _) in deeds)
                await Try(deed);
        });

        // The table holds only how a fault begins, so what was said is cut to that before
        // comparing. Null stands for no fault.
        Assert.Equal(deeds.Select(static it => it.Fault), found.Zip(deeds, static (said, it) => Shorten(said, it.Fault)));

        async Task Try(Action deed)
        {
            // Two frames let late reports of the deed before arrive, so that Clear removes them.
            // The two after the deed give its own report time to appear; of several, the last
            // counts.
            await Wait.Frames(2);
            faults.Clear();
            deed();
            await Wait.Frames(2);
            found.Add(faults.LastOrDefault());
        }
    }

    /// <summary>
    /// The number says how often the first reward stands in the save when the battle resumes.
    /// </summary>
    [Theory]
    [InlineData(1, null)]
    [InlineData(2, "Resumed with stage 2")]
    public void AResumedBattleHasNothingTwice(int boosts, string? fault)
    {
        Session.LoadContent();
        var faults = new List<string>();
        using var profile = new Profile();
        using var session = new Session(profile, seed: 1, faults);
        var moments = new List<Moment>();

        session.Play(async () =>
        {
            await Playtest.Battle.Enter(isRift: false, new TestSetup { Level = 20 });
            new Ledger().Happened += moments.Add;
            var battle = (InGameModeStage)GameSystem.Instance.InGameModeBase!;
            battle.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.AddMaxHP, Value: 20));
            await new ScriptedPlayer(new Manner(), new Chance(1)).PlayBattle(() => moments.Contains(Moment.NextStage));

            // Adds boosts - 1 further copies of the first reward. For 1 that is none and the save
            // stays as it was; for 2 the reward stands there twice.
            var saved = Records.DefenseModeSetting.CopyData;
            var rewards = saved.MyPlayerState.SupplyReward.ObtainedRewards;
            rewards.AddRange(Enumerable.Repeat(rewards[0], boosts - 1));
            Records.DefenseModeSetting.Save(saved);
            Records.DefenseModeSetting.Resume();
            await Wait.RealSeconds(10f);
        });

        Assert.Equal([Moment.NextStage, Moment.Resuming], moments);
        // Without an expected fault Shorten cuts nothing, so the list must be empty.
        Assert.Equal(fault ?? "", Shorten(string.Join("\n", faults), fault));
    }

    /// <summary>
    /// Pays and delivers with no frame between; a 0 leaves out one side. The deed that raises a
    /// troop's level does so within the metal argument, so before anything is paid.
    /// </summary>
    private static void Trade(int crystals, int metal)
    {
        Records.PayItem(Currency.Crystal, crystals);
        GameSystem.Instance.Reward.OnRewardItem(new ItemData(Table.Items.GetItem(Currency.Metal)!.Id, metal));
    }

    /// <summary>
    /// The wish announces the price while Fulfil pays the crystals, so 4 against 5 shows up as a
    /// wrong payment.
    /// </summary>
    private static void Buy(int crystals, int price)
    {
        new Wish("trade", Fulfil, (Currency.Crystal, price)).Obtain().Forget();

        Task Fulfil()
        {
            Trade(crystals, metal: 100);
            return Task.CompletedTask;
        }
    }

    /// <summary>
    /// Pays and begins the battle in the same frame, so that the payment is seen to belong to this
    /// region.
    /// </summary>
    private static void SetOut(int power)
    {
        Records.PayItem(Currency.Power, power);
        Records.DefenseModeSetting.Begin(new DefenseModeSettings { MyPlayerState = new(), ModeTableId = 1, RegionIndex = 2 });
    }

    /// <summary>
    /// Clears the same region as often as asked within one frame; a second time stands for one
    /// result counted twice.
    /// </summary>
    private static void Win(int times)
    {
        for (var i = 0; i < times; i++)
            Records.ClearDefenseWorldRegion(1, [Records.Troops.TroopDataList[0].TroopId], 0f, new Dictionary<int, float>());
    }

    /// <summary>
    /// A text that begins as expected is cut to that beginning and so compares equal. Any other
    /// comes back whole, so a failed test shows all that was said.
    /// </summary>
    private static string? Shorten(string? said, string? beginning) =>
        beginning != null && said?.StartsWith(beginning, StringComparison.Ordinal) == true ? beginning : said;
}
