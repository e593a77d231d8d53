namespace Quarnel;

/// <summary>The actor gave somebody a buff.</summary>
public record ActorEventGiveBuff(Buff Buff) : ActorEventParam(Buff.CasterId)
{
    public Table.BuffType BuffTypeTableData => Table.BuffType.ItemMap[Buff.Info.BuffTypeId];
}
