namespace InGame;

/// <summary>The rewards that a battle has given, in their order. A resumed one gives the stat boosts among them again.</summary>
public class SupplyRewardSettings
{
    public List<InGameRewardData.Data> ObtainedRewards { get; set; } = [];

    public SupplyRewardSettings Copy() => new() { ObtainedRewards = [.. ObtainedRewards] };
}
