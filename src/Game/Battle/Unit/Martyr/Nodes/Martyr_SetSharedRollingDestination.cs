namespace Quarnel;

/// <summary>Finds where the roll ends: at the near edge of the target.</summary>
public sealed class Martyr_SetSharedRollingDestination : UnitNode_Base<Martyr>
{
    public required SharedVector3 Destination { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        Destination.Value = Actor.Target.GetActor() is { } target
            ? target.Position - ((target.Position - Actor.Position).Normalized() * target.SizeRadius)
            : Actor.Target.Position;
    }
}
