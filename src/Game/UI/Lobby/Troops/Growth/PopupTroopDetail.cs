/*
 * Fills the detail popup from a troop record, or from its pet's table row when a SubTroopId is
 * given. OnBeforeShow picks the row, writes texts, pictures and gauge, lets TroopLevelUp price the
 * next level, and calls RefreshStats for the ten rows. It also puts the popup itself into the
 * argument, which then goes on to PopupTroopTraining.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>All that is known of a troop or its pet, and the price of its next level.</summary>
public partial class PopupTroopDetail : CommonPopupView<PopupTroopDetail.Argument>
{
    private static readonly ActorStatType[] Stats =
    [
        ActorStatType.ATKDamage, ActorStatType.CriticalChance, ActorStatType.CriticalDamage, ActorStatType.MoveSpeed,
        ActorStatType.MaxStamina, ActorStatType.MaxHp, ActorStatType.DMGReduction, ActorStatType.BLKChance,
    ];

    private Table.Actors _tableData = null!;

    /// <param name="SubTroopId">The pet, when it is shown in the troop's place.</param>
    public sealed record Argument(TroopData TroopData, int? SubTroopId = null)
    {
        /// <summary>The popup that shows it, for the training to close.</summary>
        public PopupTroopDetail? PopupTroopDetail { get; set; }
    }

    /// <summary>
    /// Needs _tableData, which OnBeforeShow sets before it calls this.
    /// </summary>
    public void RefreshStats()
    {
        var troop = CachedData.TroopData;
        NextStatType? step = troop.CanLevelUp ? NextStatType.LevelUp : null;
        // The copy carries the id of the row on show, so a pet is compared under its own id but
        // with the troop's level and parts. A null step means there is no next level to compare
        // with.
        var changes = TroopStatsView.Compare(new(troop with { TroopId = _tableData.Id }, StatTexts.CyberWaresOf(troop), Stats, step));
        CommonStatView.Argument[] rows =
        [
            .. changes.Select(change => change.ToRow()),
            new(L("troop_size"), _tableData.TroopSizeName),
            new(L("troop_type"), HasClass ? _tableData.TroopTypeName : "-"),
        ];
        // Goes through the views, so places beyond the rows get dashes instead of keeping old
        // text.
        for (var i = 0; i < _commonStatViews.Length; i++)
            _commonStatViews[i].Show(i < rows.Length ? rows[i] : new("-", "-")).Forget();
    }

    private bool HasClass => _tableData.TroopType is not (null or TroopType.None);

    protected override Task OnBeforeShow(Argument arg)
    {
        var troop = arg.TroopData;
        arg.PopupTroopDetail = this;
        _tableData = Table.Actors.GetActor(arg.SubTroopId ?? troop.TroopId);
        (_nameText.Text, _descText.Text, _levelText.Text) = (_tableData.Name, _tableData.Desc, StatTexts.LevelText(troop.Level));
        _portraitImage.SetSprite(_tableData.PortraitName);
        _classImage.Object.Parent!.SetActive(HasClass);
        if (HasClass)
            _classImage.SetSprite(Table.Actors.GetClassIconName(_tableData.TroopType!.Value));
        _expText.Text = troop.MaxExp < 0 ? $"({troop.Exp})" : $"({troop.Exp}/{troop.MaxExp})";
        // At the level cap the gauge is simply full, which also keeps a negative MaxExp out of the
        // division. Otherwise 30 of 120 gives 0.25; without the cast the integer division would
        // give 0.
        _expGauge.Set(troop.IsMaxLevel ? 1f : (float)troop.Exp / troop.MaxExp);
        _expFullGo.SetActive(troop.IsMaxLevel || troop.IsMaxExp);
        TroopLevelUp.Offer(troop, _levelUpButton, _priceView);
        RefreshStats();
        return base.OnBeforeShow(arg);
    }

    /// <summary>
    /// Hands on the same argument, so the training finds this popup in it and can close it.
    /// </summary>
    private void OnClickTraining() => GameSystem.Popup.GetOrSpawn<PopupTroopTraining>()?.Show(CachedData).Forget();
}
