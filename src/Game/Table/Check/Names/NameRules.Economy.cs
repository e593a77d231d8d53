/*
 * Ties the columns of the economy tables to what their cells must name: items, actors, texts,
 * sprites, templates or rows of another table. Check in NameRules joins this list to the fighting
 * and upgrade rules and runs each rule on the file of its table. The kinds declared here look into
 * the loaded tables at the moment a name is checked, so loading has to come first.
 */
namespace Quarnel;

public static partial class NameRules
{
    /// <summary>
    /// Column names joined with '|', so that one rule covers all eight; the rule below puts
    /// MainWorld in front in the same way.
    /// </summary>
    private const string HotSpots = "HotSpot_1|HotSpot_2|HotSpot_3|HotSpot_4|HotSpot_5|HotSpot_6|HotSpot_7|HotSpot_8";

    private const string HotSpotNames = "HotSpotName_1|HotSpotName_2|HotSpotName_3|HotSpotName_4"
        + "|HotSpotName_5|HotSpotName_6|HotSpotName_7|HotSpotName_8";

    /// <summary>
    /// The cell is put in lower case before the lookup: "Abc" is found only if DefenseWorldsReward
    /// has the key "abc".
    /// </summary>
    private static readonly NameKind RewardOfRegion =
        new("row in DefenseWorldsReward", world => Table.DefenseWorldsReward.ItemMap.ContainsKey(Lower(world)));

    /// <summary>
    /// Compares with GroupId and not with the key of a row, so it has to scan the rows; one line of
    /// the group is enough.
    /// </summary>
    private static readonly NameKind DialogueGroup =
        NameKind.ById("dialogue", group => Table.Dialogue.Items.Any(row => row.GroupId == group));

    private static readonly NameKind SupplyReward = NameKind.ById("supply reward", id => Table.SupplyRewards.ItemMap.ContainsKey(id));

    /// <summary>
    /// A column stands here once for each thing that its cell must lead to. Name turns the cell
    /// into the name that is looked for: Id 3 of DefenseWorlds needs the text "world_3_name" and
    /// the sprites "img_background_territory3" and "img_arrival3". When limits a rule to some rows:
    /// only items tagged Field need a "field_item_" template.
    /// </summary>
    private static IEnumerable<NameRule> Economy =>
    [
        new("ActorDropItem", "UnitGroupId", NameKind.Actor),
        new("ActorDropItem", "DropItemId_1|DropItemId_2|DropItemId_3", NameKind.Item),
        new("Capture", "Id", NameKind.Actor),
        new("DefenseWorlds", "MainWorldName|" + HotSpotNames, NameKind.Text),
        new("DefenseWorlds", "MainWorld|" + HotSpots, RewardOfRegion),
        new("DefenseWorlds", "Id", NameKind.Text) { Name = id => $"world_{id}_name" },
        new("DefenseWorlds", "Id", NameKind.Sprite) { Name = id => "img_background_territory" + id },
        new("DefenseWorlds", "Id", NameKind.Sprite) { Name = id => "img_arrival" + id },
        new("DefenseWorldsReward", "FirstClearReward|MatBoxItemId|ChipBoxItemId", NameKind.Item),
        new("Dialogue", "SelectTextId", NameKind.Text),
        new("GradeTroops", "GroupId", NameKind.Actor),
        new("ItemBox", "Icon|InfoIcon", NameKind.Sprite),
        new("ItemBox", "RewardIdAndRatios", NameKind.Item),
        new("ItemGacha", "Icon", NameKind.Sprite),
        new("ItemMat", "Icon", NameKind.Sprite),
        new("ItemMat", "SourceMonsterId", NameKind.Actor),
        new("ItemShop", "Icon", NameKind.Sprite),
        new("ItemShop", "BuyItemId", NameKind.Item),
        new("Items", "Icon", NameKind.Sprite),
        new("Items", "Icon", NameKind.Sprite) { Name = icon => icon + "_big" },
        new("Items", "Key", NameKind.Text) { Name = Lower },
        new("Items", "Key", NameKind.Template)
        {
            When = row => row.List("Tag").Contains(nameof(ItemTag.Field)),
            Name = key => "field_item_" + Lower(key),
        },
        new("LevelUser", "RewardId", NameKind.Item),
        new("MatForge", "RewardIdAndRatios", NameKind.Item),
        new("MeetEvent", "Id", NameKind.Actor),
        new("MeetEvent", "DialogueId", DialogueGroup),
        new("RiftInfiltration", "NameKey", NameKind.Text),
        new("ShopInApp", "NameKey|ProductTextKey_1|ProductTextKey_2|ProductTextkey_3", NameKind.Text),
        new("ShopInApp", "PrefabName", NameKind.Template),
        new("ShopInApp", "ProductItemList|Product", NameKind.Item),
        new("ShopInfo", "ShopTableIds", NameKind.Item),
        new("StageEventInfo", "SupplyRewardsId", SupplyReward),
        new("StrategicTargets", "ClearItemId|ItemId_1|ItemId_2|ItemId_3", NameKind.Item),
        new("SupplyRequest", "RewardIdAndRatios", NameKind.Item),
        new("SupplyRewards", "Name|Desc", NameKind.Text),
    ];
}
