/*
 * Turns a dead actor's drop group into items. OnActorDropItem rolls each row through
 * TryGetDropItemId and discards what the caller has barred; OnDropItem sends the rest either to
 * the field as pooled objects or straight into the currency totals. Initialize must come first,
 * since the mode supplies the heal kit bonuses and the currency component the metal's id.
 */
using InGame.Actor.FieldItem;

namespace InGame;

/// <summary>Rolls what the dead leave behind, and lays it on the field or books it at once.</summary>
public class DefenseDropComponent : GameSystemComponent
{
    private InGameModeBase _mode = null!;
    private InGameCurrencyComponent _currency = null!;

    public void Initialize(InGameModeBase mode, InGameCurrencyComponent currency)
    {
        (_mode, _currency) = (mode, currency);
        FieldItemMetal.Init();
        FieldItemSkull.Init();
    }

    /// <summary>Each row of the group is a roll of its own.</summary>
    public void OnActorDropItem(int groupId, Vector3 position, bool canDropSkull, bool canDropHealKit)
    {
        foreach (var row in Table.ActorDropItem.GetDropItemByGroupId(groupId) ?? [])
        {
            if (!TryGetDropItemId(row, position.XOZ(), out var drop))
                continue;
            // Barred only after the roll, so a barred result is lost and not replaced by another
            // choice of its row.
            var isBarred = (!canDropSkull && Is(drop.item, InGameItem.Skull_1))
                || (!canDropHealKit && Is(drop.item, InGameItem.HealingKit));
            if (!isBarred)
                OnDropItem(drop);
        }
    }

    public void OnDropItem(StageDropItemData drop)
    {
        if (drop.item.ContainsTag(ItemTag.Field))
            SpawnFieldItem(drop);
        else
            _currency.AddActorDropItem(drop.item.Id, drop.amount);
    }

    /// <summary>
    /// Two rolls: the ratios choose one entry, then the chance decides whether it drops at all. On
    /// false, drop stays default and must not be used.
    /// </summary>
    public bool TryGetDropItemId(Table.ActorDropItem row, Vector3 position, out StageDropItemData drop)
    {
        drop = default;
        var chosen = Utility.GetRandomIndexByRatio(row.ArgumentList.ConvertAll(static choice => choice.Ratio));
        if (chosen < 0)
            return false;

        var (itemId, amounts, _) = row.ArgumentList[chosen];
        var item = Table.Items.ItemMap[itemId];
        var (chance, addAmount, addPercent) = Is(item, InGameItem.HealingKit) ? GetHealKitOdds(row.DropRatio) : (row.DropRatio, 0f, 0f);
        if (!Utility.IsPassProbability(chance))
            return false;
        drop = new StageDropItemData(item, GetDefaultAmount(amounts, addAmount, addPercent), position);
        return true;
    }

    /// <summary>
    /// Picks one amount, adds the rounded bonus, then the percentage with its fraction cut off: 10
    /// with 3 and 20 gives 13 + 2 = 15. An empty list throws.
    /// </summary>
    public static int GetDefaultAmount(IReadOnlyList<int> amounts, float addAmount, float addPercent)
    {
        var amount = amounts[Dice.Range(0, amounts.Count)] + (int)MathF.Round(addAmount);
        return amount + (int)(addPercent * amount / 100f);
    }

    /// <summary>Metal comes piece by piece, all else as one thing.</summary>
    public void SpawnFieldItem(StageDropItemData drop)
    {
        var count = drop.item.Id == _currency.MetalItemId ? drop.amount : 1;
        for (var i = 0; i < count; i++)
        {
            PoolService.SpawnGameObject<FieldItem>(drop.item.Prefab, drop.pos)?.Initialize(drop);
        }
    }

    private static bool Is(Table.Items item, InGameItem kind) => item == Table.Items.GetItem(kind);

    /// <summary>
    /// The technology is added before the module multiplies, so the module raises both: 10 with 5
    /// and a module value of 20 gives 15 * 1.2 = 18.
    /// </summary>
    private (float Chance, float AddAmount, float AddPercent) GetHealKitOdds(float chance)
    {
        chance += GetTechnologyValue(Technology.HealKitDropUp);
        var addAmount = GetTechnologyValue(Technology.HealKitEffectUp);
        return _mode.MySquadModuleSystem is { } modules && modules.TryGet(SquadModuleType.AdaptiveFirstAid, out var firstAid)
            ? (chance * (1f + (firstAid.EffectValues[0] / 100f)), addAmount, firstAid.EffectValues[1])
            : (chance, addAmount, 0f);
    }

    /// <summary>
    /// Zero for a technology the player lacks, which leaves the sums above unchanged.
    /// </summary>
    private float GetTechnologyValue(Technology technology) =>
        _mode.MyPlayerState.FindTechnology(technology) is { } found
            ? ((Table.EffectValueParser)found.TableData.Parser).GetValue(found.Count)
            : 0f;
}
