/*
 * Sets the bearer invincible while the kind lasts, naming itself as the source in both calls.
 */
namespace InGame.Actor;

/// <summary>Nothing hurts its bearer.</summary>
public class InvincibleBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    protected override void OnStart() => Actor.SetInvincible(true, this);

    protected override void OnKill() => Actor.SetInvincible(false, this);
}
