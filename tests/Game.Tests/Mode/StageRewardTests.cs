/*
 * Plays a test region to check what kills and rewards give the squad, and what a resumed battle
 * keeps of them. Rewards enter through Mode.Reward.OnGiveReward, which may queue them or open a
 * popup, so the tests let the region run until a condition holds before they assert. Resuming
 * replaces the mode: those tests remember the old one and wait for a different one with both
 * troops present. Each test has its own region, which Dispose ends.
 */
namespace Quarnel.Game.Tests;

public sealed class StageRewardTests : IDisposable
{
    /// <summary>
    /// With an empty mutation pool no mutation can be offered, which the tests of useless rewards
    /// rely on.
    /// </summary>
    private readonly TestRegion _region = TestRegion.Enter(equip: static player => player.MutationPool = []);

    /// <summary>
    /// Read from the region at each use, since a resumed battle has a new mode; a stored reference
    /// would still point to the old one.
    /// </summary>
    private InGameModeDefense Mode => _region.Mode;

    /// <summary>
    /// Levels count from 0, so a module just gained adds 1 and one upgraded once adds 2.
    /// </summary>
    private int ModuleLevels => Mode.MyPlayerState.SquadModules.Sum(static module => module.Level + 1);

    [Fact]
    public void KillPointsBuyModulesAtThePriceThatWasAsked()
    {
        var price = Mode.MaxKillPoint;

        // At a price of 100 this gives 250 points: two modules cost 200 and 50 remain. Were the
        // second charged at the raised price, less than half the first price would be left.
        Mode.Currency.AddActorDropItem(Mode.Currency.KillPointItemId, 2.5f * price);
        _region.PlayUntil(() => Mode.KillPointToSquareModuleCount > 0, slays: false);

        Assert.Equal((2, 0.5f * price), (ModuleLevels, Mode.Currency.KillPointAmount.CurrentValue));
        Assert.True(Mode.MaxKillPoint > price);
    }

    /// <summary>Waves without a weight pay besides, each kill as if there were no weights at all.</summary>
    [Theory]
    [InlineData(new[] { 9f, 1f, 1f, 6f }, true, false)]
    [InlineData(new[] { 0f, 0f, 0f, 0f }, false, false)]
    [InlineData(new[] { 0f, 1f }, false, true)]
    public void TheKillsOfAStageShareItsKillPoints(float[] weights, bool isLastWorthMore, bool isMoreInAll)
    {
        var world = ModeDataHelper.GetDefenseWorldData("world1/region2");
        // The weights must be in place before RefreshWorld and OnChangeStage, which put the
        // changed world and its stage into play.
        world.StageGroupDataList[0].KillPointList = [.. weights];
        Mode.RefreshWorld(world);
        Mode.OnChangeStage(1);
        var kills = new List<float>();
        _region.WaitUntil(() => Mode is { IsPlay: true });
        _region.PlayUntil(() =>
        {
            // Several units can die between two looks, so the current kill value is entered once
            // for each new kill.
            if (Mode.KillCount > kills.Count)
                kills.AddRange(Enumerable.Repeat(Mode.GetKillPoint(isIgnoreTechnology: true), Mode.KillCount - kills.Count));
            return Mode.Rule!.IsEndRule;
        });

        // The last kill belongs to a wave without a weight, so kills of equal value are counted as
        // unweighted, each worth 100 divided by all kills. With 30 such kills out of 40, they
        // would add 75 to the 100 that the weighted waves share.
        var unweighed = isMoreInAll ? kills.Count(kill => kill == kills[^1]) * 100f / kills.Count : 0f;
        Assert.Equal(100f + unweighed, kills.Sum(), 1);
        Assert.Equal((isLastWorthMore, isMoreInAll), (kills[^1] > kills[0], kills.Sum() > 101f));
    }

    [Fact]
    public void TheVoidFactorsOfOneKillAreOneThing()
    {
        var world = ModeDataHelper.GetDefenseWorldData("world1/region2");
        world.StageGroupDataList[0].VoidfactorCount = 1000; // several for each enemy
        Mode.RefreshWorld(world);
        Mode.OnChangeStage(1);
        // Enemies are left alive here, so that the one kill below is the only source of void
        // factors.
        _region.PlayUntil(() => Mode.CurrentEnemyCount > 0, slays: false);

        _region.System.ActionActorContainer.GetAll().First(Mode.IsEnemyUnit).ForceKill();
        _region.Game.Run(0.1f);

        Assert.Single(_region.System.FieldItemContainer.GetAll<InGame.Actor.FieldItem.FieldItemVoidfactor>());
    }

    [Fact]
    public void RewardsWaitTheirTurnAndNoneBlocksTheRest()
    {
        var (first, second) = (Mode.SubUnits[0], Mode.SubUnits[1]);
        // With 1 HP both can be healed, and any gain shows who received it.
        first.Info.Hp = second.Info.Hp = 1f;
        var given = new List<EventRewardType>();
        InGameRewardData.Data[] rewards =
        [
            new(EventRewardType.Heal, Value: 30), // asks for whom
            new(EventRewardType.Revive), // nobody is dead
            new(EventRewardType.Mutation_Choice), // nothing is researched
            new(EventRewardType.SquadmoduleUpgrade_Choice, Count: 1), // nothing to upgrade
            new(EventRewardType.AddTroop, Value: 99),
            new(EventRewardType.HealAll, Value: "all"),
            new(EventRewardType.Squadmodule, Count: 5),
        ];

        foreach (var reward in rewards)
            Mode.Reward.OnGiveReward(reward, it => given.Add(it.RewardType));
        var cells = new List<Cell_SubUnit>();
        _region.WaitFor<PopupSelectSubUnit>().Object.CollectInChildren(cells);
        // The first reward is waiting for a choice of troop, so not even its own callback has run,
        // and the others are held behind it.
        Assert.Empty(given);
        cells[1].OnClickToButton();
        _region.WaitUntil(() => !Mode.Reward.IsRewarding);

        // Rewards that could do nothing, and the one that failed, must still report back, in the
        // order given.
        Assert.Equal(rewards.Select(static reward => reward.RewardType), given);
        // The first troop stays at 1 HP because it was not chosen and because HealAll fails on the
        // text "all", which is not a number; that failure is the single error taken below.
        Assert.Equal((1f, 3), (first.Info.Hp, ModuleLevels));
        Assert.Equal(1f + (0.3f * second.Info.MaxHp), second.Info.Hp, 2);
        Assert.Contains(nameof(FormatException), Assert.Single(_region.Game.TakeErrors()));
    }

    /// <summary>The squad is whole, and nothing has been researched.</summary>
    [Fact]
    public void WhoIsMetOffersThreeThingsAndNoneThatWouldChangeNothing()
    {
        EventRewardType[] useless =
        [
            EventRewardType.HealRCR, EventRewardType.HealAll, EventRewardType.Heal, EventRewardType.Mutation_Choice,
            EventRewardType.Mutation, EventRewardType.SquadmoduleUpgrade,
        ];
        // Offers are drawn at random, so each of the three groups gets 20 draws to let a useless
        // one show up.
        for (var draws = 0; draws < 60; draws++)
        {
            var offers = Offer(group: 1 + (draws % 3));
            Assert.Equal(3, offers.Count);
            Assert.DoesNotContain(offers, useless.Contains);
        }

        // The counter-check: once the RCR is hurt, healing it is of use and must turn up, which
        // shows that the filter does not simply bar this type.
        Mode.MyRcr!.Info.Hp = 1f;
        Assert.Contains(EventRewardType.HealRCR, Enumerable.Range(0, 30).SelectMany(_ => Offer(group: 1)));

        List<EventRewardType> Offer(int group) =>
        [
            .. Table.StageEventInfo.GetBySupplyRewards(group, Mode.HasDieMyUnit, [], Mode.Reward.IsOfUse).Select(static it => it.RewardType),
        ];
    }

    [Fact]
    public void AnOfferEndsWhenNothingIsLeftToOffer()
    {
        // A module whose highest level is 0 could not be upgraded, so the offer would have nothing
        // to start with.
        var module = Mode.Reward.GetSquadModulesList(isUpgrade: false)!.First(static it => it.TableData.LevelMax > 0);
        Mode.MySquadModuleSystem!.Add(module.Id, isReconnect: false);

        // Far more upgrades are asked for than the one module can take; the reward must end at its
        // highest level instead of waiting for the rest.
        Mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.SquadmoduleUpgrade_Choice, Count: 99));
        _region.PlayUntil(() => !Mode.Reward.IsRewarding, slays: false);

        Assert.True(Mode.MySquadModuleSystem.Get(module.Id)!.IsMaxLevel);
        Assert.Equal(0, _region.System.Popup.GetPopupCount());
    }

    /// <summary>This guide also leads to exploding bullets, for which the squad's rifles are still too plain.</summary>
    [Fact]
    public void AGuideRecommendsOnlyWhatWorks()
    {
        var (before, battle) = (Mode, _region.System.UserData.DefenseModeSetting);
        battle.Save(Mode);
        var settings = battle.CopyData;
        settings.SquadModuleGuideId = 5;
        settings.MyPlayerState.Troops.ForEach(static troop => troop.Weapons.ForEach(static weapon => weapon.Level = 0));
        // The edited settings have to be saved again before Resume, which rebuilds the battle from
        // what is stored.
        battle.Save(settings);
        battle.Resume();
        _region.WaitUntil(() => Mode != before && Mode.SubUnits.Count == 2);

        // Two hundred random draws give an unsuitable guide card ample chance to appear; the
        // comparison also fails if the suitable one never does.
        var advice = Enumerable.Range(0, 200).SelectMany(_ => Mode.Reward.GetSquadModulesList(isUpgrade: false)!)
            .Where(static card => card.IsGuide).Select(static card => card.Id).Distinct();

        Assert.Equal([SquadModuleType.SmartBullet], advice);
    }

    [Fact]
    public void AStrayDogStaysWithItsTroopWhenTheBattleIsResumed()
    {
        var (before, battle) = (Mode, _region.System.UserData.DefenseModeSetting);
        Mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.AddPet, Mode.SubUnits[1].Id, 1, FangTracker.DogId));
        battle.Save(Mode);
        battle.Resume();
        _region.WaitUntil(() => Mode != before && Mode.SubUnits.Count == 2);

        // The dog was given to the second troop, so the counts must be 0 and 1 in that order, not
        // merely add up to 1.
        Assert.Equal([0, 1], Mode.SubUnits.Select(static troop => troop.ActorSystems.FamilySystem.GetChildren().Count()));
    }

    [Fact]
    public void ResumedBoostsStayTheSameThoughTheButtonIsHeldMeanwhile()
    {
        var (before, battle) = (Mode, _region.System.UserData.DefenseModeSetting);
        foreach (var boost in new[] { EventRewardType.AddMaxHP, EventRewardType.AddAttackDamage })
            Mode.Reward.OnGiveReward(new InGameRewardData.Data(boost, Value: 10));
        battle.Save(Mode);

        // The button goes down before the resume and comes up only after the new mode is there, so
        // it is held while the boosts are applied again.
        Input.Post(InputEvent.Press(Key.MouseLeft));
        battle.Resume();
        _region.WaitUntil(() => Mode != before && Mode.SubUnits.Count == 2);
        Input.Post(InputEvent.Release(Key.MouseLeft));
        _region.Game.Run(0.1f);

        // Applying saved boosts must not record them as newly obtained, which would make more than
        // 2 and let them grow with each resume.
        Assert.Equal(2, Mode.MyPlayerState.SupplyReward.ObtainedRewards.Count);
    }

    [Fact]
    public void ANewcomersFirstOfferHoldsTheGrenadeAsItsSecondCard()
    {
        // Must come before the reward, because the offer is made up according to whether this
        // tutorial has been cleared.
        _region.System.UserData.Tutorial.RemoveClearedTutorial(TutorialType.InGameSquadModuleAll);

        Mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Squadmodule_Choice, Count: 1));
        var cards = new List<CellSquadModule>();
        // Inactive cells are included so that the second card is found at index 1 even if it is
        // not shown yet.
        _region.WaitFor<PopupSquadmodSelection>().Object.CollectInChildren(cards, includeInactive: true);

        Assert.Equal(SquadModuleType.HandGrenade, cards[1].TableData!.Id);
    }

    [Fact]
    public void AHealKitIsSharedByASquadInStep()
    {
        var (finder, other) = (Mode.SubUnits[0].Info, Mode.SubUnits[1].Info);
        finder.Hp = other.Hp = 1f;
        Mode.MySquadModuleSystem!.Add(SquadModuleType.VitalSynchronizer, isReconnect: false);
        // The effect value is a percentage: at 50, a kit that heals the finder by 0.4 of full
        // health would heal the other by 0.2.
        var share = Mode.MySquadModuleSystem.Get(SquadModuleType.VitalSynchronizer)!.EffectValues[0] / 100f;

        Mode.HandleCollectFieldItem([new StageDropItemData(Table.Items.GetItem(InGameItem.HealingKit)!, 40, Vector3.Zero), finder.Actor]);

        Assert.Equal(0.4f, (finder.Hp - 1f) / finder.MaxHp, 2);
        Assert.Equal(0.4f * share, (other.Hp - 1f) / other.MaxHp, 2);
    }

    [Fact]
    public void AHealKitDoesntWaitForTheHandThatOffersWaitFor()
    {
        _region.PlayUntil(() => Mode.IsPlay);
        var finder = Mode.SubUnits[0];
        // Aiming occupies the player's hand, so the offer on the next line has to wait.
        AimSignals.Start(SkillUsingType.ActionSkill, finder);
        Mode.Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Squadmodule_Choice, Count: 1));
        finder.Info.Hp = 1f;

        Mode.HandleCollectFieldItem([new StageDropItemData(Table.Items.GetItem(InGameItem.HealingKit)!, 40, Vector3.Zero), finder]);

        // No game time passes after the pickup, so the heal must have happened within the call
        // itself and not behind the waiting offer.
        Assert.True(finder.Info.Hp > 1f);
    }

    public void Dispose() => _region.Dispose();
}
