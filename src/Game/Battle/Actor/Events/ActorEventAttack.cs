namespace Quarnel;

/// <summary>An attack is over; it has hit somebody.</summary>
/// <param name="Infos">one for each who was hit, never empty</param>
public record ActorEventAttack(int ActorId, IReadOnlyList<HitInfo> Infos) : ActorEventParam(ActorId)
{
    public ActorEventAttack(int actorId, HitInfo info) : this(actorId, [info])
    {
    }

    public int Team => Infos[0].AttackerTeam;

    public ActorHelper.BaseDamageFrom DamageFrom => Infos[0].DamageFrom;

    public bool HasCritical => Has(static info => info.IsCritical);

    public bool HasKill => Has(static info => info.IsDie);

    private bool Has(Func<HitInfo, bool> isMeant)
    {
        for (var i = 0; i < Infos.Count; i++)
        {
            if (isMeant(Infos[i]))
                return true;
        }
        return false;
    }
}
