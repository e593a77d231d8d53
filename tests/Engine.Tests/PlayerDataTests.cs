/*
 * Checks what has to outlive a run of the game: preferences in an SQLite file, a tree of JSON
 * values in a folder, the lock on that folder and the identity of an account. xUnit builds a new
 * instance per test, so each test has its own temporary folder and frame loop, and Dispose removes
 * both. The preference tests write through one store, let a frame or the store's Dispose carry the
 * changes to disk, then open a second store on the same path to see what arrived. Crashes, damage
 * and full disks are staged with the database and its -wal, -shm and .backup neighbours. Log.Sink
 * is process-wide, so tests that expect errors silence it and set it back to null.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Quarnel.Engine.Tests;

public sealed class PlayerDataTests : IDisposable
{
    /// <summary>
    /// Put unescaped into a URI, %41 would turn into A and # would cut the path off, so this name
    /// catches a store that builds its address carelessly.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("quarnel %41 #").FullName; // players name theirs as they like
    /// <summary>
    /// Preferences is never handed this loop, yet stepping it writes the store's changes: the two
    /// meet through shared state.
    /// </summary>
    private readonly FrameLoop _loop = new();

    private string File1 => Path.Combine(_folder, "player.db");

    public void Dispose()
    {
        // The loop goes first, so that nothing it drives is still at work when its folder is
        // deleted.
        _loop.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// The first store is still open when the second one reads, so it is the frame that wrote the
    /// values and not a Dispose.
    /// </summary>
    [Fact]
    public void AFrameWritesItsChangesAtItsEnd()
    {
        using var open = new Preferences(File1);
        open.SetString("Hero", "Fang");
        open.SetInt("Level", 3);
        // Set and deleted within one frame, the key must end up absent: the later change wins over
        // the earlier one.
        open.SetInt("Gone", 1);
        open.Delete("Gone");
        _loop.Step(1 / 60f);

        // Another program that looks now, as after a crash, finds them all.
        using var later = new Preferences(File1);
        Assert.Equal(("Fang", 3, false), (later.GetString("Hero"), later.GetInt("Level"), later.Has("Gone")));
    }

    /// <summary>The players have such files. Should this fail, a new version would let them all begin anew.</summary>
    [Fact]
    public void AFileThatThisGameWroteLongAgoIsReadAndGoesOn()
    {
        // Without pooling, disposing the connection really closes the file, so the store finds no
        // other user of it.
        using (var made = new SqliteConnection($"Data Source={File1};Pooling=False"))
        {
            made.Open();
            using var writing = made.CreateCommand();
            // Table layout and values are spelled out by hand instead of being written through
            // Preferences, so a change of the format shows here. Rows and seal belong together:
            // the test expects exactly this content to be accepted. Level is stored as the text
            // '12' and must come back as the number 12.
            writing.CommandText = """
                PRAGMA journal_mode = WAL;
                CREATE TABLE preferences (key TEXT PRIMARY KEY, value TEXT NOT NULL);
                CREATE TABLE seal (revision INTEGER NOT NULL, sum INTEGER NOT NULL);
                INSERT INTO preferences VALUES ('Hero', '팡'), ('Level', '12');
                INSERT INTO seal VALUES (7, 7671560193662873881);
                """;
            writing.ExecuteNonQuery();
        }
        using (var open = new Preferences(File1))
        {
            // IsRestored being false shows that the file itself was accepted and not given up for
            // a copy.
            Assert.Equal(("팡", 12, false), (open.GetString("Hero"), open.GetInt("Level"), open.IsRestored));
            // No frame is stepped here; leaving the using block is what writes the 13.
            open.SetInt("Level", 13);
        }

        using var later = new Preferences(File1);
        Assert.Equal(("팡", 13), (later.GetString("Hero"), later.GetInt("Level")));
    }

    /// <summary>
    /// Covers both places a value can be when the wipe comes: Old is already on disk from an
    /// earlier store, Newer is still a pending change. New is set after the wipe and has to survive
    /// it, so the order of the calls must be kept when they are written.
    /// </summary>
    [Fact]
    public void AWipeTakesWhatStoodBeforeAndNothingAfter()
    {
        using (var open = new Preferences(File1))
            open.SetInt("Old", 1);
        using (var open = new Preferences(File1))
        {
            open.SetInt("Newer", 1);
            open.DeleteAll();
            open.SetInt("New", 1);
        }

        using var later = new Preferences(File1);
        Assert.Equal((false, false, true), (later.Has("Old"), later.Has("Newer"), later.Has("New")));
    }

    /// <summary>
    /// A frame's changes reach the disk together or not at all, so a crash can't leave half of
    /// them, such as a price paid without the goods.
    /// </summary>
    [Fact]
    public void NothingOfAFrameIsWrittenBeforeItsEnd()
    {
        using var open = new Preferences(File1);
        open.SetInt("Paid", 1);
        // Even an explicit Save waits for the end of the frame, and no frame is stepped in this
        // test.
        open.Save();

        using var afterACrash = new Preferences(File1);
        Assert.False(afterACrash.Has("Paid"));
    }

    /// <summary>
    /// Two days are played into the same file: 'a' survives as the backup, 'b' as the file itself.
    /// Whatever is then done to the file, all twelve keys must come from the same day. With 12
    /// values of 600 characters the data is larger than one 4096-byte page, so damage to one page
    /// could otherwise mix the days.
    /// </summary>
    [Fact]
    public void WhateverIsDamagedTheStateIsOneWholeDay()
    {
        Log.Sink = (_, _) => { };
        var keys = Enumerable.Range(0, 12).Select(static number => $"key{number}").ToArray();
        // Day 'a' has to be played first, and its backup read at once, because day 'b' goes on in
        // the same file.
        var earlierCopy = Play('a').Copy;
        var intact = Play('b').File;
        // The fixed seed repeats the same damage on each run, so a failure can be reproduced.
        var chance = new Random(1);
        // In order: no file, an empty file, one cut short by 100 bytes, a single wrong byte near
        // the start, the first 100 bytes zeroed, the second 4096 bytes zeroed, and the last 4096
        // bytes zeroed.
        List<byte[]?> damaged =
            [null, [], intact[..^100], With(18, 255), With(0, 0, 100), With(4096, 0, 4096), With(intact.Length - 4096, 0, 4096)];
        // A random byte may equal the one it replaces or fall where nothing is stored, so these 25
        // cases may end with the file accepted or restored. That is why the check below asks
        // IsRestored for the day to expect.
        damaged.AddRange(Enumerable.Range(0, 25).Select(_ => With(chance.Next(intact.Length), (byte)chance.Next(256))));

        foreach (var bytes in damaged)
        {
            // Put back in each round, since the stores opened in the round before may have
            // replaced it.
            File.WriteAllBytes(File1 + ".backup", earlierCopy);
            // The file of the last round must go even when nothing is written in its place, or the
            // null case would find it.
            File.Delete(File1);
            if (bytes != null)
                File.WriteAllBytes(File1, bytes);
            using (var open = new Preferences(File1))
            {
                // Restored means all 'a', otherwise all 'b'; one key from the other day fails the
                // test.
                Assert.All(keys, key => Assert.Equal(new string(open.IsRestored ? 'a' : 'b', 600), open.GetString(key)));
                open.SetString("After", "goes on");
            }
            // A second opening shows that the damage was really repaired: the new value is there
            // and nothing had to be restored again.
            using var later = new Preferences(File1);
            Assert.Equal(("goes on", false), (later.GetString("After"), later.IsRestored));
        }
        Log.Sink = null;

        (byte[] File, byte[] Copy) Play(char day)
        {
            using (var open = new Preferences(File1))
                Array.ForEach(keys, key => open.SetString(key, new string(day, 600)));
            // Both are read after the using block has closed the store, so its changes have been
            // written and the backup exists.
            return (File.ReadAllBytes(File1), File.ReadAllBytes(File1 + ".backup"));
        }

        // Works on a copy, so that the damage of one case doesn't add to that of the next.
        byte[] With(int from, byte value, int length = 1)
        {
            var bytes = intact.ToArray();
            Array.Fill(bytes, value, from, length);
            return bytes;
        }
    }

    [Fact]
    public void AFileOutOfReachIsReadAndWrittenAsSoonAsItCanBe()
    {
        using (var open = new Preferences(File1))
            open.SetString("Progress", "world 3");
        // With the backup gone, "world 3" can only come from the database itself.
        File.Delete(File1 + ".backup");
        var obstacle = Directory.CreateDirectory(File1 + "-wal"); // as on a full disk: its journal can't be made

        Log.Sink = (_, _) => { };
        using var stuck = new Preferences(File1);
        stuck.SetString("Since", "today");
        // A second of frames lets the store try and fail; what it could read stays available and
        // CanSave tells that nothing is being kept.
        _loop.Run(1f);
        Assert.Equal(("world 3", false), (stuck.GetString("Progress"), stuck.CanSave));
        Log.Sink = null;
        obstacle.Delete();
        // Nothing calls the store here: it has to try again by itself as the frames pass, and
        // bring along the change made while it was stuck.
        _loop.Run(3f);

        using var later = new Preferences(File1);
        Assert.Equal(("world 3", "today", true), (later.GetString("Progress"), later.GetString("Since"), stuck.CanSave));
    }

    /// <summary>
    /// Rewriting 50,000 characters on 100 days would put some 5,000,000 bytes into a journal that
    /// only grows, ten times the room there is. So its space must be used again. With a growth of
    /// 500 the value itself doubles to 100,000 characters by the last day, which the store must
    /// also fit in.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(500)]
    public void OnAFullDiskTheJournalGivesItsRoom(int growth)
    {
        using (var open = new Preferences(File1))
            open.SetString("Progress", new string('x', 50_000));
        // The limit is the outer of the two, so the store also closes while the disk is still
        // full.
        using (new SmallDisk(_folder, 500_000))
        using (var open = new Preferences(File1))
        {
            for (var day = 1; day <= 100; day++)
            {
                // The day at the end makes each value differ from the last, and lets the final
                // check tell day 100 from the others.
                open.SetString("Progress", new string('x', 50_000 + (growth * day)) + day);
                _loop.Step(1 / 60f);
                // Asked after each frame, because a failure that is made good later would be
                // missed at the end.
                Assert.True(open.CanSave);
            }
        }

        using var later = new Preferences(File1);
        Assert.EndsWith("x100", later.GetString("Progress"));
    }

    [Fact]
    public void OnceTheDiskHasRoomAgainNoWriteWaitsForIt()
    {
        using (var earlier = new Preferences(File1))
            earlier.SetString("Progress", new string('x', 50_000));
        using var open = new Preferences(File1);
        // The length returned here is ignored; what counts is that saving works throughout.
        using (new SmallDisk(_folder, 500_000))
            GrowJournal();

        Templates.Add("Next", isElement: false, static _ => { });
        SceneLoader.Load("Next");
        // After the limit is gone and a scene has been loaded, 40 writes of 50,000 characters,
        // about 2,000,000 bytes, must again pile up in the journal instead of being cleared away
        // while frames run.
        Assert.InRange(GrowJournal(), 1_500_000, long.MaxValue);

        long GrowJournal()
        {
            for (var day = 1; day <= 40; day++)
            {
                open.SetString("Progress", new string('x', 50_000) + day);
                _loop.Step(1 / 60f);
            }
            Assert.True(open.CanSave);
            // FileInfo remembers the length it first read, so a new one is made for each question.
            return new FileInfo(File1 + "-wal").Length;
        }
    }

    /// <summary>As on a full disk, or in a folder that somebody has meddled with.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterACrashNothingIsMissingThoughTheJournalsIndexCantBeMade(bool isReadable)
    {
        var crashed = Crash();
        var index = crashed + "-shm";
        // Either a folder holds the index's place, or a link points where no file can be created.
        // Both keep SQLite from making the index.
        FileSystemInfo obstacle = isReadable ? Directory.CreateDirectory(index) : File.CreateSymbolicLink(index, "/no/such/folder");

        Log.Sink = (_, _) => { };
        using var stuck = new Preferences(crashed);
        stuck.SetString("Since", "today");
        // This value lies in the journal alone, so reading it shows that the journal was used
        // though its index was missing.
        Assert.Equal(("world 3", false), (stuck.GetString("Progress"), stuck.CanSave));
        Log.Sink = null;
        obstacle.Delete();
        _loop.Run(3f);

        using var later = new Preferences(crashed);
        Assert.Equal(("world 3", "today"), (later.GetString("Progress"), later.GetString("Since")));
    }

    /// <summary>As beside a virus scanner on Windows, where nobody replaces a file that another program reads.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("-wal")]
    public void AfterACrashNothingIsMissingThoughAFileCantBeReplaced(string held)
    {
        var crashed = Crash();
        Log.Sink = (_, _) => { };
        // An immutable file can't be changed, renamed or deleted, even by root, until the
        // attribute is taken away again.
        ChangeAttributes("+i"); // where that is allowed to nobody, this tests less
        using var stuck = new Preferences(crashed);
        stuck.SetString("Since", "today");
        _loop.Run(3f);
        // Asked while the file is still held, since a later successful replacement could clear
        // such a copy away.
        var isCopied = File.Exists(crashed + "-wal.aside"); // by half on a full disk, and later taken for the journal
        ChangeAttributes("-i");
        Log.Sink = null;
        _loop.Run(3f);

        using var later = new Preferences(crashed);
        Assert.Equal(("world 3", "today", false), (later.GetString("Progress"), later.GetString("Since"), isCopied));

        void ChangeAttributes(string change)
        {
            if (OperatingSystem.IsLinux())
                Process.Start(new ProcessStartInfo("chattr", [change, crashed + held]) { RedirectStandardError = true })!.WaitForExit();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAKillAmidAReplacementNothingIsMissing(bool canPutBack)
    {
        var crashed = Crash();
        // Crash has closed the first store by now, so this is a complete database, as a
        // replacement would have prepared it.
        File.Copy(File1, crashed + ".new");
        File.Move(crashed + "-wal", crashed + "-wal.aside");
        // A folder in the journal's place keeps the one set aside from being moved back. The
        // progress must be readable even then, but CanSave has to be false until the folder is
        // gone.
        var obstacle = canPutBack ? null : Directory.CreateDirectory(crashed + "-wal");

        Log.Sink = (_, _) => { };
        using var open = new Preferences(crashed);
        open.SetString("Since", "today");
        Assert.Equal(("world 3", canPutBack), (open.GetString("Progress"), open.CanSave));
        Log.Sink = null;
        obstacle?.Delete();
        _loop.Run(3f);

        using var later = new Preferences(crashed);
        Assert.Equal(("world 3", "today"), (later.GetString("Progress"), later.GetString("Since")));
    }

    [Fact]
    public void AProgramThatReadsAlongIsNoSecondGame()
    {
        // A FileStream opened this way shares the file for reading only, so the lock can't be had
        // until the thread below lets go.
        var reader = new FileStream(Path.Combine(_folder, "running"), FileMode.CreateNew);
        new Thread(() =>
        {
            Thread.Sleep(200);
            reader.Dispose();
        }).Start();

        // The attempt has to outlast those 200 ms instead of taking the first refusal for a
        // running game.
        Assert.True(ProfileLock.TryTake(_folder));
    }

    [Fact]
    public void TheCloudIsOneTree()
    {
        var cloud = new JsonFolder(_folder);
        Write("PROD/Users/u1", """{"Troops":{"Ids":[4001]},"Colony":{"Step":1}}""");
        // The value inside the parent says 1 and this one 2; the one written later must win,
        // wherever each is stored.
        Write("PROD/Users/u1/Colony", """{"Step":2}""");
        Write("PROD/Users/u2/Colony", """{"Step":9}""");

        Assert.Equal("[4001]", Read("PROD/Users/u1/Troops/Ids"));
        // Compared as trees, because the order of an object's names carries no meaning.
        Assert.True(JsonNode.DeepEquals(
            JsonNode.Parse("""{"u1":{"Troops":{"Ids":[4001]},"Colony":{"Step":2}},"u2":{"Colony":{"Step":9}}}"""),
            JsonNode.Parse(Read("PROD/Users")!)));
        Assert.Null(Read("PROD/Users/u3"));

        // Written whole, a value leaves nothing of the old one.
        Write("PROD/Users/u1", """{"Lab":1}""");
        Assert.Equal("""{"Lab":1}""", Read("PROD/Users/u1"));
        Write("PROD/Users/u1", null);
        Assert.Null(Read("PROD/Users/u1"));
        Write("PROD/Report/u1", null); // where nothing ever was

        // Demands a task that is already finished, so these writes take place within the call.
        void Write(string path, string? json) => Assert.True(cloud.Write(path, json).IsCompletedSuccessfully);

        string? Read(string path) => cloud.Read(path).GetAwaiter().GetResult();
    }

    /// <summary>
    /// The first two paths name the whole tree and the third ends without a name. The last leads
    /// into a file whose JSON breaks off, where writing Way would mean replacing content that
    /// nobody could read.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("/")]
    [InlineData("Coupon/")]
    [InlineData("Half/Way")]
    public async Task TheCloudRefusesWhatWouldDestroyData(string path)
    {
        var cloud = new JsonFolder(_folder);
        await cloud.Write("Coupon/HELLO", "1");
        File.WriteAllText(Path.Combine(_folder, "Half.json"), "{ \"Way\": ");

        await Assert.ThrowsAsync<IOException>(() => cloud.Read(path));
        await Assert.ThrowsAsync<IOException>(() => cloud.Write(path, "2"));

        Assert.Equal(("1", true), (await cloud.Read("Coupon/HELLO"), File.Exists(Path.Combine(_folder, "Half.json"))));
    }

    [Fact]
    public async Task AWriteThatFailsLeavesNothing()
    {
        var cloud = new JsonFolder(_folder);
        // A folder where the file should go lets the write fail at its destination. GetFiles
        // doesn't list folders, so anything it finds was left behind by the attempt.
        Directory.CreateDirectory(Path.Combine(_folder, "save.json"));

        await Assert.ThrowsAsync<IOException>(() => cloud.Write("save", "1"));

        Assert.Empty(Directory.GetFiles(_folder));
    }

    /// <summary>Others can put things there too.</summary>
    [Theory]
    [InlineData("more than any save")]
    [InlineData("a pipe")]
    [InlineData("a link to a pipe")]
    [InlineData("a name twice")]
    public async Task TheCloudRefusesWhatItWouldNeverWrite(string found)
    {
        var (cloud, file, pipe) = (new JsonFolder(_folder), Path.Combine(_folder, "save.json"), Path.Combine(_folder, "pipe"));
        // Rights 110 000 000 let the owner alone read and write. The pipe is either the value's
        // own file or the target of a link in its place.
        if (found.EndsWith("pipe"))
            Assert.Equal(0, MakePipe(found == "a pipe" ? file : pipe, 0b_110_000_000));
        if (found.StartsWith("a link"))
            File.CreateSymbolicLink(file, pipe);
        // The long text is valid JSON, a 1 followed by spaces, so its size is the one thing to
        // refuse.
        if (!found.EndsWith("pipe"))
            File.WriteAllText(file, found == "a name twice" ? """{"A":1,"A":2}""" : "1".PadRight(20_000_000));

        // Runs on another thread so that a read stuck on a pipe fails the check below instead of
        // halting the test run.
        var reading = Task.Run(() => cloud.Read("save/A"));

        Assert.True(SpinWait.SpinUntil(() => reading.IsCompleted, TimeSpan.FromSeconds(5))); // a pipe can keep its reader for ever
        await Assert.ThrowsAsync<IOException>(() => reading);
    }

    [Fact]
    public async Task NoLinkLeadsOutOfTheCloud()
    {
        var (root, elsewhere) = (Path.Combine(_folder, "cloud"), Path.Combine(_folder, "diary.txt"));
        var cloud = new JsonFolder(root);
        await cloud.Write("Users/u1/Colony", "1");
        File.WriteAllText(elsewhere, "Dear diary");
        // Stands where a write might put its new content before swapping it in; following the link
        // would overwrite the diary.
        File.CreateSymbolicLink(Path.Combine(root, "Users", "u1", "Colony.json.new"), elsewhere);
        // Leads back to a folder above itself, so a reader that followed it would go round without
        // end.
        Directory.CreateSymbolicLink(Path.Combine(root, "Users", "u1", "again"), Path.Combine(root, "Users"));

        await cloud.Write("Users/u1/Colony", "2");

        Assert.Equal(("Dear diary", """{"Colony":2}"""), (File.ReadAllText(elsewhere), await cloud.Read("Users/u1")));
    }

    /// <summary>
    /// A null would look like an account that doesn't exist yet; an exception keeps a missing drive
    /// from being taken for an empty one.
    /// </summary>
    [Fact]
    public async Task ASharedFolderThatIsGoneIsOfflineNotEmpty()
    {
        var cloud = new JsonFolder(Path.Combine(_folder, "drive"), isShared: true);

        Assert.False(cloud.IsReachable);
        await Assert.ThrowsAsync<IOException>(() => cloud.Read("Account"));
    }

    /// <summary>
    /// Two instances share one folder, so a lock held inside an instance wouldn't be enough.
    /// Starting from 1, two times 20 increments must give 41; any lost update gives less.
    /// </summary>
    [Fact]
    public async Task AValueThatManyChangeIsChangedByOneAtATime()
    {
        var (mine, theirs) = (new JsonFolder(_folder), new JsonFolder(_folder));
        await mine.Write("Coupon/HELLO", "1");

        Parallel.ForEach([mine, theirs], static cloud =>
        {
            for (var i = 0; i < 20; i++)
                Assert.True(cloud.Change("Coupon/HELLO", static uses => $"{int.Parse(uses!) + 1}").IsCompletedSuccessfully);
        });

        // A change that returns null leaves the value as it was.
        Assert.Null(await theirs.Change("Coupon/HELLO", static _ => null));
        Assert.Equal("41", await theirs.Read("Coupon/HELLO"));
    }

    [Theory]
    [InlineData("..")]
    [InlineData("C:\\x")]
    [InlineData("쿠폰 1")]
    public async Task NoNameLeadsOutOfTheCloud(string name)
    {
        var cloud = new JsonFolder(Path.Combine(_folder, "cloud"));
        await cloud.Write($"Coupon/{name}", "1");

        Assert.Equal("1", await cloud.Read($"Coupon/{name}"));
        // Nothing appeared beside the root, and the root holds one entry, so the name was not
        // taken for a path.
        Assert.Equal(["cloud"], Directory.EnumerateFileSystemEntries(_folder).Select(Path.GetFileName));
        Assert.Single(Directory.EnumerateFileSystemEntries(Path.Combine(_folder, "cloud")));
    }

    /// <summary>
    /// Some systems treat HELLO and hello as one file, and Windows reserves the name Con. The cloud
    /// therefore spells such names in percent codes, h as %68, yet still reads the plain file an
    /// operator made.
    /// </summary>
    [Fact]
    public async Task NoSystemMistakesTheFilesOfTheCloud()
    {
        var (cloud, coupons) = (new JsonFolder(_folder), Directory.CreateDirectory(Path.Combine(_folder, "Coupon")).FullName);
        File.WriteAllText(Path.Combine(coupons, "HELLO.json"), "1"); // by an operator

        await cloud.Write("Coupon/hello", "2");
        await cloud.Write("Coupon/Con", "3");

        var files = Directory.GetFiles(coupons).Select(Path.GetFileNameWithoutExtension).Order();
        Assert.Equal(["%43%6F%6E", "%68%65%6C%6C%6F", "HELLO"], files);
        Assert.True(JsonNode.DeepEquals(
            JsonNode.Parse("""{"HELLO":1,"hello":2,"Con":3}"""),
            JsonNode.Parse((await cloud.Read("Coupon"))!)));
        await cloud.Write("Coupon/HELLO", null);
        Assert.Equal("2", await cloud.Read("Coupon/hello"));
    }

    /// <summary>
    /// The account belongs to the shared folder and the device to the machine's own one. A broken
    /// identity file must not cost either, and a new machine joins the account it finds in the
    /// cloud.
    /// </summary>
    [Fact]
    public void AnAccountStaysAndMovesWithItsCloud()
    {
        var shared = Path.Combine(_folder, "shared");
        var first = Start("home");
        Assert.Equal(first, Start("home"));

        File.WriteAllText(Path.Combine(_folder, "home", "identity.json"), "{ broken");
        Assert.Equal(first, Start("home"));

        var second = Start("laptop");
        Assert.Equal(first.AccountId, second.AccountId);
        Assert.NotEqual(first.DeviceId, second.DeviceId);

        // One that was played before it came to the folder stays who it is.
        var own = Identity.Load(Path.Combine(_folder, "office", "identity.json"), knownAccount: null);
        Assert.Equal(own, Start("office"));

        Identity Start(string machine)
        {
            PlayerServices.Open(Path.Combine(_folder, machine));
            // Set after Open and before Identity is read, so that the identity can take the
            // cloud's account into consideration.
            PlayerServices.Cloud = new FolderCloud(new JsonFolder(shared));
            return PlayerServices.Identity;
        }
    }

    /// <summary>All progress of that file lies in its journal.</summary>
    private string Crash()
    {
        var crashed = Path.Combine(_folder, "crashed.db");
        using var open = new Preferences(File1);
        open.SetString("Progress", "world 3");
        _loop.Step(1 / 60f);
        // Copied while the store is still open, because closing it would move the journal's
        // content into the database. The method's end then closes the first store in the normal
        // way.
        File.Copy(File1, crashed);
        File.Copy(File1 + "-wal", crashed + "-wal");
        return crashed;
    }

    [DllImport("libc", EntryPoint = "mkfifo")]
    private static extern int MakePipe(string path, int rights);
}
