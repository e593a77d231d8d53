namespace Quarnel;

// A choice stops the fight, so it waits: for the end of a strong enemy's entrance, and until the last choice is a while ago.
public abstract partial class InGameModeStage
{
    private const float SecondsOfEntrance = 6f;

    private readonly Queue<(InGameRewardData.Data Choice, Action<InGameRewardData.Data>? Callback)> _heldChoices = [];

    /// <summary>In play time.</summary>
    private float _nextChoiceTime;

    /// <summary>Whether one pick brings a squad module at its highest level, not at the next.</summary>
    public virtual bool OffersWholeModules => false;

    /// <summary>Of fighting, between two choices.</summary>
    protected virtual float SecondsBetweenChoices => 0f;

    /// <summary>Between two stages nothing is interrupted.</summary>
    protected bool IsTimeForChoice => !IsPlayAndPause || _inGameModePlayTime >= _nextChoiceTime;

    /// <summary>As soon as it is time.</summary>
    /// <param name="callback">when it has been given, or has come to nothing</param>
    protected void OfferInTime(InGameRewardData.Data choice, Action<InGameRewardData.Data>? callback = null) =>
        _heldChoices.Enqueue((choice, callback));

    private void HoldChoices(float seconds) => _nextChoiceTime = MathF.Max(_nextChoiceTime, _inGameModePlayTime + seconds);

    private void OfferHeldChoice()
    {
        if (IsOver || !IsTimeForChoice || !_heldChoices.TryDequeue(out var next))
            return;
        HoldChoices(SecondsBetweenChoices);
        Reward.OnGiveReward(next.Choice, next.Callback);
    }
}
