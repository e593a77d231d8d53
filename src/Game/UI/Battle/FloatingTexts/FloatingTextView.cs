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

    private const float OutdatedRise = 34f;
    private const float OutdatedScale = 0.7f;

    /// <summary>After that it has faded, or makes way by rising.</summary>
    private const float FreshSeconds = 0.35f;
    private const int MostStepsAside = 3;

    private Vector2 _start;
    private float _age;
    private bool _isOutdated;

    private Vector2 Place => _start + _content.AnchoredPosition;

    private Vector2 Size => new(_txt.Text.Length * _txt.FontSize * 0.6f, _txt.FontSize);

    public enum TweenType { Smooth, Impact }

    /// <param name="StartPosition">In the world.</param>
    /// <param name="Text">None leaves the template's own word.</param>
    /// <param name="ActorId">Over whom it rises.</param>
    public sealed record Data(int ActorId, Vector3 StartPosition, string? Text = null, TweenType TweenType = TweenType.Smooth)
        : IFloatingHeadViewParam;

    protected override Task OnBeforeShow(Data arg)
    {
        Transform.Position = Canvas.PositionOf(arg.StartPosition);
        (_start, _age, _isOutdated) = (Rect.AnchoredPosition, 0f, false);
        if (arg.Text != null)
            _txt.Text = _sign + arg.Text;
        MakeRoom(arg.ActorId);
        FindRoom();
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

    /// <summary>Under rapid fire they would pile up to a blot: the last one steps up, and the one before it goes.</summary>
    private void MakeRoom(int actorId)
    {
        var others = Object.Parent?.Children ?? [];
        for (var i = 0; i < others.Count; i++)
        {
            if (others[i].Get<FloatingTextView>() is not { IsShown: true } other || other == this || other.CachedData.ActorId != actorId)
                continue;
            if (other._isOutdated)
                other._age = ImpactSeconds;
            other._isOutdated = true;
        }
    }

    /// <summary>Above a trooper's HP, and above what has just risen over a neighbour, or nobody could read either.</summary>
    private void FindRoom()
    {
        if (HeadBarView.FindTopOfTroopBar(Place + (ScreenSpace.Size / 2f), Size) is { } top)
            _start.Y = top + ((Size.Y - ScreenSpace.Height) / 2f) - _content.AnchoredPosition.Y;
        for (var steps = 0; steps < MostStepsAside && FindInTheWay() is { } other; steps++)
            _start.Y = other.Place.Y + other.Size.Y - _content.AnchoredPosition.Y;
    }

    private FloatingTextView? FindInTheWay()
    {
        var others = Object.Parent?.Children ?? [];
        for (var i = 0; i < others.Count; i++)
        {
            if (others[i].Get<FloatingTextView>() is not { IsShown: true, _age: < FreshSeconds, _isOutdated: false } other || other == this)
                continue;
            var (way, room) = (Vector2.Abs(other.Place - Place), (other.Size + Size) / 2f);
            if (way.X < room.X && way.Y < room.Y - 1f)
                return other;
        }
        return null;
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
        if (_isOutdated)
            (rise, scale) = (rise + OutdatedRise, scale * OutdatedScale);
        Rect.AnchoredPosition = _start + new Vector2(0f, rise);
        _content.LocalScale = new Vector3(scale);
        _txt.Color = Color.Lerp(_originColor, Color.Clear, Ease.InQuint.Apply(faded));
        _ribbon?.Alpha = _isOutdated ? 0f : 1f - Ease.InQuint.Apply(Math.Min(1f, _age / RibbonSeconds));
    }
}
