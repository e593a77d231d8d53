using System.Numerics;

namespace InGame.Actor;

/// <summary>An attack dog.</summary>
public class DogUnit : Unit
{
    public DogStormController DogStormController { get; } = new();

    /// <summary>The marked ones first while it follows a trace, else the nearest.</summary>
    public static Candidates AttackDogGetEnemies(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange) =>
        throw new NotImplementedException();
}

/// <summary>Sends a dog among the enemies and back.</summary>
public class DogStormController
{
    public bool IsRunning => false;
}
