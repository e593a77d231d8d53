/*
 * Shows the workshop, laboratory and archive views against prepared user data. SampleWorkshop,
 * SampleLab and SampleArchive each change the game's shared records, and the Show overloads that
 * rely on them call the fitting one before their view is shown. The other views get all they need
 * through arguments or setters.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Gallery;

internal static partial class ScreenSamples
{
    /// <summary>
    /// Chosen by type rather than position, because the lab samples use its SubType, SubType2 and
    /// SubType3 as separate branches.
    /// </summary>
    private static Table.Mutation SampleMutationRow => Table.Mutation.ItemMap[MutationType.HeightenAggression];

    /// <summary>One step is finished, one waits with its reward, one is begun.</summary>
    private static WorkshopDataController SampleWorkshop()
    {
        var workshop = GameSystem.Instance.UserData.Workshop;
        // Pairs of a step and how many of its technologies to mark as learned. Take simply stops
        // early when a step has fewer.
        foreach (var (step, learned) in new[] { (1, 3), (2, 3), (3, 1) })
        {
            foreach (var technology in workshop.GetWorkshopData(step)!.TechDataDic.Take(learned))
                technology.IsLearn = true;
            // Runs after each step and before the next is fetched, so step 2 is reached with step
            // 1 already marked and checked.
            workshop.CheckWorkshopUnlock();
        }
        // Set for step 1 alone, which leaves the reward of step 2 uncollected.
        workshop.GetWorkshopData(1)!.IsRewardReceived = true;
        return workshop;
    }

    /// <summary>The group's first mutation has grown one branch and grows the other.</summary>
    private static LabData SampleLab()
    {
        // The order matters: the records are grown first, then the lab checks itself, and only
        // then are the group and its mutation looked up. First throws if no group has the row's
        // type.
        var (records, row) = (GameSystem.Instance.UserData, SampleMutationRow);
        TestGrownLobbySceneLoader.Grow(records, new TestSetup { Level = 6 });
        records.Lab.Check();
        var group = records.Lab.LabUserDataList.First(one => one.MutationGroupType == row.Type);
        var mutation = group.Get(row.ID)!;
        mutation.Level = 5;
        // Replaces the whole list. The first branch ends at the present moment, so its time is
        // already up; the second has its end set by adding 45 to now.
        mutation.MutationNodeList =
        [
            new() { Type = (int)row.SubType, EvolutionTimeUntil = Utility.GetTime() },
            new() { Type = (int)row.SubType2, EvolutionTimeUntil = Utility.AddTimeM(Utility.GetTime(), 45) },
        ];
        return group;
    }

    /// <summary>Most modules are found, and most of those registered.</summary>
    private static void SampleArchive()
    {
        // Grown first, so that the two id lists set below replace whatever it left in them.
        TestGrownLobbySceneLoader.Grow(GameSystem.Instance.UserData, new TestSetup());
        var archive = GameSystem.Instance.UserData.Archive.SquadModule.OriginData;
        // Leaves out one id in five: 103 is found, 104 is not.
        archive.FoundSquadModuleIds = [.. Table.SquadModules.Items.Select(static row => (int)row.Id).Where(static id => id % 5 != 4)];
        // Drawn from the found ids, so nothing is registered without being found. An id such as
        // 151 is found but stays unregistered.
        archive.RegisteredSquadModuleIds = [.. archive.FoundSquadModuleIds.Where(static id => id % 50 != 1)];
    }

    private static Task Show(PopupWorkshop view)
    {
        SampleWorkshop();
        return view.Show();
    }

    /// <summary>
    /// Takes the second technology of step 3, the step in which SampleWorkshop marks just one as
    /// learned.
    /// </summary>
    private static Task Show(PopupTechInfo view)
        => view.Show(new PopupTechInfo.Argument(SampleWorkshop().GetWorkshopData(3)!, Table.Workshop.ItemMap[3].TechList[1]));

    private static Task Show(PopupLab view)
    {
        SampleLab();
        return view.Show();
    }

    private static void Show(CellLabView view) => view.Initialize(SampleLab());

    private static Task Show(PopupLabEvolution view) => view.Show(SampleLab());

    /// <summary>
    /// SampleLab is called for the group's sample currency, but it also puts the lab's records in
    /// order before the popup shows.
    /// </summary>
    private static Task Show(PopupMutationUpgrade view)
        => view.Show(new PopupMutationUpgrade.Argument(SampleMutationRow, Currency.VoidFactor, 45, SampleLab().CostSampleType, 22, 6, 10));

    private static Task Show(PopupMutationEvolution view)
        => view.Show(new PopupMutationEvolution.Argument(
            SampleMutationRow, SampleMutationRow.SubType3, SampleLab().CostSampleType, 120, LabTimeM: 480, ViewLevel: 9, IsUltimit: true));

    private static Task Show(MutationUpgradeEffectView view)
    {
        // The specimen is set before Show, which itself gets nothing but the name.
        view.SetSpecimen(SampleMutationRow);
        return view.Show(SampleMutationRow.Name);
    }

    private static Task Show(PopupArchive view)
    {
        SampleArchive();
        return view.Show();
    }

    /// <summary>
    /// The view's own SetFocus serves as the callback.
    /// </summary>
    private static Task Show(SquadModuleContainerView view) => view.Show(new SquadModuleContainerView.Arg(view.SetFocus, []));

    private static Task Show(SquadModuleArchiveInfoView view)
    {
        // The state is passed in directly, so this doesn't depend on SampleArchive having run.
        view.SetFocus(SquadModuleType.GodofDestroy, SquadModuleArchiveInfoView.State.CompleteRegister);
        return view.Show();
    }

    private static Task Show(PopupSquadModuleTree view)
    {
        SampleArchive();
        return view.Show(new PopupSquadModuleTree.Argument(SquadModuleType.GodofDestroy, [SquadModuleType.LegBreaker]));
    }

    private static Task Show(SquadModuleNodeView view)
        => view.Show(new SquadModuleNodeView.Argument(SquadModuleType.SmartBullet, 1, IsLock: false, IsUnknown: false, OnClick: null));

    /// <summary>
    /// The ends mirror each other about the origin, so the line is centred there, about 431 long.
    /// </summary>
    private static Task Show(LineView view) => view.Show(new LineView.Argument(new Vector2(-200f, -80f), new Vector2(200f, 80f), 5f));
}
