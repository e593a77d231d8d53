/*
 * Shows one unlocked part and buys levels for it, holding back the new stat value until the
 * level-up effect ends. A purchase can show this popup again before LevelUp has its result;
 * OnBeforeShow then redraws all but the stat, because _isLevelUp is already set. OnLevelUpAni
 * starts the delay that finally writes the stat, and OnStopLevelUpAni drops it on a further
 * level-up or on closing. A click on a worn chip opens PopupUnEquipChip below it.
 */
namespace View.Lobby;

/// <summary>One part of cyberware: its stat, its next level's price and the chips in it.</summary>
public partial class PopupCyberWareInfo : CommonPopupView<SlotCyberWareView.Argument>
{
    private const float LevelUpSeconds = 0.8f;

    /// <summary>
    /// True from just before a purchase until its effect ends or the purchase fails with no effect
    /// running.
    /// </summary>
    private bool _isLevelUp;
    private Routine? _coLevelUp;

    public CyberWareType CyberWareType => CachedData.CyberWareTable.Type;

    public void RefreshCyberWareStat(CyberWareType type, int level)
    {
        var row = Table.CyberWare.ItemMap[type];
        var maker = Table.StringStat.StatStringMakerMap[Table.StringStat.GetKey(row.StatType)];
        _statNameText.Text = maker.Name;
        _statValueText.Text = maker.GetStatString(UpgradeCalculator.CalcUpgradeValue(row.ExternalStatValueSet, level), true, true);
    }

    /// <summary>The stat changes when the light has gone.</summary>
    public void OnLevelUpAni()
    {
        // Drops a delay that still runs, so after quick purchases one timer is left and the stat
        // appears 0.8 seconds after the last.
        OnStopLevelUpAni();
        _animator.SetTrigger("OnLevelUp");
        SoundPlayerManger.Instance.PlayOneShotSFX("upgrade_workshop");
        _isLevelUp = true;
        _coLevelUp = GameSystem.Coroutine.DelaySeconds(LevelUpSeconds, () =>
        {
            (_coLevelUp, _isLevelUp) = (null, false);
            // Reads the cached data only when the delay ends, so the level comes from the latest
            // show and not from before the purchase.
            RefreshCyberWareStat(CyberWareType, CachedData.CyberWareData!.Level);
        });
    }

    public void OnStopLevelUpAni()
    {
        _coLevelUp?.Stop();
        (_coLevelUp, _isLevelUp) = (null, false);
    }

    protected override async Task OnBeforeShow(SlotCyberWareView.Argument arg)
    {
        await base.OnBeforeShow(arg);
        var (troops, row, part) = (GameSystem.UserData.Troops, arg.CyberWareTable, arg.CyberWareData!);
        var isMax = part.Level >= row.MaxLevel;
        // At the top level no next cost is looked up. The price view gets 0, and !isMax keeps both
        // buttons off whatever it answers.
        var cost = isMax ? 0 : troops.GetCyberWareLevelUpCostCount(arg.TroopId, row.Type);
        var canLevelUp = _priceView.Ask(troops.GetCyberWareLevelUpCostType(arg.TroopId, row.Type), cost) && !isMax;
        _maxLevelGo.SetActive(isMax);
        _upgradeButton.Offer(canLevelUp, () => LevelUp(() => troops.LevelUpCyberWare(arg.TroopId, row.Type, 1)));
        _upgradeAllButton.Offer(canLevelUp, () => LevelUp(() => troops.AllLevelUpCyberWare(arg.TroopId, row.Type)));

        await _slotView.Show(arg);
        // Show gives the slot a click that opens this very popup, so it is taken off, and only
        // after Show.
        _slotView.SetClickEvent(null);
        await _equipChips.Initialize(row, part);
        _equipChips.SetChipClickEvent(OpenChip);
        if (!_isLevelUp)
            RefreshCyberWareStat(row.Type, part.Level);
    }

    protected override Task OnBeforeClose()
    {
        OnStopLevelUpAni();
        return base.OnBeforeClose();
    }

    private void LevelUp(Func<bool> buy)
    {
        _isLevelUp = true; // the purchase redraws this popup before it returns
        // After a failed purchase the flag follows the timer again: an effect still running from
        // an earlier level keeps it true.
        if (buy())
            OnLevelUpAni();
        else
            _isLevelUp = _coLevelUp != null;
    }

    private void OpenChip(string uid, ChipSocketView socket)
    {
        var chip =
            new PopupUnEquipChip.Argument(ChipCardView.MiddleOf(socket.Rect), new(0f, -socket.Rect.Height / 2f), CachedData.TroopId, uid);
        GameSystem.Popup.GetOrSpawn<PopupUnEquipChip>()?.Show(chip).Forget();
    }
}
