/*
 * Checks the model files against what the game expects of each troop and monster in the tables: a
 * model, the basic clips, and timing marks in the right order. It needs no battle, just the loaded
 * tables. Faults are gathered and reported together at the end, so one run names each broken
 * prefab.
 */
using Quarnel.Engine.Animation;

namespace Quarnel.Game.Tests;

public class ModelTests
{
    private static readonly string[] Clips = ["idle", "idle_attack", "run", "stagger", "dead", "skill_1"];

    /// <summary>Jumps and flights rise and sink between these moments; without them the game can't time either.</summary>
    private static readonly (string Clip, string[] Moments)[] Timed =
    [
        ("depart", ["Start", "End"]),
        ("landing", ["Start", "End"]),
    ];

    [Fact]
    public void EveryFighterCanDoWhatTheRulesAskOfIt()
    {
        TestTables.Load();
        var faults = new List<string>();
        foreach (var prefab in Table.Troops.ItemMap.Values.Select(static row => row.UnitPrefab)
            .Concat(Table.Monsters.ItemMap.Values.Select(static row => row.UnitPrefab))
            .Where(static prefab => prefab != "VoidThing")) // it wears another's body
        {
            if (ClipSet.Load(Kin.Of(prefab).Model) is not { } model)
            {
                faults.Add($"{prefab} has no model");
                // Without a model there are no clips to look at, and the checks below would fail
                // on null.
                continue;
            }
            faults.AddRange(Clips.Where(clip => !model.Clips.ContainsKey(clip)).Select(clip => $"{prefab} lacks the clip {clip}"));
            // One model also needs three marks in its second skill; the others are held to the
            // common list.
            foreach (var (clip, moments) in model.Name.Equals("SentryMachine", StringComparison.OrdinalIgnoreCase) ? [.. Timed,
                ("skill_2", ["FinishAim", "StartAttack", "EndAttack"])] : Timed)
            {
                var marked = model.Clips.GetValueOrDefault(clip)?.Events.Where(static it => it.Function == "SetTimingKey")
                    .Select(static it => it.Text);
                // The comparison covers order and number, so Start, End, End is a fault. A missing
                // clip gives null, which also differs from true and is reported here.
                if (marked?.SequenceEqual(moments) != true)
                    faults.Add($"{clip} of {prefab} doesn't mark {string.Join(", ", moments)} once each");
            }
            // An event that lies behind the end of its clip can't be reached by playing the clip
            // once.
            faults.AddRange(model.Clips.Values.Where(static clip => clip.Events.Any(it => it.Time > clip.Length))
                .Select(clip => $"{clip.Name} of {prefab} ends before its events"));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
