namespace Quarnel;

// A choice stops the fight, so it waits: for the end of a strong enemy's entrance or fall, and until the last choice is a while ago.
public abstract partial class InGameModeStage
{
    private const float SecondsOfEntrance = 6f;
    private const float SecondsOfFall = 3f;
    private const float SecondsForMutations = 20f;
    private const int FewEnemies = 6;

    private readonly Queue<(InGameRewardData.Data Choice, Action<InGameRewardData.Data>? Callback)> _heldChoices = [];

    /// <summary>In play time.</summary>
    private float _nextChoiceTime;

    /// <summary>After an offer of modules they come first for a while, or they would never find a gap.</summary>
    private bool _isMutationsTurn;

    /// <summary>Whether one pick brings a squad module at its highest level, not at the next.</summary>
    public virtual bool OffersWholeModules => false;

    /// <summary>Of fighting, between two choices.</summary>
    protected virtual float SecondsBetweenChoices => 0f;

    /// <summary>Between two stages nothing is interrupted.</summary>
    private bool IsTimeForChoice => !IsPlayAndPause || (_inGameModePlayTime >= _nextChoiceTime && !IsFightEnding);

    /// <summary>Where choices are few, nobody breaks off a fight that will be over in a moment.</summary>
    private bool IsFightEnding => SecondsBetweenChoices > 0f
        && _rule is RuleWave { HasNextWave: false, PendingSpawnMonsterCount: 0 } && CurrentEnemyCount <= FewEnemies;

    private bool IsTimeForModules => IsTimeForChoice && _heldChoices.Count == 0
        && (!_isMutationsTurn || !IsPlayAndPause || _inGameModePlayTime >= _nextChoiceTime + SecondsForMutations);

    /// <summary>As soon as it is time.</summary>
    /// <param name="callback">when it has been given, or has come to nothing</param>
    protected void OfferInTime(InGameRewardData.Data choice, Action<InGameRewardData.Data>? callback = null) =>
        _heldChoices.Enqueue((choice, callback));

    protected void HoldChoices(float seconds) => _nextChoiceTime = MathF.Max(_nextChoiceTime, _inGameModePlayTime + seconds);

    private void OfferHeldChoice()
    {
        if (_heldChoices.Count == 0 || IsOver || !IsTimeForChoice)
            return;
        HoldChoices(SecondsBetweenChoices);
        _isMutationsTurn = false;
        var (choice, callback) = _heldChoices.Dequeue();
        Reward.OnGiveReward(choice, callback);
    }
}
