using System.Numerics;

namespace Quarnel.Engine.World;

/// <summary>
/// Plays emitters at the place of its object: one effect, or a part of one. Keeps its particles for the next time, so
/// that a pooled effect makes no garbage.
/// </summary>
public sealed class ParticleView(params Emitter[] emitters) : Component
{
    private const float FixedStep = 1f / 60f;

    private readonly EmitterRun[] _runs = new EmitterRun[emitters.Length];
    private readonly float _widestWave = emitters.Where(static it => it.IsWave).Select(static it => it.Size.To).DefaultIfEmpty().Max();

    private Particle[] _particles = new Particle[Math.Max(1, emitters.Sum(static it => it.MostAtOnce))];
    private int _count;
    private bool _isEmitting;

    /// <summary>The object's size when the lasting particles were last fitted to it.</summary>
    private float _fittedSize = 1f;

    private struct EmitterRun
    {
        public float Time;
        public float Owed;
        public float NextBurst;
    }

    public IReadOnlyList<Emitter> Emitters => emitters;

    /// <summary>Starts by itself whenever its object is switched on.</summary>
    public bool PlaysOnAwake { get; init; } = true;

    /// <summary>Goes on while the game stands still.</summary>
    public bool IsRealTime { get; set; }

    /// <summary>Drawn over effects with a lower order.</summary>
    public int Order { get; init; }

    /// <summary>Multiplies what its emitters give.</summary>
    public float RateFactor { get; set; } = 1f;

    /// <summary>Multiplies how far from the centre particles begin.</summary>
    public float RadiusFactor { get; set; } = 1f;

    /// <summary>
    /// How far from the centre the widest wave ends, in world units and on the ground, whatever size and height the rest has.
    /// Without it waves run as they are drawn.
    /// </summary>
    public float? Reach { get; set; }

    public bool IsPaused { get; private set; }

    /// <summary>Something is still to be seen, or to come.</summary>
    public bool IsPlaying => !IsPaused && (_isEmitting || _count > 0);

    public Span<Particle> Particles => _particles.AsSpan(0, _count);

    /// <summary>Never quite nothing, or what lasts could not grow again.</summary>
    private float Size => Math.Max(1e-4f, Math.Abs(Transform.WorldScale.Y));

    /// <summary>In the world.</summary>
    public Vector3 PlaceOf(in Particle particle)
        => particle.Emitter.IsCarried ? Transform.Position + particle.Position : particle.Position;

    /// <summary>Begins anew, or goes on after a pause.</summary>
    public void Play()
    {
        if (IsPaused)
        {
            IsPaused = false;
            return;
        }
        if (_isEmitting)
            return;
        _isEmitting = true;
        Array.Clear(_runs);
    }

    public void Pause() => IsPaused = IsPlaying;

    /// <summary>No more particles; those that live go on.</summary>
    public void Stop()
    {
        _isEmitting = false;
        IsPaused = false;
    }

    /// <summary>No more particles, and none that lives longer than this.</summary>
    public void StopWithin(float seconds)
    {
        Stop();
        foreach (ref var particle in Particles)
            particle.Life = Math.Min(particle.Life, particle.Age + seconds);
    }

    /// <summary>Takes all particles away.</summary>
    public void Clear() => _count = 0;

    /// <summary>Shows it as if it had played that long already.</summary>
    public void Simulate(float seconds)
    {
        for (; seconds > 0f; seconds -= FixedStep)
            Advance(Math.Min(seconds, FixedStep));
    }

    protected override void OnEnable()
    {
        VisibleWorld.Current.Particles.Add(this);
        if (PlaysOnAwake)
            Play();
    }

    protected override void OnDisable()
    {
        Stop();
        Clear();
        VisibleWorld.Current.Particles.RemoveSame(this);
    }

    internal void Advance(float seconds)
    {
        if (!IsPlaying || seconds <= 0f)
            return;
        Age(seconds);
        if (_isEmitting)
            _isEmitting = Emit(seconds);
    }

    private void Age(float seconds)
    {
        var size = Size;
        var growth = size / _fittedSize;
        _fittedSize = size;
        var kept = 0;
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            var middle = particle.Life / 2f;
            var isHeld = particle.Emitter.Lasts && _isEmitting && particle.Age <= middle;
            particle.Age = isHeld ? Math.Min(particle.Age + seconds, middle) : particle.Age + seconds;
            if (particle.Age >= particle.Life)
                continue;
            if (particle.Emitter.Lasts)
                (particle.Size, particle.Position) = (particle.Size * growth, particle.Position * growth);
            if (particle.Emitter.Orbit != 0f)
                GoRound(ref particle, seconds);
            particle.Velocity *= Math.Max(0f, 1f - (particle.Emitter.Drag * seconds));
            particle.Velocity.Y -= particle.Emitter.Gravity * seconds;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            _particles[kept++] = particle; // keeps the order: later ones lie on top
        }
        _count = kept;
    }

    private static void GoRound(ref Particle particle, float seconds)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Rotations.Radians(particle.Emitter.Orbit * seconds));
        (particle.Position, particle.Velocity) = (Vector3.Transform(particle.Position, turn), Vector3.Transform(particle.Velocity, turn));
    }

    /// <summary>Whether any emitter has something left to give.</summary>
    private bool Emit(float seconds)
    {
        var hasMore = false;
        for (var i = 0; i < emitters.Length; i++)
        {
            var emitter = emitters[i];
            ref var run = ref _runs[i];
            run.Time += seconds;
            var time = run.Time - emitter.Delay;
            if (time < 0f)
            {
                hasMore = true;
                continue;
            }
            if (time >= run.NextBurst)
            {
                for (var n = 0; n < emitter.Count; n++)
                    Throw(emitter, n);
                run.NextBurst = emitter.Every > 0f && run.NextBurst + emitter.Every < emitter.Duration
                    ? run.NextBurst + emitter.Every
                    : float.PositiveInfinity;
            }
            if (emitter.Rate > 0f && time <= emitter.Duration)
            {
                run.Owed += emitter.Rate * RateFactor * seconds;
                for (; run.Owed >= 1f; run.Owed--)
                    Throw(emitter, 0);
                hasMore = true;
            }
            hasMore |= emitter.Lasts || run.NextBurst < float.PositiveInfinity;
        }
        return hasMore;
    }

    private void Throw(Emitter emitter, int number)
    {
        if (_count == _particles.Length)
            Array.Resize(ref _particles, _count * 2);

        var dice = VisibleWorld.Current.Dice;
        var size = Size;
        var (direction, outward) = Aim(emitter, number, dice);
        var offset = (Forward(emitter) * emitter.Offset.X)
            + new Vector3(0f, emitter.Offset.Y, emitter.Offset.Z)
            + (outward * dice.In(emitter.Radius) * RadiusFactor);

        var position = (offset * size) + (emitter.IsCarried ? Vector3.Zero : Transform.Position);
        var waveSize = size;
        if (emitter.IsWave && Reach is { } reach)
            (waveSize, position.Y) = (2f * reach / _widestWave, emitter.IsCarried ? -Transform.Position.Y : 0f);

        _particles[_count++] = new Particle
        {
            Emitter = emitter,
            Position = position,
            Velocity = ((direction * dice.In(emitter.Speed)) + emitter.Wind) * size,
            Life = Math.Max(1e-3f, dice.In(emitter.Life)),
            Size = dice.In(emitter.Size) * waveSize,
            Angle = dice.In(emitter.Angle) + (emitter.FollowsFlight ? AngleOf(emitter, direction) : AngleOf(emitter, Forward(emitter))),
            Spin = dice.In(emitter.Spin),
            Seed = dice.Next(),
        };
    }

    /// <summary>Where a new particle flies, and which way from the centre it begins.</summary>
    private (Vector3 Direction, Vector3 Outward) Aim(Emitter emitter, int number, EffectDice dice)
    {
        var turn = emitter.IsEven ? (number + (emitter.Lasts ? 0f : 0.3f * dice.Share())) / emitter.Count : dice.Share();
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        var onGround = new Vector3(cos, 0f, sin);
        switch (emitter.Flight)
        {
            case Flight.Ground:
                return (onGround, onGround);
            case Flight.Up:
                var (lean, rise) = MathF.SinCos(Rotations.Radians(emitter.Cone * MathF.Sqrt(dice.Share())));
                return ((onGround * lean) + new Vector3(0f, rise, 0f), onGround);
            case Flight.Forward:
                var angle = AngleOf(emitter, Forward(emitter)) + (emitter.Cone * ((2f * dice.Share()) - 1f));
                var forward = emitter.IsFlat ? OnGround(angle) : ScreenPlane.Direction(angle);
                return (forward, forward);
            default:
                var around = (ScreenPlane.Right * cos) + (ScreenPlane.Up * sin);
                return (around, around);
        }
    }

    private Vector3 Forward(Emitter emitter)
        => emitter.IsFlat ? OnGround(ScreenPlane.GroundAngleOf(Transform)) : ScreenPlane.Direction(ScreenPlane.AngleOf(Transform));

    private static float AngleOf(Emitter emitter, Vector3 direction)
        => emitter.IsFlat ? Rotations.Degrees(MathF.Atan2(direction.Z, direction.X)) : ScreenPlane.AngleOf(direction);

    private static Vector3 OnGround(float degrees)
    {
        var (sin, cos) = MathF.SinCos(Rotations.Radians(degrees));
        return new Vector3(cos, 0f, sin);
    }
}
