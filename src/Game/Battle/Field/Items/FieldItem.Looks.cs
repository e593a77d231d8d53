/*
 * Builds a field item's model, optional ring and particles, and keeps them up to date. BuildItem
 * must run before the rest: it sets the model and Rigidbody that the fades, OnLateUpdate and
 * ResetLook use without a null check. ResetLook runs on each spawn from the pool, and OnLateUpdate
 * then places the ring and rights the model.
 */
using Quarnel.Engine.Animation;
using Quarnel.Engine.Space;

namespace InGame.Actor.FieldItem;

public abstract partial class FieldItem
{
    private const float RightingPerSecond = 10f;

    private static readonly Color Lime = Color.FromHex(0x96FF1E);

    /// <summary>What is pale on this field is one of the squad, or to be had.</summary>
    private static readonly Color LitterTint = Color.FromHex(0x7A6C88);

    private ModelView _model = null!;
    private SpriteView? _ring;
    private ParticleView? _particles;

    /// <summary>0 is whole, 1 is gone.</summary>
    protected float DissolveAmount
    {
        get => _model.Dissolve;
        set => _model.Dissolve = value;
    }

    protected float Opacity
    {
        get => _model.Opacity;
        set => _model.Opacity = value;
    }

    /// <summary>Gives it a model and a body.</summary>
    /// <param name="isToBeFetched">Somebody must walk there. Only that has a ring: it is what a ring promises.</param>
    protected void BuildItem(string model, float reach = 0.25f, float scale = 1f, bool tumbles = true, bool isToBeFetched = false)
    {
        // Model and ring are separate children, so tumbling turns the model and leaves the ring
        // flat. The scale reaches only these two; the collider keeps its reach.
        var view = new GameObject("View", Object);
        view.Transform.LocalScale = new Vector3(scale);
        view.Add(new Animator { Clips = ClipSet.Load(model) }).Play("idle");
        _model = view.Add(new ModelView(model) { Light = IsAcquireItem ? ModelLight.Squad : ModelLight.Neutral });

        if (!IsAcquireItem)
            _model.Tint = LitterTint;

        if (isToBeFetched)
        {
            _ring = new GameObject("Ring", Object).Add(
                new SpriteView(Figure.Ring) { Size = new Vector2(0.72f * scale), Line = 0.12f, IsFlat = true, IsLight = true });
        }

        Object.Add<Body>();
        Rigidbody = Object.Add(new FieldItemRigidbody
        {
            Collider = Object.Add(new CapsuleCollider { Radius = reach, Height = 0.6f, Center = new Vector3(0f, 0.3f, 0f) }),
            RotationObject = tumbles ? view.Transform : null,
            StaysInFightArea = isToBeFetched,
        });
    }

    /// <summary>
    /// Only the last set is remembered, and CoFollow stops just that one on arrival.
    /// </summary>
    protected void AddParticles(params Emitter[] emitters) => _particles = Object.Add(new ParticleView(emitters));

    protected override void OnLateUpdate()
    {
        if (_ring != null)
        {
            // Fades with the model: whole but half dissolved gives 0.6 * 1 * 0.5 = 0.3.
            _ring.Color = Lime.WithAlpha(IsFollowing ? 0f : 0.6f * Opacity * (1f - DissolveAmount));
            // Held on the ground while the item is in the air.
            _ring.Transform.Position = Position.XOZ();
        }

        var view = _model.Transform;
        // At 60 frames a second each frame turns it a sixth of what is left; the cap keeps a frame
        // longer than 0.1 seconds from overshooting.
        if (Rigidbody.IsRigidbodyStop && !view.LocalRotation.IsIdentity)
            view.LocalRotation = Quaternion.Slerp(view.LocalRotation, Quaternion.Identity, MathF.Min(Time.Delta * RightingPerSecond, 1f));
    }

    private void ResetLook() => (DissolveAmount, Opacity, _model.Transform.LocalRotation) = (0f, 1f, Quaternion.Identity);
}
