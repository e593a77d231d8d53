namespace InGame.Actor;

/// <summary>Keeps the HP among the actor's own stats.</summary>
public class ActionActorHp(IActionActor actor) : IActionActorHp
{
    public IActionActor Actor { get; } = actor;

    public float MaxHp => InGameStatCalculator.GetMaxHp(Actor);

    /// <summary>A maximum that has sunk takes the surplus along at the next look.</summary>
    public float Hp
    {
        get
        {
            var stats = Actor.Info.ActorStats;
            var (hp, max) = (stats.GetValueOrDefault(ActorStatType.Hp), MaxHp);
            if (hp <= max)
                return hp;
            stats.SetValue(ActorStatType.Hp, max);
            return max;
        }
        set => Actor.Info.ActorStats.SetValue(ActorStatType.Hp, value);
    }
}
