namespace Quarnel;

/// <summary>Plays a sound once. One that belongs to a moment of a clip stands in the clip instead.</summary>
public sealed class UnitNode_PlaySound : UnitNode_Base
{
    public required SharedString SoundId { get; init; }

    public override void CheckNames(TreeCheck check) => check.Sound(SoundId);

    protected override NodeStatus OnUpdate()
    {
        BattleSound.Play(SoundId.Value);
        return NodeStatus.Success;
    }
}
