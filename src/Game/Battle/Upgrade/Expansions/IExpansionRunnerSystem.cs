namespace InGame.Actor.System;

/// <summary>Runs the rift's expansions on one actor.</summary>
public interface IExpansionRunnerSystem
{
    void Initialize(IActionActor actor, ExpansionSystem? expansionSystem);

    void Release();
}

/// <summary>For actors that expansions don't concern.</summary>
public class EmptyExpansionRunnerSystem : IExpansionRunnerSystem
{
    public void Initialize(IActionActor actor, ExpansionSystem? expansionSystem) { }

    public void Release() { }
}
