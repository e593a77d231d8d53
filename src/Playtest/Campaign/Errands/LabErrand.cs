/*
 * Lists for each mutation group which node to evolve and which mutation to raise, and ends with a
 * look at the desk. Two positions lead from the records to the controls: the group's place in the
 * user's list picks the tank, and the row's place by level picks the step. Both must therefore
 * keep the order of the screen.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>One mutation of each group after the other: a finished one is worth more than many begun.</summary>
public sealed class LabErrand : Errand
{
    public override bool IsOpen => Standing.Has(Unlock.Lab);

    public override IEnumerable<Wish> ListWishes() =>
        [.. Records.Lab.LabUserDataList.SelectMany(ListWishes), Glance<PopupLabLevel>(LookAtDesk)];

    private static IEnumerable<Wish> ListWishes(LabData group, int tank)
    {
        var rows = Table.Mutation.Items.Where(row => row.Type == group.MutationGroupType && row.HasTree);
        foreach (var (step, row) in rows.OrderBy(static row => row.Level).Index())
        {
            // A row without a mutation is passed over, yet keeps its number, so that the steps
            // after it are still found.
            if (group.Get(row.ID) is not { } mutation)
                continue;
            if (!group.HasEvolution && FindOpenNode(mutation, row) is { } node)
                yield return new(
                    $"evolve {row.ID}'s {node}", () => Evolve(tank, step, node), (group.CostSampleType, mutation.NodeSampleCost));
            // A mutation at its highest level can still have a node to evolve, which is why that
            // is asked first. It then makes way for the next row.
            if (mutation.Level >= Table.LabActiveNode.MaxLevel)
                continue;
            yield return new(
                $"raise {row.ID} from {mutation.Level}", () => Raise(tank, step),
                (group.CostSampleType, mutation.LevelUpSampleCost), (Currency.VoidFactor, Records.Lab.GetVoidFactorCost(mutation)));
            // Only the first unfinished mutation is raised: if the first of three rows is at its
            // highest level, the second gets a wish and the third waits.
            break;
        }
    }

    /// <summary>
    /// One node at a time, the two subs before the ultimate.
    /// </summary>
    private static string? FindOpenNode(MutationData mutation, Table.Mutation row) =>
        MutationNodeStates.OfSub(mutation, row.SubType) == InfoMutationView.State.Unlock ? "infoMutationViewSub1"
        : MutationNodeStates.OfSub(mutation, row.SubType2) == InfoMutationView.State.Unlock ? "infoMutationViewSub2"
        : MutationNodeStates.OfUltimate(mutation, row) == InfoMutationView.State.Unlock ? "iconMutationViewUltimit"
        : null;

    private static Task Open() => Enter<PopupLab>("labButton");

    private static async Task LookAtDesk()
    {
        await Open();
        await Press<PopupLab>("labActiveNodeView");
    }

    private static async Task Use(int tank, int step, string control)
    {
        await Open();
        await Press<PopupLab>($"tank {tank}", lab => FindNth<CellLabView>(lab, tank));
        // Controls count from one: step 0 is Step_1.
        await Press<PopupLabEvolution>($"Step_{step + 1}");
        await Press<PopupLabEvolution>(control);
    }

    private static async Task Raise(int tank, int step)
    {
        await Use(tank, step, "levelUpButton");
        await Press<PopupMutationUpgrade>("upgradeButton");
    }

    private static async Task Evolve(int tank, int step, string node)
    {
        await Use(tank, step, node);
        await Press<PopupMutationEvolution>("evolutionButton");
    }
}
