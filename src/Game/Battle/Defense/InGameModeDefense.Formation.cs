namespace Quarnel;

// Where the squad stands when a stage begins: as the player deployed it last.
public partial class InGameModeDefense
{
    private const string MoveFlagName = "effect_move_flag";

    /// <summary>A pet that is further from its place is put there.</summary>
    private const float PetLeash = 2.5f;

    private readonly List<ActorMoveFlagEffect> _moveFlags = [];

    private bool IsMeetStage => CurrentStageType == DefenseStageType.Meet;

    /// <summary>By the troops' order. Who has joined since the last deployment gets the map's place.</summary>
    public List<Vector3> GetStartPositions(DefenseStageType stageType)
    {
        var chosen = (stageType == DefenseStageType.Meet ? null : _recordedStartMovementPos) ?? [];
        var places = chosen.Concat(_defaultStartMovement.Skip(chosen.Count));
        return [.. places.Select(place => Map!.ClampPositionToFightArea(place))];
    }

    /// <summary>Each troop with its place in the current stage.</summary>
    public List<(IActionActor Troop, Vector3 Place)> GetFormation()
    {
        var places = GetStartPositions(CurrentStageType);
        for (var i = places.Count; i < SubUnits.Count; i++)
        {
            Log.Error($"Index out of range: {i}");
            places.Add(Vector3.Zero);
        }
        return [.. SubUnits.Zip(places)];
    }

    protected override void OnResetMyUnit()
    {
        base.OnResetMyUnit();
        MyRcr?.ActorSystems.ModuleSystem.Pause(true); // or its cannon would open fire while the player is deploying
        PullMoveFlags();
        if (IsMeetStage)
            return;
        foreach (var (troop, place) in GetFormation())
        {
            if (PoolService.SpawnGameObject<ActorMoveFlagEffect>(MoveFlagName, place with { Y = 0f }) is not { } flag)
                continue;
            flag.Initialize(troop as Unit);
            _moveFlags.Add(flag);
        }
    }

    protected override void OnStartMyUnit(bool isContinue)
    {
        base.OnStartMyUnit(isContinue);
        MyRcr?.ActorSystems.ModuleSystem.Pause(false);
        if (!isContinue && !IsMeetStage)
        {
            foreach (var (troop, place) in GetFormation())
                PutInPlace(troop as Unit, place);
        }
        PullMoveFlags();
    }

    protected override void LimitPlayableUnitPosition()
    {
        if (!IsMeetStage)
            base.LimitPlayableUnitPosition();
    }

    private static void PutInPlace(Unit? troop, Vector3 place)
    {
        if (troop == null)
            return;
        troop.ActorSystems.PhysicsSystem.Warp(place);
        foreach (var pet in troop.ActorSystems.FamilySystem.GetChildren().OfType<Unit>())
        {
            var beside = troop.ActorSystems.PetSystem.GetPetNearestPosition(pet, troop.Position);
            if (Vector3.Distance(pet.Position, beside) > PetLeash)
                pet.ActorSystems.PhysicsSystem.Warp(beside);
        }
    }

    /// <summary>Where they were sent counts, not how far they have come.</summary>
    private void RecordFormation() => _recordedStartMovementPos =
        [.. SubUnits.Select(static troop => (troop as Unit)?.NavMeshAgent.Destination ?? troop.View.GetRoot(ViewLocation.Bottom).Position)];

    private void PullMoveFlags()
    {
        _moveFlags.ForEach(PoolService.PushToPool);
        _moveFlags.Clear();
    }
}
