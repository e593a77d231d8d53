namespace Quarnel.Playtest;

/// <summary>
/// One situation, played with an upgrade or without it. Merely having it must change nothing, so the ways in which it would
/// are closed: offers leave out what the squad has, their price grows with it, and who throws the dice moves them for all.
/// </summary>
public sealed class Trial(Upgrade upgrade, Situation situation, int seed, List<string> faults)
{
    private const int SquadSize = 3;
    private const int HopelessRiftStage = 12;

    /// <summary>Taking a module that is switched off changes nothing.</summary>
    private static readonly SquadModuleCandidate[] BlankOffer = [new(Table.SquadModules.Items.First(static row => !row.IsActive).Id, 0)];

    private static GameSystem Game => GameSystem.Instance;

    /// <summary>Bearers first. What is for everybody is tried on other troops in each situation.</summary>
    public List<Table.Actors> Squad { get; } =
        [.. new Chance(seed).Some(upgrade.Bearers, SquadSize).Union(Content.Troops).Take(situation.IsAlone ? 1 : SquadSize)];

    /// <param name="against">it ends as soon as it has parted from this one</param>
    public Chronicle Play(bool hasUpgrade, Chronicle? against = null, int lastFrame = int.MaxValue)
    {
        var chronicle = new Chronicle();
        using var profile = new Profile();
        using var session = new Session(profile, seed, faults);
        try
        {
            session.Play(async () =>
            {
                chronicle.Follow().Forget();
                await Battle.Enter(upgrade.IsForRift, GetSetup(hasUpgrade));
                Supervise(chronicle, against, lastFrame).Forget();
                new Stagehand(situation, new Chance(seed)).Work().Forget();
                await new ScriptedPlayer(new Manner { IsRestless = situation.IsRestless }, new Chance(seed)).PlayBattle();
                foreach (var item in Table.Items.Items.Where(static item => item.Type == ItemType.Currency))
                    chronicle.Note(item.Key, "the player's purse", Game.UserData.InventorySystem.GetItemCount(item.Id));
            });
        }
        finally
        {
            upgrade.PutBack?.Invoke();
        }
        return chronicle;
    }

    private TestSetup GetSetup(bool hasUpgrade)
    {
        var setup = new TestSetup { Squad = Squad.ConvertAll(static row => row.NameKey), Level = situation.Level, Outfit = Outfit };
        if (!situation.IsLastStage)
            return setup;
        if (upgrade.IsForRift)
            return setup with { Stage = HopelessRiftStage };
        var region = Table.DefenseWorlds.ItemMap[setup.World].InGameInfo[setup.Region];
        return setup with { Stage = ModeDataHelper.GetDefenseWorldData(region.WorldDataKey).TotalStageCount };

        void Outfit(BaseModePlayerState player)
        {
            player.WeaponPool.ForEach(static weapon => weapon.Level = 0);
            upgrade.Give(player);
            var others = Content.GetModules(Squad).Where(row => row.IsActiveIn(upgrade.IsForRift ? ModeType.Rift : ModeType.Defense)
                && (situation.HasAllModules || (situation.IsArmed && row.IsLinkedWeapon)));
            new Chance(seed).Some(others, int.MaxValue).ForEach(row => player.TryGive(row.Id));
            if (!hasUpgrade)
                upgrade.TakeAway(player);
        }
    }

    private static void KeepOffersAlike(Chronicle chronicle)
    {
        if (Game.Popup.Get<PopupSquadmodSelection>() is { IsShown: true } offer)
            offer.Refresh(BlankOffer);
        if (Game.Popup.Get<PopupExpansionSelection>() is { IsShown: true } expansions)
            expansions.Close().Forget();
        if (Game.InGameModeBase is not InGameModeStage { IsOver: false, Currency: { KillPointAmount.Value: > 0f and var earned } purse })
            return;
        chronicle.Note("kill points", "the squad", earned);
        purse.AddActorDropItem(purse.KillPointItemId, -earned);
    }

    private async Task Supervise(Chronicle chronicle, Chronicle? against, int lastFrame)
    {
        var dice = new Chance(~seed);
        var (compared, end) = (0, Time.RealNow + situation.Seconds);
        Game.InGameEvent.AddListener(EndAtGift);
        while (Time.RealNow < end && chronicle.Frame <= lastFrame
            && (against == null || chronicle.FindDifference(against, compared) == null))
        {
            compared = chronicle.Happenings.Count;
            Dice.Seed(dice.Between(0, int.MaxValue - 1));
            Dice.HoldLuck();
            KeepOffersAlike(chronicle);
            await Wait.NextFrame();
        }
        chronicle.Close(); // the rest of this frame is no longer kept alike
        Application.Quit();

        // A module that comes without an offer need not be the same in both runs.
        void EndAtGift(InGameEventType type, object[] args)
        {
            if (type == InGameEventType.SquadModule && Game.InGameModeBase is InGameModeStage { Reward.IsRewarding: true })
                chronicle.Close();
        }
    }
}
