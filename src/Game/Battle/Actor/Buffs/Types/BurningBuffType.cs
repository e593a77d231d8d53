namespace InGame.Actor;

/// <summary>Burns its bearer. One fire at a time: a new one uses up the old.</summary>
public class BurningBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    /// <summary>How much of the hit that sets fire each tick deals.</summary>
    public const float DamageRatio = 0.12f;
}
