using Quarnel.Engine.Animation;

namespace InGame.Effect;

/// <summary>One kind of the parts that an effect is made of, so that the effect can treat them all alike.</summary>
public abstract class Elements
{
    public abstract bool IsPlayOnAwake { get; }

    /// <summary>Something of it is still to come.</summary>
    public abstract bool IsPlaying { get; }

    public abstract void Play();

    public abstract void Pause();

    public abstract void Stop();

    /// <summary>Nothing of it may be left after that time.</summary>
    public virtual void FadeOut(float seconds) { }
}

public sealed class ParticleElements(ParticleView[] particles) : Elements
{
    private readonly ParticleView[] _particles = particles;

    public IReadOnlyList<ParticleView> Particles => _particles;

    public override bool IsPlayOnAwake => _particles[0].PlaysOnAwake;

    public override bool IsPlaying => Array.Exists(_particles, static view => view.IsPlaying || view.IsPaused);

    public bool IsOneShot => _particles.All(static view => view.Emitters.All(RunsOut));

    /// <summary>With the stages that are switched on later; null without any particles.</summary>
    public static ParticleElements? Of(GameObject effect)
    {
        var found = new List<ParticleView>();
        effect.CollectInChildren(found, includeInactive: true);
        return found.Count > 0 ? new ParticleElements([.. found]) : null;
    }

    public void ReachTo(float? radius)
    {
        foreach (var view in _particles)
            view.Reach = radius;
    }

    public override void Play()
    {
        foreach (var view in _particles)
        {
            if (view.IsOn)
                view.Play();
        }
    }

    public override void Pause()
    {
        foreach (var view in _particles)
            view.Pause();
    }

    public override void Stop()
    {
        foreach (var view in _particles)
        {
            view.Clear();
            view.Stop();
        }
    }

    public override void FadeOut(float seconds)
    {
        foreach (var view in _particles)
            view.StopWithin(seconds);
    }

    private static bool RunsOut(Emitter emitter) =>
        !emitter.Lasts && (float.IsFinite(emitter.Duration) || emitter is { Rate: 0f, Every: 0f });
}

/// <summary>Rays, rings and models: they have no course of their own, and are seen until the effect stops.</summary>
public sealed class ShapeElements(Component[] shapes) : Elements
{
    public override bool IsPlayOnAwake => true;

    public override bool IsPlaying => false;

    public static ShapeElements? Of(GameObject effect)
    {
        var found = new List<Component>();
        effect.CollectInChildren(found, includeInactive: true);
        found.RemoveAll(static part => part is not (SpriteView or ModelView or WorldText));
        return found.Count > 0 ? new ShapeElements([.. found]) : null;
    }

    public override void Play() => Show(true);

    public override void Pause() { }

    public override void Stop() => Show(false);

    /// <summary>A ray that hung in the air for another moment would look like a fault.</summary>
    public override void FadeOut(float seconds) => Show(false);

    private void Show(bool isShown)
    {
        foreach (var shape in shapes)
            shape.Enabled = isShown;
    }
}

/// <summary>It never finishes: an effect with an animator needs somebody who ends it.</summary>
public sealed class AnimatorElements(Animator animator) : Elements
{
    private readonly Animator _animator = animator;

    public override bool IsPlayOnAwake => true;

    public override bool IsPlaying => _animator.Speed > 0f;

    public override void Play() => SetSpeed(1f);

    public override void Pause() => SetSpeed(0f);

    /// <summary>The next use begins at the beginning.</summary>
    public override void Stop()
    {
        SetSpeed(0f);
        _animator.Play(_animator.State);
    }

    public void SetSpeed(float speed) => _animator.Speed = speed;
}
