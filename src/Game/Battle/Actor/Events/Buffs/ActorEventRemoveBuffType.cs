namespace Quarnel;

/// <summary>The actor has lost a kind of buff.</summary>
public record ActorEventRemoveBuffType(string BuffTypeName, int ActorId) : ActorEventParam(ActorId)
{
    public Table.BuffType TableData => Table.BuffType.ItemMap[BuffTypeName];
}
