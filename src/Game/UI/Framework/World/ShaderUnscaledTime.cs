namespace Quarnel;

/// <summary>Lets an effect go on in real time, while the game is slowed or stands still.</summary>
public sealed class ShaderUnscaledTime : Component
{
    protected override void OnCreate()
    {
        if (Object.Get<ParticleView>() is { } effect)
            effect.IsRealTime = true;
        else
            Log.Error($"{Object.Name} is not have material");
    }
}
