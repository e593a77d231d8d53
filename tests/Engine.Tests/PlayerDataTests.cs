using System.Text;
using System.Text.Json.Nodes;

namespace Quarnel.Engine.Tests;

public sealed class PlayerDataTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("quarnel").FullName;
    private readonly FrameLoop _loop = new();

    private string File1 => Path.Combine(_folder, "player.db");

    public void Dispose()
    {
        _loop.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void AFrameWritesItsChangesAtItsEnd()
    {
        using var open = new Preferences(File1);
        open.SetString("Hero", "Fang");
        open.SetInt("Level", 3);
        open.SetInt("Gone", 1);
        open.Delete("Gone");
        _loop.Step(1 / 60f);

        // Another program that looks now, as after a crash, finds them all.
        using var later = new Preferences(File1);
        Assert.Equal(("Fang", 3, false), (later.GetString("Hero"), later.GetInt("Level"), later.Has("Gone")));
    }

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

    [Theory]
    [InlineData(0, 100)] // the header: nothing of it opens
    [InlineData(4096, 4096)] // the page with the values
    [InlineData(-1, 0)] // cut off to nothing
    [InlineData(-1, -1)] // gone
    public void ADamagedFileCostsNothingOlderThanTheLastStart(int from, int length)
    {
        using (var open = new Preferences(File1))
            open.SetString("Progress", "world 3");
        using (var open = new Preferences(File1))
            open.SetString("Since", "today");
        Damage(from, length);

        using (var open = new Preferences(File1))
        {
            Assert.Equal("world 3", open.GetString("Progress"));
            open.SetString("After", "goes on");
        }
        using var later = new Preferences(File1);
        Assert.Equal(("world 3", "goes on"), (later.GetString("Progress"), later.GetString("After")));
    }

    [Fact]
    public void AFileOutOfReachStaysAsItIs()
    {
        using (var open = new Preferences(File1))
            open.SetString("Progress", "world 3");
        using (var open = new Preferences(File1))
            open.SetString("Since", "today");
        var obstacle = Directory.CreateDirectory(File1 + "-wal"); // as on a full disk: its journal can't be made

        Log.Sink = (_, _) => { };
        using (var open = new Preferences(File1))
            Assert.Equal("world 3", open.GetString("Progress")); // better than to begin as somebody new
        Log.Sink = null;
        obstacle.Delete();

        using var later = new Preferences(File1);
        Assert.Equal("today", later.GetString("Since"));
    }

    [Fact]
    public void TheCloudIsOneTree()
    {
        var cloud = new FolderCloud(_folder);
        Write("PROD/Users/u1", """{"Troops":{"Ids":[4001]},"Colony":{"Step":1}}""");
        Write("PROD/Users/u1/Colony", """{"Step":2}""");
        Write("PROD/Users/u2/Colony", """{"Step":9}""");

        Assert.Equal("[4001]", Read("PROD/Users/u1/Troops/Ids"));
        Assert.True(JsonNode.DeepEquals(
            JsonNode.Parse("""{"u1":{"Troops":{"Ids":[4001]},"Colony":{"Step":2}},"u2":{"Colony":{"Step":9}}}"""), JsonNode.Parse(Read("PROD/Users")!)));
        Assert.Null(Read("PROD/Users/u3"));

        // Written whole, a value leaves nothing of the old one.
        Write("PROD/Users/u1", """{"Lab":1}""");
        Assert.Equal("""{"Lab":1}""", Read("PROD/Users/u1"));
        Write("PROD/Users/u1", null);
        Assert.Null(Read("PROD/Users/u1"));
        Write("PROD/Report/u1", null); // where nothing ever was

        Log.Sink = (_, _) => { };
        File.WriteAllText(Path.Combine(_folder, "PROD", "Users", "u2", "Colony.json"), "{ broken");
        Assert.Null(Read("PROD/Users/u2/Colony"));
        Log.Sink = null;

        void Write(string path, string? json) => Assert.True(cloud.Write(path, json).IsCompletedSuccessfully);

        string? Read(string path) => cloud.Read(path).GetAwaiter().GetResult();
    }

    [Fact]
    public async Task AValueThatManyChangeIsChangedByOneAtATime()
    {
        var (mine, theirs) = (new FolderCloud(_folder), new FolderCloud(_folder));
        await mine.Write("Coupon/HELLO", "1");

        Task<string?>? meanwhile = null;
        var written = await mine.Change("Coupon/HELLO", uses =>
        {
            meanwhile = theirs.Change("Coupon/HELLO", _ => "9");
            return $"{int.Parse(uses!) + 1}";
        });
        await Assert.ThrowsAsync<IOException>(() => meanwhile!);
        Assert.Null(await theirs.Change("Coupon/HELLO", static _ => null));

        Assert.Equal(("2", "2"), (written, await theirs.Read("Coupon/HELLO")));
    }

    [Theory]
    [InlineData("..")]
    [InlineData("C:\\x")]
    [InlineData("쿠폰 1")]
    public async Task NoNameLeadsOutOfTheCloud(string name)
    {
        var cloud = new FolderCloud(Path.Combine(_folder, "cloud"));
        await cloud.Write($"Coupon/{name}", "1");

        Assert.Equal("1", await cloud.Read($"Coupon/{name}"));
        Assert.Equal(["cloud"], Directory.EnumerateFileSystemEntries(_folder).Select(Path.GetFileName));
        Assert.Single(Directory.EnumerateFileSystemEntries(Path.Combine(_folder, "cloud")));
    }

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

        Identity Start(string machine)
        {
            PlayerServices.Open(Path.Combine(_folder, machine));
            PlayerServices.Cloud = new FolderCloud(shared);
            return PlayerServices.Identity;
        }
    }

    private void Damage(int from, int length)
    {
        if (length < 0)
        {
            File.Delete(File1);
            return;
        }
        using var file = File.OpenWrite(File1);
        if (from < 0)
        {
            file.SetLength(0);
            return;
        }
        file.Position = from;
        file.Write(Encoding.ASCII.GetBytes(new string('x', length)));
    }
}
