namespace InGame.Actor;

internal static class BuffDamage
{
    /// <summary>Hurts a buff's carrier. Nobody counts as the attacker, but the victim defends itself as always.</summary>
    public static void Deal(IActionActor carrier, string buffTypeId, float damage) =>
        ActorHelper.Behaviour.DoDamage(damage, Target.Empty, -1, new ActorHelper.BuffDamageFrom(buffTypeId), carrier.Self);
}
