/*
 * Checks that events in clips and in the game reach what is bound to them: a unit's visibility to
 * searches, its effects, a gate, a grave and a trail. The tests build clips and objects on the
 * spot, while graves come from the pool through BuildGrave, which reads their condition from the
 * template's name.
 */
using InGame.Effect;
using Quarnel.Engine.Animation;

namespace Quarnel.Game.Tests;

/// <summary>What clips and templates may ask for, though none of today's does.</summary>
public sealed class ClipEventTests : IDisposable
{
    private const int Rifleman = 4001;

    private readonly TestBattle _battle = TestBattle.Start();

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void AClipHidesItsUnitAndWorksTheEffectsThatAreBoundToIt()
    {
        var troop = _battle.Troop(Rifleman);
        var (animator, events) = (troop.View.ActorAnimationPlayer!.Animator, troop.View.ActorAnimationPlayer.AnimationEvent);
        // It emits nothing on its own, so whether it plays depends on the clip's events alone.
        var sparks = troop.Object.Add(new ParticleView(new Emitter(Figure.Ball) { Count = 0, Rate = 50f, Life = 0.05f })
        {
            PlaysOnAwake = false,
        });
        events.Bind(new BindingAnimationPlayEffect("sparks", sparks));
        events.Bind(new BindingAnimationSpawnEffect("hit", "effect_hit_1", troop.Transform));
        // The main tree is paused so that it cannot play another clip over this one.
        troop.SetPauseMainBt(true, this);
        animator.Add("dig", 2f, static _ => { }, isLoop: false,
            new(0.1f, "CanNot", ""), new(0.1f, "PlayBindingAnimation", "sparks"), new(0.1f, "SpawnEffectOnField", "hit"),
            new(0.5f, "Can", ""), new(0.5f, "StopBindingAnimation", "sparks")).Play("dig");

        // The clip's events lie at 0.1 and 0.5 seconds. The first look, at 0.3, falls between
        // them, the second, at 1.8, after both and long enough for the spawned effect to be back
        // in its pool.
        _battle.Run(0.3f);
        Assert.Equal((false, true), (troop.CanBeTarget, sparks.IsPlaying));
        _battle.Run(1.5f);
        Assert.Equal((true, false, 1), (troop.CanBeTarget, sparks.IsPlaying, PoolService.GetRemainPoolCount("effect_hit_1")));
    }

    [Fact]
    public void AGateOpensOnItsEventAlone()
    {
        var gate = new GameObject("Gate");
        var animator = gate.Add(new Animator()).Add("open", 1f, static _ => { }).On("Open", true, "open");
        gate.Add(new GameEventTriggerAnimation(animator, InGameEventType.GameClear));
        _battle.Step();

        // The wrong event comes first and must leave the gate shut. The state is read without a
        // step in between, so the change has to happen during the dispatch.
        foreach (var happened in new[] { InGameEventType.RCRLowHp, InGameEventType.GameClear })
        {
            _battle.System.InGameEvent.DispatchEvent(happened);
            Assert.Equal(happened == InGameEventType.GameClear, animator.State == "open");
        }
    }

    [Theory]
    [InlineData(DeathEffectDestroyCondition.None)]
    [InlineData(DeathEffectDestroyCondition.OnRemoveRecord)]
    public void AGraveGoesWithTheStageOrWhenItsTroopLivesAgain(DeathEffectDestroyCondition condition)
    {
        var troop = _battle.Troop(Rifleman);
        troop.ForceKill();
        var grave = PoolService.SpawnGameObject<DeathEffectDestroyer>($"grave_{condition}")!;
        grave.Initialize(troop);
        _battle.Step();
        Assert.True(grave.IsInUse);

        troop.Revive(1f);
        _battle.Step();
        Assert.Equal(condition == DeathEffectDestroyCondition.None, grave.IsInUse);

        _battle.System.InGameEvent.DispatchEvent(InGameEventType.ClearStage);
        // One grave in the pool is right in both cases: the stage takes back the one that is left,
        // and the one that went at the revival must not be returned twice.
        Assert.Equal(1, PoolService.GetRemainPoolCount($"grave_{condition}"));
    }

    [Fact]
    public void ACleanedTrailForgetsItsWay()
    {
        var flyer = new GameObject("Flyer");
        var trail = new GameObject("Tail", flyer).Add(new TrailView());
        var cleaner = flyer.Add<TrailCleaner>();
        // The flyer moves before each step, so the trail has a way to record.
        for (var i = 0; i < 3; i++)
        {
            flyer.Transform.Position += Vector3.UnitX;
            _battle.Step();
        }
        Assert.NotEqual(0, trail.Count);

        cleaner.Clear();
        Assert.Equal(0, trail.Count);
    }

    [Template("grave_None")]
    [Template("grave_OnRemoveRecord")]
    private static void BuildGrave(GameObject grave) =>
        grave.Add(new DeathEffectDestroyer(Enum.Parse<DeathEffectDestroyCondition>(grave.Name["grave_".Length..])));
}
