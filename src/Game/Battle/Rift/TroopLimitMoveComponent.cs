namespace InGame;

/// <summary>Keeps the squad by the mining machine.</summary>
public class TroopLimitMoveComponent
{
    /// <summary>Whether the squad may leave its places.</summary>
    public bool CanMove { get; set; }
}
