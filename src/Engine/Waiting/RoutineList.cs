/*
 * Holds the running routines and steps them in two passes, one for those waiting for the end of
 * the frame and one for the rest.
 */
namespace Quarnel.Engine.Waiting;

internal sealed class RoutineList
{
    private readonly List<Routine> _routines = [];

    public int Count => _routines.Count;

    public void Add(Routine routine) => _routines.Add(routine);

    public void RunDue() => Run(isAtEndOfFrame: false);

    public void RunEndOfFrame() => Run(isAtEndOfFrame: true);

    private void Run(bool isAtEndOfFrame)
    {
        var count = _routines.Count; // those begun meanwhile have had their first step
        for (var i = 0; i < count; i++)
        {
            var routine = _routines[i];
            if (routine.IsAtEndOfFrame == isAtEndOfFrame)
                Guard.Run(routine, static it => it.RunIfDue());
        }
        // Only after the walk, since removing earlier would shift the indexes.
        _routines.RemoveAll(static routine => routine.IsOver);
    }
}
