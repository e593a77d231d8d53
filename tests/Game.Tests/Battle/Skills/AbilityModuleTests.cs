/*
 * Checks rules that act on a unit from outside its skills: life drain, a boss's tenacity, the
 * floor under health in the first battle and the push between flyers. Each test sets the values it
 * needs straight on the actor, causes one thing and compares the outcome.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public sealed class AbilityModuleTests : IDisposable
{
    private readonly TestBattle _battle = TestBattle.Start();

    public void Dispose() => _battle.Dispose();

    [Theory]
    [InlineData(100f, 120f)]
    [InlineData(0f, 0f)] // struck down in the frame of his own blow
    public void DrainedLifeComesAFrameLaterToWhoStillStands(float hp, float expected)
    {
        var (troop, enemy) = (_battle.Troop(4001), _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 8f));
        // Without critical hits the blow is exactly 40, and half of it drained gives 20: 100
        // becomes 120. Health is set after the blow but before the next frame, so a troop at 0
        // must stay there.
        troop.Info.ActorStats.SetValue(ActorStatType.CriticalChance, 0f);
        troop.Info.ExternalStatGroup.GetOrCreateStatContainer("Test").SetValue(ExternalStatType.LifeDrain, 50f);

        troop.Attack(40f, ActorHelper.EmptyDamageFrom.Nameless, enemy.Self);
        troop.Info.Hp = hp;
        _battle.Run(0.1f);

        Assert.Equal(expected, troop.Info.Hp);
    }

    [Fact]
    public void EachStunWearsABossDownUntilHeIsStunnedHimself()
    {
        var boss = _battle.Spawn(5201, InGameModeBase.EnemyTeam);
        var stuns = 0;

        // The limit of 99 ends the loop if the boss can never be stunned.
        for (; boss.CanAct && stuns < 99; stuns++)
            boss.Self.AddBuff(-1, BuffInfoFactory.Stun(2f));

        // Each stun takes 20 tenacity, and a remainder costs a whole one: 50 would need three.
        Assert.Equal(MathF.Ceiling(boss.Info.MaxTenacity / 20f), stuns);
    }

    [Theory]
    [InlineData(4001, 0.1f, 0.8f)]
    [InlineData(4001, 0.6f, 1 / 500f)]
    [InlineData(10000, 0.6f, 0.75f)]
    public void InTheFirstBattleNobodyFallsBelowHisFloor(int kind, float sharePerHit, float shareLeft)
    {
        var actor = _battle.Mode.Spawn(kind, Skirmish.SquadTeam, Vector3.Zero);
        actor.ActorSystems.ModuleSystem.AddModule(new TutorialInvincibleModule(), isReconnect: false);

        // Two hits of 0.1 leave 0.8, above the floor. Two of 0.6 would go below zero, so what is
        // left is the floor itself, which depends on the kind of actor.
        for (var i = 0; i < 2; i++)
            ActorHelper.Behaviour.DoDamage(actor.Info.MaxHp * sharePerHit, Target.Empty, InGameModeBase.EnemyTeam, null, actor.Self);

        Assert.Equal(shareLeft, actor.Info.Hp / actor.Info.MaxHp, tolerance: 1e-4f);
    }

    [Theory]
    [InlineData(ActorStateType.Idle, true)]
    [InlineData(ActorStateType.Move, false)]
    public void FlyersThatHoverDriftApart(ActorStateType state, bool isPushed)
    {
        Unit[] flyers = [_battle.Spawn(5013, InGameModeBase.EnemyTeam), _battle.Spawn(5013, InGameModeBase.EnemyTeam, x: 0.2f)];
        foreach (var flyer in flyers)
            flyer.SetLayer(Layer.Air);
        flyers[0].State.SetState(state, isCommand: false);
        // Only the first flyer gets the module. Its neighbour stands to the right, so a push shows
        // as a smaller x.
        flyers[0].ActorSystems.ModuleSystem.AddModule(new AirUnitModule(), isReconnect: false);

        _battle.Run(1f);

        Assert.Equal(isPushed, flyers[0].Position.X < -0.5f);
    }
}
