using static Quarnel.Kit;

namespace Scene;

/// <summary>Darkens the whole screen before a change of scenes. There is one, and it outlives them.</summary>
public sealed class SceneTransition : Component
{
    private const int Order = 900;

    private static SceneTransition? _instance;

    private Image _imgFade = null!;

    /// <summary>Still clear; from now on it takes all clicks.</summary>
    public static SceneTransition Spawn()
    {
        if (!_instance.IsAlive())
        {
            var overlay = new GameObject(nameof(SceneTransition), isElement: true);
            overlay.Add(new Canvas { Order = Order });
            overlay.KeepAcrossScenes();
            _instance = overlay.Add(new SceneTransition());
            Empty().With(new Image { Color = Color.Black }).As(out _instance._imgFade).Cover().AddTo(overlay);
        }

        _instance._imgFade.Alpha = 0f;
        _instance.Object.SetActive(true);
        return _instance;
    }

    /// <summary>Goes when it is black: the next scene begins behind its own.</summary>
    public async Task FadeIn(float duration)
    {
        Tween.Value(_imgFade.Alpha, 1f, duration, alpha => _imgFade.Alpha = alpha, this).InRealTime();
        await Wait.RealSeconds(duration);
        Object.SetActive(false);
    }
}
