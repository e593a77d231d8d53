namespace InGame;

/// <summary>Finds whom the pointer means. In a crowd that is the one whose body is nearest to it, not the one in front.</summary>
public static class ActorPicker
{
    /// <summary>World units by which the pointer may miss a body: soldiers are thin, and they move.</summary>
    private const float Slack = 0.25f;

    public static IActionActor? Find<T>(Vector2 screenPoint, T it, Func<IActionActor, T, bool> isWanted)
    {
        using var actors = Candidates.Rent();
        GameSystem.Instance.ActionActorContainer.Collect(actors);
        var (nearest, shortest) = (default(IActionActor), float.MaxValue);
        foreach (var actor in actors)
        {
            if (actor.IsDie || actor.View.IsHide || !isWanted(actor, it))
                continue;
            var distance = DistanceToBody(screenPoint, actor) / ScreenSpace.UnitsPerWorldUnit();
            if (distance <= actor.SizeRadius + Slack && distance < shortest)
                (nearest, shortest) = (actor, distance);
        }
        return nearest;
    }

    /// <summary>Where on the screen a point of an actor is seen.</summary>
    public static Vector2 ScreenPointOf(IActionActor actor, ViewLocation location = ViewLocation.Middle) =>
        ScreenSpace.FromWorld(actor.View.GetRoot(location).Position).AsVector2();

    private static float DistanceToBody(Vector2 point, IActionActor actor)
    {
        var feet = ScreenPointOf(actor, ViewLocation.Bottom);
        var up = ScreenPointOf(actor, ViewLocation.Top) - feet;
        var share = up == Vector2.Zero ? 0f : Math.Clamp(Vector2.Dot(point - feet, up) / up.LengthSquared(), 0f, 1f);
        return Vector2.Distance(point, feet + (up * share));
    }
}
