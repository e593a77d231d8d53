namespace Quarnel;

/// <summary>Runs empty while what a skill has made lasts. It never counts as full, so the skill waits for that.</summary>
public class CountdownGauge(float seconds, float maxGearGauge) : IGearGauge
{
    private readonly float _seconds = seconds;

    /// <summary>Put off, the gauge stays full until only its first duration is left.</summary>
    public double EndTime { get; set; } = Time.Now + seconds;

    public float MaxGearGauge { get; } = maxGearGauge;

    public float GearGauge => MathF.Round(MaxGearGauge * Math.Clamp((float)(EndTime - Time.Now) / _seconds, 0f, 1f));

    public bool IsFullGearGauge => false;
}
