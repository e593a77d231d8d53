/*
 * Fills the game's own views with a row, item or level and returns the text of their labels as
 * plain lines. Most methods spawn a view, read the labels below it and destroy it again, so a
 * current scene with a UI root must exist. ReadTroop and ReadTrait need no view, as they take
 * their texts from the game's helpers. Tags are mostly stripped at the end, so that the numbers
 * stand free for whoever parses the lines.
 */
using System.Text.RegularExpressions;
using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>Shows the game's own cards and reads them.</summary>
public static partial class Screens
{
    private static readonly ActorStatType[] _barracksStats =
        [ActorStatType.MaxHp, ActorStatType.ATKDamage, ActorStatType.MoveSpeed, ActorStatType.CriticalChance, ActorStatType.CriticalDamage];

    private static UserDataSystem Records => GameSystem.Instance.UserData;

    public static string ReadModule(Table.SquadModules row, int level)
    {
        var card = Spawn<CellSquadModule>();
        card.Initialize(row, level);
        card.View.SetTexts();
        return ReadLines(card.Object, '·');
    }

    public static string ReadChip(Table.ItemUpgradeChips row, List<int> rolls)
    {
        var card = Spawn<ChipCardView>();
        card.Show(new InventoryItem { Id = row.Id, GachaIndexes = rolls });
        return Read(card.Object);
    }

    public static string ReadMutation(Table.Mutation row, int level)
    {
        var card = Spawn<InfoMainMutationView>();
        // Levels count from 0 here, so level 0 is described as 1. Show isn't awaited, so its texts
        // must be set before its first real wait; the same holds for the other views shown this
        // way.
        card.Show(InfoMainMutationView.Describe(row, level + 1)).Forget();
        return Read(card.Object, static name => name.Contains("Stat", StringComparison.OrdinalIgnoreCase));
    }

    public static string ReadBranch(Table.Mutation row, MutationSubType branch)
    {
        var card = Spawn<InfoMutationView>();
        card.Show(new InfoMutationView.Argument { MutationTable = row, MutationGroupType = row.Type, MutationSubType = branch }).Forget();
        return Read(card.Object, static name => name.Contains("Stat", StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>As the barracks and the depot show it, in the hands of who owns it.</summary>
    public static string ReadWeapon(int itemId, int level)
    {
        var card = Spawn<ItemAbilityInfoView>();
        card.Show(new InventoryItem { Id = itemId, Level = level }).Forget();
        var rows = new List<CommonStatView>();
        card.Object.CollectInChildren(rows);
        // Labels of one row are joined into one line, like "Damage: 120", so that a number keeps
        // its name beside it.
        var text = string.Join('\n', rows.Select(static row => string.Join(": ", Labels(row.Object).Select(static label => label.Text))));
        card.Object.Destroy();
        return Tag().Replace(text, "");
    }

    public static string ReadRoverWeapon(string weaponId, int level)
    {
        // The level is written to the user data before the view reads it, and it stays there
        // afterwards.
        Records.Rcr.TestSetLevel(CardCatalog.TroopLevel);
        return ReadWeapon(Table.Items.Items.First(row => row.Key == weaponId).Id, level);
    }

    public static string ReadRoverStep(string weaponId, int level, int step)
    {
        Records.Rcr.TestSetLevel(CardCatalog.TroopLevel);
        var popup = GameSystem.Instance.Popup.Spawn<PopupRcrWeaponInfo>()!;
        popup.Show(new InventoryItem { Id = Table.Items.Items.First(row => row.Key == weaponId).Id, Level = level }).Forget();
        var abilities = new List<RcrWeaponAbilityView>();
        popup.Object.CollectInChildren(abilities);
        // The step is the place of the ability among the views found, and must be within their
        // count. Tags are still in the text when it is filtered, so the bullet has to be the
        // label's very first character. It is kept in the result.
        var text = string.Join('\n', Labels(abilities[step].Object).Select(static label => label.Text)
            .Where(static text => text.StartsWith('·')));
        popup.Close().Forget();
        return Tag().Replace(text, "");
    }

    public static string ReadExpansion(Expansion id, int level)
    {
        var card = Spawn<CellExpansion>();
        card.Initialize(id, level);
        return Read(card.Object, static name => name == "txtDescLong");
    }

    public static string ReadTroop(TroopData troop)
    {
        // Only the new side of each comparison is printed, one stat a line.
        var parts = troop.CyberWareDataList.ConvertAll(static part => new CyberWareInfo(part));
        return string.Join('\n', TroopStatsView.Compare(new TroopStatsView.Argument(troop, parts, _barracksStats))
            .Select(static stat => $"{stat.Name}: {stat.New}"));
    }

    /// <summary>As it stands beside its name, where the squad is chosen.</summary>
    public static string ReadTrait(string id) => Tag().Replace(TroopTexts.FindAbilityEffect(id) ?? "", "");

    public static string ReadLab(LabData group)
    {
        var tank = Spawn<CellLabView>();
        tank.Initialize(group);
        // Labels are looked up by object name, so each name may occur just once on the tank, and
        // the two used below must be there.
        var labels = Labels(tank.Object).ToDictionary(static label => label.Object.Name, static label => label.Text);
        tank.Object.Destroy();
        // Cuts the level off the name: "Armour lv.3" becomes "Armour". A name without " lv." stays
        // whole.
        return $"{labels["evolutionNameText"].Split(" lv.")[0]} {labels["serialEffectText"]}";
    }

    /// <summary>
    /// The template is found by the name of the type, so renaming a view class means renaming its
    /// template.
    /// </summary>
    private static T Spawn<T>() where T : Component =>
        Templates.Make(typeof(T).Name, parent: GameSystem.Instance.GetCurrentScene()!.UIRoot_1)!.Get<T>()!;

    private static List<Label> Labels(GameObject card)
    {
        var labels = new List<Label>();
        card.CollectInChildren(labels);
        return labels;
    }

    /// <summary>All its lines, as they stand below each other, without colours.</summary>
    private static string Read(GameObject card, Func<string, bool>? isMeant = null)
    {
        // Without a filter every label counts. Join runs the query to its end, so the text is
        // complete before the card is destroyed.
        var text = string.Join('\n', Labels(card).Where(label => isMeant?.Invoke(label.Object.Name) ?? true)
            .Select(static label => label.Text));
        card.Destroy();
        return Tag().Replace(text, "");
    }

    /// <summary>
    /// Read has already removed the tags, so a coloured bullet is found too. The cut takes the
    /// bullet and the character after it: "· Damage +20%" becomes "Damage +20%". A kept line
    /// therefore needs at least two characters.
    /// </summary>
    private static string ReadLines(GameObject card, char bullet) =>
        string.Join('\n', Read(card).Split('\n').Where(line => line.StartsWith(bullet)).Select(static line => line[2..]));

    /// <summary>
    /// Matches one tag from bracket to bracket, so "&lt;b&gt;5&lt;/b&gt;" leaves 5.
    /// </summary>
    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();
}
