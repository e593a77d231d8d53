/*
 * Pairs an actor's current activity with a flag for whether it was ordered; the combined queries
 * are worked out from both at each read.
 */
namespace Quarnel;

/// <summary>What an actor is doing, and whether somebody ordered it.</summary>
public class ActorState(IActionActor actor)
{
    private readonly IActionActor _actor = actor;

    public ActorStateType CurrentState { get; set; }

    public bool IsCommand { get; set; }

    public bool IsCommandSkill => CurrentState == ActorStateType.Skill && IsCommand;

    public bool IsCommandMove => CurrentState == ActorStateType.Move && IsCommand;

    /// <summary>
    /// Replaces both values together; setting CurrentState alone would carry the previous state's
    /// order flag over.
    /// </summary>
    public void SetState(ActorStateType type, bool isCommand)
    {
        CurrentState = type;
        IsCommand = isCommand;
    }

    public override string ToString() => $"{_actor.Object.Name}: {CurrentState}{(IsCommand ? " (ordered)" : "")}";
}
