/*
 * Checks that the stats shown outside battle match those a trooper fights with. The equip callback
 * levels up a trooper and two of its cyberware parts and makes it the squad; the battle then runs
 * for a second. After that the test calculates the stats from the same troop record, adds the
 * lab's share, and compares the sums with the actor's own numbers.
 */
using UserData;
using View.Lobby;
using static Quarnel.ActorHelper;

namespace Quarnel.Game.Tests.UI;

public sealed class ShownStatsTests
{
    /// <summary>The barracks leave out what the lab gives to the whole squad: the lab shows that itself.</summary>
    [Theory]
    [InlineData(4001)]
    [InlineData(4002)]
    public void ATrooperFightsWithTheNumbersThatBarracksAndLabShow(int id)
    {
        TroopData? troop = null;
        using var region = TestRegion.Enter(troops: 1, equip: player =>
        {
            var (game, records) = (GameSystem.Instance, GameSystem.Instance.UserData);
            // Stocks up 9000 of each currency in the table, so that the level-ups below can be
            // paid for.
            records.InventorySystem.AddItem(
                [.. Table.Items.Items.Where(static row => row.Type == ItemType.Currency).Select(static row => new ItemData(row.Id, 9000))]);
            if (!records.Troops.HasTroop(id))
                records.Troops.AddTroop(id);
            records.Troops.AddExp(records.Troops.GetTroopData(id)!.GetExpForLevels(6), id);
            Assert.True(records.Troops.LevelUp(id, 6));
            foreach (var part in records.Troops.GetTroopData(id)!.CyberWareUnlockOrder.Take(2))
                records.Troops.LevelUpCyberWare(id, part, 4);
            troop = records.Troops.GetTroopData(id)!;
            player.Troops = [new(game.TroopMaker.MakeCharacterData(ModeType.Defense, troop))];
            (player.Troops[0].AbilityId, player.Troops[0].AbilityId2) = (null, null); // drawn for one battle, and shown then
        });
        region.Game.Run(1f);

        var fighter = region.System.ActionActorContainer.GetAll().Single(actor => actor.Info.TableData.Id == id);
        var parts = troop!.CyberWareDataList.ConvertAll(part => new CyberWareInfo(part));
        var sources = ViewStatCalculator.GetExternalStatContainerGroup(parts);
        // The sum from troop and cyberware has no lab part, so that is taken from the fighter;
        // without it the two sides would differ by whatever the lab gives.
        sources.AddStatContainer("lab", fighter.Info.ExternalStatGroup.StatContainerMap["LabMutationBuffs"]);
        var shown = ViewStatCalculator.CalcActorStatContainer(ViewStatCalculator.GetActorStatContainer(troop), sources);
        // A stat that the calculation lacks counts as 0 here instead of throwing.
        Assert.Equal(shown.GetValueOrDefault(ActorStatType.ATKDamage), fighter.Info.Damage, 0.01f);
        Assert.Equal(shown.GetValueOrDefault(ActorStatType.MaxHp), fighter.Info.MaxHp, 0.01f);
        Assert.Equal(shown.GetValueOrDefault(ActorStatType.MoveSpeed), fighter.Info.MoveSpeed, 0.01f);
        Assert.Equal(shown.GetValueOrDefault(ActorStatType.CriticalChance), InGameStatCalculator.GetCriticalChance(fighter), 0.01f);

        // The promotion view may list more stats, but the two asked for below must appear in it
        // with the same old value.
        var promotion = TroopStatsView.Compare(TroopStatsView.Argument.OfPromotion(troop)).ConvertAll(static stat => (stat.Name, stat.Old));
        Assert.All(TroopStatsView.Compare(new(troop, CyberWareInfos: null, [ActorStatType.MaxHp, ActorStatType.ATKDamage])),
            stat => Assert.Contains((stat.Name, stat.Old), promotion));
    }
}
