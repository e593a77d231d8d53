/*
 * Tests the check of the game's content on the real assets and on damaged copies. For a copy, a
 * test hands CheckCopy a function that does the damage; CheckCopy points Assets.Root there, runs
 * ContentCheck.FindAll and then restores the root and the tables, and the test compares the
 * findings. Two further tests read the real tables directly, for the forge's materials and for the
 * texts and sounds named in code. The root and the tables are static, so nothing else may rely on
 * them while a copy is checked.
 */
using System.Text;
using System.Text.RegularExpressions;

using Brindlewick;
using Brindlewick.Sheets;

namespace Quarnel.Game.Tests;

public partial class ContentTests
{
    private const string Bodiless = "ContentTests.Bodiless";

    /// <summary>All of these load without a word; behind each stands the place that the check names.</summary>
    private static readonly (string Table, string Key, string Column, string Value, string FoundIn, string At)[] Traps =
    [
        ("Troops", "4001", "ATKCount", "16.5", "Troops", "ATKCount"),
        ("Troops", "4002", "SkillIds", "comon_die", "Troops", "SkillIds"),
        ("SquadModules", "RiflemanCritUp", "IsActive", "yes", "SquadModules", "IsActive"),
        ("LobbyConfig", "MatGradeMaxLevels", "Values", "3|3|2|2|1", "LobbyConfig", "Values"),
        ("RCR", "10000", "CriticalDamage", "", "RCR", "CriticalDamage"),
        ("BuffType", "shield", "BuffStatType", "None", "BuffType", "BuffStatType"),
        ("UnitSkills", "drifter_attack_claw", "BTAssetName", "", "Monsters", "SkillIds"),
        ("Mutation", "RageFlesh", "SubEffectValues", "", "StringMutationSub", "RisingFlesh"),
        ("LabStepInfo", "9", "MutationLevel", "200", "LabStepInfo", "MutationLevel"),
        ("Expansions", "EnhancedTurret", "NeedExpansions", "EnhancedTurret,1", "Expansions", "NeedExpansions"),
        ("StrategicTargets", "102", "ClearItemId", "502", "Items", "Key"),
        ("DefenseWorldsReward", "world1/region1", "FirstClearReward", "4002|9(2O)", "DefenseWorldsReward", "FirstClearReward"),
        ("LevelTroops", "29", "MaxExp", "12000", "LevelTroops", "MaxExp"),
        ("Dialogue", "11210", "NextId", "11211|999", "Dialogue", "NextId"),
        ("Tutorial", "1703", "TouchTargetName", "PopupTechInfo|learnButton", "Tutorial", "TouchTargetName"),
        ("Tutorial", "101", "DialogStringKey", "tutorial_hello", "Tutorial", "DialogStringKey"),
        ("StringTutorial", "tutorial_weapons_2", "Spanish", "¿No recuerdas qué llevamos?", "StringTutorial", "Spanish"),
        ("ActorDropItem", "52010", "DropItemId_1", "3001", "ItemMat", "SourceMonsterId"),
        ("Monsters", "5102", "UnitPrefab", Bodiless, "Monsters", "UnitPrefab"),
        ("Weapons", "ShieldGenerator", "LinkedSquadModule", "HandGrenade", "Weapons", "LinkedSquadModule"),
        ("ShopInApp", "rifleman_1", "Product", "900(40)", "ShopInApp", "Product"),
        ("RiftInfiltration", "1", "RiftStoneMax", "0", "RiftInfiltration", "RiftStoneMax"),
    ];

    /// <summary>
    /// Registers the template that the Monsters trap names, so that the name is known and only the
    /// model is missing. A static constructor runs once, before the first test of the class.
    /// </summary>
    static ContentTests() => Templates.Add(
        Bodiless, isElement: false, static made => made.Add(new Unit()).BuildBody("somebody without a model", ModelLight.Enemy));

    /// <summary>What ./play --check says.</summary>
    [Fact]
    public void TheContentHasNoFaults() =>
        Assert.Equal([], ContentCheck.FindAll().Select(finding => finding.ToString()));

    [Fact]
    public void SilentTrapsAreFound()
    {
        var found = CheckCopy(static copy =>
        {
            foreach (var (table, key, column, value, _, _) in Traps)
                Plant(Path.Combine(copy, TableFile.PathOf(table)), key, column, value);
            File.Delete(Path.Combine(copy, "sprites/icon_port_watcher.png"));
        }).Select(static finding => (finding.File, finding.Column)).ToHashSet();

        // Each trap is looked for where the check reports it, not where it was planted: an emptied
        // BTAssetName in UnitSkills must show up as SkillIds in Monsters. Further findings are
        // allowed here.
        Assert.DoesNotContain(Traps, trap => !found.Contains((TableFile.PathOf(trap.FoundIn), trap.At)));
        Assert.Contains((TableFile.PathOf("Monsters"), "NameKey"), found); // the portrait
    }

    /// <summary>With nothing beside it that only follows from it.</summary>
    [Theory]
    [InlineData("Mutation", "HuntingInstinct", "", 5)]
    [InlineData("Monsters", "5001", "5", 4)]
    public void ARowThatDoesntFitTheOthersIsNamed(string table, string key, string effectValues, int line)
    {
        var file = TableFile.PathOf(table);

        var found = CheckCopy(copy => Plant(Path.Combine(copy, file), key, "EffectValues", effectValues))
            .FindAll(static finding => finding.File != TableFile.PathOf("Sounds")); // the copy has none

        Assert.Equal([(file, line)], found.Select(static finding => (finding.File, finding.Line)));
    }

    [Fact]
    public void ARowBelowTextsOfSeveralLinesIsNamedByItsOwn()
    {
        var texts = TableFile.PathOf("StringSquadModule");
        var line = 0;

        var found = CheckCopy(copy =>
        {
            var path = Path.Combine(copy, texts);
            var lines = File.ReadAllLines(path);
            // ReadAllLines also splits at line breaks inside quoted cells, so the length is the
            // last row's line in the file, not its number among the rows. The prefix below then
            // changes that row's key.
            line = lines.Length;
            lines[^1] = "No" + lines[^1];
            File.WriteAllLines(path, lines);
        });

        Assert.Equal([(texts, line)], found.Select(static finding => (finding.File, finding.Line)));
    }

    /// <summary>It lies in the boxes of this world and those before it, or falls from those who die there.</summary>
    [Fact]
    public void TheForgeAsksForWhatCanBeFoundByThen()
    {
        TestTables.Load();
        // Grows from world to world and is never emptied, so the worlds have to come in the order
        // in which they are played.
        var found = new HashSet<int>();
        foreach (var world in Table.DefenseWorlds.Items)
        {
            var stages = string.Concat(
                Directory.EnumerateFiles(Path.Combine(Assets.Root, $"ModeDefense/Stage/world{world.Id}")).Select(File.ReadAllText));
            // The stages are searched as plain text. The closing comma keeps group 520 from
            // matching "Id":5201, but it also means that the files must have no space after the
            // colon and something after the Id.
            found.UnionWith(Table.ActorDropItem.Items.Where(roll => stages.Contains($"\"Id\":{roll.UnitGroupId},"))
                .SelectMany(static roll => roll.ArgumentList).Select(static thing => thing.DropItemId));
            found.UnionWith(world.InGameInfo
                .SelectMany(static region => Table.ItemBox.ItemMap[region.RewardTableData.MatBoxItemId].RewardItemIdAndRatioData)
                .Select(static mat => mat.Id));

            // Patterns ask for grades, not for single materials, so every material of an asked
            // grade must have been found by this world.
            var asked = Table.MatForge.Items.Where(pattern => pattern.DefenseWorlds.Contains(world.Id))
                .SelectMany(static pattern => new[] { pattern.RequestGrade_1, pattern.RequestGrade_2, pattern.RequestGrade_3 }).ToHashSet();
            Assert.Equal([], Table.ItemMat.Items.Where(mat => asked.Contains(mat.Grade) && !found.Contains(mat.Id))
                .Select(mat => $"world {world.Id}: {mat.Key}"));
        }
    }

    /// <summary>A file that can't be read, each in its own way.</summary>
    [Fact]
    public void BrokenFilesAreNamedInEnglish()
    {
        (string File, string Old, string New)[] breaks =
        [
            ("Config/LocalConfig.json", "{", "{{"),
            ("DataTable/Sounds.csv", ",", ",,"),
            ("DataTable/Items.csv", "Icon", "Ikon"),
            ("DataTable/Troops.csv", "RifleMan", "\"RifleMan"),
        ];
        var found = CheckCopy(copy =>
        {
            File.Delete(Path.Combine(copy, "Config/Config.json"));
            foreach (var (file, old, changed) in breaks)
            {
                var text = File.ReadAllText(Path.Combine(copy, file));
                // The search starts at the second line and only the first match is replaced. If
                // there is none, the index is -1 and the slice throws, so a break can't quietly
                // leave its file whole.
                var at = text.IndexOf(old, text.IndexOf('\n') + 1, StringComparison.Ordinal);
                File.WriteAllText(Path.Combine(copy, file), text[..at] + changed + text[(at + old.Length)..]);
            }
        });

        Assert.Equal(
            [.. breaks.Select(static it => it.File).Append("Config/Config.json").Order()],
            found.Select(static finding => finding.File).Distinct().Order());
        // The range holds the Hangul syllables, so a single Korean one in a message fails the
        // test.
        Assert.DoesNotContain(found, static finding => finding.Message.Any(static letter => letter is >= '가' and <= '힣'));
    }

    /// <summary>
    /// Of the two files in UTF-16, Troops.csv gets a byte order mark and the word list doesn't, so
    /// the check can't rely on the mark. Latin1 writes ASCII just as UTF-8 does, so String.csv must
    /// hold letters such as é to be damaged at all.
    /// </summary>
    [Fact]
    public void TextsInAnotherEncodingAreNamed()
    {
        (string File, Encoding Encoding)[] foreign =
            [("DataTable/String.csv", Encoding.Latin1), ("DataTable/Troops.csv", Encoding.Unicode), ("texts/thai-words.txt", new UnicodeEncoding(false, false))];
        var found = CheckCopy(copy =>
        {
            // Sounds.csv becomes UTF-8 with a byte order mark, which must be accepted: it isn't
            // among the expected findings.
            foreach (var (file, encoding) in foreign.Append(("DataTable/Sounds.csv", new UTF8Encoding(encoderShouldEmitUTF8Identifier: true))))
            {
                var path = Path.Combine(copy, file);
                File.WriteAllText(path, File.ReadAllText(path), encoding);
            }
        });

        Assert.Equal(foreign.Select(static it => $"{it.File}: isn't saved as UTF-8"), found.Select(static finding => finding.ToString()));
    }

    [Fact]
    public void TablesWithoutRowsAreNamed()
    {
        var found = CheckCopy(static copy =>
        {
            File.WriteAllText(Path.Combine(copy, "DataTable/Items.csv"), "");
            var workshop = Path.Combine(copy, "DataTable/Workshop.csv");
            File.WriteAllLines(workshop, File.ReadLines(workshop).Take(3).ToList());
        });

        Assert.Equal(["DataTable/Items.csv:4: has no rows", "DataTable/Workshop.csv:4: has no rows"], found.Select(static finding => finding.ToString()));
    }

    /// <summary>A typing error in a key would show as "!key", one in a sound's name stay silent.</summary>
    [Fact]
    public void TheTextsAndSoundsThatCodeNamesExist()
    {
        TestTables.Load();
        // The path leads from the assets to the sources beside them, so Assets.Root must be the
        // real one here.
        var code = string.Concat(Directory.EnumerateFiles(Path.Combine(Assets.Root, "../src/Game"), "*.cs", SearchOption.AllDirectories)
            .Select(File.ReadAllText));

        Assert.DoesNotContain(TextKey().Matches(code), key => !LocalizationManager.HasText(key.Groups[1].Value));
        Assert.DoesNotContain(SoundName().Matches(code), name => !Table.Sounds.ItemMap.ContainsKey(name.Groups[1].Value));
    }

    /// <summary>
    /// Gives the findings for a spoiled copy and removes it, even if spoil or the check throws.
    /// While spoil runs, Assets.Root still points at the real files, so spoil must build its paths
    /// from the folder it is handed.
    /// </summary>
    private static List<Finding> CheckCopy(Action<string> spoil)
    {
        var assets = Assets.Root;
        var copy = Directory.CreateTempSubdirectory().FullName;
        try
        {
            foreach (var file in new[] { "Config", "DataTable", "icons", "ModeDefense", "sprites", "texts" }.SelectMany(
                folder => Assets.FilesIn(folder, "")).Concat(Assets.FilesIn("models", ".json")))
            {
                var target = Path.Combine(copy, Path.GetRelativePath(assets, file));
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.Copy(file, target);
            }
            spoil(copy);
            Assets.Root = copy;
            return ContentCheck.FindAll();
        }
        finally
        {
            // The root goes back first, so that Load below fills the static tables from the real
            // files; otherwise later tests could see spoiled rows.
            Assets.Root = assets;
            Directory.Delete(copy, recursive: true);
            TestTables.Load();
        }
    }

    /// <summary>
    /// Changes one cell and writes the whole table anew, so traps planted earlier in it stay.
    /// Single wants exactly one row with the key: a mistyped or doubled one throws instead of
    /// planting nothing.
    /// </summary>
    private static void Plant(string path, string key, string column, string value)
    {
        // Read without a header, the lines above the data come back as ordinary rows and so are
        // written out again. The column names stand in the second.
        var lines = CsvReader.Read(File.ReadAllText(path), headerRow: -1, reserveRowCount: 0, ignoreNonAlphabetStartsHeaderColumn: false);
        var index = lines[1].ToList().IndexOf(column);
        lines.Single(line => line[0] == key)[index] = value;
        File.WriteAllText(path, new SheetJson([.. lines.Select(line => line.Select(cell => cell.Value).ToList())])
            .ToCSV(new SheetMeta { columnCount = lines.ColumnCount }));
    }

    /// <summary>
    /// A comma or bracket must follow the closing quote: L("some_key") is seen, while a key put
    /// together at run time, as in L("some_" + name), is passed over.
    /// </summary>
    [GeneratedRegex("""\bL\("(\w+)"[,)]""")]
    private static partial Regex TextKey();

    /// <summary>
    /// With no word boundary in front, this also finds methods whose names only contain SFX, such
    /// as PlaySFX("click").
    /// </summary>
    [GeneratedRegex("""SFX\w*\("(\w+)"[,)]""")]
    private static partial Regex SoundName();
}
