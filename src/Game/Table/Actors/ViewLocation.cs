namespace Quarnel;

/// <summary>Where something can be attached to an actor's model.</summary>
public enum ViewLocation
{
    HP = 100,
    Top = 1000,
    Middle = 1001,
    Bottom = 1002,
    Projectile = 2000,
    Projectile2 = 2001,
    Magazine = 3000,
    Magazine2 = 3001,
}
