namespace Quarnel;

/// <summary>Specks of light that rise, sway and fade: sparks over a fire, motes before a rift.</summary>
[Element]
public sealed class RisingSpecks : Component
{
    // Its multiples lie evenly between 0 and 1 without a pattern that the eye would find.
    private const float Golden = 0.618034f;

    private float _time;

    public Image[] Specks { get; init; } = [];

    public Vector2 Room { get; init; }

    /// <summary>How long the slowest takes to the top.</summary>
    public float Seconds { get; init; } = 4f;

    protected override void OnUpdate()
    {
        _time += Time.RealDelta;
        for (var i = 0; i < Specks.Length; i++)
        {
            var risen = ((_time * (1f + (i % 4 * 0.35f)) / Seconds) + (i * Golden * 2.3f)) % 1f;
            var across = ((i * Golden % 1f) - 0.5f) * Room.X * (1f - (0.4f * risen));
            Specks[i].Rect.AnchoredPosition = new Vector2(across + (MathF.Sin((_time * 2.1f) + (i * 1.7f)) * 9f * risen), risen * Room.Y);
            Specks[i].Alpha = Math.Min(1f, risen * 8f) * (1f - risen);
        }
    }
}
