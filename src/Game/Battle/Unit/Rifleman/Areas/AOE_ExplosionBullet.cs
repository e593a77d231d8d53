/*
 * Gives the tick-damage area the look, destroy delay and sound of a bullet's explosion. The base
 * does the damage; Info is null if the area was started with another kind of info.
 */
namespace InGame.AOE;

public record AoeExplosionBullet : BaseAoeTickDamageInfo;

/// <summary>One burst around where a bullet struck.</summary>
public sealed class AOE_ExplosionBullet : AOE_TickDamage
{
    public AoeExplosionBullet? Info => _info as AoeExplosionBullet;

    [Template("aoe_explosionbullet")]
    private static void Build(GameObject area) =>
        area.Add(new AOE_ExplosionBullet { Look = "effect_area_explosionbullet", DestroyDelay = 1f });

    protected override void OnStartAction() => BattleSound.Play("rifleman_smartbullet_explosion");
}
