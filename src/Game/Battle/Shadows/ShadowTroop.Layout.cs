/*
 * Builds the children of a troop's shadow: the cooldown ring, the refusal ring and the light.
 * Build stores them in fields that the class's other methods use without null checks. The cooldown
 * ring starts with no arc and gets it from OnUpdate, while its animator only changes the colour.
 * The other two start inactive until Refuse and SetLight show them.
 */
using Quarnel.Engine.Animation;

namespace Quarnel;

[Template]
public partial class ShadowTroop
{
    private const string AnimCharging = "Charging";
    private const string AnimFinish = "Finish";

    private GameObject _goLight = null!;
    private SpriteView _srMoveCoolTime = null!;
    private SpriteView _srRefusal = null!;
    private Animator _animatorMoveCoolTime = null!;

    protected override void Build()
    {
        var ring = new GameObject("MoveCoolTime", Object);
        _srMoveCoolTime = ring.Add(
            new SpriteView(Figure.Ring) { Size = new Vector2(1.15f, 0.8f), IsFlat = true, Line = 0.07f, Color = Ink.Bone, ArcTo = 0f });
        // Each bool shares its state's name, and OnUpdate sets one true and the other false.
        // Finish fades alpha from 1 to 0.4.
        _animatorMoveCoolTime = ring.Add(new Animator())
            .Add(AnimCharging, 0f, _ => _srMoveCoolTime.Color = Ink.Bone.WithAlpha(0.65f))
            .Add(AnimFinish, 0.5f, share => _srMoveCoolTime.Color = Ink.Gain.WithAlpha(1f - (0.6f * share)))
            .On(AnimCharging, true, AnimCharging)
            .On(AnimFinish, true, AnimFinish);

        _srRefusal = new GameObject("Refusal", Object).Add(
            new SpriteView(Figure.Ring) { Size = new Vector2(1.3f, 0.9f), IsFlat = true, Line = 0.12f, Color = Ink.Loss });
        _srRefusal.Object.SetActive(false);

        _goLight = new GameObject("Light", Object);
        _goLight.Add(new SpriteView(Figure.Glow)
        {
            Size = new Vector2(2.2f, 1.5f),
            IsFlat = true,
            IsLight = true,
            Color = Ink.Gain.WithAlpha(0.8f),
        });
        _goLight.SetActive(false);
    }
}
