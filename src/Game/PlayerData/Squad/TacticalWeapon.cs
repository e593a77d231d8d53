namespace UserData;

/// <summary>The tactical weapon that the rover carries.</summary>
public sealed class TacticalWeapon
{
    public RcrTacticalWeapon DataId { get; set; }

    public int Level { get; set; }

    public TacticalWeapon Copy() => (TacticalWeapon)MemberwiseClone();
}
