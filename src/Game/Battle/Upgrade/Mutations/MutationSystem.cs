namespace InGame.Actor.System;

/// <summary>Runs a troop's mutations on its actor.</summary>
public class MutationSystem
{
    public void Initialize(IActionActor actor) { }

    public void Release() { }
}
