namespace Quarnel;

/// <summary>The actor gave somebody a kind of buff that he did not have.</summary>
public record ActorEventGiveBuffType(string BuffTypeName, int ActorId) : ActorEventParam(ActorId)
{
    public Table.BuffType TableData => Table.BuffType.ItemMap[BuffTypeName];
}
