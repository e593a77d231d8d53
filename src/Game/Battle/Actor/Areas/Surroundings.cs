namespace InGame;

/// <summary>Places and sides as an actor sees them.</summary>
public static class Surroundings
{
    public static Physics2D.CastFilter Enemies(this IActionActor actor, Layer layers = Layer.All) =>
        new Physics2D.CastFilter().SetMyTeam(actor.Info.Team).SetOnlyFindEnemy().SetTargetLayer(layers);

    /// <summary>The actor is one of them.</summary>
    public static Physics2D.CastFilter Allies(this IActionActor actor, Layer layers = Layer.All) =>
        new Physics2D.CastFilter().SetMyTeam(actor.Info.Team).SetOnlyFindAlly().SetTargetLayer(layers);

    public static Target[] FindEnemiesAround(this IActionActor actor, float radius, Layer layers = Layer.All) =>
        Physics2D.FindTargets(new Physics2D.CircleShape(actor.Position.XZO(), radius), actor.Enemies(layers));

    /// <summary>All of them that can be fought and still have HP, wherever they are, in a list to dispose.</summary>
    public static Candidates FindEnemies(this IActionActor actor, Layer layers = Layer.All)
    {
        var found = Candidates.Rent();
        GameSystem.Instance.ActionActorContainer.Collect(actor.Info.Team, isAlly: false, found);
        return found.Keep(layers, static (enemy, layers) =>
            enemy is { CanBeTarget: true, Info: { Hp: > 0f, Team: not InGameModeBase.NeutralityTeam } }
            && (enemy.Info.Layer & ~layers) == 0);
    }

    public static Vector3 GetPointAhead(this IActionActor actor, float distance) =>
        actor.Position + (ActorHelper.GetInfo.GetActorDirection(actor, ActorDirection.Front) * distance);

    /// <summary>About the vertical; positive degrees turn from the right towards the bottom of the screen.</summary>
    public static Vector3 TurnedOnGround(this Vector3 way, float degrees) =>
        Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees)));
}
