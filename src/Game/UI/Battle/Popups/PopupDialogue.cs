namespace View;

public partial class PopupDialogue : InGamePopup<PopupDialogue.Argument, bool>
{
    public readonly record struct Argument(
        string ActorName, string PortName, IReadOnlyList<Table.Dialogue> dialogueData, Dictionary<int, List<Table.SupplyRewards>> supplyRewards);

    public void SetRewardCallback(Action<Table.SupplyRewards>? callback) => throw new NotImplementedException();
    public void SetReward() => throw new NotImplementedException();
}
