/*
 * Lets enemies act through their own behaviour trees against a troop and measures marching,
 * striking, dying and the effect of buffs. Each test starts its own battle, because the first one
 * also varies the length of a frame. Most wait with RunUntil for an event or a loss of health
 * instead of counting frames, so the time to the first blow does not matter.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public class DrifterTests
{
    private const int Rifleman = 4001;

    /// <summary>Whatever the frames are like, the rate is that of the row: the wind-up of its clip and its wait.</summary>
    [Theory]
    [InlineData(5001, 1.67f, null, 1 / 60f)]
    [InlineData(5001, 1.67f, null, 1 / 20f)]
    [InlineData(5002, 2f, null, 1 / 60f)]
    [InlineData(5003, 2.52f, null, 1 / 60f)]
    [InlineData(5004, 2.74f, "snare", 1 / 60f)]
    [InlineData(5011, 1.14f, "bleeding", 1 / 60f)]
    [InlineData(5013, 4.5f, null, 1 / 60f)]
    public void ItMarchesUpToATroopAndHitsItAgainAndAgain(int kind, float secondsPerHit, string? buff, float frame)
    {
        using var battle = TestBattle.Start(frameSeconds: frame);
        var troop = battle.Spawn(Rifleman, Skirmish.SquadTeam, x: -2f, z: 1f);
        var drifter = battle.Enemy(kind, x: 7f, z: -1f);
        var hits = battle.Record<ActorEventBeHit>();
        // Only skill hits by this drifter count, as damage from another source would falsify the
        // time between blows.
        int Count() => hits.Count(hit => hit.Info.DamageFrom is ActorHelper.SkillDamageFrom && hit.Info.Attacker.Id == drifter.Id);

        battle.RunUntil(() => Count() == 1);
        // Measuring starts at the first hit, which leaves out the march. From there to the third
        // are two intervals, hence the division by two. The tolerance grows with the frame: about
        // 0.04 at 1/60 and 0.11 at 1/20.
        var seconds = battle.RunUntil(() => Count() == 3);

        Assert.Equal(secondsPerHit, seconds / 2f, tolerance: (2f * frame) + 0.01f);
        // A null row means that no buff may be there, and more than one makes SingleOrDefault
        // throw.
        Assert.Equal(buff, troop.ActorSystems.BuffSystem.CurrentBuffTypeGroups.Keys.SingleOrDefault());
    }

    [Fact]
    public void SpitStillSlowsWhenItsSpitterHasDiedMeanwhile()
    {
        using var battle = TestBattle.Start();
        var troop = battle.Spawn(Rifleman, Skirmish.SquadTeam, x: -2f);
        var spitter = battle.Enemy(5004, x: 3f);
        var uses = battle.Record<ActorEventRunSkill>();
        // The wait ends when the skill starts, so the spitter dies before its spit has hurt the
        // troop.
        battle.RunUntil(() => uses.Any(use => use.ActorId == spitter.Id));

        spitter.ForceKill();
        battle.RunUntil(() => troop.Info.Hp < troop.Info.MaxHp);

        Assert.True(troop.ActorSystems.BuffSystem.HasBuffType("snare"));
    }

    /// <summary>Whatever answers stuns and binds must find something to do from the second world on.</summary>
    [Fact]
    public void SpitDoesNotStickToTheUnstoppable()
    {
        using var battle = TestBattle.Start();
        var troop = battle.Spawn(Rifleman, Skirmish.SquadTeam, x: -2f);
        battle.Enemy(5004, x: 3f);
        troop.ActorSystems.BuffSystem.AddBuff(troop.Id, BuffInfoFactory.Unstoppable(60f));

        battle.RunUntil(() => troop.Info.Hp < troop.Info.MaxHp);

        // The spit still hurts, as the wait above shows. Only its slowing is kept off.
        Assert.Equal(0f, troop.ActorSystems.BuffSystem.GetBuffStatValue(ExternalStatType.Slow));
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(100f)]
    public void TheBlowLandsWhenTheClipShowsIt(float attackSpeed)
    {
        using var battle = TestBattle.Start();
        var troop = battle.Spawn(Rifleman, Skirmish.SquadTeam);
        var brute = battle.Enemy(5003, x: 0.8f);
        brute.Gain(ExternalStatType.PerATKSpeed, attackSpeed);

        battle.RunUntil(() => troop.Info.Hp < troop.Info.MaxHp);

        var clip = brute.View.ActorAnimationPlayer!;
        // The mark and the animator's time are both read from the clip, so the comparison holds at
        // either attack speed.
        Assert.Equal(clip.GetTimings(AnimationState.Skill_1, "Attack")[0].Time, clip.Animator.Time, tolerance: 0.04f);
    }

    [Fact]
    public void ASlamHitsAllBeforeTheMaulerAndNobodyBehindIt()
    {
        using var battle = TestBattle.Start();
        // The first two stand on the side the mauler faces, one of them off the line, and the
        // third behind it.
        Unit[] troops = [Stand(-1f, 0f), Stand(-1.6f, 0.9f), Stand(1.6f, 0f)];
        battle.Enemy(5013);

        battle.Run(2.5f);

        Assert.Equal([true, true, false], troops.Select(static troop => troop.Info.Hp < troop.Info.MaxHp));

        Unit Stand(float x, float z) => battle.Spawn(Rifleman, Skirmish.SquadTeam, x, z);
    }

    [Fact]
    public void WhoIsFallingIsNoTargetAndGoesAfterItsClip()
    {
        using var battle = TestBattle.Start();
        var drifter = battle.Enemy(5001, x: 5f);
        // The id is kept now because the pool hands the same object out again below, and the old
        // id must then be invalid.
        var (id, deaths) = (drifter.Id, battle.Record<ActorEventDie>());

        // Health at zero lets the death take its course: at 0.5 seconds the clip still plays, at 1
        // the unit is gone.
        drifter.Info.Hp = 0f;
        battle.Run(0.5f);
        Assert.False(drifter.CanBeTarget);
        Assert.Equal(AnimationState.Dead, drifter.View.ActorAnimationPlayer!.AnimationState);
        battle.Run(0.5f);

        Assert.Single(deaths);
        Assert.False(battle.System.ActionActorContainer.IsValid(id));
        var next = battle.Enemy(5001, x: 5f);
        battle.Run(1f);
        Assert.Same(drifter, next);
        // The reused object must carry nothing over from its death: it can be targeted and marches
        // from 5 to below 4.2 within a second.
        Assert.True(next is { CanBeTarget: true, Position.X: < 4.2f });
    }

    [Theory]
    [InlineData("none", -1)]
    [InlineData("stun", 0)]
    [InlineData("bound", 0)]
    [InlineData("fear", 1)]
    public void BuffsDecideWhereItGoesAndAfterThemItMarchesOn(string buff, int side)
    {
        using var battle = TestBattle.Start();
        var troop = battle.Spawn(Rifleman, Skirmish.SquadTeam, x: -4f);
        var drifter = battle.Enemy(5001, x: 1f);
        battle.Run(0.2f);
        var start = drifter.Position.X;

        if (buff != "none")
            drifter.ActorSystems.BuffSystem.AddBuff(troop.Id, new BuffInfo { ID = buff, BuffTypeId = buff, Duration = 1f }, 0);
        // The look comes just before the buff of 1 second ends. The troop stands to the left, so
        // rounded to whole units marching gives -1, being held 0 and fleeing 1.
        battle.Run(0.95f);

        Assert.Equal(side, MathF.Round(drifter.Position.X - start));
        battle.RunUntil(() => troop.Info.Hp < troop.Info.MaxHp, atMost: 7f);
    }
}
