namespace Quarnel.Playtest;

/// <summary>
/// Keeps two folders in step, as the programs do that players use for it: late, in any order, now and then only half of a file at first,
/// or twice. Where both sides have changed a file, one of them gets a second name.
/// </summary>
public sealed class Carrier(string one, string other, Chance chance)
{
    private readonly Side[] _sides = [new(one), new(other)];
    private readonly List<Parcel> _underWay = [];

    /// <summary>Some of what has changed, or all.</summary>
    public void Carry(bool isAll = false)
    {
        do
        {
            Collect(0, 1);
            Collect(1, 0);
            foreach (var parcel in chance.Some(_underWay, isAll ? _underWay.Count : chance.Between(0, _underWay.Count)))
                Deliver(parcel, isFaithful: isAll);
        }
        while (isAll && _underWay.Count > 0);
    }

    private void Collect(int from, int to)
    {
        var side = _sides[from];
        var found = side.Read();
        foreach (var file in found.Keys.Union(side.Known.Keys).ToList())
        {
            var (now, before) = (found.GetValueOrDefault(file), side.Known.GetValueOrDefault(file));
            if (now == before)
                continue;
            side.Know(file, now);
            _underWay.RemoveAll(it => it.To == to && it.File == file);
            _underWay.Add(new Parcel(file, to, now));
        }
    }

    private void Deliver(Parcel parcel, bool isFaithful)
    {
        if (!_underWay.Contains(parcel))
            return; // it has lost against a rival
        if (_underWay.Find(it => it.File == parcel.File && it.To != parcel.To) is { } rival)
            parcel = Settle(parcel, rival);
        var (file, content, target) = (parcel.File, parcel.Content, _sides[parcel.To]);
        if (content is { Length: > 1 } && !isFaithful && chance.OneIn(4))
        {
            target.Write(file, content[..chance.Between(1, content.Length - 1)]); // the rest comes later
            return;
        }
        target.Write(file, content);
        if (content != null && !isFaithful && chance.OneIn(8))
            target.Write(NameSecond(file), content);
        if (isFaithful || !chance.OneIn(8))
            _underWay.Remove(parcel); // or it comes once more
    }

    /// <summary>Both sides have changed the file.</summary>
    private Parcel Settle(Parcel one, Parcel other)
    {
        var (winner, loser) = other.Content == null || (one.Content != null && one.To > other.To) ? (one, other) : (other, one);
        _underWay.Remove(loser);
        if (loser.Content != null && loser.Content != winner.Content)
            File.WriteAllText(_sides[winner.To].PathOf(NameSecond(loser.File)), loser.Content); // and is carried back by that name
        return winner;
    }

    private static string NameSecond(string file) =>
        $"{Path.Combine(Path.GetDirectoryName(file)!, Path.GetFileNameWithoutExtension(file))} (conflicted copy){Path.GetExtension(file)}";

    /// <param name="Content">null when it was deleted</param>
    private sealed record Parcel(string File, int To, string? Content);

    private sealed class Side(string folder)
    {
        /// <summary>What the other side has, or will have.</summary>
        public Dictionary<string, string> Known { get; } = [];

        public Dictionary<string, string> Read() => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .ToDictionary(file => Path.GetRelativePath(folder, file), File.ReadAllText);

        public string PathOf(string file) => Path.Combine(folder, file);

        public void Know(string file, string? content)
        {
            if (content == null)
                Known.Remove(file);
            else
                Known[file] = content;
        }

        public void Write(string file, string? content)
        {
            var path = PathOf(file);
            if (content == null)
            {
                if (File.Exists(path))
                    File.Delete(path);
            }
            else
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllText(path, content);
            }
            Know(file, content);
        }
    }
}
