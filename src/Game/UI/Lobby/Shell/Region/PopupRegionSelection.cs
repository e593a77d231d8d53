/*
 * Fills a popup from one Argument, which Argument.Of gathers from the world's user data and the
 * region's battle row. OnBeforeShow draws the missions, texts, monsters and rewards in turn and
 * comes to the buttons last, through _newDay. What the buttons do is up to the caller, who hands
 * in the actions through the three setters. While the popup is open, a strategic target update
 * redraws the missions and a used raid closes it. The flag _isCheckLobbyTutorial links showing,
 * the exploration click and closing.
 */
using UserData;

namespace View.Lobby;

/// <summary>Tells what waits in a region, and offers its battle and its raids.</summary>
public partial class PopupRegionSelection : LobbyMainPopupView<PopupRegionSelection.Argument>
{
    /// <summary>
    /// The boss and the smaller cells are both chosen from this many of the strongest monsters, so
    /// a weaker one further down the ranking is not considered for either.
    /// </summary>
    private const int MostMonsters = 5;

    /// <summary>
    /// Set by OnBeforeShow and cleared by a click on exploration. Close asks for the lobby tutorial
    /// only while it is still set, that is, when the player stays in the lobby.
    /// </summary>
    private bool _isCheckLobbyTutorial;

    /// <param name="Index">The slot of the world map.</param>
    /// <param name="HintBoxIndexArray">The missions of the strategic target that a battle here can advance.</param>
    public readonly record struct Argument(
        int WorldId, int Index, InGameInfo InGameInfo, int[] HintBoxIndexArray, int EnterTroopsCount, int TotalBattleStageCount,
        int TotalMeetStageCount, string TerritoryNameKey)
    {
        /// <summary>
        /// The counts are worked out once, here, and travel with the argument. The number of battle
        /// stages depends on the region's trigger in this world, so a later change of the trigger
        /// shows only with a new Argument.
        /// </summary>
        public static Argument Of(DefenseWorldUserDataController world, int index, int[] missions)
        {
            var region = world.GetIndexToInGameInfo(index);
            var battle = ModeDataHelper.GetDefenseWorldData(region.WorldDataKey);
            return new Argument(
                world.WorldTableId, index, region, missions, battle.TroopsCount, battle.TotalBattleStageCount(world.GetTrigger(region)),
                battle.TotalMeetStageCount, world.DefenseWorldNameKey);
        }
    }

    public override bool OnGameSystemEvent => true;

    public override bool OnLobbyEvent => true;

    private UserDataSystem Records => GameSystem.UserData;

    public void SetExplorationClickEvent(Action clicked) => _explorationButton.SetClickEvent(() =>
    {
        // Must come before the callback: if that closes this popup, Close would otherwise still
        // find the flag set and check the tutorial.
        _isCheckLobbyTutorial = false;
        clicked();
    });

    public void SetRaidClickEvent(Action clicked) => _raidButton.SetClickEvent(clicked);

    public void SetRaidAdsClickEvent(Action clicked) => _raidAdsButton.SetClickEvent(clicked);

    /// <summary>What is spent in the shop above it may count for a mission.</summary>
    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        if (type == GameSystemEventType.StrategicTargetUpdated)
            ShowMissions(CachedData.HintBoxIndexArray).Forget();
    }

    public override void HandleLobbyEvent(LobbyEventType type, object[] args)
    {
        if (type == LobbyEventType.RaidUse)
            Close().Forget();
    }

    public override async Task Close()
    {
        // Read before the base class closes the popup, because the count may no longer include it
        // afterwards. A call during a running close gives false, so the tutorial is not checked
        // twice.
        var isLast = !IsClosing && GameSystem.Popup.GetPopupCount() == 1;
        await base.Close();
        if (isLast && _isCheckLobbyTutorial && !GameSystem.Scene.IsChanging)
            Records.Tutorial.CheckLobbyTutorial();
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        _isCheckLobbyTutorial = true;
        await ShowMissions(arg.HintBoxIndexArray);

        var (region, battle) = (arg.InGameInfo, ModeDataHelper.GetDefenseWorldData(arg.InGameInfo.WorldDataKey));
        _background.SetSprite($"img_background_territory{arg.WorldId}");
        _frame.SetSprite($"img_territorytitle_{arg.WorldId}");
        // The main region has no number of its own to show, so it gets a fixed title; the others
        // get one made from their region index.
        _type.Text = arg.Index == Table.DefenseWorlds.MainWorldIndex
            ? LocalizationManager.L("zonecapture")
            : EnterRegionButton.GetHotSpotTitle(region.RegionIndex);
        _name.Text = region.Name;
        _badge.Show(battle.Expeditionlevel);
        ShowMonsters(battle);
        _troops.Text = LocalizationManager.L("regionselection_details_troops", arg.EnterTroopsCount);
        _stages.Text = LocalizationManager.L("regionselection_details_stages", arg.TotalBattleStageCount);
        _drifters.Text = LocalizationManager.L("regionselection_details_drifter", arg.TotalMeetStageCount);
        _territory.Text = LocalizationManager.L("regionselection_details_territory", LocalizationManager.L(arg.TerritoryNameKey));
        await ShowRewards(region);
        _newDay.FollowDays(() => ShowButtons(region));
    }

    private async Task ShowMissions(int[] hinted)
    {
        var target = Records.StrategicTarget;
        var missions = target.GetAllMissionData();
        foreach (var (i, mission) in missions.Take(_missionViews.Length).Index())
        {
            // Reward, mission and view belong together by position, so index i must mean the same
            // mission in all three lists and in the hinted array.
            var reward = target.CurrentStrategicTarget.MissionRewardItemDataList[i];
            await _missionViews[i].Show(new StrategicTargetMissionView.Argument(reward, mission));
            // A view is filled first and then shown or hidden. With hinted = [0, 2] and mission 2
            // already done, only view 0 stays visible.
            _missionViews[i].SetActive(hinted.Contains(i) && !mission.IsMissionSuccess);
        }
    }

    private async Task ShowRewards(InGameInfo region)
    {
        var rewards = region.RewardTableData;
        // The reward for the first clear is offered only until this hot spot has been cleared.
        _firstRewards.SetActive(!Records.DefenseWorld.IsClearHotSpot(region.TableDataId, region.RegionIndex));
        await _firstRewardView.Show([.. ItemHelper.GetItemDataList(rewards.FirstClearReward)]);
        await _clearRewardView.Show(rewards.GetSureRewards());
    }

    private void ShowMonsters(ModeDefenseWorldData2 battle)
    {
        // Ranks by power, highest first, and then turns ids into actor rows. An id without a row
        // becomes null but still uses up one of the five places.
        var strongest = ModeDataHelper.GetDefenseWorldMonsterIdAndPower(battle, ActorType.Unit)
            .OrderByDescending(static monster => monster.Value).Take(MostMonsters)
            .Select(static monster => Table.Actors.ItemMap.GetValueOrDefault(monster.Key)).ToList();

        // Takes the strongest boss, as the list is sorted; the pattern passes over null entries.
        var boss = strongest.Find(static monster => monster is { IsBoss: true });
        // OfType drops the nulls and the filter drops the boss, while the order by power stays. If
        // the boss ranks second of five, the cells get the first, third, fourth and fifth, as far
        // as there are cells.
        var others = strongest.OfType<Table.Actors>().Where(monster => monster != boss).Take(_monsterCells.Length).ToList();
        _bossCell.Init().SetMonsterIcon(boss == null ? "icon_info_nothing" : GetIcon(boss));
        _bossName.Text = boss == null ? LocalizationManager.L("none") : GetName(boss);
        foreach (var (i, cell) in _monsterCells.Index())
        {
            // Cells beyond the number of monsters are switched off, so none keeps a monster from
            // an earlier region.
            cell.Object.SetActive(i < others.Count);
            if (i < others.Count)
                cell.Init().SetMonsterIcon(GetIcon(others[i])).SetMonsterName(GetName(others[i]));
        }
        // Without a boss the strongest monster poses instead. With no monsters at all this is
        // null, and ShowFigure hides the figure.
        ShowFigure(boss ?? strongest.FirstOrDefault());
    }

    /// <summary>Who hasn't been met yet is only a shadow.</summary>
    private void ShowFigure(Table.Actors? monster)
    {
        _figure.Object.SetActive(monster != null);
        if (monster == null)
            return;
        _figure.Object.Get<Portrait>()!.Play(monster.UnitPrefab.ToLowerInvariant(), "idle");
        _figure.Color = IsKnown(monster) ? Color.White : Color.FromHex(0x0C0A12);
    }

    private bool IsKnown(Table.Actors monster) => Records.Observed.HasActorTableId(monster.Id);

    private string GetIcon(Table.Actors monster) => IsKnown(monster) ? monster.PortraitName : "icon_info_unknown";

    private string GetName(Table.Actors monster) => IsKnown(monster) ? monster.Name : LocalizationManager.L("unconfirmed");

    private void ShowButtons(InGameInfo region)
    {
        _explorationCost.Show(Table.Items.GetItem(region.CostType)!, region.TotalCostCount);
        _raidCost.Show(Table.Items.GetItem(region.CostType)!, region.TotalCostCount);

        var raids = Records.Raid;
        var hasRaids = Records.Workshop.HasLearnTechCount(Technology.RaidOpsUnlock) && region.RegionIndex != 0;
        // The ad button takes over only when the power for raids has run out, raids are still left
        // for the player and an ad may be shown. With power 0 and 2 raids left it appears; with 0
        // raids left the normal button stays.
        var isForAd = GameSystem.Ads.CanAds(AdsLimitType.Raid) && raids is { AvailablePowerCount: <= 0, AvailableCount: > 0 };
        // With raids unlocked exactly one of the two buttons is visible. Without the technology,
        // or in region 0, both are hidden.
        _raidButton.Object.SetActive(hasRaids && !isForAd);
        _raidAdsButton.Object.SetActive(hasRaids && isForAd);
        _raidCount.Text = LocalizationManager.L("regionselection_count_raid", raids.AvailableCount, raids.MaxRaidCount);
        _raidAdsCount.Text = LocalizationManager.L("regionselection_count_raid_ads", raids.AvailableCount, raids.MaxRaidCount);
        _raidCount.Color = _raidAdsCount.Color = raids.CanRaid(region.RegionIndex) ? Ink.Bone : Ink.Disabled; // a click tells why not
    }
}
