namespace InGame;

/// <summary>The second chances that a battle has used.</summary>
public class AdsSettings
{
    public int RevivalCount { get; set; }

    public int SquadRerollCount { get; set; }

    public int ExpansionRerollCount { get; set; }

    public AdsSettings Copy() => (AdsSettings)MemberwiseClone();
}
