using Config;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel;

/// <summary>Lets colours run over an actor's model. One at a time; the lower number wins.</summary>
public class TintPlayer(ModelView? model)
{
    private TintType? _currentTintType;
    private Tween? _tintTweener;

    public void PlayTint(TintType type)
    {
        if (ConfigAsset.Instance.TintConfigs.Find(tint => tint.TintType == type) is not { } config)
        {
            Log.Error($"Config에 틴트값 세팅 필요함 {type} 이 없음.");
            return;
        }
        if (model == null || _currentTintType <= type)
            return;
        _currentTintType = type;
        _tintTweener?.Kill();
        _tintTweener = Tween.Run(config.TintDuration, share => SetColor(config.TintGradient.Evaluate(share)), model).OnComplete(End);
    }

    /// <summary>Added to the model's own colours: black changes nothing.</summary>
    public void SetColor(Color color)
    {
        if (model != null)
            model.Flash = color;
    }

    public void End()
    {
        _tintTweener?.Kill();
        _currentTintType = null;
        SetColor(Color.Black);
    }
}
