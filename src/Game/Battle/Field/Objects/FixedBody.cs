using Quarnel.Engine.Space;

namespace InGame.Actor;

/// <summary>The body of an actor that doesn't walk: shots hit it, and units go round it.</summary>
public static class FixedBody
{
    /// <summary>So far above any unit's that no crowd moves it.</summary>
    public const int Priority = 0;

    /// <summary>Of rover and mining machine: even what stands still gives way to them.</summary>
    public const int VehiclePriority = Priority - 20;

    /// <summary>Belongs to no team: everybody may stand right beside it.</summary>
    private const int Side = -1;

    /// <summary>Less than the body, so that who fights hand to hand gets within reach.</summary>
    private const float BlockingShare = 0.8f;

    private const int DegreesPerTry = 30;

    public static CapsuleCollider AddTo(ActorView view, int priority = Priority)
    {
        var (actor, clips) = (view.Object, view.Model!.Clips!);
        actor.Tag = "Actor";
        actor.Add<Body>();
        actor.Add(new NavAgent { Radius = clips.Radius * BlockingShare, Priority = priority, Side = Side });
        return actor.Add(new CapsuleCollider { Radius = clips.Radius, Height = clips.Height, Center = new(0f, clips.Height / 2f, 0f) });
    }

    /// <summary>The place itself, or if such a body stands there, the nearest one beside it that is still on the field.</summary>
    public static Vector3 FindPlaceBeside(Vector3 place, float radius)
    {
        var game = GameSystem.Instance;
        using var actors = Candidates.Rent();
        game.ActionActorContainer.Collect(actors);
        foreach (var actor in actors)
        {
            if (actor is Unit || actor.Object.Get<NavAgent>() is not { } body)
                continue;
            var (gap, way) = (body.Radius + radius, (place - actor.Position).XOZ());
            if (way.Length() < gap)
                place = FindFree(actor.Position.XOZ(), (way == Vector3.Zero ? Vector3.UnitX : way.Normalized()) * gap, game.InGameModeBase!.Map!);
        }
        return place;
    }

    /// <summary>To both sides in turn, further and further from where it was wanted.</summary>
    private static Vector3 FindFree(Vector3 middle, Vector3 edge, Map map)
    {
        for (var degrees = 0; degrees <= 180; degrees += DegreesPerTry)
        {
            foreach (var turn in (ReadOnlySpan<int>)[degrees, -degrees])
            {
                var place = middle + edge.TurnedOnGround(turn);
                if (map.ClampPositionToFightArea(place, Map.TroopPadding) == place && FrameLoop.Current.Navigation.IsWalkable(place))
                    return place;
            }
        }
        return middle + edge;
    }
}
