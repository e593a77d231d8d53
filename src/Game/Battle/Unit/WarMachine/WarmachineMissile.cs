namespace InGame;

/// <summary>A guided missile without a behaviour of its own. The war machine's salvo is made of areas instead.</summary>
public sealed class WarmachineMissile : BaseProjectile<WarmachineMissile.Info, GuidedMissileMove>
{
    public record Info : ProjectileInfo
    {
        public float Radius { get; set; }
    }
}
