namespace InGame.Actor;

/// <summary>Throws a dog clear, back to its tracker.</summary>
public sealed class EjectionController(DogUnit dogUnit)
{
    public const float Seconds = 1.5f;

    /// <summary>Until it has landed.</summary>
    public Task Run(CancellationToken cutShort) => dogUnit.Fly(_ => dogUnit.FlyHome(Seconds, cutShort));
}
