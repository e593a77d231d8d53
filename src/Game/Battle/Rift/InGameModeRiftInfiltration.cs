namespace Quarnel;

/// <summary>The endless battle beside the mining machine.</summary>
public abstract class InGameModeRiftInfiltration : InGameModeBase
{
    public override ModeType ModeType => ModeType.Rift;

    public TroopLimitMoveComponent LimitMove { get; } = new();
}
