/*
 * Checks what PoolService does with objects and assets over their lives: spawning, returning,
 * reusing, destroying, holding on behalf of somebody and counting who uses an asset. PooledCrate,
 * at the end, records how its uses begin and end, and can be told to fail. Each test opens a game
 * of its own.
 */
namespace Quarnel.Game.Tests.Core;

public sealed class PoolTests
{
    [Fact]
    public void EveryUseBeginsAndEndsOnce()
    {
        using var game = TestGame.Open();
        var crate = Spawn();
        // Kept from the first use, for the token belongs to a use and not to the object. After the
        // return it is cancelled, while the second use has a fresh one.
        var firstUse = crate.UseToken;
        PoolService.PushToPool(crate.Object);
        // The second return is refused with a message. Were it accepted, the pool would count two
        // and could hand one crate to two users.
        PoolService.PushToPool(crate.Object);
        Assert.Equal("already in pool !!!! : pooled_crate", game.Lines[^1]);
        Assert.Equal(1, PoolService.GetRemainPoolCount("pooled_crate"));

        var again = Spawn(new Vector3(1f, 2f, 3f));
        Assert.Same(crate, again);
        Assert.Equal((true, false), (firstUse.IsCancellationRequested, again.UseToken.IsCancellationRequested));
        Assert.Equal((new Vector3(1f, 2f, 3f), true, "PoolService"),
            (again.Transform.Position, again.Object.IsActive, again.Object.Parent!.Name));
        again.Object.DestroyNow();

        // Two uses: the first ends by return, hence "end False", the second by destruction, hence
        // "end True". The double return left no trace, and the destroyed crate is not handed out
        // again.
        Assert.Equal(["begin", "end", "end False", "begin", "end", "end True"], crate.Seen);
        Assert.NotSame(crate, Spawn());
    }

    [Fact]
    public void AReusedObjectStandsLikeANewOne()
    {
        using var game = TestGame.Open();
        // A parent that is turned, mirrored and scaled makes a difference between local and world
        // values show up in the comparison.
        var turned = new GameObject("turned");
        (turned.Transform.LocalScale, turned.Transform.LocalRotation) = (new Vector3(-2f, 2f, 2f), Rotations.AboutZ(90f));
        var crate = PoolService.SpawnGameObject<PooledCrate>("pooled_crate", Vector3.One, parent: turned)!;
        var first = crate.Transform.WorldPlace;
        (crate.Transform.LocalScale, crate.Transform.LocalRotation) = (new Vector3(-3f, 1f, 1f), Rotations.AboutZ(30f));
        // The crate goes back with its own scale and rotation spoilt. Reuse has to undo both, down
        // to the same world place as at first.
        PoolService.PushToPool(crate);

        Assert.Same(crate, PoolService.SpawnGameObject<PooledCrate>("pooled_crate", Vector3.One, parent: turned));
        Assert.Equal((first, Quaternion.Identity), (crate.Transform.WorldPlace, first.Rotation));
    }

    [Fact]
    public void WhatIsNotMadeForThePoolIsDestroyedOrLeftAlone()
    {
        using var game = TestGame.Open();
        var plain = new GameObject("plain");
        // Three cases: an object without a poolable component is destroyed, one that did not come
        // from the pool is reported and left active, and null leaves no message, so the last line
        // is still that of keyless.
        PoolService.PushToPool(plain);
        var keyless = new GameObject("keyless").Add<PooledCrate>();
        PoolService.PushToPool(keyless);
        PoolService.PushToPool((GameObject?)null);
        game.Step();

        Assert.False(plain.IsAlive());
        Assert.True(keyless.Object.IsActive);
        Assert.Equal("ObjectKey 값 없다 !!!! : keyless", game.Lines[^1]);
    }

    [Fact]
    public void WhatFailsToEndItsUseIsNotUsedAgain()
    {
        using var game = TestGame.Open();
        var crate = Spawn();
        // Makes OnReleaseInPool throw. The crate is then destroyed instead of stored, and the
        // error is reported rather than thrown at the caller.
        crate.IsBroken = true;

        PoolService.PushToPool(crate);
        game.Step();

        Assert.Single(game.TakeErrors());
        Assert.Equal((false, 0), (crate.IsAlive(), PoolService.GetRemainPoolCount("pooled_crate")));
    }

    [Fact]
    public void AHolderOnlyEverReturnsItsOwnUse()
    {
        using var game = TestGame.Open();
        var holder = PoolService.SpawnGameObjectWithHolder("pooled_crate");
        Assert.True(holder.TryGetResult(out var crate));
        PoolService.PushToPool(crate);
        var somebodyElses = Spawn();
        // The crate was returned behind the holder's back and now serves somebody else. The holder
        // still refers to that object, so its Destroy must notice that its own use is over and
        // leave the crate active.
        Assert.Same(crate, somebodyElses.Object);

        holder.Destroy();

        Assert.False(holder.TryGetResult(out _));
        Assert.True(somebodyElses.Object.IsActive);
    }

    [Fact]
    public void AHolderNeverWaitsForWhatWontCome()
    {
        using var game = TestGame.Open();
        var cancelled = new CancellationTokenSource();
        // Cancelled before the spawn begins. Waiting for the holder must still come to an end,
        // with no callback made and no crate left in the tree.
        cancelled.Cancel();
        var callbacks = 0;
        var holder = PoolService.SpawnGameObjectWithHolder("pooled_crate", afterSpawn: _ => callbacks++, ended: cancelled.Token);

        game.Await(holder.DestroyAsync());
        Assert.Equal((0, null), (callbacks, ObjectTree.Current.Find<PooledCrate>()));
    }

    [Fact]
    public void AssetsGoWhenNobodyUsesThem()
    {
        using var game = TestGame.Open();
        var released = new List<object>();
        Assets.AddKind(static address => address == "missing" ? null : new Picture());
        Assets.Released += released.Add;

        var kept = PoolService.Load<Picture>("kept");
        var dropped = PoolService.Load<Picture>("dropped");
        Assert.Same(dropped, PoolService.Load<Picture>("dropped"));
        // Loaded twice, so in use twice: the first decrease leaves one user and the clearing
        // spares the asset, the second leaves none and it is released.
        PoolService.DecreaseRefCnt("dropped");
        PoolService.PoolClearIfHasNoRefCnt();
        Assert.Empty(released);
        PoolService.DecreaseRefCnt("dropped");
        PoolService.PoolClearIfHasNoRefCnt();
        Assert.Equal([dropped!], released);

        Assert.Null(PoolService.Load<Picture>("missing"));
        Assert.Equal(["Load Fail : missing"], game.TakeErrors());
        // PoolClear also releases what is still counted as used, here kept. The handler is then
        // taken off, as the event is static and would outlive the test.
        PoolService.PoolClear();
        Assets.Released -= released.Add;
        Assert.Equal([dropped!, kept!], released);
    }

    private static PooledCrate Spawn(Vector3? position = null) => PoolService.SpawnGameObject<PooledCrate>("pooled_crate", position)!;

    private sealed class Picture;
}

/// <summary>Writes down how its uses begin and end.</summary>
[Template("pooled_crate")]
public sealed class PooledCrate : PoolableGameObject
{
    /// <summary>
    /// Stays with the object through its returns to the pool, so one list tells of several uses.
    /// </summary>
    public List<string> Seen { get; } = [];

    public bool IsBroken { get; set; }

    protected override void OnInitializeInPool() => Seen.Add("begin");

    /// <summary>
    /// Throws before it notes anything, so a release that fails leaves no "end".
    /// </summary>
    protected override void OnReleaseInPool()
    {
        if (IsBroken)
            throw new InvalidOperationException("broken");
        Seen.Add("end");
    }

    protected override void OnReleaseInPool(bool isDestroy) => Seen.Add($"end {isDestroy}");
}
