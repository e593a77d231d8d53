namespace InGame.Actor;

public class BuffTypeModuleInfo(BuffType buffType) : IActorModuleInfo
{
    public BuffType BuffType { get; } = buffType;

    public string BuffTypeId => BuffType.TableData.ID;
}

/// <summary>What a kind of buff does besides changing a stat. One for all buffs of the kind.</summary>
public class BuffTypeModule(BuffTypeModuleInfo info) : ActorModule<BuffTypeModuleInfo>(info)
{
    /// <summary>False when the buff has gone into one that is there already.</summary>
    public virtual bool CanAddOtherBuff(Buff buff) => true;

    public virtual void OnAddBuff(Buff buff) { }

    public virtual void OnRemoveBuff(Buff buff) { }
}
