/*
 * Checks that a saved battle survives serialization and that its copy shares no changeable state
 * with it, as far as the JSON shows. Both tests start from MakeBattle, which fills the nested
 * parts that they later read or change, so an entry removed there can break either of them.
 */
using UserData;

namespace Quarnel.Game.Tests;

public sealed class SnapshotTests
{
    [Fact]
    public void ASavedBattleComesBackWhole()
    {
        var saved = MakeBattle();

        var json = SerializeHelper.ToJson(saved);
        var read = SerializeHelper.FromJson<DefenseModeSettings>(json)!;

        // Equal texts alone would not reveal a value that is lost in writing, so the lines below
        // also check single values against MakeBattle.
        Assert.Equal(json, SerializeHelper.ToJson(read));
        Assert.Equal(1, read.ReconnectCountByStage[3]);
        Assert.Equal(2, Assert.Single(read.WorldDropItemDic.ItemDataDic[4]).Count);
        Assert.Equal(5f, read.MyPlayerState.SaveValueContainer.GetValuesOrCreate("eaten").GetOrDefault(2, 0f));
        Assert.Equal([15, 4], read.MyPlayerState.SupplyReward.ObtainedRewards.Select(static reward => reward.WholeValue));
        // The kill count is kept, while the ActorId of 77 comes back as 0: it belongs to the
        // running battle and not to the save.
        Assert.Equal((9, 0), (read.MyPlayerState.Troops[0].KillCount, read.MyPlayerState.Troops[0].ActorId));
    }

    [Fact]
    public void WhatABattleChangesDoesNotReachItsSnapshot()
    {
        var saved = MakeBattle();
        var before = SerializeHelper.ToJson(saved);

        var copy = saved.Copy();
        // Each step below changes a different nested object, so a part that Copy merely passed on
        // by reference would alter the JSON of the saved battle.
        var player = copy.MyPlayerState;
        copy.ReconnectCountByStage[3]++;
        copy.NotOverlapMeetIdList.Add(1);
        copy.WorldDropItemDic.Add(4, 200, 1);
        player.Troops[0].Mutations.Add(new Mutation());
        player.SquadModules[0].Level++;
        player.DropItem.Items[1] = 3f;
        player.Ads.RevivalCount++;
        player.Rcr.TwSettings!.Point++;
        player.SaveValueContainer.GetValuesOrCreate("eaten").Set(0, 1f);
        player.SupplyReward.ObtainedRewards.Clear();

        Assert.Equal(before, SerializeHelper.ToJson(saved));
    }

    private static DefenseModeSettings MakeBattle()
    {
        var player = new DefenseModePlayerState { Rcr = { TwSettings = new() }, SquadModules = [new(SquadModuleType.FatBullet, 1)] };
        player.Troops.Add(new TroopSettings { DataId = 4001, KillCount = 9, ActorId = 77 });
        // GetOrDefault also stores the default it is given: the round trip later asks for key 2
        // with a default of 0 and still gets 5.
        player.SaveValueContainer.GetValuesOrCreate("eaten").GetOrDefault(2, 5f);
        player.SupplyReward.ObtainedRewards = [new(EventRewardType.AddMaxHP, Value: 15), new(EventRewardType.Heal, 77, 1, 4.25f)];
        var settings = new DefenseModeSettings { MyPlayerState = player, ReconnectCountByStage = { [3] = 1 } };
        settings.WorldDropItemDic.Add(4, 100, 1);
        // The second, equal drop must merge with the first into one entry with a count of 2.
        settings.WorldDropItemDic.Add(4, 100, 1);
        return settings;
    }
}
