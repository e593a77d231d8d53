/*
 * Lists for each workshop step the technologies still to learn, and its reward once all are
 * learnt. Steps and technologies are found on the screen by their place in the tables.
 */
using View.Lobby;

namespace Quarnel.Playtest;

public sealed class WorkshopErrand : Errand
{
    public override bool IsOpen => Standing.Has(Unlock.WorkShop);

    public override IEnumerable<Wish> ListWishes()
    {
        foreach (var (index, row) in Table.Workshop.Items.Index())
        {
            // Passes over a step that has no data as well as one whose reward is taken.
            if (Records.Workshop.GetWorkshopData(row.Step) is not { IsRewardReceived: false } step)
                continue;
            if (step.IsAllLearnTech)
                yield return new($"take the reward of step {row.Step}", () => Use(index, "rewardButton")) { IsGift = true };
            // Places are given before learnt ones are dropped, so CellTech_2 stays the third
            // technology even when the first two are learnt.
            foreach (var (place, technology) in row.TechList.Index().Where(it => !step.IsLearnTech(it.Item)))
                yield return new(
                    $"learn {technology} of step {row.Step}", () =>
                        Learn(index, place), (row.CostType, row.Cost), (row.CostType_2, row.Cost_2));
        }
    }

    private static async Task Use(int step, string control)
    {
        await Enter<PopupWorkshop>("workshopButton");
        await PressEntry<PopupWorkshop>(step, control);
    }

    private static async Task Learn(int step, int place)
    {
        await Use(step, $"CellTech_{place}");
        await Press<PopupTechInfo>("buyButton");
    }
}
