namespace Quarnel;

/// <summary>The light of something that waits for the player.</summary>
[Element]
public sealed class Breathing : Component
{
    private const float Seconds = 1.2f;

    protected override void OnUpdate()
        => Object.Get<Graphic>()!.Alpha = 0.8f + (0.2f * (float)Math.Cos(Time.RealNow * Math.Tau / Seconds));
}
