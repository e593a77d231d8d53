namespace InGame.Actor;

/// <summary>Can answer a hit with another.</summary>
public interface ICounterModule : IActorModule
{
    bool IsCounter(Target attacker, float damage);

    /// <summary>Strikes back; the hit itself does nothing.</summary>
    void OnCounter(Target attacker, float damage);
}
