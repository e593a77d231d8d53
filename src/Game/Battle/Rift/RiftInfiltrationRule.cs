using Quarnel.Engine.Space;

namespace InGame;

/// <summary>A stage in the rift. It is lost with the last troop; its enemies come up from the lower edge of a circle.</summary>
public class RiftInfiltrationRule(InGameModeRiftInfiltration mode, ModeDefenseWaveStageData stageData, int? lastWave = null)
    : RuleWave(mode, stageData, lastWave)
{
    private const float MostDegrees = 45f;
    private const float FreeDegrees = 15f;

    public InGameModeRiftInfiltration RiftInfiltrationModeDefense { get; } = mode;

    public override bool CanFailedRule() => RiftInfiltrationModeDefense.SubUnitAllDie;

    protected override Vector3 GetRandomPositionInBox(Collider area) => GetPointOn(area, Dice.Range(-MostDegrees, MostDegrees));

    /// <summary>Left of it stand the troops' cards, right of it the excavation.</summary>
    protected override Vector3? FindEntrance() => SpawnArea is { } area ? GetPointOn(area, Dice.Range(-FreeDegrees, 0f)) : null;

    private static Vector3 GetPointOn(Collider area, float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return area.Transform.Position + (((CapsuleCollider)area).Radius * new Vector3(sin, 0f, -cos));
    }
}
