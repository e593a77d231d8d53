using InGameHelper;
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

/// <summary>A rifleman with a drifter in his sights, neither of whom does anything but the task that a test gives him.</summary>
public abstract class NodeBench : IDisposable
{
    protected NodeBench()
    {
        Me = Battle.Spawn(4001, Skirmish.SquadTeam, x: -1f);
        Enemy = Battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 3f);
        Me.Target = Enemy.Self;
    }

    protected TestBattle Battle { get; } = TestBattle.Start();

    protected Unit Me { get; }

    protected Unit Enemy { get; }

    public void Dispose()
    {
        Battle.Dispose();
        GC.SuppressFinalize(this);
    }

    protected BehaviorTree Plant(Func<TreeVariables, Node> build, IActionActor? actor = null) =>
        BtHelper.Plant(new BehaviorTree(), new TreeDefinition("test", build), actor ?? Me);

    protected NodeStatus Run(Node task, IActionActor? actor = null)
    {
        var tree = Plant(_ => task, actor);
        Battle.Step();
        return tree.Status;
    }
}
