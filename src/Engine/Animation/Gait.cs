using System.Numerics;
using Quarnel.Engine.World;

namespace Quarnel.Engine.Animation;

/// <summary>
/// Shows what an animator plays, but moves feet as fast as the ground below them, so that they don't slide, and shows who
/// is held up standing ready instead of running on the spot. This is only for the eye: the animator, by which rules tell
/// time, knows nothing of it.
/// </summary>
public sealed class Gait(Animator animator) : Component, IPose
{
    /// <summary>Legs that go faster only whirl.</summary>
    private const float FastestPace = 1.8f;

    private const float BlendSeconds = 0.15f;

    // In a crowd everybody is pushed about all the time. So only the way over a while counts, and standing begins well below
    // the speed at which walking does: otherwise one would keep changing between the two.
    private const float SteadySeconds = 0.12f;
    private const float SecondsUntilHeldUp = 0.25f;
    private const float HeldUpBelow = 0.2f;
    private const float WalksAbove = 0.35f;

    private readonly Animator _animator = animator;

    private Clip _walk = Animation.Clip.Nothing;
    private Clip _ready = Animation.Clip.Nothing;
    private bool _isWalking;

    private Vector2 _place;
    private Vector2 _moved;
    private Vector2 _velocity;
    private float _slowSeconds;
    private bool _isHeldUp;

    // Seconds into both clips, and how much it stands: 0 walks, 1 stands.
    private float _walked;
    private float _stood;
    private float _standing;

    public string Clip { get; private set; } = "";

    public float Time { get; private set; }

    public string? PreviousClip { get; private set; }

    public float PreviousTime { get; private set; }

    public float Blend { get; private set; } = 1f;

    /// <summary>What of the two is more to be seen.</summary>
    private (string Clip, float Time) Seen => _standing > 0.5f ? (_ready.Name, _stood) : (_walk.Name, _walked);

    protected override void OnEnable()
    {
        (_place, _velocity) = (Flat(Transform.Position), default);
        _walked = MathF.Abs(_place.X + _place.Y); // nobody marches in step
        _isWalking = false;
    }

    protected override void OnLateUpdate()
    {
        Measure();
        var playing = _animator.Playing;
        if (playing.GroundSpeed <= 0f)
        {
            _isWalking = false;
            ShowOther();
            return;
        }
        if (!_isWalking || _walk != playing)
            BeginWalk(playing);
        Walk();
        ShowWalk();
    }

    private void Measure()
    {
        _moved = Flat(Transform.Position) - _place;
        _place += _moved;
        var seconds = Engine.Time.Delta;
        if (seconds > 0f)
            _velocity += ((_moved / seconds) - _velocity) * Math.Min(1f, seconds / SteadySeconds);
    }

    private void BeginWalk(Clip walk)
    {
        (_walk, _isWalking) = (walk, true);
        _ready = _animator.Clips!.Clips.GetValueOrDefault("idle_attack") ?? _animator.Clips.Clips.GetValueOrDefault("idle") ?? walk;
        (_isHeldUp, _standing, _slowSeconds) = (true, 1f, 0f);
    }

    private void Walk()
    {
        var seconds = Engine.Time.Delta;
        var speed = _walk.GroundSpeed * Transform.LocalScale.Y * _animator.Transform.LocalScale.Y; // a larger body takes longer steps
        var steady = _velocity.Length();
        if (steady > 1e-4f)
        {
            var isBackwards = _velocity.X * Transform.LocalScale.X < -0.5f * steady;
            var way = Math.Clamp(Vector2.Dot(_moved, _velocity) / steady / speed, 0f, FastestPace * seconds);
            _walked = Wrap(_walked + (isBackwards ? -way : way), _walk.Length);
        }

        var share = steady / (speed * _animator.Speed);
        _slowSeconds = share < HeldUpBelow ? _slowSeconds + seconds : 0f;
        _isHeldUp = _isHeldUp ? share < WalksAbove : _slowSeconds > SecondsUntilHeldUp;
        _standing = Math.Clamp(_standing + ((_isHeldUp ? seconds : -seconds) / BlendSeconds), 0f, 1f);
        _stood = Wrap(_stood + seconds, _ready.Length);
    }

    private void ShowWalk()
    {
        var (clip, time) = Seen;
        if (_standing is > 0f and < 1f && _animator.Blend >= 1f)
            Show(_ready.Name, _stood, _walk.Name, _walked, _standing);
        else
            Show(clip, time, _animator.PreviousClip, _animator.PreviousTime, _animator.Blend);
    }

    private void ShowOther()
    {
        var (previous, time) = (_animator.PreviousClip, _animator.PreviousTime);
        // It blends from a walk at a moment that nobody has seen.
        if (previous == _walk.Name)
            (previous, time) = Seen;
        Show(_animator.Clip, _animator.Time, previous, time, _animator.Blend);
    }

    private void Show(string clip, float time, string? previous, float previousTime, float blend)
        => (Clip, Time, PreviousClip, PreviousTime, Blend) = (clip, time, previous, previousTime, blend);

    private static float Wrap(float time, float length) => length <= 0f ? 0f : time - (MathF.Floor(time / length) * length);

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);
}
