namespace Quarnel.Engine.Sound;

/// <summary>
/// Turns the sum of all sounds down for a moment when it is more than a device can play: cut off it would crackle. It hears
/// two blocks ahead, so the gain has arrived where the peak comes.
/// </summary>
public sealed class Limiter
{
    public const int Channels = 2;
    public const float Ceiling = 0.89f;

    private const int BlockSamples = 64 * Channels;

    // Back to full over a third of a second: quicker would be heard as breathing.
    private const float RisePerBlock = 0.004f;

    private readonly float[] _heardAhead = new float[2 * BlockSamples];

    private int _at;
    private float _peak;
    private float _bearable = 1f;
    private float _gain = 1f;
    private float _gainAtBlocksEnd = 1f;

    /// <param name="samples">left and right in turn; they come out two blocks later</param>
    public void Run(Span<float> samples)
    {
        foreach (ref var sample in samples)
        {
            var gain = _gain + ((_gainAtBlocksEnd - _gain) * (_at % BlockSamples) / BlockSamples);
            if (Math.Abs(sample) > _peak) // unlike Math.Max it passes over what is no number, which would silence all that follows
                _peak = Math.Abs(sample);
            (sample, _heardAhead[_at]) = (_heardAhead[_at] * gain, sample);
            _at = (_at + 1) % _heardAhead.Length;
            if (_at % BlockSamples == 0)
                EndBlock();
        }
    }

    private void EndBlock()
    {
        var bearable = Ceiling / Math.Max(Ceiling, _peak);
        (_gain, _gainAtBlocksEnd) = (_gainAtBlocksEnd, Math.Min(_gainAtBlocksEnd + RisePerBlock, Math.Min(_bearable, bearable)));
        (_bearable, _peak) = (bearable, 0f);
    }
}
