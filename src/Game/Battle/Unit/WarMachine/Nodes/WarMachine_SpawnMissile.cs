/*
 * Shows the launch at once and leaves the falling to a detached task, so the node never waits for
 * the salvo. The machine's destroy token stops missiles that are still to come. Those already
 * spawned carry the stage token instead.
 */
using InGame.AOE;
using InGame.Effect;

namespace Quarnel;

/// <summary>Fires a salvo, which comes down around the target on friend and foe. It outlasts the skill, but not the machine.</summary>
public sealed class WarMachine_SpawnMissile : UnitNode_Base<WarMachine>
{
    private const float SmokeSeconds = 5f;
    private const float SecondsToAim = 0.5f;
    private const float SecondsOfFlight = 0.5f;
    private const float SecondsBetweenMissiles = 0.1f;

    protected override void OnStart()
    {
        base.OnStart();
        System.EffectService.SpawnWithHolder("effect_shootingfire_luanching", Actor, ViewLocation.Projectile2,
            onSpawn: static launch => launch.GetFunction<DestroyByTime>().Set(SmokeSeconds));
        BattleSound.Play("warmachine_missile");
        // Shared by all areas of the salvo. The table gives the extent as a diameter, hence the
        // half.
        var missile = new AOEWarMachineMissile
        {
            Radius = Skill.Extent[0] / 2f,
            CancellationToken = AreaFactory.StageToken,
            Damage = Skill.Damage,
            CastFilter = Actor.Enemies(Skill.Data.TargetLayers).SetFindAllTeam(),
            AttackerId = Actor.Id,
        };
        Rain(Actor.Target, (int)Skill.EffectValues[0], Skill.EffectValues[1], missile, Actor.CTSOnDestroy.Token).Forget();
    }

    private static async Task Rain(Target target, int count, float scatter, AOEWarMachineMissile missile, CancellationToken destroyed)
    {
        await Wait.Seconds(SecondsToAim, destroyed);
        // Read once, after aiming: a target that walks on from here leaves the salvo behind.
        var middle = target.Position;
        await Wait.Seconds(SecondsOfFlight, destroyed);
        for (var i = 0; i < count; i++)
        {
            // With five missiles the first spawns about 1 s after the start, the last at about 1.4
            // s.
            AreaFactory.Spawn("aoe_warmachine_missile", middle + (Dice.InDisc().XOY() * scatter), missile);
            await Wait.Seconds(SecondsBetweenMissiles, destroyed);
        }
    }
}
