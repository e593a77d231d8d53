/*
 * Reads a table of stats from a fighter and notes each one only when it differs from the last
 * call, along with how long a departure from its first value lasted. MeasureMoods has to be called
 * repeatedly during a battle, since a change that begins and ends between two calls goes unseen.
 * Its notes join the samples that Sum gathers.
 */
namespace Quarnel.Playtest;

// A bonus that comes and goes hardly shows in single blows, so the fighter is asked for it himself.
public sealed partial class Meter
{
    private static readonly (string Name, Measure Measure, Func<IActionActor, float> Get)[] _moods =
    [
        ("strength", Measure.Plain, static actor => actor.Info.Damage),
        ("pace", Measure.Plain, static actor => actor.Info.MoveSpeed),
        ("attack speed", Measure.Percent, static actor => 100f + InGameStatCalculator.GetPerSkillATKSpeed(actor, null)),
        ("critical chance", Measure.Percent, InGameStatCalculator.GetCriticalChance),
        ("critical damage", Measure.Percent, InGameStatCalculator.GetCriticalDamage),
        ("weak-point chance", Measure.Percent, InGameStatCalculator.GetWPAChance),
        ("dodge chance", Measure.Percent, InGameStatCalculator.GetDodgeChance),
        ("block chance", Measure.Percent, InGameStatCalculator.GetBLKChance),
        ("counter chance", Measure.Percent, InGameStatCalculator.GetDRChance),
        ("damage reduction", Measure.Plain, InGameStatCalculator.GetDMGReduction),
        ("damage taken", Measure.Percent, InGameStatCalculator.GetDamageTaken),
        ("thorns", Measure.Plain, InGameStatCalculator.GetThorns),
    ];

    /// <summary>By actor and mood: what it was at first, what it is, and since when.</summary>
    private readonly Dictionary<(int Actor, int Mood), (float Usual, float Now, double Since)> _moodsNow = [];

    private void MeasureMoods(string name, IActionActor actor)
    {
        for (var i = 0; i < _moods.Length; i++)
        {
            var value = _moods[i].Get(actor);
            // At first sight the value is its own usual and now is NaN, which equals nothing, so
            // the first value is noted too.
            var (usual, now, since) = _moodsNow.GetValueOrDefault((actor.Id, i), (value, float.NaN, Time.Now));
            if (value == now)
                continue;
            if (name != "enemies")
            {
                Note($"{_moods[i].Name} of {name}", _moods[i].Measure, value);
            }
            else
            {
                Note($"{_moods[i].Name} of {actor.Info.TableData.NameKey} enemies", _moods[i].Measure, value);
                // Against the first value seen: 80 after 100 gives 80 %. The check on usual keeps
                // zero out of the division.
                if (_moods[i].Measure == Measure.Plain && usual > 0f)
                    Note($"usual {_moods[i].Name} of enemies", Measure.Percent, 100f * value / usual);
            }
            // Noted when a changed value ends: from 100 to 130 at second 5 and back at second 9
            // gives 4 s. A step on to 150 would end one span and begin the next.
            if (!float.IsNaN(now) && MathF.Abs(now - usual) > 0.001f)
                Note($"changed {_moods[i].Name} of {name}", Measure.Seconds, (float)(Time.Now - since));
            _moodsNow[(actor.Id, i)] = (usual, value, Time.Now);
        }
    }
}
