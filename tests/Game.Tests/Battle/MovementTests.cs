/*
 * Tests how units get from place to place: pushes, walking, flying and knock-back, with the
 * stamina and rest times that go with them. Each test case starts a new battle with one enemy near
 * the origin, gives an order through the physics system or the state machine, and lets the battle
 * run for a set time. Positions are compared with a tolerance, because movement goes in steps.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public class MovementTests : IDisposable
{
    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _unit;

    public MovementTests() => _unit = _battle.Spawn(5001, InGameModeBase.EnemyTeam);

    private ActorPhysicsSystem Physics => _unit.ActorSystems.PhysicsSystem;

    public void Dispose() => _battle.Dispose();

    [Theory]
    [InlineData(0.5f)]
    [InlineData(0f)] // at once, and not nowhere
    public void ForcesAddUpAndKeepItFromWalking(float duration)
    {
        Physics.AddForce(new Vector3(1f, 0f, 0f), duration);
        Physics.AddForce(new Vector3(0f, 0f, 2f), duration);
        // The order to walk comes while the forces act and points the other way. It must have no
        // effect, so the unit ends at the sum of both pushes, (1, 2). A duration of 0 has to apply
        // the whole push too.
        Physics.MoveToDestination(new Vector3(-5f, 0f, 0f), 3f);
        _battle.Run(duration + 0.1f);

        Assert.Equal(new Vector2(1f, 2f), _unit.Position.XZO(), static (a, b) => Vector2.Distance(a, b) < 0.1f);
        Assert.False(Physics.IsForceMove);
    }

    [Theory]
    [InlineData(Layer.Ground)]
    [InlineData(Layer.Air)]
    public void AUnitWalksOrFliesToItsGoal(Layer layer)
    {
        _unit.SetLayer(layer);
        Physics.MoveToDestination(new Vector3(3f, 0f, -1f), 3f);
        _battle.Run(0.5f);
        // Halfway through, the unit must be on its way: this rules out both standing still and a
        // jump to the goal.
        Assert.InRange(_unit.Position.X, 0.5f, 2f);
        _battle.Run(1f);

        Assert.Equal(new Vector2(3f, -1f), _unit.Position.XZO(), static (a, b) => Vector2.Distance(a, b) < 0.05f);
        // The agent that keeps a unit on the ground mesh has to be off for one that flies.
        Assert.Equal(layer == Layer.Ground, _unit.NavMeshAgent.IsOn);
    }

    [Theory]
    [InlineData(5001, 2f, 2f)]
    [InlineData(5003, 2f, 1f)] // twice the mass, half the way
    public void HeavyOnesFlyLessFar(int dataId, float force, float expected)
    {
        var unit = _battle.Spawn(dataId, InGameModeBase.EnemyTeam, z: 3f);
        // The push comes from one unit to the left, so the flight goes towards positive x. The
        // loop repeats it until one takes hold, as a single try may be refused.
        while (!unit.IsKnockBackState) // large ones shrug some pushes off
            ActorHelper.Behaviour.KnockBack(unit, unit.Position - Vector3.UnitX, force, _unit.Id);
        Assert.False(unit.CanAct);
        _battle.Run(1f);

        Assert.Equal(expected, unit.Position.X, 0.1f);
        // After landing the unit can act again, and its view is back at height 0; otherwise it
        // would go on hovering above its place.
        Assert.Equal((false, true, 0f), (unit.IsKnockBackState, unit.CanAct, unit.View.ViewRoot.LocalPosition.Y));
    }

    /// <summary>
    /// Time grows more slowly than distance: five times the way takes 0.8 instead of 0.5, not 2.5.
    /// </summary>
    [Theory]
    [InlineData(1f, 0.5f)]
    [InlineData(5f, 0.8f)]
    public void LongerWaysTakeLonger(float distance, float expected) =>
        Assert.Equal(expected, ActorHelper.Behaviour.GetDuration(distance), 3);

    [Fact]
    public void ATroopRestsBetweenItsMoves()
    {
        var troop = _battle.Spawn(4001, Skirmish.SquadTeam, x: -3f);
        troop.Info.MoveCoolTime = 0f;
        troop.State.SetState(ActorStateType.Move, isCommand: true);
        _battle.Run(1f);
        // The rest time stands still at 0 during the move and starts to count when the troop is
        // idle.
        Assert.Equal(0f, troop.Info.MoveCoolTime);
        troop.State.SetState(ActorStateType.Idle, isCommand: false);
        _battle.Run(1f);
        Assert.Equal(1f, troop.Info.MoveCoolTime, 0.05f);
    }

    [Fact]
    public void WalkingCostsStaminaAndStandingBringsItBack()
    {
        var troop = _battle.Spawn(4001, Skirmish.SquadTeam, x: -3f);
        var stamina = troop.ActorSystems.StaminaSystem;
        var max = troop.Info.MaxStamina;
        var (from, to) = (Vector2.Zero, new Vector2(10f, 0f));

        // Cost is measured along the line from start to goal. The step from (1, 0) to (4, 3) costs
        // 3, its share along x, although it is about 4.24 long. The way back costs nothing, and
        // nothing is refunded.
        stamina.DecreaseStaminaByDistance(from, to, current: new Vector2(4f, 3f), old: new Vector2(1f, 0f));
        stamina.DecreaseStaminaByDistance(from, to, current: Vector2.Zero, old: new Vector2(4f, 3f));
        Assert.Equal(max - 3f, stamina.GetMovableDistance());
        _battle.Run(1f);

        // Standing for one second restores 5% of the maximum.
        Assert.Equal(max - 3f + (max * 0.05f), stamina.GetMovableDistance(), 0.02f);
    }

    [Fact]
    public void WhoWasSentElsewhereCanBeSentBackToTheEdge()
    {
        // The third order repeats the first, after another one came between. It must not be
        // dismissed as already given, or the unit would keep heading for z -3.
        foreach (var z in new[] { 6f, -3f, 6f }) // off the ground, away, and there again
        {
            Physics.MoveToDestination(new Vector3(0f, 0f, z), 3f);
            _battle.Run(0.2f);
        }

        Assert.True(_unit.NavMeshAgent.Destination.Z > 0f);
    }

    [Fact]
    public void AMoveToNowhereIsAnError()
    {
        Physics.MoveToDestination(new Vector3(100f, 0f, 0f), 1f);

        // The failure is logged, not thrown, so the test takes it from the battle's list and
        // expects exactly one.
        Assert.StartsWith("Cannot find a valid destination near ", Assert.Single(_battle.TakeErrors()));
    }
}
