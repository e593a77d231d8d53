/*
 * Wraps the rewarded film provider: it keeps asking for the next film and answers whoever wants to
 * show one. The constructor subscribes to the provider's events, so they are heard before
 * Initialize starts it; the Initialized event then requests the first film and completes the task.
 * ShowRewardAds stores the callback while a film runs, and the reward, hide and failure events all
 * go through Answer, which uses it up. Loading goes on by itself after each film and, with growing
 * delays, after each failed load.
 */
using Config;

namespace InGame.System;

/// <summary>How the request for a film ended.</summary>
public enum AdsRewardType
{
    /// <summary>None was at hand.</summary>
    NotLoadAds,
    /// <summary>
    /// The reward event came before the film was hidden.
    /// </summary>
    Completed,
    /// <summary>
    /// The film was hidden and no reward had been reported by then.
    /// </summary>
    Skipped,

    /// <summary>It failed to play.</summary>
    Unknown,
}

/// <summary>Keeps one film loaded, and turns the events of its provider into exactly one answer for each request.</summary>
public sealed class AdsInitializer
{
    /// <summary>
    /// Caps the wait between load attempts at 1 &lt;&lt; 6 = 64 seconds.
    /// </summary>
    private const int MostDoublings = 6;

    private readonly GameSystem _gameSystem;
    private readonly IRewardedAds _provider = PlayerServices.Ads;
    private readonly string _adUnitId = LocalConfigAsset.Instance.RewardedAdUnitId;

    /// <summary>
    /// Failed loads in a row; a successful load sets it back to 0.
    /// </summary>
    private int _retryAttempt;
    /// <summary>
    /// Set from the request until its answer; while it is not null, further requests are turned
    /// away.
    /// </summary>
    private Action<AdsRewardType>? _rewardCallback;
    private TaskCompletionSource? _ctsInit;

    public AdsInitializer(GameSystem gameSystem)
    {
        _gameSystem = gameSystem;
        _provider.Initialized += OnSdkInitializedEvent;
        _provider.Loaded += OnRewardedAdLoadedEvent;
        _provider.LoadFailed += OnRewardedAdLoadFailedEvent;
        _provider.Displayed += OnRewardedAdDisplayedEvent;
        _provider.Clicked += OnRewardedAdClickedEvent;
        _provider.RevenuePaid += OnRewardedAdRevenuePaidEvent;
        _provider.Hidden += OnRewardedAdHiddenEvent;
        _provider.DisplayFailed += OnRewardedAdFailedToDisplayEvent;
        _provider.Rewarded += OnRewardedAdReceivedRewardEvent;
    }

    public Task Initialize(string userId)
    {
        // Has to exist before the provider starts, so that an Initialized event raised during the
        // call finds it.
        _ctsInit = new TaskCompletionSource();
        _provider.Initialize(userId);
        return _ctsInit.Task;
    }

    public void ShowRewardAds(Action<AdsRewardType> callback)
    {
        if (_rewardCallback != null)
        {
            callback(AdsRewardType.NotLoadAds); // a second click must not cost the reward of the film that runs
        }
        else if (_provider.IsReady(_adUnitId))
        {
            // Stored before Show, so that an event raised during the call already finds whom to
            // answer.
            _rewardCallback = callback;
            _provider.Show(_adUnitId);
        }
        else
        {
            callback(AdsRewardType.NotLoadAds);
            // The caller is refused at once and not kept waiting; the film requested here serves a
            // later click.
            LoadRewardedAd();
        }
    }

    public void LoadRewardedAd() => _provider.Load(_adUnitId);

    private static void OnRewardedAdDisplayedEvent() => Log.Info(nameof(OnRewardedAdDisplayedEvent));

    private static void OnRewardedAdClickedEvent() => Log.Info(nameof(OnRewardedAdClickedEvent));

    private static void OnRewardedAdRevenuePaidEvent(AdRevenue revenue) => EventLog.SendEvent("ad_impression",
        new("ad_platform", revenue.Platform),
        new("ad_source", revenue.Source),
        new("ad_unit_name", revenue.UnitId),
        new("ad_format", revenue.Format),
        new("currency", "USD"),
        new("value", revenue.Dollars));

    private void OnSdkInitializedEvent()
    {
        LoadRewardedAd();
        Log.Info(nameof(OnSdkInitializedEvent));
        // TrySetResult does nothing if the task is already complete, where SetResult would throw
        // on a repeated event.
        _ctsInit?.TrySetResult();
        EventLog.SendEvent("ads_sdk_initialized");
    }

    private void OnRewardedAdLoadedEvent()
    {
        Log.Info(nameof(OnRewardedAdLoadedEvent));
        _retryAttempt = 0;
    }

    private void OnRewardedAdLoadFailedEvent(string reason)
    {
        Log.Info(nameof(OnRewardedAdLoadFailedEvent));
        // The count goes up first, so the waits are 2, 4, 8, 16, 32 and 64 seconds, and 64 from
        // then on. Real time keeps the retry going while the game is slowed or paused.
        _gameSystem.Coroutine.DelaySecondsRealtime(1 << Math.Min(++_retryAttempt, MostDoublings), LoadRewardedAd);
        EventLog.SendEvent("failed_load_rewarded_ad_" + reason);
    }

    private void OnRewardedAdHiddenEvent()
    {
        Log.Info(nameof(OnRewardedAdHiddenEvent));
        LoadRewardedAd();
        Answer(AdsRewardType.Skipped); // who was rewarded has had his answer
    }

    private void OnRewardedAdFailedToDisplayEvent()
    {
        Log.Info(nameof(OnRewardedAdFailedToDisplayEvent));
        LoadRewardedAd();
        Answer(AdsRewardType.Unknown);
    }

    private void OnRewardedAdReceivedRewardEvent()
    {
        Log.Info(nameof(OnRewardedAdReceivedRewardEvent));
        Answer(AdsRewardType.Completed);
    }

    /// <summary>
    /// Clears the field before calling, so a callback that requests another film is not refused as
    /// a second click. Later events of the same film find null: after Rewarded has given Completed,
    /// the Skipped from Hidden goes nowhere.
    /// </summary>
    private void Answer(AdsRewardType result)
    {
        var callback = _rewardCallback;
        _rewardCallback = null;
        callback?.Invoke(result);
    }
}
