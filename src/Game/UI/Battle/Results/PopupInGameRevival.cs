namespace View;

/// <summary>A few seconds in which a beaten squad can be bought back. Only the result true means that it was.</summary>
public partial class PopupInGameRevival : InGamePopup<int, bool>
{
    /// <summary>With so many seconds left Esc or a click beside it declines; earlier it would be one meant for the battle.</summary>
    private const float TapSkipShowTime = 7f;

    private float _maxCountTime;
    private float _countTime;
    private int _shownSeconds;

    /// <summary>A revival is paid, or an ad for it runs.</summary>
    private bool _isEndSelect;

    /// <summary>Called in the frame that pays. The answer comes only when it has closed, and the game may not live that long.</summary>
    public Action? Bought { get; set; }

    public override bool IsPopupClose => IsChoosing && _backgroundCloseGo.ActiveSelf;

    private bool IsChoosing => IsShown && !IsClosing && !_isEndSelect;

    /// <summary>The opener has its answer before the battle hears that it goes on.</summary>
    public async Task OnReviveAll()
    {
        SoundPlayerManger.Instance.PlayOneShotSFX("revival");
        Bought?.Invoke();
        await Close(true);
        if (this.IsAlive())
            GameSystem.InGameEvent.DispatchEvent(InGameEventType.GameContinue);
    }

    protected override async Task OnBeforeShow(int arg)
    {
        (_maxCountTime, _countTime, _shownSeconds, _isEndSelect) = (Table.Config.GetFloatData("PopupRevivalTime"), 0f, -1, false);
        _tapSkipText.SetActive(false);
        _backgroundCloseGo.SetActive(false);
        _advertisementButton.Object.SetActive(GameSystem.Ads.CanAds(AdsLimitType.RegionRevival));
        _costIcon.SetSprite(GameSystem.UserData.RevivalCostItem.Icon);
        _costText.Text = Utility.ToMoneyNum(GameSystem.UserData.RevivalCostCount);
        await base.OnBeforeShow(arg);
    }

    protected override void OnUpdate()
    {
        if (!IsChoosing || Application.IsPaused) // in another window he can't choose
            return;

        var left = Math.Max(0f, _maxCountTime - _countTime);
        _timeRing.FillAmount = left / _maxCountTime;
        if ((int)left != _shownSeconds)
        {
            (_shownSeconds, _countTimeText.Text) = ((int)left, Utility.ToTime(left, TimeType.S));
            SoundPlayerManger.Instance.PlayOneShotSFX("revival_count");
        }

        _countTime += Time.RealDelta;
        if (!_backgroundCloseGo.ActiveSelf && left <= TapSkipShowTime)
        {
            _tapSkipText.SetActive(true);
            _backgroundCloseGo.SetActive(true);
        }
        else if (_countTime > _maxCountTime)
        {
            Close(false).Forget();
        }
    }

    private void OnClickPay()
    {
        if (!IsChoosing || !GameSystem.UserData.PayRevival())
            return;

        _isEndSelect = true;
        OnReviveAll().Forget();
    }

    private void OnClickAdvertisement()
    {
        if (!IsChoosing)
            return;

        _isEndSelect = true;
        var use = UseToken;
        GameSystem.Ads.ShowRewardAds(AdsLimitType.RegionRevival, isWatched =>
        {
            if (use.IsCancellationRequested || IsClosing)
                return; // the battle is lost by now
            if (isWatched)
                OnReviveAll().Forget();
            else
                _isEndSelect = false;
        });
    }
}
