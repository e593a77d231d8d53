/*
 * Leads into the next battle. SetOut goes to the rift if that is due; otherwise it may refresh the
 * map, shorten a rest, and then explore the open region with the highest Appeal that he can pay
 * for. Explore fills the team page by page until no more can be confirmed. Appeal reads the
 * records anew at each call, so a choice made after a refresh or a broadcast sees the changed map.
 */
using Helper.Mission;
using UserData;
using View.Lobby;
using static UserData.ReadyEnterInGameDataController;

namespace Quarnel.Playtest;

/// <summary>Chooses where to fight next and with whom, and leads there.</summary>
public sealed class Expeditions(Campaign campaign) : Visitor
{
    /// <summary>So far behind his best troop, a candidate is worth a new roll.</summary>
    private const int LevelsBehind = 4;

    /// <summary>
    /// Allows one refresh for each region explored. It stays set when SetOut finds nowhere to go,
    /// so calling again and again doesn't spend more broadcasts or crystals.
    /// </summary>
    private bool _hasLookedElsewhere;

    /// <summary>
    /// The order counts: Appeal compares this first, so New beats Routine and Routine beats Feared.
    /// </summary>
    private enum Prospect { Feared, Routine, New }

    /// <summary>None when no region rests.</summary>
    public static double? SecondsUntilNext =>
        Slots.Where(static slot => slot.IsLock).Min(static slot => (double?)slot.LockUntilTime) - Utility.GetTime() + 1;

    /// <summary>A run takes as long as two regions: he goes when his tickets are full, which is once a day.</summary>
    private static bool IsRiftDue =>
        Standing.Has(Unlock.Rift_Infiltration)
        && Standing.Count(Currency.RiftInfiltration) >= Game.RiftInfiltration.RiftInfiltrationMaxCount;

    private static DefenseWorldUserDataController Map => Records.DefenseWorld;

    private static IEnumerable<HotSpotData> Slots =>
        Map.GetHotSpotUserData().Where(static slot => !IsMain(slot) || Standing.Has(Unlock.MainWorld));

    public static InGameInfo RegionOf(HotSpotData slot) => Map.GetIndexToInGameInfo(slot.Index);

    public static Task PressOnMap(HotSpotData slot) => Press<LobbyView>($"Region_{slot.Index}");

    /// <returns>false when there is nowhere to go just now</returns>
    public async Task<bool> SetOut()
    {
        if (IsRiftDue)
        {
            await Enter<PopupRiftInfiltration>("Rift");
            await Press<PopupRiftInfiltration>("Enter");
            return true;
        }

        await LookElsewhere();
        // Resting slots take part here, since a broadcast may open the best one. At least one slot
        // must exist, or the search for the best fails.
        var slot = Slots.MaxBy(Appeal)!;
        if (slot.IsLock && Game.Ads.CanAds(AdsLimitType.Accel))
            await ShortenRest(slot);
        // Chosen afresh, because the rest may be over now. If it isn't, he takes the next best
        // that is open and that he can pay for.
        if (Slots.Where(static it => !it.IsLock && CanPay(RegionOf(it))).MaxBy(Appeal) is not { } open)
            return false;
        await Explore(open);
        _hasLookedElsewhere = false;
        return true;
    }

    private static bool IsMain(HotSpotData slot) => slot.Index == DefenseWorldUserDataController.MainWorldIndex;

    private static bool CanPay(InGameInfo region) => Standing.Count(region.CostType) >= region.TotalCostCount;

    /// <summary>The easiest that is new; then what helps the most missions and pays best; last what he fears.</summary>
    private (Prospect Kind, int Missions, int Level) Appeal(HotSpotData slot)
    {
        var region = RegionOf(slot);
        var level = Courage.LevelOf(region);
        if (!campaign.Courage.Dares(region))
            return (Prospect.Feared, 0, -level);
        // The level is negated so that the easier wins: new regions of levels 3 and 5 score -3 and
        // -5. Routine ones score 3 and 5, so there the harder wins if both help as many missions.
        if (!Standing.IsWon(region))
            return (Prospect.New, 0, -level);
        var open = Array.FindAll(Records.StrategicTarget.GetAllMissionData(), static mission => !mission.IsMissionSuccess);
        var helped = MissionHelper.GetHintBoxStrategicTargets(IsMain(slot), open, Map.DefenseWorldTable!, region);
        return (Prospect.Routine, helped.Length, level);
    }

    /// <summary>For a broadcast when the map shows nothing new that he dares; for crystals when it shows nothing that he dares.</summary>
    private async Task LookElsewhere()
    {
        var (best, isFree) = (Slots.Max(slot => Appeal(slot).Kind), Game.Ads.CanAds(AdsLimitType.RefreshConflictZone));
        var canPay = Standing.Count(Currency.Crystal) >= DefenseWorldUserDataController.RefreshCrystals;
        // The first region in the table's order, after the opening one, that he hasn't won yet.
        var due = Map.DefenseWorldTable!.InGameInfo.Skip(1).FirstOrDefault(static region => !Standing.IsWon(region));
        // If he fears all that is shown, broadcast or crystals will do. If the best is routine, it
        // must be free and some region must still be unwon. If something new is there, he stays.
        var isWanted = best == Prospect.Feared ? isFree || canPay : best == Prospect.Routine && isFree && due != default;
        // He gives up the slot with the least appeal, but not the main world, a resting slot, or
        // the very region he is due to win.
        var dullest = Slots.Where(slot => !IsMain(slot) && !slot.IsLock && RegionOf(slot) != due).MinBy(Appeal);
        if (_hasLookedElsewhere || !isWanted || dullest == null)
            return;
        // Set before the clicks, so that a refresh broken off halfway isn't tried again.
        _hasLookedElsewhere = true;
        await Press<LobbyView>("ConflictZone");
        await Press<PopupRefreshConflictZone>($"Region_{dullest.Index}");
        await Press<PopupRefreshConflictZone>(isFree ? "adsButton" : "costButton");
        await ReadNews();
    }

    private static async Task ShortenRest(HotSpotData slot)
    {
        await GoHome();
        // Measured after the way home, as the rest runs on meanwhile. With 45 seconds left he
        // saves the broadcast; with 90 he uses it.
        if (slot.LockUntilTime - Utility.GetTime() < TimeSpan.FromMinutes(1).TotalSeconds)
            return;
        await PressOnMap(slot);
        await Press<PopupAccel>("accelAdsButton");
        await ReadNews();
    }

    private async Task Explore(HotSpotData slot)
    {
        var region = RegionOf(slot);
        if (Map.IsFirstHotSpot(region.TableDataId, region.RegionIndex))
            campaign.Keep(region.WorldDataKey.Replace('/', '-'));
        await PressOnMap(slot);
        await Press<PopupRegionSelection>("explorationButton");
        await ReadNews();
        // The page is fetched anew each time round, since confirming may replace or close it. The
        // loop ends when it is gone or its button can't be pressed.
        while (Game.Popup.Get<TeamSelectPageView>() is { } page && Find(page.Object, "confirmButton")!.Get<CustomButton>()!.Interactable)
        {
            // A page without candidates is just confirmed.
            if (FindNth<CandidateCharacterItemView>(page.Object, 0) != null)
                await ChooseCandidate(isRoutine: Standing.IsWon(region));
            await Press<TeamSelectPageView>("confirmButton");
        }
    }

    /// <summary>Where it is safe, one goes along who has deeds to do for his promotion.</summary>
    private static async Task ChooseCandidate(bool isRoutine)
    {
        var rolls = Records.ReadyEnterInGame;
        // The best of those not yet in the team, as the others can't be rolled again. There must
        // be at least one.
        var best = Records.Troops.TroopDataList.Where(troop => !rolls.Troops.Exists(it => it.DataId == troop.TroopId))
            .Max(static it => it.Level);
        // He rolls again at most once for each choice, never for pay, and only where the region
        // isn't won. If his best is level 10, candidates of 6, 5 and 3 are rolled again, but a
        // single 7 is enough to stay.
        if (!isRoutine && rolls.HasRemainRerollCount && rolls.GetCurrentRerollType() != RerollType.Pay
            && rolls.CandidateTroops.TrueForAll(troop => troop.Level <= best - LevelsBehind))
        {
            await Press<TeamSelectPageView>("rerollButton");
            await ReadNews();
        }
        // One learner in the team is enough; after that, level alone decides.
        var takesLearner = isRoutine && !rolls.Troops.Exists(static troop => IsLearner(Records.Troops.GetTroopData(troop.DataId)!));
        // Read after the roll, so that the index fits the candidates now shown. True ranks above
        // false, so when a learner is wanted he goes before any higher level.
        var (index, _) = rolls.CandidateTroops.Select(static troop => Records.Troops.GetTroopData(troop.DataId)!).Index()
            .MaxBy(it => (takesLearner && IsLearner(it.Item), it.Item.Level));
        await Press<TeamSelectPageView>("a candidate", page => FindNth<CandidateCharacterItemView>(page, index));
    }

    /// <summary>
    /// He has reached his highest level, but his mission is still open.
    /// </summary>
    private static bool IsLearner(TroopData troop) => troop is { IsMaxLevel: true, IsMissionSuccess: false };
}
