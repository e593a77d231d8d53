using static Quarnel.ActorHelper.SkillTargetSearch;

namespace InGame.Actor;

/// <summary>An attack dog.</summary>
public class DogUnit : Unit
{
    /// <summary>Where it is while something else shows it flying.</summary>
    public Vector3? OverrideMiddlePosition { get; set; }

    public override Vector3 MiddlePosition => OverrideMiddlePosition ?? base.MiddlePosition;

    /// <summary>Its tracker wants the next search to go for the enemy that was marked first.</summary>
    public bool ReserveMarkingTrace { get; set; }

    /// <summary>It follows a mark: the next bite is a harder one.</summary>
    public bool SetMarkingTrace { get; set; }

    public DogStormController DogStormController { get; private set; } = new();

    /// <summary>The enemy that was marked first if its tracker wants that, else the nearest ones.</summary>
    public static Candidates AttackDogGetEnemies(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange)
    {
        var enemies = GetEnemies(skillStatus, actionActor, basePosition, searchRange);
        if (actionActor is DogUnit { ReserveMarkingTrace: true } dog)
        {
            (dog.ReserveMarkingTrace, dog.SetMarkingTrace) = (false, true);
            if (FindFirstMarked(enemies) is { } marked)
            {
                enemies.Clear();
                enemies.Add(marked);
                return enemies;
            }
        }
        return Allive(OrderByDistance(InSearchRange(enemies, basePosition, searchRange), basePosition));
    }

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        await base.OnAfterInitialize(spawnInfo);
        IsSelfDestroy = true;
        DogStormController = new DogStormController();
        OverrideMiddlePosition = null;
        ForgetMarks();
    }

    protected override void OnDie()
    {
        base.OnDie();
        ForgetMarks();
    }

    protected override void OnRevive()
    {
        base.OnRevive();
        ForgetMarks();
    }

    /// <summary>Of those marked at the same time the last one.</summary>
    private static IActionActor? FindFirstMarked(Candidates enemies)
    {
        IActionActor? first = null;
        var firstTime = float.MaxValue;
        foreach (var enemy in enemies)
        {
            var marks = enemy.ActorSystems.BuffSystem.GetBuffs(FangTracker.MarkingBuffId, GlobalNames.BuffTypeNames.TrackerMarking);
            if (marks is not { Count: > 0 })
                continue;
            var time = marks.Min(static mark => mark.AddTime);
            if (time <= firstTime)
                (first, firstTime) = (enemy, time);
        }
        return first;
    }

    private void ForgetMarks() => ReserveMarkingTrace = SetMarkingTrace = false;
}
