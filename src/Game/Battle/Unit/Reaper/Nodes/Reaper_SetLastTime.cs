namespace Quarnel;

/// <summary>Opens the moment in which he may pass judgement.</summary>
public sealed class Reaper_SetLastTime : UnitNode_Base<Reaper>
{
    public required SharedBool IsAvoid { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        if (IsAvoid.Value)
            Actor.LastAvoidTime = (float)Time.Now;
    }
}
