/*
 * Walks a unit over the ground frame by frame and checks which clip its gait shows and how fast
 * that clip runs. The constructor puts an Animator on a child of the unit and a Gait on the unit
 * itself. The tests push the unit with Move, which also steps the loop, then read Seen, the side
 * of a blend that weighs more.
 */
using System.Numerics;
using Quarnel.Engine.Animation;

namespace Quarnel.Engine.Tests;

public sealed class GaitTests : IDisposable
{
    private const float Frame = 1f / 60f;
    /// <summary>
    /// Must equal the speed of the run clip in Clips: one second of that clip covers 2 units.
    /// </summary>
    private const float GroundSpeed = 2f;

    private const string Clips = """
        {"clips":{"run":{"length":0.6,"loop":true,"speed":2},"idle_attack":{"length":1,"loop":true},"skill_1":{"length":1,"loop":false}}}
        """;

    private readonly FrameLoop _loop = new();
    private readonly GameObject _unit = new();
    private readonly Animator _animator;
    private readonly Gait _gait;

    public GaitTests()
    {
        _animator = new GameObject("View", _unit).Add(new Animator { Clips = ClipSet.Read("unit", Clips) });
        _gait = _unit.Add(new Gait(_animator));
        _animator.Play("run");
    }

    /// <summary>What is mostly to be seen.</summary>
    private (string Clip, float Time) Seen => _gait.Blend < 0.5f ? (_gait.PreviousClip!, _gait.PreviousTime) : (_gait.Clip, _gait.Time);

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(0.9f, 1f, 1f)]
    [InlineData(3f, 1f, 1f)]
    [InlineData(3f, -1f, -1f)] // looks the other way: its feet go backwards
    [InlineData(0.3f, 1f, 0.2f)] // slowed by four fifths it creeps, but isn't held up
    public void FeetGoAsFastAsTheGround(float speed, float facing, float pace)
    {
        _unit.Transform.LocalScale = new Vector3(facing, 1f, 1f);
        _animator.Speed = MathF.Abs(pace);
        Move(seconds: 0.5f, speed);

        var walked = 0f;
        for (var i = 0; i < 60; i++)
        {
            var before = Seen.Time;
            Move(Frame, speed);
            var step = Seen.Time - before;
            // A jump of more than half the clip's length of 0.6 means that it looped. At 3 units a
            // second a step of 0.025 shows as -0.575 there, and adding 0.6 mends it.
            walked += MathF.Abs(step) > 0.3f ? step - MathF.CopySign(0.6f, step) : step;
        }

        Assert.Equal("run", Seen.Clip);
        Assert.Equal(speed * MathF.Sign(pace), walked * GroundSpeed, 0.01f);
    }

    [Fact]
    public void WhoIsHeldUpStandsUntilThereIsRoom()
    {
        Move(seconds: 0.5f, speed: 2f);
        Assert.Equal("run", Seen.Clip);

        var changes = 0;
        for (var i = 0; i < 180; i++)
        {
            var before = Seen.Clip;
            Move(Frame, speed: i / 3 % 2 == 0 ? 1.2f : -1f); // pushed to and fro
            changes += Seen.Clip == before ? 0 : 1;
        }
        // Three frames at 1.2 and three at -1 gain only 0.01 units, so the one change allowed is
        // from run to idle_attack, without flicker.
        Assert.Equal(("idle_attack", 1), (Seen.Clip, changes));

        Move(seconds: 0.4f, speed: 2f);
        Assert.Equal("run", Seen.Clip);
    }

    [Fact]
    public void ABlendBeginsWithWhatWasSeen()
    {
        Move(seconds: 0.5f, speed: 0f);
        var time = _gait.Time;

        _animator.CrossFade("skill_1", 0.5f);
        Move(Frame, speed: 0f);

        // The outgoing clip stays at the time it had when the fade began.
        Assert.Equal(("skill_1", "idle_attack", time), (_gait.Clip, _gait.PreviousClip, _gait.PreviousTime));
    }

    private void Move(float seconds, float speed)
    {
        // Half a frame of slack absorbs rounding, so 0.5 s gives 30 steps.
        for (var left = seconds; left > Frame / 2f; left -= Frame)
        {
            _unit.Transform.Position += new Vector3(speed * Frame, 0f, 0f);
            _loop.Step(Frame);
        }
    }
}
