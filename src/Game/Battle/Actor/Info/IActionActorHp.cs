namespace InGame.Actor;

/// <summary>Where an actor's HP are kept.</summary>
public interface IActionActorHp
{
    IActionActor Actor { get; }

    float MaxHp { get; }

    float Hp { get; set; }
}
