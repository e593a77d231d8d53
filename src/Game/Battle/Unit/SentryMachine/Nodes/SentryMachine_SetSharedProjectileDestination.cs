namespace Quarnel;

/// <summary>Finds where a shot at the target ends if it misses: at the end of its range.</summary>
public sealed class SentryMachine_SetSharedProjectileDestination : UnitNode_Base<SentryMachine>
{
    public required SharedVector3 Destination { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        var muzzle = Actor.View.GetRoot(ViewLocation.Projectile).Position;
        Destination.Value = muzzle + ((Actor.Target.MiddlePosition - muzzle).Normalized() * Skill.ATKRange);
    }
}
