namespace InGame.Actor;

public class BuffModuleInfo(Buff buff) : IActorModuleInfo
{
    public Buff Buff { get; } = buff;

    public string BuffTypeId => Buff.Info.BuffTypeId;
}

/// <summary>What each buff of a kind does by itself.</summary>
public class BuffModule(BuffModuleInfo info) : ActorModule<BuffModuleInfo>(info);
