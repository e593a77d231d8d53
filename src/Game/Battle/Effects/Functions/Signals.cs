namespace InGame.Effect;

/// <summary>Shakes the camera when its effect begins.</summary>
public sealed class ShakeCamera : BaseEffectFunction
{
    public ShakeCameraPower Power { get; set; }

    public static void Request(ShakeCameraPower power) =>
        GameSystem.Instance.InGameEvent.DispatchEvent(InGameEventType.ShakeCamera, new InGameEventRequestShakeCamera { Power = power });

    public void Set(ShakeCameraPower power) => Power = power;

    public override void OnPlay() => Request(Power);
}

/// <summary>Tells the battle of an explosion when its effect begins.</summary>
public class DispatchExplosion : BaseEffectFunction
{
    public override void OnPlay() => GameSystem.Instance.InGameEvent.DispatchEvent(InGameEventType.Explosion);
}

/// <summary>The old name of <see cref="DispatchExplosion"/>; it complains of every use.</summary>
public sealed class DispatchInGameEvent : DispatchExplosion
{
    public override void OnPlay()
    {
        Log.Error("DispatchInGameEvent is Obsolete " + Effect.Object.Name);
        base.OnPlay();
    }
}
