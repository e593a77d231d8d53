/*
 * Walks a figure in straight lines from point to point of its way, and after the last point back
 * to the first. The figure must start at point 0 and the way needs at least two points, as the
 * first goal is point 1.
 */
using Quarnel.Engine.Animation;

namespace View.Lobby;

/// <summary>Takes a figure of the world map round its way, with a rest at each point.</summary>
public sealed class Wanderer(WorldMapPlan.Dweller dweller) : Component
{
    private const float BlendShare = 0.2f;

    private int _next = 1;
    /// <summary>
    /// The first rest is half as long as the later ones.
    /// </summary>
    private float _restLeft = dweller.RestSeconds / 2f;

    protected override void OnUpdate()
    {
        _restLeft -= Time.Delta;
        if (_restLeft > 0f)
            return;

        var way = new Vector3(dweller.Way[_next]) - Transform.LocalPosition;
        var step = dweller.Speed * Time.Delta;
        // Being within one step counts as arrival, so the figure does not overshoot, and a zero
        // vector is not normalized below.
        if (way.Length() <= step)
        {
            (_next, _restLeft) = ((_next + 1) % dweller.Way.Length, dweller.RestSeconds);
            Act(_restLeft > 0f ? "idle" : "run");
            return;
        }
        Act("run");
        Transform.LocalPosition += Vector3.Normalize(way) * step;
        // The sign of X mirrors the figure: walking left gives -Size.
        Transform.LocalScale = Transform.LocalScale with { X = MathF.CopySign(dweller.Size, way.X) };
    }

    private void Act(string clip)
    {
        // Act("run") is called in every walking frame; without this check the fade would start
        // anew each time.
        if (Object.Get<Animator>() is { } animator && animator.State != clip)
            animator.CrossFade(clip, BlendShare);
    }
}
