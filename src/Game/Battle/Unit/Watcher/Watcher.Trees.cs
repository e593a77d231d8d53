/*
 * Binds the flying skill to a node that merely starts the flight; the Watcher's own task carries
 * it through to the landing.
 */
namespace Quarnel;

internal static class WatcherTrees
{
    [Tree(Watcher.FlySkillId)]
    private static Node Fly(TreeVariables skill) => new Sequence(new UnitNode_SetRunSkillState(), new WatcherNode_Air());
}

/// <summary>Takes off. The flight outlasts the skill.</summary>
public sealed class WatcherNode_Air : UnitNode_Base<Watcher>
{
    protected override void OnStart()
    {
        base.OnStart();
        Actor.SetAirLayerForDuration();
    }
}
