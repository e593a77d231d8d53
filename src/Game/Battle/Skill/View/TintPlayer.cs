using Config;

namespace Quarnel;

/// <summary>Lets colours run over an actor's model. One at a time; the lower number wins.</summary>
public class TintPlayer
{
    private TintType? _currentTintType;
    private Tween? _tintTweener;

    /// <summary>Added to the model's own colours: black changes nothing.</summary>
    public Color Color { get; private set; } = Color.Black;

    public void PlayTint(TintType type)
    {
        if (ConfigAsset.Instance.TintConfigs.Find(tint => tint.TintType == type) is not { } config)
        {
            Log.Error($"Config에 틴트값 세팅 필요함 {type} 이 없음.");
            return;
        }
        if (_currentTintType <= type)
            return;
        _tintTweener?.Kill();
        _currentTintType = type;
        _tintTweener = Tween.Run(config.TintDuration, share => Color = config.TintGradient.Evaluate(share)).OnComplete(End);
    }

    public void End()
    {
        _tintTweener?.Kill();
        _currentTintType = null;
        Color = Color.Black;
    }
}
