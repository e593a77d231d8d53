using static Quarnel.ActorHelper.SkillTargetSearch;

namespace InGame.Actor;

/// <summary>A tracker's dog. When it falls it stays in the battle, until a reload of his brings it back.</summary>
public sealed partial class DogUnit : Unit
{
    public const string SkillIdDogStorm = "attackdog_dogstorm";

    /// <summary>Its tracker wants the next search to go for the enemy that was marked first.</summary>
    public bool ReserveMarkingTrace { get; set; }

    /// <summary>It follows a mark: the next bite is a harder one.</summary>
    public bool SetMarkingTrace { get; set; }

    public override bool IsCompanion => true;

    public DogStormController DogStormController { get; private set; } = null!;

    public EjectionController EjectionController { get; private set; } = null!;

    public DogTurret DogTurret { get; private set; } = null!;

    /// <summary>The enemy that was marked first if its tracker wants that, else the nearest ones.</summary>
    [TargetSearch(nameof(AttackDogGetEnemies))]
    public static Candidates AttackDogGetEnemies(ISkillStatus skillStatus, IActionActor actionActor,
        Vector3 basePosition, float searchRange)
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

    /// <summary>Teeth need no magazine.</summary>
    public override void Reload() { }

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        await base.OnAfterInitialize(spawnInfo);
        IsSelfDestroy = true;
        (NavPriority, ObstacleAvoidanceType) = (LeastPriority, ObstacleAvoidanceType.None); // under everybody's feet
        (DogStormController, EjectionController) = (new(this), new(this));
        _inTheAir.Reset();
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
        View.SetHide(_inTheAir.IsLock);
        ForgetMarks();
    }

    [Template("AttackDog")]
    private static void Build(GameObject body)
    {
        var dog = body.Add(new DogUnit());
        dog.BuildBody("attackdog", ModelLight.Squad);
        dog.DogTurret = DogTurret.MountOn(dog.View.Model!);
    }

    /// <summary>Of those marked at the same time the last one.</summary>
    private static IActionActor? FindFirstMarked(Candidates enemies)
    {
        IActionActor? first = null;
        var firstTime = float.MaxValue;
        foreach (var enemy in enemies)
        {
            if (FangTracker.GetMarks(enemy) is [var oldest, ..] && oldest.AddTime <= firstTime)
                (first, firstTime) = (enemy, oldest.AddTime);
        }
        return first;
    }

    private void ForgetMarks() => ReserveMarkingTrace = SetMarkingTrace = false;
}
