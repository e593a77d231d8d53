namespace View;

public interface IFloatingHeadViewParam;

public abstract class BaseFloatingHeadView<TParam> : View<TParam> where TParam : class, IFloatingHeadViewParam;

/// <summary>A number or word that rises, fades and returns to the pool. It swells by scale: each font size is painted anew.</summary>
public sealed partial class FloatingTextView : BaseFloatingHeadView<FloatingTextView.Data>
{
    private const float SmoothSeconds = 0.5f;
    private const float ImpactSeconds = 0.8f;

    /// <summary>The ribbon is the blow itself. Left standing, its red would drown that of the warnings.</summary>
    private const float RibbonSeconds = 0.3f;

    private Vector2 _start;
    private float _age;

    public enum TweenType { Smooth, Impact }

    /// <param name="StartPosition">In the world.</param>
    /// <param name="Text">None leaves the template's own word.</param>
    public sealed record Data(Vector3 StartPosition, string? Text = null, TweenType TweenType = TweenType.Smooth) : IFloatingHeadViewParam;

    protected override Task OnBeforeShow(Data arg)
    {
        Transform.Position = Canvas.PositionOf(arg.StartPosition);
        (_start, _age) = (Rect.AnchoredPosition, 0f);
        if (arg.Text != null)
            _txt.Text = _sign + arg.Text;
        _ribbon?.Rect.Width = (_txt.Text.Length * _txt.FontSize * 0.58f) + 72f;
        Pose(rise: 0f, scale: 1f, faded: 0f);
        return Task.CompletedTask;
    }

    /// <summary>By hand, for three tweens a hit would be the battle's largest source of garbage.</summary>
    protected override void OnUpdate()
    {
        _age += Time.Delta;
        var isSmooth = CachedData.TweenType == TweenType.Smooth;
        if (_age >= (isSmooth ? SmoothSeconds : ImpactSeconds))
            Close().Forget();
        else if (isSmooth)
            PoseSmooth(_age / SmoothSeconds);
        else
            PoseImpact();
    }

    private void PoseSmooth(float share)
        => Pose(50f * Ease.OutCirc.Apply(share), 1f + (0.5f * Ease.OutCirc.Apply(1f - Math.Abs((2f * share) - 1f))), share);

    private void PoseImpact()
    {
        var punch = Math.Min(1f, _age / 0.35f);
        var scale = 1f + (0.25f * MathF.Sin(punch * MathF.PI * 3.5f) * (1f - punch));
        Pose(30f * Ease.OutCirc.Apply(Math.Min(1f, _age / 0.25f)), scale, Math.Max(0f, (_age - 0.4f) / 0.4f));
    }

    private void Pose(float rise, float scale, float faded)
    {
        Rect.AnchoredPosition = _start + new Vector2(0f, rise);
        _content.LocalScale = new Vector3(scale);
        _txt.Color = Color.Lerp(_originColor, Color.Clear, Ease.InQuint.Apply(faded));
        _ribbon?.Alpha = 1f - Ease.InQuint.Apply(Math.Min(1f, _age / RibbonSeconds));
    }
}
