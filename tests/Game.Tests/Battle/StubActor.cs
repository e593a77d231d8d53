/*
 * Makes an IActionActor for tests that need its numbers and no battle. With loads the tables, has
 * DispatchProxy create the proxy and hangs an info on it, which the proxy's Info getter then
 * returns. Gain adds external stats to that same info and hands the actor back, so calls can be
 * chained.
 */
using System.Reflection;

namespace Quarnel.Game.Tests;

/// <summary>An actor of which only the numbers are known. Whatever else is asked of it fails.</summary>
public class StubActor : DispatchProxy
{
    private ActionActorInfo _info = null!;

    public static IActionActor With(StatContainer<ActorStatType> stats)
    {
        TestTables.Load();
        var actor = Create<IActionActor, StubActor>();
        var info = new ActionActorInfo(actor, Table.Actors.ItemMap[4001], 0, GradeType.Common, 0);
        ((StubActor)(object)actor)._info = info;
        // Reset has to come before the adding, or it would undo the stats just given.
        info.ActorStats.Reset();
        info.ActorStats.AddContainerValues(stats);
        return actor;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        => targetMethod!.Name == "get_Info" ? _info : throw new NotSupportedException(targetMethod.Name);
}

internal static class StubActorGains
{
    public static IActionActor Gain(this IActionActor actor, ExternalStatType stat, float value)
    {
        actor.Info.ExternalStatGroup.GetOrCreateStatContainer(stat.ToString()).AddValue(stat, value);
        return actor;
    }
}
