/*
 * Prepares the profile that a romp begins with, by playing short sessions on it. Give chooses the
 * changes for an origin, and Visit runs each in a session of its own, which saves at its end. The
 * changes reach the player's records through the game that is running, so they work only inside
 * such a session. For Abroad a second profile uploads its progress, and its cloud folder is then
 * copied into the first.
 */
using UserData;

namespace Quarnel.Playtest;

/// <summary>The profile that the monkey begins with.</summary>
public enum Origin
{
    /// <summary>
    /// Nothing is changed: the profile stays as it was handed over.
    /// </summary>
    New,

    /// <summary>In any world, with all rooms and troops, and some of everything.</summary>
    Grown,

    /// <summary>Grown, and of each currency he has next to nothing or plenty.</summary>
    Lopsided,

    /// <summary>Grown, and the cloud holds the progress of another machine.</summary>
    Abroad,
}

public static class Upbringing
{
    private const int Plenty = 50_000;

    private static UserDataSystem Records => GameSystem.Instance.UserData;

    /// <summary>
    /// The romp passes the same chance that its monkey draws from, so one draw more or less in here
    /// changes all his later inputs.
    /// </summary>
    public static void Give(Profile profile, Origin origin, Chance chance, List<string> faults)
    {
        switch (origin)
        {
            case Origin.Grown:
                Change(() => Grow(chance));
                break;
            case Origin.Lopsided:
                Change(() => Grow(chance));
                Change(() => Unbalance(chance));
                break;
            case Origin.Abroad:
                Change(() => Grow(chance));
                // Only after Grow has been saved, since it copies the profile's folder.
                UploadFromElsewhere(profile, faults);
                break;
        }

        void Change(Action change) => Visit(profile, faults, () =>
        {
            change();
            return Records.Troops.SaveToLocal();
        });
    }

    private static void Visit(Profile profile, List<string> faults, Func<Task> script)
    {
        using var session = new Session(profile, seed: 1, faults) { HasIntro = true };
        session.Play(script);
    }

    /// <summary>A copy that lacks the machine's id joins the account as another machine.</summary>
    private static void UploadFromElsewhere(Profile profile, List<string> faults)
    {
        // Lives until the method ends. The cloud profile below lies in its folder and is disposed
        // before it.
        using var other = new Profile();
        profile.CopyTo(other.Folder);
        Array.ForEach(Directory.GetFiles(other.Folder, "identity.*"), File.Delete);
        Visit(other, faults, static async () =>
        {
            await Records.Profile.SaveToLocal();
            await Records.SaveToNetAllForce();
        });
        using var cloud = new Profile(Path.Combine(other.Folder, "Cloud"));
        cloud.CopyTo(Path.Combine(profile.Folder, "Cloud"));
    }

    private static void Grow(Chance chance)
    {
        Records.Tutorial.AddClearedTutorial(TutorialType.All);
        // Half of the time world 1, otherwise any in the table.
        var world = chance.OneIn(2) ? 1 : chance.Of(Table.DefenseWorlds.Items).Id;
        TestGrownLobbySceneLoader.Grow(Records, new TestSetup { World = world });
        foreach (var troop in Records.Troops.TroopDataList)
            Raise(troop, chance);
        Records.Rcr.TestSetLevel(chance.Between(0, 20));
    }

    /// <summary>To his next promotion, or to somewhere before it.</summary>
    private static void Raise(TroopData troop, Chance chance)
    {
        for (var grades = chance.Between(0, 2); grades > 0 && troop.HasNextGrade; grades--)
            troop.Grade++;
        // After the promotions, so that the limit is asked of the troop in its new grade. One in
        // two stands at the limit, the others 1 to 4 levels below.
        troop.Level = troop.GetMaxLevel() - (chance.OneIn(2) ? 0 : chance.Between(1, 4));
        Records.Troops.AddExp(troop.GetExpForLevels(1), troop.TroopId);
        Records.Troops.RefreshMissionDataList(troop.TroopId);
        // The list was refreshed after grade and level were set, and is counted only now.
        for (var i = 0; i < troop.MissionDataList.Count; i++)
            Records.Troops.ClearMission(troop.TroopId, i);
    }

    /// <summary>
    /// Plenty is added to what he holds. Otherwise he is brought down to the number drawn: with 500
    /// held and 12 drawn, -488 is added and 12 remain. With 5 held and 12 drawn the difference
    /// would be 7, which Min makes 0, so he keeps his 5.
    /// </summary>
    private static void Unbalance(Chance chance)
    {
        var wallet = Records.InventorySystem.Currency;
        foreach (var held in wallet.InventoryItemList)
            wallet.Add(new ItemData(held.Id, chance.OneIn(2) ? Plenty : Math.Min(0, chance.Between(0, 30) - held.Count)));
    }
}
