/*
 * Steers a newcomer's module offers through a fixed list of lessons. LetChoose waits for a running
 * lesson, has PutTutorialModule rewrite the offer before the popup opens, and calls
 * TeachActionSkill after the picks if the lesson was InGameSquadModule6. The next lesson is the
 * first in Lessons whose module the squad lacks, so the order of that list matters.
 */
using UserData;

namespace InGame;

// A newcomer's first offers each hold the module that the next lesson is about.
public partial class StageRewardComponent
{
    private const int FirstTroopId = ActorDataId.Rifleman;

    private static readonly (SquadModuleType Module, TutorialType Tutorial)[] Lessons =
    [
        (SquadModuleType.HandGrenade, TutorialType.InGameSquadModule),
        (SquadModuleType.OverfireSystem, TutorialType.InGameSquadModule6),
        (SquadModuleType.FatBullet, TutorialType.InGameSquadModule2),
        (SquadModuleType.SmartBullet, TutorialType.InGameSquadModule3),
        (SquadModuleType.RifleingUpgrade, TutorialType.InGameSquadModule4),
        (SquadModuleType.ExplosionBullet, TutorialType.InGameSquadModule5),
    ];

    private TutorialUserDataController Tutorials => GameSystem.UserData.Tutorial;

    /// <summary>Makes the module of the next lesson the second card.</summary>
    /// <returns>the lesson; none when all are learned</returns>
    private TutorialType? PutTutorialModule(List<SquadModuleCandidate> offer)
    {
        var next = Array.FindIndex(Lessons, lesson => !MySquadModuleSystem.Has(lesson.Module));
        if (next < 0 || Tutorials.IsClearedTutorial(TutorialType.InGameSquadModuleAll))
            return null;
        var (module, tutorial) = Lessons[next];
        // Takes out the module if it was drawn, else the first card, so the number of cards stays
        // the same. From A, B, C with M missing come B, M, C; a single card A becomes M alone. The
        // offer must not be empty, or RemoveAt throws.
        offer.RemoveAt(Math.Max(offer.FindIndex(candidate => candidate.Id == module), 0));
        offer.Insert(Math.Min(1, offer.Count), new SquadModuleCandidate(module, 0));
        foreach (var candidate in offer)
            (candidate.IsTutorial, candidate.IsGuide) = (true, candidate.Id == module);
        return tutorial;
    }

    private async Task WaitForLesson()
    {
        if (Tutorials.IsPlayingTutorial)
            await Wait.Until(() => !Tutorials.IsPlayingTutorial || _mode.IsOver).Quietly();
    }

    /// <summary>Time stands still for this lesson.</summary>
    private async Task TeachActionSkill()
    {
        if (_mode.IsOver || Tutorials.IsClearedTutorial(TutorialType.InGameActionSkill))
            return;
        _mode.OfferActionSkill(FirstTroopId);
        GameSystem.TimeScale.Stop(this);
        try
        {
            if (Tutorials.PlayTutorial(TutorialType.InGameActionSkill))
                await WaitForLesson();
        }
        finally
        {
            // Stands in the finally block, so time runs on even if the lesson fails.
            GameSystem.TimeScale.Restart(this);
        }
        if (_mode.FindTroop(FirstTroopId) is { } pupil)
            _mode.InGameInputMoveSystem?.RemoveTutorialLockUnit(pupil);
    }
}
