/*
 * Checks where a pet stands, how it takes over its owner's orders and what becomes of it when it
 * or its owner dies. The constructor gives the owner one pet, and FindPet fails unless there is
 * exactly one child.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public class PetTests : IDisposable
{
    private const int Pet = 4001;

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _owner;

    public PetTests()
    {
        _owner = _battle.Spawn(4001, Skirmish.SquadTeam);
        _owner.ActorSystems.PetSystem.AddPet(Pet);
    }

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void APetStandsByItsOwnerAndFollowsItsOrders()
    {
        var pet = FindPet();
        var reach = _owner.SizeRadius + pet.SizeRadius;
        // The gap between the two bodies may be 0 to 1, plus a hundredth: with radii of 0.3 each,
        // the distance would lie between 0.59 and 1.61.
        Assert.InRange(Vector3.Distance(pet.Position, _owner.Position), reach - 0.01f, reach + 1.01f);

        var goal = new Vector3(5f, 0f, 2f);
        _battle.System.ActorEvent.DispatchEvent(new ActorEventCommand(_owner.Id, new MoveCommand(goal, useStamina: true)));

        var order = Assert.IsType<MoveCommand>(pet.ActorSystems.CommandSystem.NextCommand);
        // The owner's order spends stamina, the pet's does not, and its goal is beside the
        // owner's.
        Assert.False(order.UseStamina);
        Assert.InRange(Vector3.Distance(order.Destination, goal), reach - 0.01f, reach + 1.01f);
    }

    [Fact]
    public void ClearedStagesBringPetsBackAndOwnersLeaveThemBehind()
    {
        FindPet().ForceKill();
        _battle.System.InGameEvent.DispatchEvent(InGameEventType.ClearStage);
        var pet = FindPet();
        Assert.True(pet.CanBeTarget);

        _owner.IsSelfDestroy = false;
        _owner.ForceKill();

        Assert.Equal(1, _battle.System.ActionActorContainer.Count);
        Assert.Null(pet.ActorSystems.FamilySystem.GetParent());
    }

    private IActionActor FindPet() => Assert.Single(_owner.ActorSystems.FamilySystem.GetChildren());
}
