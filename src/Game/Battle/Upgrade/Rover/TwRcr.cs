namespace InGame;

/// <summary>The gauge of the rover's tactical weapon: kills fill it, and each use makes it longer.</summary>
public class TwRcr
{
    private readonly float _originMaxTacticalPoint;

    /// <summary>In percent, for each use.</summary>
    private readonly float _incrementTacticalPoint;

    /// <param name="settings">the snapshot's own: what the gauge holds is saved with the battle</param>
    public TwRcr(Rcr actorRcr, TacticalWeaponSettings settings)
    {
        (ActorRcr, Settings) = (actorRcr, settings);
        if (IsEmpty)
            return;
        _originMaxTacticalPoint = Table.TacticalWeapons.ItemMap[settings.DataId].NeedTacticalPoint;
        _incrementTacticalPoint = Table.Config.GetFloatData("NeedTacticalPoint_Add");
    }

    public TacticalWeaponSettings Settings { get; }

    public Rcr ActorRcr { get; }

    /// <summary>The rover carries no such weapon.</summary>
    public bool IsEmpty => Settings.DataId == RcrTacticalWeapon.None;

    public float TacticalPoint { get => Settings.Point; set => Settings.Point = value; }

    public int UseCount { get => Settings.UseCount; set => Settings.UseCount = value; }

    public float MaxTacticalPoint => _originMaxTacticalPoint * (100f + (_incrementTacticalPoint * UseCount)) / 100f;

    public bool CanUseTacticalWeapons => TacticalPoint >= MaxTacticalPoint;

    public bool IsRunningTacticalWeapon => ActorRcr.IsRunningTacticalWeapon;

    public void AddTacticalPoint(float amount) => SetTacticalPoint(TacticalPoint + amount);

    public void SetTacticalPoint(float amount) => TacticalPoint = Math.Clamp(amount, 0f, MaxTacticalPoint);

    public void AddUseCount(int count) => UseCount += count;

    public void SetUseCount(int count) => UseCount = count;

    public void LaunchTacticalWeapon(object? arg)
    {
        AddUseCount(1);
        SetTacticalPoint(0f);
        ActorRcr.LaunchTacticalWeapon(arg);
    }
}
