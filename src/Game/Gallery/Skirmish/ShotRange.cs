/*
 * Fires a fixed set of projectiles and areas every six seconds between five pairs of actors whose
 * behaviour trees are switched off. The page differs from its base in the scene name alone; the
 * base makes that scene and loads it. On entering, the scene lets its base initialise the
 * Skirmish, then fills the lanes, then starts a loop that runs until the scene's destroy token is
 * cancelled. ShootAll and PlaceAll find their actors by lane index, so the lanes must be complete
 * before the first round.
 */
using InGame.AOE;
using UserData;

namespace Quarnel.Gallery;

[Template("Gallery.Shots")]
internal sealed class ShotRangePage : SkirmishPage
{
    protected override string SceneName => nameof(ShotRange);
}

/// <summary>Real projectiles and areas at their real sizes and speeds, again and again, at targets that just stand there.</summary>
[Template]
internal sealed class ShotRange : SkirmishScene
{
    private const float SecondsPerRound = 6f;

    private readonly List<(IActionActor Shooter, IActionActor Victim)> _lanes = [];

    /// <summary>
    /// With 0 the Skirmish sends nobody at the start and its OnUpdate returns early, so the field
    /// holds just the actors from Stand.
    /// </summary>
    protected override int FightersPerSide => 0;

    private static Physics2D.CastFilter Enemies => new() { MyTeam = Skirmish.SquadTeam };

    protected override async Task OnEnterScene()
    {
        await base.OnEnterScene();
        // z takes 3, 1.5, 0, -1.5 and -3, which gives lanes 0 to 4; ShootAll counts on these five.
        for (var z = 3f; z >= -3f; z -= 1.5f)
            _lanes.Add((Stand(ActorDataId.Rifleman, Skirmish.SquadTeam, -7.5f, z), Stand(ActorDataId.Drifter, InGameModeBase.EnemyTeam, -2.5f, z)));
        Repeat(DestroyToken).Forget();
    }

    private IActionActor Stand(int dataId, int team, float x, float z)
    {
        WeaponInfo[] weapons = dataId == ActorDataId.Rifleman ? [new WeaponInfo(Weapon.ShieldGenerator, 0)] : [];
        var actor = Skirmish.Spawn(dataId, team, new Vector3(x, 0f, z), 0, weapons);
        actor.ActorBt!.Enabled = false;
        // x = -5 lies midway between -7.5 and -2.5, so the two of a lane face each other. Spawn
        // has turned them to the middle of the field, hence this comes after it.
        ActorHelper.Action.LookPosition(actor, new Vector3(-5f, 0f, z));
        return actor;
    }

    private async Task Repeat(CancellationToken closed)
    {
        while (true)
        {
            await Wait.Seconds(1f, closed);
            ShootAll();
            PlaceAll(closed);
            // The second before the shots counts towards the round: 1 + 5 = 6 seconds.
            await Wait.Seconds(SecondsPerRound - 1f, closed);
        }
    }

    private void ShootAll()
    {
        Shoot(0, "projectile_grenade", new RiflemanGrenade.ProjectileInfo { Radius = 1.2f });
        Shoot(1, "projectile_smartbullet", new SmartBullet.ProjectileInfo { MaxChainCount = 3, SearchRadius = 4f });
        Shoot(2, "projectile_dogturret_missile", new DogTurretMissile.DogTurretMissileProjectileInfo());
        Shoot(3, "projectile_chainlightning", new ChainLightning.ProjectileInfo { MaxChainCount = 2, SearchRadius = 3f });
        Shoot(4, "projectile_clustergrenade", new AssaultJumperGrenade.ProjectileInfo { ChildSpawnCount = 5 });
        Shoot(1, "projectile_shot_enemy", new ProjectileInfo(), isBack: true);
        Shoot(3, "projectile_spit", new ProjectileInfo(), isBack: true);
    }

    private void Shoot(int lane, string name, ProjectileInfo info, bool isBack = false)
    {
        // A shot back swaps the two ends, so owner and team come from the victim and the shooter
        // becomes the target.
        var (from, to) = isBack ? (_lanes[lane].Victim, _lanes[lane].Shooter) : _lanes[lane];
        (info.OwnerActor, info.Team, info.Layer, info.Target) = (from.Self, from.Info.Team, Layer.All, to.Self);
        ProjectileFactory.SpawnProjectile(name, isBack ? from.MiddlePosition : from.View.GetRoot(ViewLocation.Projectile).Position, info);
    }

    private void PlaceAll(CancellationToken closed)
    {
        var owner = _lanes[0].Shooter.Id;
        var lasting = new BaseAoeTickDamageInfo { Radius = 1.5f, Duration = 4f, Interval = 1f, CastFilter = Enemies };
        Place("aoe_areashield", 1.8f, 2.2f, new AOE_AreaShield.AOEInfo(owner, Enemies.SetOnlyFindAlly(), 8f, 1.8f, closed));
        Place("aoe_gravitygrenade", 6.2f, 1.8f, new AOE_GravityGrenade.AOEInfo(owner, new(), Enemies, 2.4f, 1.6f, 4f, closed));
        Place("aoe_toxicadditives", 1.2f, -2.5f, lasting);
        Place("aoe_burningsea", 3.7f, -1.2f, new BaseAoeBurningSea { Radius = 0.75f, Duration = 4f });
        // The copy made by with leaves the shared lasting values as they are for the next area.
        Place("aoe_explosionbullet", 4.5f, -3.2f, lasting with { Radius = 1.25f, Duration = 0f, Interval = 0f });
        Place("aoe_warmachine_missile", 7.2f, -2.8f, lasting with { Radius = 1f, Duration = 0f, Interval = 0f });
        Place("aoe_mine", 0f, 0f, new MineInfo { Duration = 4f });

        // Copying with the token gives it also to infos built without one; the copy of a record
        // keeps its derived type, so the area's own settings survive.
        void Place(string name, float x, float z, BaseAOEInfo info) =>
            AreaFactory.Spawn(name, new Vector3(x, 0f, z), info with { CancellationToken = closed });
    }
}
