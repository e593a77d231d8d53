namespace Quarnel;

/// <summary>How full something is.</summary>
public interface IGearGauge
{
    float GearGauge { get; }

    float MaxGearGauge { get; }

    bool IsFullGearGauge { get; }
}
