using Quarnel.Engine.Space;

namespace InGame.Actor;

/// <summary>The body of an actor that doesn't walk: shots hit it, and units go round it.</summary>
public static class FixedBody
{
    /// <summary>So far above any unit's that no crowd moves it.</summary>
    public const int Priority = 0;

    /// <summary>Belongs to no team: everybody may stand right beside it.</summary>
    private const int Side = -1;

    /// <summary>Less than the body, so that who fights hand to hand gets within reach.</summary>
    private const float BlockingShare = 0.8f;

    public static CapsuleCollider AddTo(ActorView view, int priority = Priority)
    {
        var (actor, clips) = (view.Object, view.Model!.Clips!);
        actor.Tag = "Actor";
        actor.Add<Body>();
        actor.Add(new NavAgent { Radius = clips.Radius * BlockingShare, Priority = priority, Side = Side });
        return actor.Add(new CapsuleCollider { Radius = clips.Radius, Height = clips.Height, Center = new(0f, clips.Height / 2f, 0f) });
    }
}
