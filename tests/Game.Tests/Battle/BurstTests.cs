/*
 * Compares, for each explosion, how far it hurts with how far its wave is drawn. Bursts pairs the
 * name of an effect with an action that sets it off, and the helpers at the end build the troops,
 * projectiles and areas those actions need. Measure plays one pair in a battle of its own among a
 * spiral of victims and returns both radii. One test checks that the radii agree, the other that
 * no explosion among the templates lacks a pair.
 */
using InGame.AOE;
using InGame.Effect;
using Quarnel.Gallery;
using UserData;
using static Quarnel.SquadModuleType;
using Sub = Quarnel.MutationSubType;

namespace Quarnel.Game.Tests;

/// <summary>Players learn from the wave on the ground how far a burst hurts.</summary>
public sealed class BurstTests
{
    /// <summary>
    /// The id of the unit spawned as victim; its SizeRadius is taken off when the harm is measured.
    /// </summary>
    private const int Drifter = 5001;
    /// <summary>
    /// The wave may differ from the harm by this share: a burst that hurts within 3 may be drawn
    /// from 2 to 4.
    /// </summary>
    private const float Third = 1f / 3f;

    /// <summary>By the effect that is seen: what sets it off near the middle of the field. A new explosion needs its line.</summary>
    private static readonly (string Effect, Action<TestBattle> SetOff)[] Bursts =
    [
        ("effect_explosion_grenade", battle =>
            Recruit<Rifleman>(battle, 4001, Weapon.GrenadeGenerator, PrecisionSpliter).SpawnGrenade(Vector3.Zero)),
        ("effect_explosion_grenade", battle =>
            Shoot<AssaultJumperGrenade.ProjectileInfo>(battle, "projectile_clustergrenade", static grenade => grenade.Radius = 1f)),
        ("effect_explosion_grenade_small", battle =>
            Shoot<AssaultJumperGrenadeChild.ProjectileInfo>(battle, "projectile_clustergrenade_child", static grenade => grenade.Radius = 0.6f)),
        ("effect_explosion_missile", battle =>
            Shoot<DogTurretMissile.DogTurretMissileProjectileInfo>(battle, "projectile_dogturret_missile",
                missile => (missile.ExplosionRange, missile.Target) = (3f, Victims(battle)[0].Self))),
        ("effect_explosion_missile", battle =>
            Recruit<DronePilot>(battle, 4003, Weapon.BombDroneHive, OverloadedCore).SpawnSuicideDrone(Victims(battle)[0])),
        ("effect_explosion_bomb", battle =>
            Shoot<BombardDroneProjectile.ProjectileInfo>(battle, "projectile_bombarddrone", static bomb => bomb.Radius = 1.1f)),
        ("effect_explosion_object_1", battle =>
            Shoot<HEShellLauncherProjectile.Info>(battle, "projectile_heshelllauncher", static shell => shell.Radius = 1.3f)),
        ("effect_kinetic_cannon_shock", battle =>
            Shoot<RcrProjectile.RcrProjectileInfo>(battle, RcrProjectile.Exploding, static shell => shell.ExplosionRange = 2.4f)),
        ("effect_gravityzone_open", battle =>
            Recruit<Rifleman>(battle, 4001, Weapon.GravityShell, GravityImpact).SpawnGravityGrenade(Vector3.Zero)),
        ("effect_explosion_gravityparticle", static _ => AreaFactory.Spawn("aoe_gravitygrenadeparticle", Vector3.Zero,
            new AOE_GravityGrenadeParticle.AOEInfo { CastFilter = Enemies, Damage = 1f, ExplosionRadius = 1.5f, TrackingSpeed = 0f })),
        ("effect_explosion_areshelling_minebomb", static _ => AreaFactory.Spawn("aoe_areshelling", Vector3.Zero, Shell(1.4f))),
        ("effect_explosion_areshelling_minebomb", static _ => AreaFactory.Spawn("aoe_mine", Vector3.Zero,
            new MineInfo { Team = Skirmish.SquadTeam, Damage = 1f, Radius = 1.5f, DetectRadius = 0.8f, Duration = float.MaxValue })),
        ("effect_explosion_shootingfire", static _ => AreaFactory.Spawn("aoe_warmachine_missile", Vector3.Zero, Shell(1.1f))),
        ("effect_explosion_warmachine_selfbomb_body", static battle => battle.Enemy(5303).Kill()),
        ("effect_explosion_parasiticburstshot", battle => AreaFactory.Spawn("aoe_parasiticburstbullet", Vector3.Zero,
            new ParasiticBurstBulletInfo(battle.Spawn(5303, InGameModeBase.EnemyTeam), Recruit<FangTracker>(battle, 4005, Weapon.ParasiticBurstShot)))),
        ("effect_explosion_flyingexplosivearmor", battle =>
            Recruit<HeavyShielder>(battle, 4002, Weapon.FlyingExplosiveArmor).AddFlyingArmor()),
        ("effect_explosion_magneticexplosion", battle => battle.Order(
            Recruit<HeavyShielder>(battle, 4002, Weapon.PortableEnergyShield, MagneticExplosion),
            new SkillCommand(new() { SelectedSkillKey = HeavyShielder.PortableEnergyShieldSkillId }))),
        ("effect_shieldstorm", battle =>
        {
            // Recruit has already added the module when the shield is given, so the module is
            // there for the shield's whole half second.
            var shielder = Recruit<HeavyShielder>(battle, 4002, Weapon.PortableEnergyShield, ShieldStorm);
            shielder.Self.AddBuff(shielder.Id, BuffInfoFactory.Shield(10f) with { Duration = 0.5f });
        }),
        ("effect_explosion_interceptionlaser", battle =>
        {
            // Measure has raised the victims' max health before this runs, so their health is
            // brought down here, and before the pilot with the laser arrives.
            Victims(battle).ForEach(static victim => victim.Info.Hp = 1f);
            Recruit<DronePilot>(battle, 4003, Weapon.InterceptionLaser, HeatExplosion);
        }),
        ("effect_explosion_dropcover", battle =>
        {
            // The explosion settings are changed on a cover that already stands, so they must be
            // in place before ForceKill makes it burst.
            var cover = Drop(battle);
            (cover.CoverDropInfo.UseDieExplosion, cover.CoverDropInfo.ExplosionRangeRadius) = (true, 2f);
            cover.ForceKill();
        }),
        ("effect_dropcover_impact", battle =>
        {
            // The landing is called directly, after its settings are made, and doesn't depend on
            // the time of a fall.
            var cover = Drop(battle);
            (cover.CoverDropInfo.UseDropExplosion, cover.CoverDropInfo.DropRangeRadius) = (true, 1.5f);
            cover.DropExplosion();
        }),
        ("effect_periodic_explosion_disorder", battle => Mutate(battle, MutationType.ExplosionDisorder, Sub.BiggerExplosion)),
        ("effect_explosion_chainexplosion", battle => Mutate(battle, MutationType.ExplosionDisorder, Sub.ChainExplosion)),
        ("effect_mutation_oversteriliztion", battle =>
            Mutate(battle, MutationType.PollutionRelease, Sub.OverSterilization).AddBuff(-1, BuffInfoFactory.Immune(3f))),
    ];

    /// <summary>
    /// A new filter on each call, from the squad's point of view, so no two areas share one.
    /// </summary>
    private static Physics2D.CastFilter Enemies => new() { MyTeam = Skirmish.SquadTeam };

    /// <summary>
    /// Collects each mismatch before it fails, so one run names all the effects that need work.
    /// </summary>
    [Fact]
    public void EveryWaveEndsWhereTheHarmDoes()
    {
        var lies = new List<string>();
        foreach (var (effect, setOff) in Bursts)
        {
            var (harm, wave) = Measure(effect, setOff);
            // If nobody was hit, harm is 0 and the quotient is infinite, or not a number when
            // there is no wave either. Written as "is not <=", the condition reports both; a plain
            // "> Third" would let the second pass.
            if (MathF.Abs((wave / harm) - 1f) is not <= Third)
                lies.Add($"{effect} hurts within {harm:0.0} and is drawn {wave:0.0}");
        }
        Assert.True(lies.Count == 0, string.Join('\n', lies));
    }

    /// <summary>
    /// A template counts as an explosion when its Effect has a DispatchExplosion function. The
    /// check goes one way: an explosion without a pair fails, while a pair whose effect isn't found
    /// as an explosion does no harm here.
    /// </summary>
    [Fact]
    public void EveryExplosionIsMeasured()
    {
        using var battle = TestBattle.Start();
        Assert.Empty(Templates.Addresses.Where(IsExplosion).Except(Bursts.Select(static burst => burst.Effect)));

        // Those of areas grow with them.
        static bool IsExplosion(string name) =>
            name.StartsWith("effect_", StringComparison.Ordinal) && !name.StartsWith("effect_area_", StringComparison.Ordinal)
            && Templates.MakePart(name)!.Get<Effect>()?.EffectFunctions.Exists(static function => function is DispatchExplosion) == true;
    }

    /// <returns>both as radii</returns>
    private static (float Harm, float Wave) Measure(string name, Action<TestBattle> setOff)
    {
        // A battle of its own for each burst, so victims, hits and effects of one don't reach the
        // next.
        using var battle = TestBattle.Start();
        var places = new Dictionary<Unit, Vector3>();
        // The victims form a spiral: each stands 0.07 further out than the last, from 0.3 to 5.83,
        // and is turned by another 137.5 degrees, which spreads them evenly in all directions. The
        // step sets how finely harm can be read, and a burst that reaches beyond the last victim
        // would be measured too small.
        for (var i = 0; i < 80; i++)
        {
            var place = (Vector3.UnitX * (0.3f + (0.07f * i))).TurnedOnGround(137.5f * i);
            var victim = battle.Spawn(Drifter, InGameModeBase.EnemyTeam);
            victim.Gain(ExternalStatType.PerMaxHp, 1_000_000f);
            victim.NavMeshAgent.Enabled = false; // they would make room for each other
            // The starting place is kept as well, because a blow may push a victim away before the
            // distance is taken.
            places.Add(victim, victim.Transform.Position = place);
        }
        // Recording starts before the burst is set off, since some of the actions hurt at once.
        var hits = battle.Record<ActorEventBeHit>();
        setOff(battle);

        Effect? burst = null;
        // Hits are thrown away as long as the effect isn't there. What remains belongs to the
        // moment when it appears, without the impact of a projectile or a shot that came earlier.
        battle.RunUntil(() =>
        {
            burst = battle.System.EffectService.SpawnedEffects.GetValueOrDefault(name)?.FirstOrDefault();
            if (burst != null)
                return true;
            hits.Clear();
            return false;
        });
        var struck = places.Keys.Where(victim => hits.Exists(hit => hit.ActorId == victim.Id));
        // A victim is hit as soon as its edge is reached, so its own radius is taken off the
        // distance. One that stands 2.5 away with a radius of 0.4 proves harm up to 2.1. The
        // farthest one counts, and without hits the result is 0.
        var harm = struck.Select(victim => places[victim].GroundDistance(burst!.Transform.Position) - victim.SizeRadius).DefaultIfEmpty().Max();

        // The views are collected once, before the steps, so they can still be read if the effect
        // leaves the list of spawned effects meanwhile.
        var (views, wave) = (new List<ParticleView>(), 0f);
        burst!.Object.CollectInChildren(views);
        // A wave changes its size as it runs, so the largest of twenty frames is taken. Size is a
        // diameter and is halved to compare with harm; particles of other emitters, such as smoke
        // or sparks, don't count.
        for (var frame = 0; frame < 20; frame++)
        {
            battle.Step();
            foreach (var view in views)
            {
                foreach (var particle in view.Particles)
                    wave = particle.Emitter.IsWave ? MathF.Max(wave, particle.Size / 2f) : wave;
            }
        }
        return (harm, wave);
    }

    /// <summary>
    /// Copied into a new list, so a caller may kill or change units while going through it.
    /// </summary>
    private static List<Unit> Victims(TestBattle battle) =>
        [.. battle.System.ActionActorContainer.GetAll<Unit>().Where(static unit => unit.Info.Team == InGameModeBase.EnemyTeam)];

    private static BaseAoeTickDamageInfo Shell(float radius) => new() { Radius = radius, Damage = 1f, CastFilter = Enemies };

    private static CoverDrop Drop(TestBattle battle) => (CoverDrop)battle.Mode.Spawn(1002, Skirmish.SquadTeam, Vector3.Zero);

    /// <summary>
    /// The projectile flies from the edge of the field to the middle, where the victims stand
    /// closest. Layer and damage are set on a copy of the basic info, and setRadius has to fill in
    /// the rest before the projectile is spawned.
    /// </summary>
    private static void Shoot<T>(TestBattle battle, string name, Action<T> setRadius) where T : ProjectileInfo, new()
    {
        var shooter = battle.Spawn(4001, Skirmish.SquadTeam, x: -7f);
        var info = ProjectileFactory.GetBaseProjectileInfo<T>(shooter, new Target(Vector3.Zero)) with { Layer = Layer.All, Damage = 1f };
        setRadius(info);
        ProjectileFactory.SpawnProjectile(name, new Vector3(-5f, 0.7f, 3f), info);
    }

    /// <summary>Without his plain attack.</summary>
    private static T Recruit<T>(TestBattle battle, int id, Weapon weapon, params SquadModuleType[] modules) where T : Unit
    {
        var troop = (T)battle.Troop(id, weapons: new WeaponInfo(weapon, 0));
        // His normal attack would strike victims too, and those hits could be taken for the
        // burst's. The battle serves as the key of the lock, which is not released.
        troop.ActorSystems.SkillSystem.GetSkillStatusList(SkillType.NormalSkill)[0].LockCanUse.Lock(battle);
        foreach (var module in modules)
            troop.SquadModuleSystem!.CheatAdd(module, isReconnect: false);
        return troop;
    }

    /// <summary>
    /// Returns the troop's buffs, because one of the mutations needs a buff on its bearer to go
    /// off.
    /// </summary>
    private static BuffSystem Mutate(TestBattle battle, MutationType type, Sub branch)
    {
        var troop = battle.Spawn(4001, Skirmish.SquadTeam);
        troop.ActorSystems.MutationSystem.AddMutation(new Mutation { Type = type, SubTypes = [branch] }, isReconnect: false);
        return troop.ActorSystems.BuffSystem;
    }
}
