/*
 * Draws the capture area on the ground as two flat circles, a filled one for an object that is
 * taken and a fainter one with a running ring for the rest. AddTo builds both under the actor, and
 * Initialize then sizes them and shows the waiting one. From there CaptureSystem drives the choice
 * through CaptureObject.OnChangeCaptureState.
 */
namespace InGame.Actor;

/// <summary>
/// The circle in which one must stand: lime, as all that helps. It beckons while it waits, and is filled when it is ours.
/// </summary>
public class CaptureEffect : Component
{
    private GameObject _goCapturedEffect = null!;
    private GameObject _goWaitEffect = null!;

    public static CaptureEffect AddTo(GameObject actor)
    {
        var effect = new GameObject(nameof(CaptureEffect), actor).Add<CaptureEffect>();
        effect._goCapturedEffect = effect.AddCircle("Captured", fill: 0.2f);
        effect._goWaitEffect = effect.AddCircle("Wait", fill: 0.04f);
        effect._goWaitEffect.Add(new ParticleView(new Emitter(Figure.Ring)
        {
            Colors = [EffectKit.PaleLime],
            Size = 1f,
            Line = 0.03f,
            Life = 1.6f,
            Every = 1.6f,
            Growth = Curve.Linear(0f, 1f, 1f, 0.25f),
            Opacity = 0.45f,
            FadeIn = 0.2f,
            FadeOut = 0.6f,
            IsFlat = true,
            IsLight = true,
            IsCarried = true,
        }));
        return effect;
    }

    public void Initialize(float radius)
    {
        // Both circles are children, so one scale sizes them together. It is the diameter: a
        // radius of 3 gives a scale of 6.
        Transform.LocalScale = new Vector3(2f * radius);
        ChangeState(CaptureState.NotCaptured);
    }

    public void ChangeState(CaptureState state)
    {
        _goCapturedEffect.SetActive(state == CaptureState.Captured);
        // Capturing still counts as waiting, so the circle is filled only once the gauge is full.
        _goWaitEffect.SetActive(state != CaptureState.Captured);
    }

    private GameObject AddCircle(string name, float fill)
    {
        var circle = new GameObject(name, Object);
        circle.Add(new SpriteView(Figure.Disc) { Color = Color.FromHex(EffectKit.Lime, fill), IsFlat = true });
        circle.Add(new SpriteView(Figure.Ring) { Color = Color.FromHex(EffectKit.Lime, 0.85f), Line = 0.014f, IsFlat = true });
        return circle;
    }
}
