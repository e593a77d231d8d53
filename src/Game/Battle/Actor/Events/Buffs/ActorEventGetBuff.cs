namespace Quarnel;

/// <summary>The actor got a buff.</summary>
public record ActorEventGetBuff(Buff Buff) : ActorEventParam(Buff.TargetId)
{
    public Table.BuffType BuffTypeTableData => Table.BuffType.ItemMap[Buff.Info.BuffTypeId];
}
