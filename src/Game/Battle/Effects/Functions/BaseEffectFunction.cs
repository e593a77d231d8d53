namespace InGame.Effect;

/// <summary>A small behaviour that rides on an effect.</summary>
public interface IEffectFunction
{
    bool IsInit { get; }

    /// <summary>Once for all uses of the effect's object.</summary>
    void Init(Effect effect);

    void OnPlay();

    void OnPause();

    /// <summary>Also whenever the effect goes back to the pool: let go of everything here.</summary>
    void OnStop();

    /// <summary>Every frame while the effect plays.</summary>
    void OnUpdate();
}

public abstract class BaseEffectFunction : IEffectFunction
{
    public Effect Effect { get; set; } = null!;

    public bool IsInit { get; set; }

    public virtual void Init(Effect effect)
    {
        (Effect, IsInit) = (effect, true);
        OnInit(effect);
    }

    public virtual void OnInit(Effect effect) { }

    public virtual void OnPlay() { }

    public virtual void OnPause() { }

    public virtual void OnStop() { }

    public virtual void OnUpdate() { }

    protected void KillEffect(bool isSmooth)
    {
        if (isSmooth)
            Effect.SmoothKill();
        else
            Effect.Kill();
    }
}

/// <summary>Its effect never fades out: asked to, it goes on or ends at once.</summary>
public sealed class AntiSmoothKill : BaseEffectFunction;

/// <summary>Its effect stands upright, however it was spawned.</summary>
public sealed class AntiBillboard : BaseEffectFunction
{
    public override void OnPlay() => Effect.Transform.Rotation = Quaternion.Identity;
}
