namespace InGame;

/// <summary>Lets the player see and hear that a chip acts. All chips of a troop share one, so that a full set doesn't chatter.</summary>
public sealed class ChipSign
{
    public const string EffectName = "effect_chip_acts";

    private const float RestSeconds = 1f;

    private double _nextTime;

    public void Show(IActionActor troop)
    {
        if (Time.Now < _nextTime || troop.IsDie || troop.Info.Hp <= 0f)
            return;
        _nextTime = Time.Now + RestSeconds;
        GameSystem.Instance.EffectService.Show(EffectName, troop.View.GetEffectPosition(ViewLocation.Middle));
    }
}
