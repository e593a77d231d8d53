/*
 * Gives the progress tests a freshly started game with fixed time, test tables and seeded dice,
 * and puts the machine's clock back afterwards. xUnit builds an instance for each test, so records
 * don't pass from one to the next. The helpers change the records through the game's own
 * controllers.
 */
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>A new player in the running game, with a clock that moves only when it is told to.</summary>
public abstract class ProgressTest : IDisposable
{
    protected const int Rifleman = 4001;
    protected const int Shielder = 4002;

    protected ProgressTest()
    {
        // These come before the start so that the game meets them from its first step. The lambda
        // reads Now at each call, so setting Now moves the game's time.
        Clock.Use(() => Now);
        TestTables.Ensure();
        Dice.Seed(7);
        Game = TestGame.Start();
    }

    protected TestGame Game { get; }

    protected DateTime Now { get; set; } = new(2030, 3, 10, 12, 0, 0, DateTimeKind.Utc);

    protected UserDataSystem Records => Game.System.UserData;

    protected InventorySystem Inventory => Records.InventorySystem;

    protected DefenseWorldUserDataController World => Records.DefenseWorld;

    protected TroopsUserDataController Troops => Records.Troops;

    public void Dispose()
    {
        Clock.UseMachineTime();
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static int Id<T>(T item) where T : notnull => Table.Items.GetItem(item)!.Id;

    protected int Held(Currency currency) => Inventory.Currency.GetItemCount(currency);

    protected void Hold(Currency currency, int count)
    {
        // Pays out all that is held before adding, so the result is exactly count; zero leaves the
        // purse empty.
        Records.PayItem(currency, Held(currency));
        if (count > 0)
            Inventory.AddItem(Id(currency), count);
    }

    protected void BeRich()
    {
        foreach (var item in Table.Items.GetItemTypeToItemList(ItemType.Currency))
            Inventory.AddItem(item.Id, Math.Min(item.MaxCount, 5_000_000));
    }

    protected void Report(MissionType type, int value, int count) => Game.System.Mission.SetMission(type, value, count);

    /// <summary>Forgets all that wasn't saved.</summary>
    protected void Restart() => Game.Restart();

    /// <summary>Closes whatever popups it shows.</summary>
    protected void ClickThrough(Task task)
    {
        // A task may wait for its popup to close, so game time and Back take turns, for at most
        // 100 x 0.2 = 20 seconds.
        for (var i = 0; i < 100 && !task.IsCompleted; i++)
        {
            Game.Run(0.2f);
            Game.System.Popup.Back();
        }
        Game.Await(task);
    }

    protected void Win(int slot, params int[] troops) => Records.ClearDefenseWorldRegion(slot, troops, 0f, new Dictionary<int, float>());

    /// <summary>Learns all that the workshop offers, up to this technology.</summary>
    protected void Learn(Technology wanted)
    {
        BeRich();
        // Learns in table order, so earlier steps come before later ones, and buys nothing more
        // once the wanted technology is known.
        foreach (var (step, technology) in Table.Workshop.Items.SelectMany(step => step.TechList.Select(technology => (step, technology))))
        {
            if (!Records.Workshop.HasLearnTechCount(wanted))
                Records.Workshop.LearnTech(step, technology);
        }
        Assert.True(Records.Workshop.HasLearnTechCount(wanted));
    }
}
