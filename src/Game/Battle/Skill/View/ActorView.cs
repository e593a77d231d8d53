using Config;
using Quarnel.Engine.Animation;
using Quarnel.Engine.Space;

namespace Quarnel;

/// <summary>
/// The visible half of an actor: its model, the points that effects, shots and bars stick to, and the small motions that
/// go with being pushed. Points that its layout doesn't give come from the model.
/// </summary>
public class ActorView : Component
{
    private const float EffectDistance = 0.1f;
    private const float InterruptedRiseShare = 0.2f;
    private const float HitSeconds = 0.16f;
    private const float SecondsBetweenHits = 0.35f;
    private const float HitJolt = 0.1f;

    /// <summary>Any brighter, and an enemy under steady fire is as pale as the squad.</summary>
    private static readonly Color HitLight = Color.FromHex(0x5C4632);

    /// <summary>Who fights everybody must not be taken for the squad's own enemies, nor they for him.</summary>
    private static readonly Color RivalDye = new(2.2f, 1.9f, 0.6f);
    private static readonly Color RivalEyes = Color.FromHex(0xFFC83C);

    private readonly Dictionary<ViewLocation, Transform> _roots = [];

    protected GameObject _viewRoot = null!;
    protected ModelView? _model;
    protected ActorAnimationPlayer? _actorAnimationPlayer;

    private Kin _kin = null!;
    private IActionActor? _actor;
    private float _hit;
    private double _nextHitTime;
    private TintPlayer? _tintPlayer;
    private Tween? _jumpTween;

    /// <summary>Everything that can be seen. It hops when the actor is pushed.</summary>
    public Transform ViewRoot => _viewRoot.Transform;

    /// <summary>The part of a flyer that rises: the model with its points. Every view that wears a model has one.</summary>
    public Transform? AirRoot { get; protected set; }

    /// <summary>How high it flies. Its collider grows along, so that shots hit it at any height up to its own.</summary>
    public float Altitude
    {
        get => AirRoot?.LocalPosition.Y ?? 0f;
        set
        {
            if (AirRoot == null || value == Altitude)
                return;
            if (Object.Get<CapsuleCollider>() is { } body)
            {
                body.Height += value - Altitude;
                body.Center = body.Center with { Y = body.Height / 2f };
            }
            AirRoot.LocalPosition = new Vector3(0f, value, 0f);
        }
    }

    /// <summary>Where the bar of its life is shown.</summary>
    public Transform HpBarRoot
    {
        get => _roots.GetValueOrDefault(ViewLocation.HP, Transform);
        set => _roots[ViewLocation.HP] = value;
    }

    public ActorAnimationPlayer? ActorAnimationPlayer => _actorAnimationPlayer;

    public ModelView? Model => _model;

    /// <summary>The object that shows the model.</summary>
    public GameObject? Bone => _model?.Object;

    public bool IsHide { get; private set; }

    /// <summary>Shows a model, or that of its <see cref="Kin"/>; what sticks to the actor sticks to the model's own points.</summary>
    public ActorView Wear(string name, ModelLight light)
    {
        _kin = Kin.Of(name);
        var clips = ClipSet.Load(_kin.Model) ?? throw new InvalidOperationException($"There is no model '{_kin.Model}'");
        _viewRoot = new GameObject("View", Object);
        var body = new GameObject("Body", _viewRoot);
        AirRoot = body.Transform;
        AirRoot.LocalScale = new(_kin.Size);
        var animator = body.Add(new Animator { Clips = clips });
        _actorAnimationPlayer = body.Add(new ActorAnimationPlayer(animator, body.Add(new AnimationEvent { Pitch = _kin.Pitch })));
        _model = body.Add(new ModelView(_kin.Model) { Light = light, Tint = _kin.Dye, Pose = Object.Add(new Gait(animator)) });
        CreateAndRegistViewRoot(clips);
        return this;
    }

    public void Initialize(IActionActor actor)
    {
        _actor = actor;
        _actorAnimationPlayer?.Initialize(actor);
        _jumpTween?.Kill();
        _tintPlayer?.End();
        (_hit, _nextHitTime) = (0f, 0d);
        ViewRoot.LocalPosition = Vector3.Zero; // the last life may have ended in the air
        Altitude = 0f;
        if (_model is { Light: ModelLight.Enemy })
        {
            var isRival = actor.Info.OriginTeam == InGameModeBase.RivalTeam;
            _model.Tint = Shade(actor.Id) * _kin.Dye * (isRival ? RivalDye : Color.White);
            _model.Lamps = isRival ? RivalEyes : Color.Clear;
        }
        SetHide(false);
    }

    public void SetHide(bool isHide)
    {
        IsHide = isHide;
        _viewRoot.SetActive(!isHide);
    }

    /// <summary>The point to attach something to; the view itself where there is no such point.</summary>
    public Transform GetRoot(ViewLocation location) => _roots.GetValueOrDefault(location, ViewRoot);

    public void SetRoot(ViewLocation location, Transform root) => _roots[location] = root;

    /// <summary>A point at one of the model's anchors.</summary>
    public Transform AddPoint(string anchor)
    {
        var point = new GameObject(anchor, _model!.Object).Transform;
        point.Position = _model.Anchor(anchor);
        return point;
    }

    /// <summary>A little before the point, so that the model doesn't hide it.</summary>
    public Vector3 GetEffectPosition(ViewLocation location)
    {
        var root = GetRoot(location);
        return root.Position - (Vector3.Transform(Vector3.UnitZ, root.Rotation) * EffectDistance);
    }

    public float GetEffectSize() => _actor!.Info.EffectSize;

    /// <summary>Numbers that rise one after another don't cover each other.</summary>
    public Vector3 GetFloatingDamageViewPosition() => GetRoot(ViewLocation.Top).Position + (Dice.Looks.InDisc().XOY() * 0.1f);

    /// <summary>How fast it goes at this moment of its run, as a factor; 1 for those who go evenly.</summary>
    public float GetAnimationSpeedRatio()
    {
        if (_actorAnimationPlayer?.RunSpeeds is not { } speeds)
            return 1f;
        var progress = _actorAnimationPlayer.Animator.NormalizedTime % 1f;
        var before = speeds[0];
        foreach (var next in speeds)
        {
            if (next.Progress <= progress)
                before = next;
            else if (next.Progress > before.Progress)
                return float.Lerp(before.MoveSpeed, next.MoveSpeed, (progress - before.Progress) / (next.Progress - before.Progress));
            else
                break;
        }
        return before.MoveSpeed;
    }

    /// <summary>Lights up and jolts back for an instant. Not at every hit: under the whole squad's fire it would never be dark.</summary>
    public void ShowHit()
    {
        if (Time.Now >= _nextHitTime)
            (_hit, _nextHitTime) = (1f, Time.Now + SecondsBetweenHits);
    }

    /// <summary>Hops while it is pushed. A hop in the middle of another goes up at once.</summary>
    public void StartJumpMotion(float jumpDuration, float jumpHeight = 1f)
    {
        var isInterrupted = _jumpTween is { IsOver: false };
        _jumpTween?.Kill();
        var (up, down) = (ConfigAsset.Instance.JumpUpHeightCurve, ConfigAsset.Instance.JumpDownHeightCurve);
        var rise = isInterrupted ? InterruptedRiseShare : up.Length / (up.Length + down.Length);
        var from = ViewRoot.LocalPosition.Y;
        _jumpTween = Tween.Run(jumpDuration, Fly, ViewRoot).With(Ease.Linear);

        void Fly(float share)
        {
            var height = share < rise
                ? from + ((jumpHeight - from) * up.Evaluate(share / rise * up.Length))
                : jumpHeight * (1f - down.Evaluate((share - rise) / (1f - rise) * down.Length));
            ViewRoot.LocalPosition = ViewRoot.LocalPosition with { Y = height };
        }
    }

    public void PlayTint(TintType tintType) => (_tintPlayer ??= new TintPlayer()).PlayTint(tintType);

    protected override void OnLateUpdate()
    {
        if (_model == null)
            return;
        var tint = _tintPlayer?.Color ?? Color.Black;
        if (_hit <= 0f)
        {
            _model.Flash = tint;
            return;
        }
        _hit = MathF.Max(0f, _hit - (Time.Delta / HitSeconds));
        _model.Flash = Color.Lerp(tint, HitLight, _hit * _hit);
        ViewRoot.LocalPosition = ViewRoot.LocalPosition with { X = -HitJolt * _hit * _hit };
    }

    private void CreateAndRegistViewRoot(ClipSet clips)
    {
        foreach (var location in Enum.GetValues<ViewLocation>())
        {
            var name = location.ToString();
            if (clips.Anchors.ContainsKey(name))
                SetRoot(location, AddPoint(name));
        }
    }

    /// <summary>Soldiers wear uniforms. Of enemies no two are quite alike, so that each is seen in a crowd.</summary>
    private static Color Shade(int id)
    {
        // Uneven steps: those who come one after the other differ most.
        var light = 0.85f + (0.4f * (id * 0.618f % 1f));
        var warmth = -0.05f + (0.15f * (id * 0.755f % 1f));
        return new Color(light * (1f + warmth), light, light * (1f - warmth));
    }
}
