/*
 * On each reload, looks for enemies around the actor, knocks back the units among them and shows
 * the shock effect, even if nobody was in reach.
 */
namespace InGame;

/// <summary>Each reload throws back the enemies around him.</summary>
[ModuleFor(SquadModuleType.ShockMac)]
public sealed class ShockMacRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    /// <summary>
    /// The first value is a diameter measured beyond his body: 4 with a body radius of 0.5 gives
    /// 2.5.
    /// </summary>
    private float SearchRadius => (EffectValues[0] / 2f) + Actor.SizeRadius;

    private float KnockBackDistance => EffectValues[1];

    protected override void OnReload()
    {
        var enemies = Physics2D.FindInCircle(Actor.Position, SearchRadius, Actor.Enemies(Layer.Ground));
        if (enemies.Count > 0)
        {
            var shock = new KnockBackInfo(new Physics2D.CircleShape(Actor.Position.XZO(), SearchRadius), Actor.Position, KnockBackDistance);
            ActorHelper.Behaviour.KnockBack(shock, Actor.Id, sendEvent: true, [.. enemies.OfType<Unit>()]);
        }
        GameSystem.Instance.EffectService.SpawnWithHolder("effect_shockmac", Actor, ViewLocation.Middle);
    }
}
