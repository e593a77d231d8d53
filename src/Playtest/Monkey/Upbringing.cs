using UserData;

namespace Quarnel.Playtest;

/// <summary>The profile that the monkey begins with.</summary>
public enum Origin
{
    New,

    /// <summary>In any world, with all rooms and troops, and some of everything.</summary>
    Grown,

    /// <summary>New, but with troops that win whatever he does: rooms and lessons come one after the other.</summary>
    Gifted,

    /// <summary>Grown, and of each currency he has next to nothing or plenty.</summary>
    Lopsided,

    /// <summary>Grown, and the cloud holds the progress of another machine.</summary>
    Abroad,
}

public static class Upbringing
{
    private const int Plenty = 50_000;

    private static UserDataSystem Records => GameSystem.Instance.UserData;

    public static void Give(Profile profile, Origin origin, Chance chance, List<string> faults)
    {
        switch (origin)
        {
            case Origin.Grown:
                Change(() => Grow(chance));
                break;
            case Origin.Gifted:
                Change(() => Records.Troops.TroopDataList.ForEach(troop => Raise(troop, grades: 2, chance)));
                break;
            case Origin.Lopsided:
                Change(() => Grow(chance));
                Change(() => Unbalance(chance));
                break;
            case Origin.Abroad:
                Change(() => Grow(chance), uploads: true);
                Array.ForEach(Directory.GetFiles(profile.Folder), File.Delete); // the cloud lies in a folder below
                Change(() => Grow(chance));
                break;
        }

        void Change(Action change, bool uploads = false)
        {
            using var session = new Session(profile, seed: chance.Between(0, 9999), faults) { HasIntro = true };
            session.Play(async () =>
            {
                change();
                if (uploads && !await Records.SaveToNetAllForce())
                    Log.Error("The cloud takes nothing");
            });
        }
    }

    private static void Grow(Chance chance)
    {
        Records.Tutorial.AddClearedTutorial(TutorialType.All);
        var world = chance.OneIn(2) ? 1 : chance.Of(Table.DefenseWorlds.Items).Id;
        TestGrownLobbySceneLoader.Grow(Records, new TestSetup { World = world });
        foreach (var troop in Records.Troops.TroopDataList)
            Raise(troop, grades: chance.Between(0, 5), chance);
        Records.Rcr.TestSetLevel(chance.Between(0, 20));
    }

    /// <summary>To his next promotion, or to somewhere before it.</summary>
    private static void Raise(TroopData troop, int grades, Chance chance)
    {
        for (; grades > 0 && troop.HasNextGrade; grades--)
            troop.Grade++;
        troop.Level = troop.GetMaxLevel() - (chance.OneIn(2) ? 0 : chance.Between(1, 4));
        Records.Troops.AddExp(troop.GetExpForLevels(1), troop.TroopId);
        Records.Troops.RefreshMissionDataList(troop.TroopId);
        for (var i = 0; i < troop.MissionDataList.Count; i++)
            Records.Troops.ClearMission(troop.TroopId, i);
    }

    private static void Unbalance(Chance chance)
    {
        var wallet = Records.InventorySystem.Currency;
        foreach (var held in wallet.InventoryItemList)
            wallet.Add(new ItemData(held.Id, chance.OneIn(2) ? Plenty : Math.Min(0, chance.Between(0, 30) - held.Count)));
    }
}
