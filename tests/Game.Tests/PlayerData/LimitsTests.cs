/*
 * Puts the game into states that play does not lead to and checks that it still starts, opens its
 * screens and pays out. The usual path is to let the game save, read a record from
 * PlayerServices.Preferences, edit its JSON, write it back and call Restart, which has to cope
 * with it. LiveALittle fills the records for the tests of bad numbers and of the clock, and what
 * it stamps follows Now, so the clock has to be set before it is called.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using UserData;
using View.Lobby;

namespace Quarnel.Game.Tests;

/// <summary>What stands in a player's file though no play leads there: files get damaged, updates shorten tables, clocks run ahead.</summary>
public sealed class LimitsTests : ProgressTest
{
    [Theory]
    [InlineData(-7, -7, false)]
    [InlineData(1_000_000_000, 1E+18, false)]
    [InlineData(-7, -7, true)]
    public void NoNumberKeepsThePlayerOut(int number, double time, bool onlyLast)
    {
        LiveALittle();
        var records = Records.AllControllers.Select(static record => record.GetPath()).ToDictionary(static key => key, ReadRecord);
        // One record is spoiled at a time, which lets the failure message name it. Empty ones hold
        // no JSON to parse.
        foreach (var (key, text) in records.Where(static record => record.Value.Length > 0))
        {
            var spoiled = JsonNode.Parse(text)!;
            Spoil(spoiled);
            PlayerServices.Preferences.SetString(key, spoiled.ToJsonString());

            Restart();
            LobbyScene.Open().Forget();
            Game.Run(1f);
            // Reflection covers a newly added room by itself, but Invoke passes no arguments, so a
            // public static method with parameters would throw here.
            foreach (var room in typeof(LobbyRooms).GetMethods().Where(static method => method.IsStatic))
            {
                Game.System.Popup.AllClear();
                room.Invoke(null, null);
                Game.Run(0.1f);
            }

            Assert.True(Game.System.Scene.IsCurrentScene<LobbyScene>(), key);
            Assert.DoesNotContain(Game.TakeErrors(), static error => error.Contains("Exception"));
            // Puts back all records and not just the spoiled one, as the run in between may have
            // saved others too.
            foreach (var (other, good) in records)
                PlayerServices.Preferences.SetString(other, good);
        }
        Restart();

        void Spoil(JsonNode node)
        {
            if (node is JsonObject members)
            {
                // ToList takes a copy, because the members are replaced during the loop.
                foreach (var (name, value) in members.ToList())
                {
                    // A member with Time in its name takes the time, any other number the plain
                    // one. Text, booleans and numbers standing directly in an array stay as they
                    // are.
                    if (value is JsonValue && value.GetValueKind() == JsonValueKind.Number)
                        members[name] = name.Contains("Time") ? time : number;
                    else if (value != null)
                        Spoil(value);
                }
            }
            else if (node is JsonArray entries)
            {
                // With onlyLast the earlier entries stay good and a spoiled last object is added
                // once more: [a, b] becomes [a, bad b, bad b], so ids occur twice too. It is
                // cloned because a JsonNode can have only one parent.
                foreach (var entry in entries.OfType<JsonNode>().TakeLast(onlyLast ? 1 : entries.Count))
                    Spoil(entry);
                if (onlyLast && entries is [.., JsonObject last])
                    entries.Add(last.DeepClone());
            }
        }

        static string ReadRecord(string key) => PlayerServices.Preferences.GetString(key);
    }

    [Fact]
    public void AClockThatRanAheadHoldsNothingUp()
    {
        var today = Now;
        // What LiveALittle and the calls after it stamp lies nine years ahead, and must not block
        // the player once the clock is right.
        Now = today.AddYears(9);
        LiveALittle();
        Records.ReadyEnterInGame.DataRefresh();
        Records.PayItem(Currency.Power, Held(Currency.Power));
        foreach (var shop in new[] { ShopType.SupplyBox, ShopType.Daily })
            Records.Shop.CheckLimitData(shop, force: true);

        Now = today; // the clock is set right while he plays
        // Entering the lobby again has to be enough, without a restart, to forget the watched
        // advertisement and fill up the raids.
        Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
        Game.Await(Game.System.CheckEnterLobby());

        Assert.Equal((0, Records.Raid.MaxPowerRaidCount), (Records.AdsLimit.GetShowAdsCount(AdsLimitType.Raid), Records.Raid.AvailablePowerCount));
        Assert.False(Records.PowerEvent.HasReward);
        Now = today.AddDays(1);
        Restart();
        Assert.True(Held(Currency.Power) > 0);
        Assert.True(World.IsActiveHotSpot(1));
        Assert.True(Records.Colony.CanObtainRewards());
        // Collects names and values of saved times from the raw text. The pattern has no minus
        // sign, so a -1 is passed over, and names that begin with Last are left out.
        var times = Records.AllControllers.Where(static record => record is not IModeSettingsDataController) // which is of that day
            .SelectMany(static record => Regex.Matches(PlayerServices.Preferences.GetString(record.GetPath()), "[A-Za-z]*Time[A-Za-z]*\":[0-9.]+"))
            .Select(static it => it.Value.Split("\":")).Where(static it => !it[0].StartsWith("Last", StringComparison.Ordinal));
        Assert.Empty(times.Where(it => double.Parse(it[1]) > Utility.ToSeconds(today.AddMonths(1))).Select(static it => it[0]).Distinct());
    }

    [Fact]
    public void NoScreenOfATrooperStumblesOverWhatDoesNotExist()
    {
        Troops.AddTroop(Shielder);
        var owned = Describe();
        var record = JsonNode.Parse(PlayerServices.Preferences.GetString(nameof(TroopUserData)))!;
        var troops = record["TroopDataDic"]!.AsObject();
        // Adds a troop that does not exist, a level below zero and a part with an unknown chip.
        // Loading has to drop or mend each, since the description must equal the earlier one.
        troops["4999"] = troops[$"{Shielder}"]!.DeepClone();
        var parts = troops[$"{Rifleman}"]!["CyberWareDataList"]!.AsArray();
        parts[0]!["Level"] = -7;
        parts.Add(new JsonObject { ["Type"] = 9, ["Level"] = 3, ["SlotChipList"] = new JsonArray("a chip") });
        PlayerServices.Preferences.SetString(nameof(TroopUserData), record.ToJsonString());

        Restart();
        var part = BarracksTroopCyberWareView.GetSlotCyberWareViewArg(Rifleman, Troops.GetTroopData(Rifleman)!.CyberWareUnlockOrder[0]);
        Game.System.Popup.Spawn<PopupCyberWareInfo>()!.Show(part).Forget();
        Game.System.Popup.Spawn<PopupTroopDetail>()!.Show(new(Troops.GetTroopData(Rifleman)!)).Forget();
        Game.Run(0.1f);

        Assert.Equal(owned, Describe());

        string Describe() => SerializeHelper.ToJson(Troops.TroopDataList);
    }

    [Fact]
    public void ADebtOutlastsARestart()
    {
        // Remove goes below zero where PayItem would refuse, and loading must not lift the result
        // to 0.
        Inventory.Currency.Remove(Currency.Metal, Held(Currency.Metal) + 30);
        Restart();
        Assert.Equal(-30, Held(Currency.Metal));
    }

    [Fact]
    public void TheForgeOpensWhenAnUpdateHasDroppedWhatItAskedForOrPaid()
    {
        Inventory.Unlock.SetUnlock(Unlock.MatForge);
        Records.MatForge.Refresh();
        for (var i = 0; i < 3; i++)
            Records.MatForge.OpenMatForgeRequest(i);
        var record = JsonNode.Parse(PlayerServices.Preferences.GetString(nameof(MatForgeUserData)))!;
        var requests = record["MatForgeRequestDataList"]!;
        // With 77 as an id that no longer exists, the first request itself is gone, the second
        // lacks its reward, and the third a mat it asks for.
        requests[0]!["Id"] = 77;
        requests[1]!["RewardId"] = 77;
        requests[2]!["MatRequestDataList"]![0]!["Id"] = 77;
        PlayerServices.Preferences.SetString(nameof(MatForgeUserData), record.ToJsonString());

        Restart();
        Game.System.Popup.Spawn<PopupMatForge>()!.Show().Forget();
        Game.Run(0.5f);

        Assert.True(ObjectTree.Current.Find<PopupMatForge>() is { IsShown: true });
        Assert.Equal(4, Records.MatForge.RequestCount);
    }

    [Fact]
    public void AStepOfTheWorkshopPaysThoughAnUpdateHasTakenATechnologyFromIt()
    {
        BeRich();
        var (workshop, row) = (Records.Workshop, Table.Workshop.Items[0]);
        // The blank TechData plays a saved technology that the row's TechList lacks. It is never
        // learned, and the reward must not wait for it.
        workshop.GetWorkshopData(row.Step)!.TechDataDic.Add(new TechData());
        foreach (var technology in row.TechList)
            workshop.LearnTech(row, technology);

        Assert.True(workshop.ReceiveReward(row.Step));
    }

    /// <summary>The map of a world is dealt once, when the player enters it.</summary>
    [Theory]
    [InlineData(-1)] // it had one region less then
    [InlineData(+1)] // one more
    public void TheMapShowsTheRegionsThatTheWorldHasNow(int difference)
    {
        World.SetDefenseWorldId(3);
        var count = Table.DefenseWorlds.ItemMap[3].InGameInfo.Count;
        var record = JsonNode.Parse(PlayerServices.Preferences.GetString(nameof(DefenseWorldUserData)))!;
        var regions = record["HotSpotInfoList"]!.AsArray();
        // Valid indexes run from 0 to count - 1. Either the last region is missing from the save,
        // or a surplus one with index count is added and given a slot.
        if (difference < 0)
        {
            regions.RemoveAt(count - 1);
        }
        else
        {
            regions.Add(new JsonObject { ["RegionIndex"] = count, ["Ratio"] = 0 });
            var slots = record["HotSpotDataList"]!;
            (slots[1]!["RegionIndex"], slots[2]!["RegionIndex"]) = (count, count - 1);
        }
        PlayerServices.Preferences.SetString(nameof(DefenseWorldUserData), record.ToJsonString());
        Restart();
        Assert.Distinct(World.GetHotSpotUserData().Select(static slot => slot.RegionIndex));

        var shown = new HashSet<int>();
        // One win shows only a few regions, so 200 of them, spread over 1 to 3, collect the set:
        // the missing region must turn up, the surplus one must not.
        for (var i = 0; i < 200; i++)
        {
            Win(1 + (i % 3), Rifleman);
            shown.UnionWith(World.GetHotSpotUserData().Select(static slot => slot.RegionIndex));
        }

        Assert.Equal(Enumerable.Range(0, count), shown.Order());
    }

    /// <summary>So that no record is empty.</summary>
    private void LiveALittle()
    {
        // The order matters: Grow comes before MergeMat, which needs a mat to take, and
        // RaidOpsUnlock is learned before UseRaid.
        Records.Tutorial.AddClearedTutorial(TutorialType.All);
        TestGrownLobbySceneLoader.Grow(Records, new TestSetup { World = 2 });
        Learn(Technology.RaidOpsUnlock);
        Records.AdsLimit.ShowAds(AdsLimitType.Raid);
        Win(1, Rifleman);
        Records.Raid.UseRaid(1);
        Inventory.MergeMat(Inventory.GetMatItems(MatType.Voidptera).MinBy(static mat => mat.ItemTable.Grade)!.UId, 1);
        Records.Observed.AddActorTableId(5001);
        Records.PowerEvent.OnEventPowerReward();
        Records.TriggerPackage.AddTriggerPackage(new() { Id = Table.ShopInApp.Items[0].Id, TimeUntil = Utility.GetTime() + 60 }).Forget();
        Records.Colony.StartColony();
        Records.Lab.Evolution(Table.Mutation.Items[0].SubTypes[0]);
        Records.ReadyEnterInGame.SetSelectInGameCharacter([new() { DataId = Rifleman }]);
        Records.DefenseModeSetting.Begin(TestEntry.ForDefense(new TestSetup { Squad = ["RifleMan"], World = 2 }).DefenseModeSettings!);
    }
}
