/*
 * Runs a rewarded advertisement from the request to the answer. ShowRewardAds first asks the
 * limit, then takes one of three ways: refusal, immediate completion for owners of the AdSkip
 * unlock, or a real advertisement through AdsInitializer. The last two end in HandleResult, where
 * only a completed one is counted. The counts live in AdsLimitUserDataController, which the small
 * query methods pass through to. Initialize must have run before an advertisement can be shown.
 */
using UserData;

namespace InGame.System;

/// <summary>The one way in which a screen offers something for watching an advertisement.</summary>
public class AdsSystem : BaseSystem
{
    private AdsInitializer? _adsInitializer;

    public AdsLimitUserDataController AdsLimit => UserData.AdsLimit;

    public override async Task Initialize(GameSystem gameSystem)
    {
        await base.Initialize(gameSystem);
        // A repeated Initialize keeps the existing object and only initializes it again with the
        // current UID.
        _adsInitializer ??= new AdsInitializer(gameSystem);
        await _adsInitializer.Initialize(UserData.Profile.UID);
    }

    public int GetLimitCount(AdsLimitType type) => AdsLimit.GetLimitCount(type);

    public int GetShowCount(AdsLimitType type) => AdsLimit.GetShowAdsCount(type);

    /// <summary>
    /// With a limit of 5 and 3 watched today, 2 remain. Reading the count may itself reset it when
    /// the day has changed.
    /// </summary>
    public int GetAvailableAdsCount(AdsLimitType type) => GetLimitCount(type) - GetShowCount(type);

    public bool CanAds(AdsLimitType type) => AdsLimit.CanAds(type);

    /// <param name="callback">Hears once whether the reward is earned, maybe within this call, and gives it before any wait.</param>
    public void ShowRewardAds(AdsLimitType type, Action<bool> callback)
    {
        EventLog.SendEvent($"try_ads_{type}");
        if (!CanAds(type))
        {
            Toast("toast_limitviewcount_", type);
            callback(false);
            EventLog.SendEvent($"limit_ads_{type}");
        }
        else if (UserData.InventorySystem.Unlock.IsUnlock(Unlock.AdSkip))
        {
            // Skipping still goes through the completed case, so it uses up the limit like a
            // watched advertisement.
            HandleResult(type, AdsRewardType.Completed, callback);
        }
        else
        {
            _adsInitializer!.ShowRewardAds(result => HandleResult(type, result, callback));
        }
    }

    private void HandleResult(AdsLimitType type, AdsRewardType result, Action<bool> callback)
    {
        switch (result)
        {
            case AdsRewardType.Completed:
                // Counted before the callback, so a screen that redraws in it already reads the
                // new count.
                AdsLimit.ShowAds(type);
                callback(true);
                EventLog.SendEvent($"show_ads_{type}");
                return;
            case AdsRewardType.NotLoadAds:
                Toast("toast_", result);
                EventLog.SendEvent($"has_no_ads_{type}");
                break;
            case AdsRewardType.Skipped:
                Log.Info("광고 스킵");
                EventLog.SendEvent($"skip_ads_{type}");
                break;
            case AdsRewardType.Unknown:
                Log.Info("광고 알 수 없는 이유로 종료");
                EventLog.SendEvent($"error_ads_{type}");
                break;
        }
        callback(false);
    }

    /// <summary>
    /// The key is the start plus the enum name in lower case: "toast_" with NotLoadAds gives
    /// "toast_notloadads", so renaming an enum member changes the key looked up.
    /// </summary>
    private void Toast(string keyStart, Enum keyEnd)
        => GameSystem.Toast.SetToastMessage(LocalizationManager.L(keyStart + keyEnd.ToString().ToLowerInvariant()));
}
