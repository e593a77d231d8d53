namespace InGame;

/// <summary>Gives all that the squad gains in a battle, but currencies: one reward at a time, in the order of their coming.</summary>
public partial class StageRewardComponent : GameSystemComponent
{
    public bool IsRewarding { get; private set; }

    public void OnGiveReward(InGameRewardData.Data data, Action<InGameRewardData.Data>? callback = null, bool isReconnect = false) =>
        throw new NotImplementedException();

    public Task OnGiveReward(InGameRewardData? rewards, Action<InGameRewardData.Data>? callback = null) =>
        throw new NotImplementedException();

    public Task GiveRewardAsync(InGameRewardData.Data data, Action<InGameRewardData.Data>? callback = null) =>
        throw new NotImplementedException();
}
