/*
 * Plays out a random history of two machines on shared folders, then checks that they agree. Live
 * lets one machine at a time run a life and has the carriers move some files after each; Settle
 * then carries everything and compares the final states through the Annals. Machines write into
 * the same Faults list that Live watches, so the first fault ends the case. All choices come from
 * one seeded Chance, so adding or reordering draws changes what every seed plays.
 */
namespace Quarnel.Playtest;

/// <summary>One player with two machines, whose game keeps his progress in a folder that a <see cref="Carrier"/> carries between them.</summary>
public sealed class Household : IDisposable
{
    private const int RoundsToSettle = 3;

    private readonly int _seed;
    private readonly Chance _chance;
    private readonly Annals _annals = new();
    private readonly Profile _folders = new();
    private readonly Machine[] _machines;
    private readonly Dictionary<string, (Carrier Carrier, HashSet<int> Uploaded)> _clouds = [];
    private string _cloud = "";
    private int _lives;

    public Household(int seed)
    {
        (_seed, _chance) = (seed, new Chance(seed));
        // The machines must exist before NameFolder, which builds its paths from their names.
        _machines = [new("desk", _annals, Faults), new("laptop", _annals, Faults)];
        NameFolder();
        Array.ForEach(_machines, it => it.Cloud = _cloud);
    }

    public List<string> Faults { get; } = [];

    /// <summary>What has happened, in a word each.</summary>
    public List<string> Story { get; } = [];

    public void Live()
    {
        _machines[0].GrowUp();
        if (_chance.OneIn(2))
            _machines[1].GrowUp(); // else it is new
        for (var lives = _chance.Between(5, 15); lives > 0 && Faults.Count == 0; lives--)
        {
            Happen(_chance.Of(_machines));
            // Abandoned folders are carried too, since a machine may still be using one.
            _clouds.Values.ToList().ForEach(static it => it.Carrier.Carry());
        }
        if (Faults.Count == 0)
            Settle();
    }

    public void Dispose()
    {
        Array.ForEach(_machines, static it => it.Dispose());
        _folders.Dispose();
    }

    /// <summary>
    /// Creates the folder as well, because the carrier lists its files and would fail on a missing
    /// one.
    /// </summary>
    private string PathOf(string cloud, Machine machine) => Directory.CreateDirectory(Path.Combine(_folders.Folder, cloud, machine.Name)).FullName;

    private void NameFolder()
    {
        // Entries are never removed, so the count gives a fresh name: cloud0, then cloud1.
        _cloud = $"cloud{_clouds.Count}";
        _clouds.Add(_cloud, (new Carrier(PathOf(_cloud, _machines[0]), PathOf(_cloud, _machines[1]), _chance), []));
    }

    private void Happen(Machine machine)
    {
        if (_chance.OneIn(15))
            NameFolder();
        // Each machine takes up a new folder in its own time, so for a while the two may use
        // different ones.
        if (_chance.OneIn(2))
            machine.Cloud = _cloud;
        if (_chance.OneIn(8) && machine.TryGoBack(_chance))
            Story.Add($"{machine.Name} goes back");
        Start(machine, new Life(_annals, _chance)
        {
            Deeds = _chance.Between(1, 5),
            LastFrame = _chance.OneIn(4) ? _chance.Between(1, 30) : null,
            LastWrite = _chance.OneIn(4) ? _chance.Between(0, 2) : null,
        });
        if (_chance.OneIn(3))
            machine.BackUp();
    }

    /// <summary>When all has arrived and every question is answered, both machines have the same, and nothing is missing.</summary>
    private void Settle()
    {
        Array.ForEach(_machines, it => it.Cloud = _cloud);
        var (carrier, uploaded) = _clouds[_cloud];
        // Fixed before the settling lives begin: what was uploaded to the current folder, and what
        // each machine holds now. Uploads to older folders count only if a machine's state still
        // contains them.
        var owed = uploaded.Concat(_machines.Select(static it => it.State)).ToHashSet();
        for (var round = 1; round <= RoundsToSettle; round++)
        {
            foreach (var machine in _machines)
            {
                // Carried before each start, so that a machine sees what the other has just
                // written.
                carrier.Carry(isAll: true);
                Start(machine, new Life(_annals, _chance)
                {
                    IsSaving = true,
                    Answer = round > 1 || _chance.OneIn(2) ? Answer.Theirs : Answer.Mine,
                });
            }
        }

        var (one, other) = (_machines[0].State, _machines[1].State);
        // Once the states are equal, checking one for missing deeds covers both.
        if (one != other)
            Faults.Add($"In the end the desk has state {one} and the laptop {other}");
        else if (_annals.FindMissing(one, owed) is { Count: > 0 } missing)
            Faults.Add($"In the end nothing is left of {string.Join(", ", missing)}, and nobody was asked");
    }

    private void Start(Machine machine, Life life)
    {
        Story.Add($"{machine.Name} on {machine.Cloud}:");
        // The seed is computed before the counter rises, so both arguments use the same number:
        // with seed 7, the third life gets seed 9 and starts two minutes after the usual time.
        machine.Start(life, PathOf(machine.Cloud, machine), _seed + _lives, Session.UsualStartTime.AddMinutes(_lives++));
        Story.AddRange(life.Story);
        // Booked under the folder used in this life, as Settle asks only for the current folder's
        // uploads.
        _clouds[machine.Cloud].Uploaded.UnionWith(life.Uploaded);
    }
}
