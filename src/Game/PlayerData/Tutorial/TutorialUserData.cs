namespace UserData;

/// <summary>What the player has been taught.</summary>
public sealed class TutorialUserData : BaseUserData
{
    public TutorialType ClearTutorialTypes { get; set; }

    public TutorialUserData Copy() => (TutorialUserData)MemberwiseClone();
}
