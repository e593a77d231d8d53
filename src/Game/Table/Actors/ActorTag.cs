namespace Quarnel;

/// <summary>
/// What the actor tables say about an actor in words. Classes and danger levels are matched with
/// <see cref="TroopType"/> and <see cref="DangerLevel"/> by name: the values differ.
/// </summary>
public enum ActorTag
{
    None = 0,
    TroopDefault = 1,
    Fighter = 2,
    Tanker = 3,
    Sniper = 4,
    Jammer = 5,
    Supporter = 6,

    StartArmorTag = 51,
    Light = 52,
    Heavy = 53,
    Mecha = 54,
    Skin = 55,
    No = 56,
    EndArmorTag = 75,

    StartCharacterTag = 76,
    AllWeather = 77,
    HeavyShield = 78,
    AiDrone = 79,
    AttackDog = 80,
    EndCharacterTag = 100,

    Normal = 101,
    Danger = 102,
    HighDanger = 103,
    Disaster = 104,

    MeetEvent = 201,
    EnemyTeam = 202,
    MyTeam = 203,
}
