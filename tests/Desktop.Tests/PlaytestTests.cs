/*
 * Checks the Playtest program in two ways. Some tests start it through the invisible screen with a
 * command line and judge its exit status and what it printed. The others load the content with
 * Session.LoadContent and drive Trial, Session, Endowment or Romp directly in the test process,
 * where only one engine fits, so the class belongs to the collection that runs without parallel
 * neighbours. Most checks end in a list of faults that must be empty, joined into the assertion
 * message; two tests provoke faults on purpose and expect to find them in that list.
 */
using InGame;
using Quarnel.Engine;
using Quarnel.Playtest;
using Scene;

namespace Quarnel.Desktop.Tests;

/// <summary>
/// Some tests run the engine in this process, which has room for one. Defined on the tests themselves, xunit would open their
/// screen twice and close it once.
/// </summary>
[CollectionDefinition(nameof(OneByOne), DisableParallelization = true)]
public sealed class OneByOne;

/// <summary>
/// The fixture gives the tests of this class one shared screen, and the trait lets a quick run
/// filter them out.
/// </summary>
[Collection(nameof(OneByOne))]
[Trait("Length", "Long")]
public sealed class PlaytestTests(InvisibleScreen screen) : IClassFixture<InvisibleScreen>
{
    /// <summary>
    /// Both cases play one battle, which is why the summary line below is the same for them, but
    /// only the first is long enough to be won. The second stops after 25 seconds and must say that
    /// it is unfinished rather than count it as a fault.
    /// </summary>
    [Theory]
    [InlineData("--region 1 --level 10 --steady --twice", "won in stage")]
    [InlineData("--region 2 --steady --window --speed 8 --seconds 25", "unfinished in stage 1")]
    public void TheScriptedPlayerPlaysABattle(string options, string outcome)
    {
        var (status, said) = screen.Run("Playtest", $"battles --world 1 --each {options}");

        // The printed text is the assertion message, so a failing run shows what the program
        // itself had to say.
        Assert.True(status == 0, said);
        Assert.Contains(outcome, said);
        // The line break belongs to the search: it finds a line that ends in a bare 0, but not one
        // such as "dealt 0.5". Line endings are made equal first, or the check could never fail on
        // Windows.
        Assert.DoesNotContain("dealt 0\n", said.ReplaceLineEndings("\n"));
        Assert.EndsWith("1 battles, 0 faults", said.Trim());
    }

    [Theory]
    [InlineData("RifleMan", true)]
    [InlineData("HeavyShielder", false)] // the squad has it all the same, and so other offers at another price
    public void AnUpgradeCountsOnlyWhereItChangesTheBattle(string troop, bool acts)
    {
        Session.LoadContent();
        // The with expression makes a changed copy, so the catalog's own entry keeps its bearers
        // for other tests.
        var upgrade = UpgradeCatalog.All.First(static it => it.Name == "RiflemanAtkSpeedUp") with { Bearers = [Content.GetTroop(troop)] };
        var faults = new List<string>();
        var trial = new Trial(upgrade, new Situation("alone", 90) { Level = 20, IsAlone = true, HasOffers = true }, seed: 1, faults);

        // The battle without the upgrade comes first because it is the measure for the second one,
        // which gets it as an argument and is then compared with it.
        var without = trial.Play(hasUpgrade: false);

        Assert.Equal(acts, trial.Play(hasUpgrade: true, without).FindDifference(without) != null);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Two are for skills that only the player aims, so they are offered where he does.</summary>
    [Fact]
    public void AnUpgradeIsOfUseInEachModeThatOffersIt()
    {
        // Naming three upgrades keeps the run short. The second text looked for below shows that
        // one of them is tried in the rift as well as in the ordinary mode.
        var (status, said) = screen.Run("Playtest", "upgrades --only ArmoredLanding,BurningPoint,FlightSupportI --each");

        Assert.True(status == 0, said);
        Assert.Contains("FlightSupportI acts", said);
        Assert.Contains("FlightSupportI in the rift acts", said);
    }

    [Fact]
    public void ACardIsHeldToItsWord()
    {
        var (status, said) = screen.Run("Playtest", "promises --only EnhancedTurret --kinds Expansion --each");

        Assert.True(status == 0, said);
        Assert.Contains("+25 in \"All turrets: damage +25%\": hits of MiningMachine", said);

        // From 40 to 50 hits is a rise of 10 / 40 = 25%, so the promise of +25% finds its
        // evidence, while +40% would need 56.
        List<Reading> before = [new("hits of x", Measure.Plain, 40f)];
        var evidence = new Evidence([new("hits of x", Measure.Plain, 50f)], before);
        Assert.Equal([true, false], Promise.ReadAll("Damage +25%\nDamage +40%", isOffer: true).Select(it => evidence.Find(it) != null));

        // One line of text yields three promises here. Two are excused from being measured and the
        // last is not, so excuses are given to single numbers and not to whole lines.
        var line = Promise.ReadAll("Serious injury (HP 40 to 10%): shield of 25% max HP", isOffer: true);
        Assert.Equal([true, true, false], line.Select(static it => Immeasurable.FindExcuse(it, "EnergyDisperser") != null));
    }

    /// <summary>
    /// The placeholder {0} becomes the folder of the temporary profile. The first case has none,
    /// and string.Format then leaves the text as it is.
    /// </summary>
    [Theory]
    [InlineData("--days 0", "no day to play")]
    [InlineData("--days 1 --profile {0}", "no empty folder")]
    [InlineData("--days 1 --keep {0}", "no empty folder")]
    [InlineData("--days 1 --profile {0}/new --keep {0}/new/kept", "can't lie in the profile")]
    public void ACampaignLeavesSomebodysProgressAlone(string options, string complaint)
    {
        using var profile = new Profile();
        // One file is enough to make the folder count as somebody's, and its content is compared
        // at the end.
        var progress = Path.Combine(profile.Folder, "player.db");
        File.WriteAllText(progress, "mine");

        var (status, said) = screen.Run("Playtest", "campaign " + string.Format(options, profile.Folder));

        // Status 2 stands for options that are refused, as opposed to 0 for a run without faults.
        Assert.Equal(2, status);
        Assert.Contains(complaint, said);
        // Assert.Single also proves that nothing was added: in the last case a folder "new" inside
        // the profile would make two entries.
        Assert.Equal("mine", File.ReadAllText(Assert.Single(Directory.GetFileSystemEntries(profile.Folder))));
    }

    [Fact]
    public void ASquadThatIsDueBringsItsArmedRover()
    {
        Session.LoadContent();
        // The last entry of the list is taken, and the levels expected below are read from it
        // rather than written down here.
        var (due, player, faults) = (Due.All[^1], new DefenseModePlayerState(new PlayerSettings(), 0, 0), new List<string>());
        using var profile = new Profile();
        using var session = new Session(profile, seed: 1, faults);

        // The work runs inside the session, so that what goes wrong there can reach the list of
        // faults. It has nothing to wait for and returns a finished task.
        session.Play(() =>
        {
            new Endowment(due, new Chance(1)).Give();
            Endowment.SendOut(player);
            return Task.CompletedTask;
        });

        // Faults are checked before the rover, since they would explain why it is missing.
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Equal(due.Whole("Rover"), player.Rcr.Level);
        Assert.NotEmpty(player.Rcr.BaseWeapons);
        Assert.Equal(RcrTacticalWeapon.AreaShelling, player.Rcr.TwSettings?.DataId);
    }

    [Fact]
    public void TheMonkeyGoesTheSameWayAgain()
    {
        Session.LoadContent();
        // Two separate romps with the same seed and origin, so nothing but the seed can make them
        // agree.
        var (first, second) = (new Romp(seed: 1, Origin.Grown).Play(inputs: 200), new Romp(seed: 1, Origin.Grown).Play(inputs: 200));

        // Equal fingerprints alone could come from two runs that both broke off early; the count
        // of inputs rules that out.
        Assert.Equal((200, first.Fingerprint), (second.Inputs, second.Fingerprint));
        Assert.InRange(first.Screens.Count, 5, 100);
        Assert.True(first.Faults.Count == 0, string.Join('\n', first.Faults));
    }

    /// <summary>Behind the pane the back key still opens and closes a popup.</summary>
    [Fact]
    public void TheMonkeyFindsADebtAndADeadEnd()
    {
        Session.LoadContent();
        // Shared between calls of Sabotage, so that a second pane isn't laid over the first while
        // that one lives.
        GameObject? pane = null;
        var romp = new Romp(seed: 1, Origin.Grown)
        {
            Sabotage = () =>
            {
                // Outside the lobby nothing is done. If the pane has gone by the time the lobby is
                // there again, a new one is laid and the crystals are taken once more.
                if (pane.IsAlive() || GameSystem.Instance.GetCurrentScene<LobbyScene>() is not { } lobby)
                    return;
                pane = Kit.Dim(0f).AddTo(lobby.UIRoot_4).Object;
                // Far more than the player owns, which drives the balance below 0 and must be
                // reported as a debt.
                GameSystem.Instance.UserData.InventorySystem.Currency.Remove(Currency.Crystal, 1_000_000);
            },
        };

        var faults = romp.Play(inputs: 1000).Faults;

        Assert.Contains("Below 0: Crystal", faults);
        Assert.Contains(faults, static fault => fault.StartsWith("Dead end: LobbyScene"));
    }

    [Fact]
    public void WhatOutlivesItsSceneAndWhatNeverEndsAreFaults()
    {
        // The order inside the session matters: the census is taken before the subscription, so
        // the listener counts as new when the leftovers are checked. Had it subscribed first, it
        // would belong to the stock and go unnoticed.
        Session.LoadContent();
        var faults = new List<string>();
        using var profile = new Profile();
        using var session = new Session(profile, seed: 1, faults);

        session.Play(static async () =>
        {
            Referee.Watch(new Chronicle()).Forget();
            var census = await Census.Take();
            // The subscription is dropped without being disposed, which is just what the census
            // has to notice.
            FrameLoop.Current.Streams.EveryFrame.Subscribe(static () => { });
            await census.CheckLeftovers();
            // The condition never comes true, so only the session's own limit can end the play and
            // report it.
            await Wait.Until(static () => false);
        });

        // Assert.Collection wants exactly these two faults in this order, so an extra one fails
        // the test too.
        Assert.Collection(
            faults,
            static fault => Assert.Equal("Left behind: 1 listeners of the frame", fault),
            static fault => Assert.StartsWith("It doesn't end", fault));
    }
}
