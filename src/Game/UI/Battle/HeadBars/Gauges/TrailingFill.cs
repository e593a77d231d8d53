namespace View;

/// <summary>A fill with a pale shadow that follows it in half a second. No tween: in a crowd every hit would make garbage.</summary>
internal sealed class TrailingFill
{
    private const float Seconds = 0.5f;

    private readonly Image _shadow;
    private float _from;
    private float _age = -1f;

    /// <summary>Adds its two pictures to the gauge.</summary>
    public TrailingFill(GameObject gauge, string color)
    {
        HeadBarGaugeBase.Fill("bone").Color(Color.FromHex(0xB4B0A4)).As(out _shadow).AddTo(gauge);
        Fill = HeadBarGaugeBase.Fill(color).Named("Fill").AddTo(gauge).Object.Get<Image>()!;
    }

    public Image Fill { get; }

    /// <summary>For the next bearer: nothing trails from the last one's value.</summary>
    public void Reset(float share) => (Fill.FillAmount, _shadow.FillAmount, _age) = (share, share, -1f);

    /// <summary>Once in every frame.</summary>
    public void Follow(float share)
    {
        if (share != Fill.FillAmount)
            (Fill.FillAmount, _from, _age) = (share, _shadow.FillAmount, 0f);
        if (_age < 0f)
            return;

        _age += Time.Delta;
        if (_age >= Seconds)
            Reset(share);
        else
            _shadow.FillAmount = float.Lerp(_from, share, Ease.OutQuad.Apply(_age / Seconds));
    }
}
