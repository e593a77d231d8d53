using Quarnel.Engine.Space;

namespace InGame;

/// <summary>A stage in the rift. It is lost with the last troop; its enemies come up from the lower edge of a circle.</summary>
public class RiftInfiltrationRule(InGameModeRiftInfiltration mode, ModeDefenseWaveStageData stageData, int? lastWave = null)
    : RuleWave(mode, stageData, lastWave)
{
    private const float MostDegrees = 45f;

    public InGameModeRiftInfiltration RiftInfiltrationModeDefense { get; } = mode;

    public override bool CanFailedRule() => RiftInfiltrationModeDefense.SubUnitAllDie;

    protected override Vector3 GetRandomPositionInBox(Collider area)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Dice.Range(-MostDegrees, MostDegrees)));
        return area.Transform.Position + (((CapsuleCollider)area).Radius * new Vector3(sin, 0f, -cos));
    }
}
