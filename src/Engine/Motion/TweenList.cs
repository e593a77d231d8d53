/*
 * Steps the running tweens once a pass and ends those of a given target; a tween that is over
 * stays listed until a pass has gone through, so indexes hold while callbacks add or kill.
 */
namespace Quarnel.Engine;

internal sealed class TweenList
{
    private readonly List<Tween> _tweens = [];

    public int Count => _tweens.Count;

    public void Add(Tween tween) => _tweens.Add(tween);

    public void Run()
    {
        // A tween that a callback adds during the pass lies beyond this count and takes its first
        // step in the next one.
        var count = _tweens.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = _tweens[i];
            if (!tween.IsOver)
                Guard.Run(tween, static it => it.Advance(it.IsRealTime ? Time.RealDelta : Time.Delta));
        }
        _tweens.RemoveAll(static tween => tween.IsOver);
    }

    public void KillAll(object target, bool complete)
    {
        var count = _tweens.Count; // a callback may begin the same motion anew: that one lives
        for (var i = 0; i < count; i++)
        {
            if (Equals(_tweens[i].Target, target) || (target is GameObject && OwnerOf(_tweens[i].Target) == target))
                _tweens[i].Kill(complete);
        }
    }

    private static object? OwnerOf(object? target) => target switch
    {
        Component component => component.Object,
        Transform transform => transform.Object,
        _ => null,
    };
}
