namespace Quarnel;

// Each troop has its post by the machine, and is sent back when it strays.
public partial class InGameModeRiftInfiltration
{
    private const float PostCheckSeconds = 1f;
    private const float SquaredSlack = 0.1f;

    private double _nextCheckTime;

    public TroopLimitMoveComponent LimitMove => field ??= Object.GetOrAdd<TroopLimitMoveComponent>();

    public TroopAttackRangeComponent? AttackRange { get; private set; }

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
            var post = Map!.GetSubUnitSpawnPos(troop.GetSpawnIndex());
            // In a fight other orders are carried out first. Between stages nobody would look a second time.
            var isBusy = !troop.ActorSystems.CommandSystem.IsFree && IsPlayAndPause;
            if (!troop.IsDie && !isBusy && Vector3.DistanceSquared(troop.Position.XOZ(), post) > SquaredSlack)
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
}
