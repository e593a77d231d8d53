namespace Quarnel;

// Each troop has its post by the machine, and is sent back when it strays.
public partial class InGameModeRiftInfiltration
{
    private const float PostCheckSeconds = 1f;
    private const float SquaredSlack = 0.1f;

    private double _nextCheckTime;

    public TroopLimitMoveComponent LimitMove => field ??= Object.GetOrAdd<TroopLimitMoveComponent>();

    public TroopAttackRangeComponent? AttackRange { get; private set; }

    /// <summary>Where it belongs. Who walks up to his enemies looks for them from there, not from where the last one has led him.</summary>
    public Vector3 GetPost(IActionActor troop) => Map!.GetSubUnitSpawnPos(troop.GetSpawnIndex());

    /// <summary>They only walk there with the next <see cref="MoveStageTroop"/>.</summary>
    public void ChangeStageTroop(Unit unitA, Unit unitB)
    {
        var (troops, a, b) = (MyPlayerState.Troops, unitA.GetTroopSettings()!, unitB.GetTroopSettings()!);
        var (indexA, indexB) = (troops.IndexOf(a), troops.IndexOf(b));
        (troops[indexA], troops[indexB]) = (b, a);
        (a.SpawnIndex, b.SpawnIndex) = (b.SpawnIndex, a.SpawnIndex);
        (unitA.HeadBarView as TroopHeadBarView)?.SetClassIcon();
        (unitB.HeadBarView as TroopHeadBarView)?.SetClassIcon();
    }

    public void MoveStageTroop()
    {
        if (LimitMove.CanMove)
            return;

        for (var i = 0; i < SubUnits.Count; i++)
        {
            var troop = SubUnits[i];
            var post = GetPost(troop);
            if (!troop.IsDie && Vector3.DistanceSquared(troop.Position.XOZ(), post) > SquaredSlack && !(IsPlayAndPause && IsBusy(troop, post)))
                troop.ActorSystems.CommandSystem.ReserveCommand(new MoveCommand(post, useStamina: false));
        }
    }

    protected override void LimitPlayableUnitPosition()
    {
        if (Time.Now < _nextCheckTime)
            return;

        _nextCheckTime = Time.Now + PostCheckSeconds;
        MoveStageTroop();
    }

    /// <summary>In a fight other orders are carried out first. Between stages nobody would look a second time.</summary>
    private static bool IsBusy(IActionActor troop, Vector3 post) =>
        !troop.ActorSystems.CommandSystem.IsFree || IsAfterSomebody(troop, post);

    /// <summary>Who has to walk up to his enemies ends his blow, and takes on the next near his post. Others shoot as well from there.</summary>
    private static bool IsAfterSomebody(IActionActor troop, Vector3 post)
    {
        foreach (var skill in troop.ActorSystems.SkillSystem.AutoSkillList)
        {
            if (skill.Data.CanMoveInSearchRange && (troop.State.CurrentState == ActorStateType.Skill
                || troop.Target.GetActor() is { IsDie: false }
                || ActorHelper.SkillTargetSearch.SearchTarget(skill, troop.Info.SearchRange, troop, post) != null))
            {
                return true;
            }
        }
        return false;
    }
}
