/*
 * Keeps two lists for one owner: the data ids of the pets it should have, and the actor ids of
 * those it has spawned. AddPet spawns one at once, and the ClearStage event replaces them all. The
 * owner's move commands arrive through a listener on its id and become moves for the pets, each to
 * a spot of its own near the destination. Initialize has to come first, since Actor throws without
 * it.
 */
namespace InGame.Actor.System;

/// <summary>An actor's pets: they come with it, follow its orders to move and are there again after each stage.</summary>
public class PetSystem
{
    private const float FarthestGround = 5f;
    /// <summary>
    /// In degrees from the owner's front, turning one way only: 90 is beside it, 180 straight
    /// behind, and the rest reaches a little beyond.
    /// </summary>
    private const int WidestTurn = 200;

    /// <summary>
    /// Pets that died in the meantime stay listed, so each id has to be looked up before use.
    /// </summary>
    private readonly List<int> _petActorIds = [];

    private IActionActor? _actor;

    /// <summary>How far a pet strays.</summary>
    public static float PatrolRange => 3f;

    /// <summary>One entry for each pet that it should have.</summary>
    public List<int> PetDataIds { get; } = [];

    public IActionActor Actor => _actor ?? throw new InvalidOperationException("The actor has not begun its life");

    private static GameSystem GameSystem => GameSystem.Instance;

    private static InGameModeBase Mode => GameSystem.InGameModeBase!;

    /// <summary>
    /// Made once and kept, so that Release hands back the very delegate that Initialize registered.
    /// </summary>
    private Action<ActorEventParam, object[]> ActorListener => field ??= OnActorEvent;

    private Action<InGameEventType, object[]> BattleListener => field ??= (_, _) => SpawnPets();

    public void Initialize(IActionActor actor)
    {
        _actor = actor;
        GameSystem.InGameEvent.AddListener(BattleListener, (int)InGameEventType.ClearStage);
        GameSystem.ActorEvent.AddListener(ActorListener, actor.Id);
    }

    /// <summary>Forgets the pets; they stay in the battle.</summary>
    public void Release()
    {
        _actor = null;
        PetDataIds.Clear();
        _petActorIds.Clear();
        GameSystem.InGameEvent.RemoveListener(BattleListener);
        GameSystem.ActorEvent.RemoveListener(ActorListener);
    }

    public void AddPet(int petDataId)
    {
        // The same id twice means two pets, and RemovePet takes off one entry at a time.
        PetDataIds.Add(petDataId);
        SpawnPet(petDataId, Actor.Info.Level);
    }

    /// <summary>One that is there stays until the next stage.</summary>
    public void RemovePet(int petDataId) => PetDataIds.Remove(petDataId);

    public void SpawnPet(int petDataId, int petLevel)
    {
        var spawnInfo = new ActorSpawnInfo(Actor.OwnerPlayerId, petDataId, petLevel, Actor.Info.Team, null);
        var pet = Mode.SpawnActor(spawnInfo, Actor.Position);
        pet.ActorSystems.FamilySystem.SetParent(Actor);
        // Only now can the spot be worked out, as it depends on the pet's own size; until then it
        // stands where the owner is. The event comes last, so listeners find it placed, listed and
        // with its parent set.
        pet.Transform.Position = GetPetNearestPosition(pet, Actor.Position);
        _petActorIds.Add(pet.Id);
        GameSystem.ActorEvent.DispatchEvent(new ActorEventSpawnPet(Actor.Id, pet.Id, petDataId));
    }

    /// <summary>All anew.</summary>
    public void SpawnPets()
    {
        DestroyPets();
        // Goes through a copy, because a list that changes during its own loop would throw.
        foreach (var petDataId in PetDataIds.ToArray())
            SpawnPet(petDataId, Actor.Info.Level);
    }

    public void DestroyPets()
    {
        foreach (var id in _petActorIds.ToArray())
            GameSystem.ActionActorContainer.Get(id)?.Destroy();
        _petActorIds.Clear();
    }

    /// <summary>A spot beside the owner, or beside the place where it is going to be.</summary>
    public Vector3 GetPetNearestPosition(IActionActor pet, Vector3 ownerPos)
    {
        // The two radii keep the bodies apart, and the dice add up to one unit: 0.5 and 0.3 give
        // 0.8 to 1.8.
        var distance = Actor.SizeRadius + pet.SizeRadius + Dice.Range(0f, 1f);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(Dice.Range(0, WidestTurn)));
        var front = ActorHelper.GetInfo.GetActorDirection(Actor, ActorDirection.Front);
        var spot = ownerPos + (Vector3.Transform(front, turn) * distance);
        // Clamped first, then moved to ground nearby. If none is found within FarthestGround, the
        // clamped spot is used as it is.
        spot = Mode.Map!.ClampPositionToFightArea(spot, Vector2.One, 0f, 0f);
        return FrameLoop.Current.Navigation.TrySample(spot, FarthestGround, out var ground) ? ground : spot;
    }

    public void OnOwnerMove(MoveCommand ownerMoveCommand)
    {
        foreach (var id in _petActorIds)
        {
            if (!GameSystem.ActionActorContainer.TryGet(id, out var pet))
                continue;
            var spot = GetPetNearestPosition(pet, ownerMoveCommand.Destination);
            // The way costs the pet no stamina, so it can follow however far the owner is sent.
            pet.ActorSystems.CommandSystem.ReserveCommand(new MoveCommand(spot, useStamina: false));
        }
    }

    private void OnActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventCommand { Command: MoveCommand move } && GameSystem.ActionActorContainer.IsValid(Actor.Id))
            OnOwnerMove(move);
    }
}
