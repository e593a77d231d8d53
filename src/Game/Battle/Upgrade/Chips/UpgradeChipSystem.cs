namespace InGame.Actor.System;

/// <summary>Runs a troop's chips and cyberware on its actor.</summary>
public class UpgradeChipSystem
{
    public void Initialize(IActionActor actor) { }

    public void Release() { }
}
