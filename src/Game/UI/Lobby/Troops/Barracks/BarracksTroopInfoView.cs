/*
 * Fills the info tab for the troop in the argument. Initialize stores the argument and refreshes
 * stats and facts, after which the cyberware view and an open detail popup are brought to the same
 * troop. Level and price come from the owned troop, while name tags and size come from the shown
 * table row, which can be that of a sub troop.
 */
namespace View.Lobby;

/// <summary>A troop's first tab: what it is, and the ways to make it stronger.</summary>
public partial class BarracksTroopInfoView : View<CellBarrackTroop.Argument>
{
    private static readonly ActorStatType[] MainStats =
        [ActorStatType.ATKDamage, ActorStatType.CriticalChance, ActorStatType.MaxHp, ActorStatType.DMGReduction, ActorStatType.MoveSpeed];

    /// <summary>
    /// Everything else here reads it, so Initialize has to run before the refresh methods and the
    /// click handlers.
    /// </summary>
    private CellBarrackTroop.Argument _argument;

    private PopupTroopDetail.Argument DetailArgument => new(_argument.Owned, _argument.ShowSubTroop ? _argument.ShownTable.Id : null);

    public void Initialize(CellBarrackTroop.Argument arg)
    {
        _argument = arg;
        RefreshStats();
        RefreshAttribute();
    }

    public void RefreshStats()
    {
        var troop = _argument.Owned;
        // A copy with the shown id: the stats are those of the shown troop at the owned one's
        // progress, and the owned record stays unchanged.
        var shown = troop with { TroopId = _argument.ShownTable.Id };
        NextStatType? step = troop.CanLevelUp ? NextStatType.LevelUp : null;
        _troopStatsView.Show(new TroopStatsView.Argument(shown, StatTexts.CyberWaresOf(troop), MainStats, step)).Forget();
        TroopLevelUp.Offer(troop, _levelUpButton, _priceView);
        // Empty if the troop can level up; otherwise the limit that FindLimit names or, if it
        // finds none, the lack of experience.
        _adviceText.Text = troop.CanLevelUp ? "" : LocalizationManager.L(TroopLevelUp.FindLimit(troop) ?? "troop_needs_exp");
    }

    public void RefreshAttribute()
    {
        var row = _argument.ShownTable;
        _size.Show(row.IconTroopSizeName, row.TroopSizeNameKey);
        var armor = FindTag(row, ActorTag.StartArmorTag, ActorTag.EndArmorTag);
        // Without an armor tag the sprite name ends after the underscore, but the null key makes
        // Show hide the fact first.
        _armor.Show($"icon_info_armor_{armor}", armor == null ? null : $"armor_{armor}");
        var character = FindTag(row, ActorTag.StartCharacterTag, ActorTag.EndCharacterTag);
        _character.Show($"icon_info_character_{character}", character);
    }

    public void OnClickStatDetail() => GameSystem.Popup.GetOrSpawn<PopupTroopDetail>()?.Show(DetailArgument).Forget();

    protected override async Task OnBeforeShow(CellBarrackTroop.Argument arg)
    {
        Initialize(arg);
        await _cyberWareView.Show(arg);
        if (GameSystem.Popup.Get<PopupTroopDetail>() is { } detail)
            await detail.Show(DetailArgument);
    }

    /// <summary>
    /// Both bounds are markers and are left out. Of several matching tags the one with the lowest
    /// enum value wins, and without a match the result is null.
    /// </summary>
    private static string? FindTag(Table.Actors row, ActorTag start, ActorTag end) =>
        row.Tags.Where(tag => tag > start && tag < end).Order().Select(tag => tag.ToString().ToLowerInvariant()).FirstOrDefault();

    private void OnClickTraining() => GameSystem.Popup.GetOrSpawn<PopupTroopTraining>()?.Show(DetailArgument).Forget();
}
