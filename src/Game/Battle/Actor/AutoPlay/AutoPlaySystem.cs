namespace InGame.Actor.System;

/// <summary>Fires the action skills of a troop by itself, in the rift.</summary>
public class AutoPlaySystem : GameSystemClass
{
    public void Initialize(Unit actor) => throw new NotImplementedException();

    public void Release() => throw new NotImplementedException();
}
