namespace Data;

/// <summary>What a battle is entered with.</summary>
public abstract class EnterInGameData
{
    public abstract ModeSettings ModeSettings { get; }
}
