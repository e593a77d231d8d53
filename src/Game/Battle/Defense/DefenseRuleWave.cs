/*
 * Fits the wave rule to the rover: its death allows failure, and spawn points are drawn at random
 * within an area, at height 0.
 */
using Quarnel.Engine.Space;

namespace InGame;

/// <summary>A fight on the road. It is lost with the rover.</summary>
public class DefenseRuleWave(InGameModeDefense mode, ModeDefenseWaveStageData stageData, int? lastWave = null)
    : RuleWave(mode, stageData, lastWave)
{
    private readonly InGameModeDefense _inGameModeDefense = mode;

    public override bool CanFailedRule() => _inGameModeDefense.IsDieRcr;

    protected override Vector3 GetRandomPositionInBox(Collider area)
    {
        // Size 4 at scale 2 gives a half of 4, so X lies within 4 of the middle. Any other
        // collider gives zero, and thus its own position.
        var half = area is BoxCollider box ? box.Size * box.Transform.LocalScale * 0.5f : Vector3.Zero;
        var middle = area.Transform.Position;
        return new Vector3(middle.X + Dice.Range(-half.X, half.X), 0f, middle.Z + Dice.Range(-half.Z, half.Z));
    }
}
