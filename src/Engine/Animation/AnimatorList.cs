/*
 * Advances the animators that are on, then reports their clip events in a second pass, so
 * receivers meet times already moved on.
 */
namespace Quarnel.Engine.Animation;

internal sealed class AnimatorList
{
    private readonly List<Animator> _animators = [];
    private readonly List<Animator> _walked = [];

    public void Add(Animator animator) => _animators.Add(animator);

    public void Remove(Animator animator) => _animators.Remove(animator);

    public void Run()
    {
        // Walks a copy, since an event's receiver may add or remove animators, and changing a list
        // inside its foreach throws.
        _walked.AddRange(_animators);
        foreach (var animator in _walked)
        {
            if (animator.IsOn)
                Guard.Run(animator, static it => it.Advance());
        }
        foreach (var animator in _walked)
        {
            if (animator.IsOn)
                Guard.Run(animator, static it => it.ReportEvents());
        }
        _walked.Clear();
    }
}
