namespace Quarnel;

/// <summary>Base of a condition that a projectile carries.</summary>
public class ProjectileConditional_Base : Component;
