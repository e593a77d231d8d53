using System.Globalization;

namespace Quarnel.Playtest;

/// <summary>The goods that a card names, and what he has of them when he reads it. What a box holds is told elsewhere.</summary>
public sealed class Offer
{
    /// <summary>As layouts name what they write out.</summary>
    private static readonly (string Name, string Count)[] Labels = [("nameText", "countText"), ("rewardNameText", "rewardCountText")];

    private readonly List<(string Name, int Count, int Owned)> _goods;

    private Offer(IEnumerable<(string Name, int Count)> goods) => _goods =
    [
        .. goods.GroupBy(static it => it.Name, static it => it.Count)
            .Select(static it => (it.Key, it.Sum(), CountOwned(it.Key))),
    ];

    /// <summary>On the card that the control belongs to: the smallest piece of the screen around it that names goods.</summary>
    public static Offer? Around(GameObject control)
    {
        for (var piece = control; piece != null; piece = piece.Get<IPopup>() == null ? piece.Parent : null)
        {
            var slots = new List<ItemRewardView>();
            piece.CollectInChildren(slots);
            List<(string, int)> goods = [.. slots.Select(static slot => Read(slot.Object))];
            if (goods.Count == 0)
                goods = [.. Labels.SelectMany(it => Read(piece, it))];
            if (goods.Count > 0)
                return new(goods);
        }
        return null;
    }

    /// <summary>More is no lie: a colony's stores go on filling while he reads.</summary>
    public IEnumerable<string> ListLies() =>
        from it in _goods
        let gained = CountOwned(it.Name) - it.Owned
        where gained < it.Count && ListKinds(it.Name).All(static kind => kind.Type != ItemType.Box)
        select $"{gained} {it.Name} in place of {it.Count}";

    private static (string Name, int Count) Read(GameObject slot) =>
        (slot.Get<Hint>()?.Text ?? ReadLabel(slot, "nameText") ?? "", ToCount(ReadLabel(slot, "countText")));

    private static IEnumerable<(string Name, int Count)> Read(GameObject piece, (string Name, string Count) labels) =>
        ReadLabel(piece, labels.Name) is { } name && ListKinds(name).Any() ? [(name, ToCount(ReadLabel(piece, labels.Count)))] : [];

    private static string? ReadLabel(GameObject piece, string name) =>
        Utility.SearchAll(piece, name).Find(static it => it.IsActive)?.Get<Label>()?.Text;

    /// <summary>"x1,500" is as many, "500x2" twice as many, and nothing is one. "1/5" is no promise.</summary>
    private static int ToCount(string? text) => (text ?? "").Split('x', StringSplitOptions.RemoveEmptyEntries)
        .Select(static part => int.TryParse(part, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var factor) ? factor : 0)
        .Aggregate(1, static (product, factor) => product * factor);

    private static IEnumerable<Table.Items> ListKinds(string name) =>
        Table.Items.ItemMap.Values.Where(row => row.Type != ItemType.Shop && row.GetName() == name);

    /// <summary>"A sample" is one of any kind.</summary>
    private static int CountOwned(string name) => ListKinds(name)
        .SelectMany(static row => row.Type == ItemType.Gacha ? Table.ItemGacha.ItemMap[row.Id].GetItemGroup() : [row]).Distinct()
        .Sum(static row => row.Type == ItemType.TroopItem
            ? Convert.ToInt32(GameSystem.Instance.UserData.Troops.HasTroop(row.Id))
            : GameSystem.Instance.UserData.InventorySystem.GetItemCount(row.Id));
}
