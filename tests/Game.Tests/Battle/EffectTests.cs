/*
 * Tests the effects of a battle from spawning to their return to the pool, and the clips of
 * animated models. EffectService hands out holders, and a holder gives its object only while it
 * still owns it. Many tests use an effect, end it and spawn the same name again, to see whether
 * timers, tokens, fading or scale leak into the next use. The last ones check the moments,
 * variants and speeds that are read from clips.
 */
using InGame.Effect;

namespace Quarnel.Game.Tests;

/// <summary>Effects are pooled: most of this is about what one use must not do to the next.</summary>
public sealed class EffectTests : IDisposable
{
    /// <summary>
    /// Plays until somebody ends it, unlike the spark, which is over within a second.
    /// </summary>
    private const string Lasting = "effect_thorns";
    private const string Spark = "effect_hit_1";

    private readonly TestBattle _battle = TestBattle.Start();

    private EffectService Effects => _battle.System.EffectService;

    public void Dispose() => _battle.Dispose();

    /// <summary>
    /// The second round has to be played by the objects of the first. A count of 1 after each round
    /// shows that: 0 would mean that the effect didn't come back, 2 that a new one was made beside
    /// it.
    /// </summary>
    [Fact]
    public void EveryEffectPlaysAndCanBeUsedAgain()
    {
        string[] names = [.. Templates.Addresses.Where(IsPlainEffect)];
        for (var use = 0; use < 2; use++)
        {
            var shown = Array.ConvertAll(names, name => Spawn(name));
            Assert.All(shown, static effect => Assert.True(effect.IsPlaying, effect.ObjectKey));
            _battle.Step();
            Array.ForEach(shown, static effect => effect.SmoothKill());
            // Fading takes more than 0.4 and less than 0.6 seconds, so after this all of them are
            // back.
            _battle.Run(0.6f);
            Assert.All(names, static name => Assert.Equal((name, 1), (name, PoolService.GetRemainPoolCount(name))));
        }

        // Names alone don't suffice, since a template may bear the prefix and have no Effect.
        static bool IsPlainEffect(string name) =>
            name.StartsWith("effect_", StringComparison.Ordinal) && Templates.MakePart(name)!.Get<Effect>() != null;
    }

    [Fact]
    public void ASparkGoesByItselfAndAnAuraOutlastsTheStage()
    {
        var (spark, aura) = (Spawn(Spark), Spawn(Lasting));
        _battle.Run(1f);
        _battle.System.InGameEvent.DispatchEvent(InGameEventType.ClearStage);

        Assert.Equal((false, true), (spark.IsInUse, aura.IsPlaying));
    }

    [Fact]
    public void AnAreasRimStaysAndGrowsWithItUntilItIsStopped()
    {
        var area = Spawn("effect_area_areashield");
        var view = area.Object.Get<Engine.World.ParticleView>()!;
        _battle.Run(1f);
        // The scale changes while the rim is already showing, so a particle that is alive has to
        // follow it and not just those emitted later.
        area.Transform.LocalScale = new Vector3(4f);
        _battle.Run(5f);

        var rim = Assert.Single(view.Particles.ToArray(), static it => it.Emitter.Figure == Engine.World.Figure.Ring);
        Assert.Equal((4f, 0.95f), (rim.SizeNow, rim.ColorNow.A));

        area.SmoothStop();
        _battle.Run(0.4f);
        Assert.Equal(0, view.Particles.Length);
    }

    /// <summary>
    /// The first user leaves a token and a timer of one second on the object and gives it back
    /// early. The second gets the same object, and neither the late cancel nor two seconds of time
    /// may end it.
    /// </summary>
    [Fact]
    public void TheNextUserInheritsNeitherTokenNorTimer()
    {
        using var oldOwner = new CancellationTokenSource();
        var holder = Effects.SpawnWithHolder(Lasting, Vector3.Zero, onSpawn: effect =>
        {
            effect.GetFunction<DestroyByCancellationToken>().Set(oldOwner.Token);
            effect.GetFunction<DestroyByTime>().Set(1f);
        });
        var first = holder.GetResult();
        holder.Destroy();
        Assert.Empty(Effects.SpawnedEffects[Lasting]);

        var second = Spawn(Lasting);
        oldOwner.Cancel();
        _battle.Run(2f);

        // Without this the test could pass on a new object that had nothing to inherit.
        Assert.Same(first, second.Object);
        Assert.True(second.IsPlaying);
    }

    /// <summary>
    /// Play in the middle of the fading calls the kill off. A later kill starts its fading from the
    /// beginning: it is still in use after 0.4 seconds, though 0.2 had passed the first time, and
    /// gone after 0.6.
    /// </summary>
    [Fact]
    public void ASmoothKillThatWasOvertakenKillsNothing()
    {
        var effect = Spawn(Lasting);
        effect.SmoothKill();
        _battle.Run(0.2f);
        effect.Play();
        _battle.Run(1f);
        Assert.True(effect.IsPlaying);

        effect.SmoothKill();
        _battle.Run(0.4f);
        Assert.True(effect.IsInUse);
        _battle.Run(0.2f);
        Assert.False(effect.IsInUse);
    }

    /// <summary>
    /// One more than the limit is spawned in all. The last spawn takes over the oldest object and
    /// puts it at the end of the list, so the first holder must answer null and can't end what is
    /// now another's effect.
    /// </summary>
    [Fact]
    public void AtItsLimitTheOldestIsTakenAndItsOwnerLosesIt()
    {
        var oldest = Effects.SpawnWithHolder(Spark, Vector3.Zero);
        var taken = oldest.GetResult();
        var limit = taken!.Get<Effect>()!.LimitSpawnCount!.Value;
        for (var i = 0; i < limit; i++)
            Spawn(Spark);

        Assert.Equal(limit, Effects.SpawnedEffects[Spark].Count);
        Assert.Same(taken, Effects.SpawnedEffects[Spark][^1].Object);
        Assert.Null(oldest.GetResult());
    }

    [Fact]
    public void WhatIsWornIsNotMirroredOutlastsHidingAndGoesWithItsBearer()
    {
        var bearer = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 2f);
        // A negative x mirrors the bearer. The worn effect must show neither the mirroring nor the
        // doubled size, but the same positive EffectSize on all three axes.
        bearer.Transform.LocalScale = new Vector3(-2f, 2f, 2f);
        var holder = Effects.SpawnWithHolder(Lasting, bearer, ViewLocation.Middle, isAttachToUnit: true);
        bearer.View.SetHide(true);
        _battle.Step();
        bearer.View.SetHide(false);
        _battle.Step();
        Assert.Equal(new Vector3(bearer.Info.EffectSize), holder.GetResult()!.Transform.WorldScale);

        // The bearer goes while hidden, and its effect must still find the way back to the pool.
        bearer.View.SetHide(true);
        bearer.Destroy();
        _battle.Step();
        Assert.Equal(1, PoolService.GetRemainPoolCount(Lasting));
    }

    /// <summary>
    /// An unknown name still yields a holder that can be killed without harm, and two attempts
    /// leave one error.
    /// </summary>
    [Fact]
    public void AnUnknownNameIsToldOnce()
    {
        Effects.SpawnWithHolder("effect_nothing", Vector3.Zero).SmoothKill();
        Effects.SpawnWithHolder("effect_nothing", Vector3.Zero);

        Assert.Contains("effect_nothing", Assert.Single(_battle.TakeErrors()));
    }

    [Fact]
    public void AClipTellsItsMomentsAndAMissingOneOnce()
    {
        var player = _battle.Spawn(5001, InGameModeBase.EnemyTeam).View.ActorAnimationPlayer!;

        Assert.Equal(["Start", "End"], player.GetTimings(AnimationState.Landing).Select(static timing => timing.Key));
        Assert.InRange(player.GetTimings(AnimationState.Skill_1, "Attack")[0].Time, 0.01f,
            player.AnimationLengthMap[AnimationState.Skill_1]);
        // Asked twice on purpose: both times the answer is empty, but the error comes once.
        Assert.Empty(player.GetTimings(AnimationState.Idle, "Attack"));
        Assert.Empty(player.GetTimings(AnimationState.Idle, "Attack"));
        Assert.Single(_battle.TakeErrors());
    }

    /// <summary>
    /// The suffix is tried for each state. Run has a clip with it and changes, while landing has
    /// none and keeps its usual one.
    /// </summary>
    [Fact]
    public void AnotherSetOfClipsChangesOnlyTheStatesThatItHas()
    {
        var player = new GameObject().Add<ActorView>().Wear("watcher", Engine.World.ModelLight.Enemy).ActorAnimationPlayer!;
        player.SetAnimationController("_air");

        player.SetAnimationState(AnimationState.Run, 1f);
        Assert.Equal("run_air", player.Animator.Clip);
        player.SetAnimationState(AnimationState.Landing, 1f);
        Assert.Equal("landing", player.Animator.Clip);
    }

    /// <summary>
    /// Between two keys the speed is blended, and outside them the nearest holds. With keys of 1 at
    /// 0.2 and 2 at 0.6, progress 1.4 counts as 0.4, halfway, and gives 1.5; 0.9 lies after the
    /// last key and gives 2.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 1f)]
    [InlineData(1.4f, 1.5f)] // in its second round
    [InlineData(0.9f, 2f)]
    public void WhoLimpsGoesAsFastAsHisClipSays(float progress, float ratio)
    {
        var view = _battle.Spawn(5001, InGameModeBase.EnemyTeam).View;
        var animator = view.ActorAnimationPlayer!.Animator;
        animator.Clips = animator.Clips!.With(
            "run",
            new("run", 1f, IsLoop: true, [new(0.2f, "SetEventKeyValue", "MoveSpeed,1"), new(0.6f, "SetEventKeyValue", "MoveSpeed,2")]));
        // The player has to read its settings again after the clip was exchanged, or it would go
        // by the keys of the old one.
        view.ActorAnimationPlayer.InitSettings();
        animator.Play("run", progress);

        Assert.Equal(ratio, view.GetAnimationSpeedRatio(), 3);
    }

    /// <summary>
    /// Throws when nothing was spawned or the object has no Effect, so tests needn't check for
    /// null.
    /// </summary>
    private Effect Spawn(string name) => Effects.SpawnWithHolder(name, Vector3.Zero).GetResult()!.Get<Effect>()!;
}
