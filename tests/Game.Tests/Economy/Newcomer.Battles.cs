/*
 * Plays the fights of the simulated player: picks where to go, lets Battlefield throw the outcome,
 * and books it with the game's own controllers behind Records. Fight makes one step at a time, and
 * a step is either a battle or a wait for a resting region. Raid and EnterRift spend raids and
 * rift tickets in the same spirit, and PayPower stands before battles and raids. Battles and rift
 * runs push the shared clock _now forward. Whether a region counts as won is read from the
 * records, so the order of playing and booking matters.
 */
using UserData;

namespace Quarnel.Game.Tests;

public sealed partial class Newcomer
{
    private const float LobbyMinutesPerBattle = 1f;
    private const float DareFrom = 0.5f; // chance to win
    /// <summary>
    /// From this chance on a won region is ranked by the Exp it pays. Below it only the chance
    /// counts, which is at most 1.
    /// </summary>
    private const float SafeFrom = 0.85f;
    private const float SpeedOfRoutine = 1.6f;
    private const int RiftStonesOfAWave = 2;
    private const int SecondsOfARiftWave = 28;

    /// <summary>
    /// The stage in which he fell, so one more than the whole stages that he held; it only rises.
    /// </summary>
    private int _bestRiftStage;

    public int Battles { get; private set; }

    public int Victories { get; private set; }

    /// <summary>Over all worlds.</summary>
    public IEnumerable<InGameInfo> WonRegions => Table.DefenseWorlds.Items.SelectMany(world => world.InGameInfo).Where(IsWon);

    /// <summary>The last main region is won.</summary>
    public bool HasWonAll => IsWon(Table.DefenseWorlds.Items[^1].InGameInfo[0]);

    private static Table.RiftInfiltration Rift => Table.RiftInfiltration.Items[0];

    private DefenseWorldUserDataController Map => Records.DefenseWorld;

    private bool IsWon(InGameInfo region) => Map.IsClearHotSpot(region.TableDataId, region.RegionIndex);

    /// <summary>Goes to the best region that can be won, or waits for one that rests. False when there is no power left.</summary>
    private bool Fight()
    {
        // Comes before the survey, because a broadcast may put another region into a slot.
        LookElsewhere();
        // False sorts before true, so regions not yet won come first and Appeal only orders within
        // each half. A new region at 0.5 thus goes before a won one at 0.99.
        var choices = Survey().OrderBy(choice => IsWon(choice.Region)).ThenByDescending(Appeal).ToList();
        var feasible = choices.FindAll(choice => choice.Chance >= DareFrom);
        // With nothing worth daring, the likeliest region is tried all the same, so the list is
        // not empty below.
        if (feasible.Count == 0)
            feasible.Add(choices.MaxBy(choice => choice.Chance)!);
        // Takes the first choice, in the order above, whose slot is not resting. Find gives null
        // when all rest, and null does not match the pattern.
        if (feasible.Find(choice => Map.IsActiveHotSpot(choice.Slot)) is not var (slot, region, _))
        {
            // Nothing is fought here, only time or a broadcast is spent. The result is still true,
            // since power is not what was lacking.
            WaitFor(feasible.Select(choice => Map.GetIndexToHotSpotUserData(choice.Slot)).MinBy(resting => resting.LockUntilTime)!);
            return true;
        }
        if (!PayPower(region))
            return false;

        var team = PickTeam(region);
        // The survey reckoned with the strongest team, but the one that goes is partly drawn by
        // lot. Its average level, and so its real chance, can be lower.
        var battle = Battlefield.Play(region, LevelOf(team));
        // IsWon is asked before Book, so a first victory takes the full time: 430 s and a minute
        // in the lobby. A repeated victory with fast forward takes 430 / 1.6, about 269 s, and the
        // minute.
        _now = _now.AddSeconds(battle.Seconds / (IsWon(region) && Has(Unlock.FastForward) ? SpeedOfRoutine : 1f))
            .AddMinutes(LobbyMinutesPerBattle);
        Book(slot, region, team, battle);
        return true;

        // Of new regions the easiest, of those that he has won a safe one that pays best.
        float Appeal(Choice choice) =>
            IsWon(choice.Region) && choice.Chance >= SafeFrom ? choice.Region.RewardTableData.Exp : choice.Chance;
    }

    /// <summary>One of two, each time. Where it is safe, those go who have deeds to do for their promotion.</summary>
    private List<TroopData> PickTeam(InGameInfo region)
    {
        var team = new List<TroopData>();
        // The size is capped by the troopers he has; without that the loop would go on with nobody
        // left to pick.
        while (team.Count < Math.Min(CountTroops(region), Records.Troops.TroopCount))
        {
            // Tuples compare from the left, so on won ground an unfinished deed outweighs any
            // level. On new ground the first part is false for both, and the higher level goes.
            team.Add(Records.Troops.GetTroopDataList(team.Select(troop => troop.TroopId)).Mix().Take(2)
                .MaxBy(troop => (IsWon(region) && !troop.IsMissionSuccess, troop.Level))!);
        }
        return team;
    }

    /// <summary>
    /// Gives fewer when he has fewer. With int.MaxValue it is simply everybody, the strongest
    /// first.
    /// </summary>
    private List<TroopData> GetTeam(int troopers) =>
        [.. Records.Troops.TroopDataList.OrderByDescending(troop => troop.Level).Take(troopers)];

    /// <summary>
    /// Fails on an empty team. The levels are as stored, one below those in the printed table.
    /// </summary>
    private static float LevelOf(List<TroopData> team) => (float)team.Average(troop => troop.Level);

    private static int CountTroops(InGameInfo region) =>
        Battlefield.Read("World/" + region.WorldDataKey).GetProperty("TroopsCount").GetInt32();

    private void WaitFor(HotSpotData slot)
    {
        // Watch uses up a broadcast, so it is asked last and only for the impatient. When it
        // refuses, he waits like the others, until one second after the lock ends.
        if (_isImpatient && Watch(AdsLimitType.Accel))
            Map.AccelHotSpot(slot.Index, isAds: true, 0);
        else
            _now = Utility.FromSeconds(slot.LockUntilTime + 1);
    }

    private bool Watch(AdsLimitType broadcast)
    {
        // A true answer has already spent one broadcast of the limit. In a condition it therefore
        // belongs behind all other tests.
        if (!Records.AdsLimit.CanAds(broadcast))
            return false;
        Records.AdsLimit.ShowAds(broadcast);
        return true;
    }

    private void Book(int slot, InGameInfo region, List<TroopData> team, Battle battle)
    {
        var world = Battlefield.Read("World/" + region.WorldDataKey);
        var stages = world.GetProperty("StageGroupDataList").GetArrayLength();
        int[] troops = [.. team.Select(troop => troop.TroopId)];
        var moreMetal = Records.Workshop.GetEffectValue(Technology.MetalGainUp);
        // Each piece of metal is worth the middle between the least and the most that the world
        // file allows.
        var drops = GetDrops(battle, region, (world.GetProperty("MetalMin").GetInt32() + world.GetProperty("MetalMax").GetInt32()) / 2f);

        Battles++;
        // Slot 0 is the main region and is reported by its world, the others by their region
        // index.
        Report(slot == 0 ? MissionType.MainWorldTry : MissionType.HotSpotTry, slot == 0 ? World : region.RegionIndex, 1);
        ReportDeeds(battle, team);
        if (battle.Done >= 1)
        {
            Victories++;
            Records.ClearDefenseWorldRegion(slot, troops, moreMetal, drops);
        }
        else
        {
            // Splits the progress into whole stages and the part of the next one: 0.65 of 10
            // stages is 6.5, which gives 6 stages and 0.5.
            Records.FailDefenseWorldRegion(slot, troops, battle.Done * stages % 1, (int)(battle.Done * stages), stages, moreMetal, drops);
        }
    }

    /// <summary>What enemies and crates leave on the field.</summary>
    private static Dictionary<int, float> GetDrops(Battle battle, InGameInfo region, float metalOfAPickUp)
    {
        // Metal is an average, not thrown: a roll of 50 % in which metal has a quarter of the
        // ratios, 2 pieces at a time, gives 0.25 pieces per kill. Finds count here too, but take
        // no part in the rolls below.
        var drops = new Dictionary<int, float>
        {
            [Id(Currency.Metal)] = battle.Kills.Concat(battle.Finds).Sum(dead => dead.Value * GetPiecesOfMetal(dead.Key)) * metalOfAPickUp,
            [Id(Currency.VoidFactor)] = battle.Done * region.RewardTableData.VoidFactorCount[0] * 4,
        };
        foreach (var (actor, kills) in battle.Kills)
        {
            foreach (var roll in Table.ActorDropItem.GetDropItemByGroupId(actor) ?? [])
            {
                // Throws once per kill, then pays the first amount of the first argument for each
                // hit. Id 1 and ids from 100 on are left out.
                var count = Enumerable.Range(0, kills).Count(_ => Utility.IsPassProbability(roll.DropRatio));
                if (count > 0 && roll.ArgumentList[0] is { DropItemId: > 1 and < 100 } drop)
                    drops[drop.DropItemId] = drops.GetValueOrDefault(drop.DropItemId) + (count * drop.Amounts[0]);
            }
        }
        return drops;
    }

    /// <summary>On average.</summary>
    private static float GetPiecesOfMetal(int actor) => (Table.ActorDropItem.GetDropItemByGroupId(actor) ?? []).Sum(static roll =>
        roll.DropRatio / 100f / roll.ArgumentList.Sum(static thing => thing.Ratio)
        * roll.ArgumentList.Where(static thing => thing.DropItemId == Id(Currency.Metal)).Sum(static thing => thing.Ratio * (float)thing.Amounts.Average()));

    /// <summary>What such a battle would have reported to the missions. The shares are guesses.</summary>
    private void ReportDeeds(Battle battle, List<TroopData> team)
    {
        foreach (var (id, count) in battle.Kills)
        {
            var actor = Table.Actors.ItemMap[id];
            Report(MissionType.MonsterKill, id, count);
            Report(MissionType.GradeMonsterKill,
                (int)actor.Tags.FirstOrDefault(tag => tag is >= ActorTag.Normal and <= ActorTag.Disaster), count);
            // All kills of a boss go to one trooper drawn by lot, as the mission asks who did it.
            if (actor.IsBoss)
                Report(MissionType.KillBossMonsterByTroop, team[Dice.Range(0, team.Count)].TroopId, count);
        }

        // Whole kills per head, the rest is dropped: 100 kills by three make 33 each, of which 23
        // go to the main weapon, 6 to the secondary and 3 to the special one.
        var kills = battle.Kills.Values.Sum() / team.Count;
        foreach (var troop in team)
        {
            var (id, toughness) = (troop.TroopId, (int)GetHp(troop));
            Report(MissionType.ParticipateInExpeditionTeam, id, 1);
            Report(MissionType.UseSpecialWeapon, -1, (int)(battle.Seconds / 30));
            Report(MissionType.KillEnemyWithMainWeapon, id, kills * 7 / 10);
            Report(MissionType.KillEnemyWithSecondaryWeapon, id, kills / 5);
            Report(MissionType.KillEnemyWithSpecialWeapon, id, kills / 10);
            Report(MissionType.KillEnemyWithSingleAttack, id, kills / 6);
            Report(MissionType.SurviveInCombat, id, battle.StagesWon);
            // Whole numbers again, so fewer than four stages report nothing.
            Report(MissionType.CompleteCombatWithoutBeingHit, id, battle.StagesWon / 4);
            Report(MissionType.CreateShield, id, toughness * battle.StagesWon / 8);
            Report(MissionType.DamageReceivedFromCombatDogs, id, toughness * battle.StagesWon / 2);
        }
        if (Records.Lab.IsUnlock)
            Report(MissionType.ObtainMutation, team[0].TroopId, battle.Done > 0.5f ? 4 : 2); // each when it is taken, and at the end
    }

    private static float GetHp(TroopData troop) =>
        new StatCalculator().GetActorStatContainer(troop.TroopId, troop.Level, troop.Grade).GetValue(ActorStatType.Hp);

    private void Raid()
    {
        // Skips the main region and spends the raids on the highest region index first.
        foreach (var slot in Map.GetHotSpotUserData().Skip(1).OrderByDescending(slot => slot.RegionIndex))
        {
            // PayPower takes the power as it answers, so it must stay the last test; otherwise he
            // would pay for raids that cannot be made.
            if (Records.Raid.AvailablePowerCount > 0 && !slot.IsLock && Records.Raid.CanRaid(slot.RegionIndex)
                && PayPower(Map.GetIndexToInGameInfo(slot.Index)))
                Records.Raid.UseRaid(slot.Index);
        }
    }

    private void EnterRift()
    {
        var rifts = Records.RiftInfiltration;
        // The ticket is paid in the condition itself, one for each round of the loop.
        while (Has(Unlock.Rift_Infiltration) && Count(Currency.RiftInfiltration) > 0 && Records.PayItem(Currency.RiftInfiltration, 1))
        {
            var team = GetTeam(Rift.MaxTroopCount);
            var stages = Battlefield.HoldOut(LevelOf(team));
            // Adds up stages of 3, 4, 5 and more waves: four stages are 4 * 9 / 2 = 18 = 3 + 4 + 5
            // + 6. A broken stage counts in part.
            var waves = (int)(stages * (stages + 5) / 2);
            _now = _now.AddSeconds(waves * SecondsOfARiftWave);
            // Each full load of stones is one spin, and what is left over goes into the result. 18
            // waves bring 36 stones; were a load 10, that would be 3 spins and 6 stones.
            var (spins, stonesLeft) = Math.DivRem(waves * RiftStonesOfAWave, Rift.RiftStoneMax);
            var prizes = new Dictionary<int, int>();
            for (var i = 0; i < spins; i++)
            {
                // The bonus is read anew for each spin, because a jackpot resets it in between. A
                // spin without a prize is passed over.
                if (rifts.GetRouletteItemAndResultItem(
                    Rift.Id, Rift.JackpotPer + rifts.GetJackpotBonusPer(Rift.Id), out _) is not { } prize)
                    continue;
                prizes[prize.Id] = prizes.GetValueOrDefault(prize.Id) + prize.Count;
                if (prize.IsJackpot)
                    rifts.ResetJackpotBonusPer(Rift.Id, isSave: false);
            }
            _bestRiftStage = Math.Max(_bestRiftStage, (int)stages + 1);
            rifts.SetClearWave(Rift.Id, waves);
            Records.FinishRiftInfiltration(
                Rift.Id, (int)stages + 1, waves, 0f, stonesLeft, 0f, 0f, [.. team.Select(troop => troop.TroopId)],
                new Dictionary<int, float>(),
                prizes, out _, out _);
        }
    }

    /// <summary>When all that the map shows is too hard, a broadcast changes one of the hot spots.</summary>
    private void LookElsewhere()
    {
        // Surveys again after each change, and stops once one choice can be dared or the
        // broadcasts are used up. The least likely hot spot is replaced, never the main region in
        // slot 0.
        while (Survey() is var open && open.All(choice => choice.Chance < DareFrom) && Watch(AdsLimitType.RefreshConflictZone))
            Map.RefreshConflictZone(open.Where(choice => choice.Slot > 0).MinBy(choice => choice.Chance)!.Slot, isAds: true);
    }

    /// <summary>The three hot spots on the map, and the main region once it is open.</summary>
    private List<Choice> Survey() =>
    [
        .. from slot in Map.GetHotSpotUserData()
           where slot.Index > 0 || Has(Unlock.MainWorld)
           let region = Map.GetIndexToInGameInfo(slot.Index)
           select new Choice(slot.Index, region, Battlefield.GetChance(region, LevelOf(GetTeam(CountTroops(region))))),
    ];

    /// <summary>
    /// Looks into the purse first, so without enough power the payment is not even tried.
    /// </summary>
    private bool PayPower(InGameInfo region) =>
        Count(region.CostType) >= region.TotalCostCount && Records.PayItem(region.CostType, region.TotalCostCount);

    private void Report(MissionType type, int value, int count) => _game.System.Mission.SetMission(type, value, count);

    private sealed record Choice(int Slot, InGameInfo Region, float Chance);
}
