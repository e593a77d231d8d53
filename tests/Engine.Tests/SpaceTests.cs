/*
 * Places objects in a FrameLoop and steps it by hand to check contacts, ray casts and navigation.
 * The contact and ray tests build capsules through Place, whose Meeting component appends "enter"
 * and "exit" to a string that is compared whole, so both number and order of the calls count. The
 * navigation tests add an area first, then agents, then targets, and step at 1/60 second until a
 * time or distance is reached. xUnit makes a new instance per test case, so each starts with its
 * own loop, which Dispose ends.
 */
using System.Globalization;
using System.Numerics;
using Quarnel.Engine.Space;

namespace Quarnel.Engine.Tests;

public sealed class SpaceTests : IDisposable
{
    private readonly FrameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// The shot goes from x = 0 in steps of 5. The capsule reaches from 1.8 to 2.8 and the box from
    /// 2.6 to 2.8, so both lie within the first step and neither at an end of it. Only a sweep can
    /// notice them: two enters when it passes, two exits once it has gone on.
    /// </summary>
    [Theory]
    [InlineData(true, 0f, "enter enter exit exit")]
    [InlineData(false, 0f, "")] // jumps over both
    [InlineData(true, 3f, "")] // flies above
    public void AFastShotTouchesEverybodyOnItsWay(bool isSwept, float height, string expected)
    {
        Place(2.3f, 0f);
        new GameObject { Transform = { Position = new Vector3(2.7f, 0, 0) } }.Add(new BoxCollider { Size = new Vector3(0.2f, 1, 1) });
        // Created at x = 5, beyond both targets, so the move back to 0 crosses them. If the first
        // step counted that move, the log would hold contacts from before the shot was fired.
        var shot = Place(5f, height, radius: 0.05f);
        shot.Collider.IsSwept = isSwept;
        shot.Object.Transform.Position = new Vector3(0, height, 0); // put at the muzzle, which is no way
        _loop.Step(Time.FixedStep);

        for (var i = 0; i < 3; i++)
        {
            shot.Object.Transform.Position += new Vector3(5, 0, 0);
            _loop.Step(Time.FixedStep);
        }

        Assert.Equal(expected, shot.Seen);
    }

    /// <summary>
    /// The shell overlaps both neighbours in the same step. Its answer to the first enter switches
    /// it off, so neither the second enter nor an exit may still arrive.
    /// </summary>
    [Fact]
    public void WhoIsSwitchedOffHearsNothingMore()
    {
        Place(0.1f, 0f);
        Place(-0.1f, 0f);
        var shell = Place(0f, 0f);
        shell.OnEntered = () => shell.Object.SetActive(false);

        _loop.Step(Time.FixedStep);
        Assert.Equal("enter", shell.Seen);

        // Cleared before the shell wakes, or the first new enter would switch it off again and the
        // second would be missing.
        shell.OnEntered = null;
        shell.Object.SetActive(true); // its next life meets them anew, and hears no end of the last one
        _loop.Step(Time.FixedStep);
        Assert.Equal("enter enter enter", shell.Seen);
    }

    [Fact]
    public void ARayFindsTheNearestOfItsKind()
    {
        var near = Place(3f, 0f).Collider;
        var far = Place(6f, 0f).Collider;
        (near.Kind, far.Kind) = ("Troop", "Troop");
        new GameObject { Transform = { Position = new Vector3(1, 0, 0) } }.Add(new BoxCollider { Kind = "Ground" });

        // Points at the centre of the near capsule, about 5.8 away (the root of 34), so a length
        // of 2 ends well short of it.
        var ray = new Ray(new Vector3(0, 5, 0), Vector3.Normalize(new Vector3(3, -5, 0)));
        Assert.Same(near, ray.Cast("Troop")?.Collider);
        Assert.Null(ray.Cast("Troop", length: 2f));

        var hits = new List<RayHit>();
        // Along this line the "Ground" box at x = 1 comes first and must be left out for its Kind.
        // The first distance is 2.5: the centre at 3 less the capsule's radius of 0.5.
        new Ray(Vector3.Zero, Vector3.UnitX).CastAll("Troop", 10f, hits);
        Assert.Equal([near, far], hits.Select(hit => hit.Collider));
        Assert.Equal(2.5f, hits[0].Distance, 0.001f);
    }

    [Fact]
    public void ACrowdGetsPastAWallAndEachOther()
    {
        _loop.Navigation.AddArea(Vector3.Zero, new Vector3(20, 0, 8));
        // Stands at the origin without a goal and serves as the wall. It isn't added to the list,
        // so the checks below leave it out.
        new GameObject().Add(new NavAgent { Radius = 1f, Priority = 0 });
        var agents = new List<NavAgent>();
        for (var i = 0; i < 20; i++)
        {
            var side = i % 2 == 0 ? -1f : 1f;
            var agent = new GameObject().Add(new NavAgent { Priority = 50 + (i % 3) });
            // Integer division gives two agents each row: 0 and 1 stand at z = -3.6, on opposite
            // sides, 18 and 19 at z = 3.6. As each one's goal is its partner's place, they have to
            // meet head-on.
            agent.Transform.Position = new Vector3(side * 8f, 0, ((i / 2) - 4.5f) * 0.8f);
            agents.Add(agent);
        }
        foreach (var agent in agents)
            Assert.True(agent.TryGoTo(agent.Transform.Position with { X = -agent.Transform.Position.X }));

        var closest = float.MaxValue;
        for (var i = 0; i < 60 * 12; i++)
        {
            _loop.Step(1 / 60f);
            // Taken after each step, since a look at the end alone would miss an agent that had
            // cut through the wall on its way. The wall's radius is 1, hence the limit below.
            closest = Math.Min(closest, agents.Min(agent => agent.Transform.Position.Length()));
        }

        Assert.All(agents, agent => Assert.False(agent.HasPath));
        Assert.True(closest >= 1f, $"{closest}: somebody walked through the wall");
    }

    /// <summary>
    /// Each wall is "x,z", with a space between walls. In the second row the gap is 0.8 - 2 * 0.32
    /// = 0.16, while the walker is 1.1 wide.
    /// </summary>
    [Theory]
    [InlineData("0,0", 0f)]
    [InlineData("0,0.4 0,-0.4", 0f)] // too narrow between them
    [InlineData("0,0.4 0.3,-0.7", 0f)]
    [InlineData("0,-1.2 0,-0.4 0,0.4 0,1.2", 0.1f)]
    [InlineData("0,2.5", 2.7f)] // no room at the field's edge
    [InlineData("0,2.6 0,1.8 0,1", 2.4f)]
    [InlineData("3,0", 0f)] // up to one that stands where it goes
    public void WhatNobodyMovesIsWalkedAround(string walls, float z)
    {
        _loop.Navigation.AddArea(Vector3.Zero, new Vector3(20, 0, 6));
        foreach (var wall in walls.Split(' '))
        {
            var place = wall.Split(',').Select(static text => float.Parse(text, CultureInfo.InvariantCulture)).ToArray();
            new GameObject { Transform = { Position = new Vector3(place[0], 0, place[1]) } }.Add(new NavAgent { Radius = 0.32f, Priority = 0, Side = 1 });
        }
        var walker = new GameObject { Transform = { Position = new Vector3(-3, 0, z) } }.Add(new NavAgent { Radius = 0.55f, Speed = 1f });
        Assert.True(walker.TryGoTo(new Vector3(3, 0, z)));

        var seconds = 0f;
        // Ends 0.9 before the goal because in the last row somebody stands on it, and two bodies
        // of 0.55 and 0.32 can't come closer than 0.87. The straight way thus takes 5.1 seconds at
        // speed 1, and the upper bound of 8 leaves room for a detour. The 20 seconds keep a stuck
        // walker from looping forever and let the range check fail instead.
        for (; Vector3.Distance(walker.Transform.Position, new Vector3(3, 0, z)) > 0.9f && seconds < 20f; seconds += 1 / 60f)
            _loop.Step(1 / 60f);

        Assert.InRange(seconds, 5f, 8f);
    }

    /// <summary>
    /// The gap is 1.7 - 2 * 0.4 = 0.9 and the walker 0.8 wide, so it has 0.05 to spare on each
    /// side. The way of 4 takes 4 of the 5 seconds given.
    /// </summary>
    [Fact]
    public void AWayBetweenTwoStandingFriendsLeadsThrough()
    {
        _loop.Navigation.AddArea(Vector3.Zero, new Vector3(20, 0, 8));
        foreach (var z in new[] { -0.85f, 0.85f })
            new GameObject { Transform = { Position = new Vector3(0, 0, z) } }.Add(new NavAgent { Radius = 0.4f, Priority = 42, Side = 1 });
        var walker = new GameObject { Transform = { Position = new Vector3(-2, 0, 0) } }.Add(new NavAgent { Radius = 0.4f, Speed = 1f, Side = 1 });
        Assert.True(walker.TryGoTo(new Vector3(2, 0, 0)));

        for (var i = 0; i < 60 * 5; i++)
            _loop.Step(1 / 60f);

        Assert.False(walker.HasPath, $"still at {walker.Transform.Position}");
    }

    /// <summary>
    /// Between friends the expected distance is 0.96 times Spread: 1 gives 0.96 and 1.5 gives 1.44.
    /// Between foes the same 1.5 leaves just 0.6.
    /// </summary>
    [Theory]
    [InlineData(1, 1f, 0.96f)] // a friend would hide behind the other
    [InlineData(1, 1.5f, 1.44f)]
    [InlineData(2, 1.5f, 0.6f)] // foes must reach each other
    public void FriendsStandSoThatBothAreSeen(int otherSide, float spread, float depth)
    {
        _loop.Navigation.AddArea(Vector3.Zero, new Vector3(20, 0, 8));
        var agent = new GameObject().Add(new NavAgent { Side = 1, Spread = spread });
        var other = new GameObject().Add(new NavAgent { Side = otherSide, Spread = spread });
        // Nearer than any of the expected distances, so the two have to be pushed apart although
        // neither has a goal.
        other.Transform.Position = new Vector3(0, 0, 0.3f);
        for (var i = 0; i < 60; i++)
            _loop.Step(1 / 60f);

        Assert.Equal(depth, Vector3.Distance(agent.Transform.Position, other.Transform.Position), 0.01f);
    }

    /// <summary>
    /// Sets the position before the collider is added, and hands back the Meeting, through which a
    /// test reaches the object, the collider and the log.
    /// </summary>
    private static Meeting Place(float x, float y, float radius = 0.5f)
    {
        var thing = new GameObject();
        thing.Transform.Position = new Vector3(x, y, 0);
        var meeting = thing.Add(new Meeting());
        meeting.Collider = thing.Add(new CapsuleCollider { Radius = radius });
        return meeting;
    }

    /// <summary>
    /// Collider is null until Place sets it, right after adding the component.
    /// </summary>
    private sealed class Meeting : Component, IContactReceiver
    {
        public Collider Collider { get; set; } = null!;

        public Action? OnEntered { get; set; }

        public string Seen { get; private set; } = "";

        public void OnContactEnter(Contact contact)
        {
            // Trim takes off the leading space of the first entry. The entry is written before the
            // callback, so an enter that switches its own object off is still logged.
            Seen = $"{Seen} enter".Trim();
            OnEntered?.Invoke();
        }

        public void OnContactExit(Contact contact) => Seen = $"{Seen} exit".Trim();
    }
}
