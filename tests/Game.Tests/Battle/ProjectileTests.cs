/*
 * Shoots each kind of projectile from one muzzle and compares whom it strikes, in the order in
 * which the hit events arrive. Info builds the common data from the shooter, each test adds the
 * values of its kind with a with-expression, and Shoot spawns the projectile by name. A test must
 * run the battle until its projectiles are over, because Dispose fails if one is still in the
 * object tree.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public sealed class ProjectileTests : IDisposable
{
    private const float Damage = 4f;

    private static readonly Vector3 Muzzle = new(-5f, 0.7f, 0f);

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly List<ActorEventBeHit> _hits;
    private readonly Unit _shooter;

    public ProjectileTests()
    {
        _hits = _battle.Record<ActorEventBeHit>();
        _shooter = _battle.Spawn(5001, Skirmish.SquadTeam, Muzzle.X);
    }

    /// <summary>
    /// The query is lazy and reads the recorded list anew each time, so it shows the hits up to
    /// that moment.
    /// </summary>
    private IEnumerable<int> Struck => _hits.Select(static hit => hit.ActorId);

    public void Dispose()
    {
        // Whatever a test has shot is back in the pool by now.
        Assert.Empty(ObjectTree.Current.FindAll<IProjectile>());
        _battle.Dispose();
    }

    [Fact]
    public void APlainShotPassesFriendsAndEndsInTheFirstEnemyEvenWithoutItsShooter()
    {
        // The friend stands between the muzzle at x -5 and the first enemy at 0, and the aim lies
        // behind that enemy, at 3.
        _battle.Spawn(5001, Skirmish.SquadTeam, x: -3f);
        var (first, aimedAt) = (Enemy(0f), Enemy(3f));
        Shoot("projectile_shot_enemy", Info<ProjectileInfo>(new Target(aimedAt.MiddlePosition)));
        _shooter.Destroy();
        _battle.Run(2f);

        Assert.Equal([first.Id], Struck);
    }

    [Theory]
    [InlineData(0.1f, 1)] // point-blank
    [InlineData(6f, 1)]
    [InlineData(6f, 0, 2f)] // he has walked away
    public void SpitHitsWhoeverStillStandsWhereItWasAimed(float distance, int hits, float stepAside = 0f)
    {
        var victim = Enemy(Muzzle.X + distance);
        Shoot("projectile_spit", Info<ProjectileInfo>(new Target(victim.MiddlePosition)));
        // The spit was aimed at a point, not at the actor, so a step of 2 to the side after the
        // shot makes it miss.
        victim.Transform.Position += new Vector3(0f, 0f, stepAside);
        _battle.Run(2f);

        Assert.Equal(hits, _hits.Count);
    }

    [Fact]
    public void AShotToTheLeftPointsToTheLeft()
    {
        // On the ground this direction is 135 degrees, well inside the range asked for below.
        var shot = Shoot("projectile_shot_enemy", Info<ProjectileInfo>(new Target(Muzzle + new Vector3(-3f, 0f, 3f))));
        _battle.Run(0.1f);

        Assert.InRange(Engine.World.ScreenPlane.AngleOf(shot.ViewRoot), 100f, 170f);
        _battle.Run(1f);
    }

    [Theory]
    [InlineData(0, new[] { 0 })]
    [InlineData(2, new[] { 0, 2, 1 })] // always the farthest in reach
    [InlineData(9, new[] { 0, 2, 1 })] // never one twice, nor one out of reach
    public void LightningJumps(int jumps, int[] order)
    {
        // With a radius of 2.5 the lightning goes from x 0 to 2.2, the farthest in reach, then
        // back to 1. The enemy at 7 is 4.8 away from 2.2, so the chain ends there even with nine
        // jumps allowed.
        Unit[] enemies = [Enemy(0f), Enemy(1f), Enemy(2.2f), Enemy(7f)];
        var info = Info<ChainLightning.ProjectileInfo>(enemies[0].Self) with { MaxChainCount = jumps, SearchRadius = 2.5f };
        Shoot("projectile_chainlightning", info);
        _battle.Run(3f);

        Assert.Equal(order.Select(index => enemies[index].Id), Struck);
        // The jumps must not change the target in the caller's info.
        Assert.Same(enemies[0].Self, info.Target);
    }

    [Fact]
    public void ASmartBulletTurnsAroundAndALandingCostsNoJump()
    {
        Unit[] enemies = [Enemy(0f), Enemy(0f, 0.9f), Enemy(-1f, -1f)];
        // All enemies stand short of the aimed point at x 2, so the bullet has to turn back. With
        // one jump it must strike two of them, which it could not if landing used the jump up.
        // Which two is left open.
        var info = Info<SmartBullet.ProjectileInfo>(new Target(new Vector3(2f, 0.6f, 0f)));
        Shoot("projectile_smartbullet", info with { IsPositionTarget = true, MaxChainCount = 1, SearchRadius = 5f });
        _battle.Run(3f);

        Assert.Equal(2, Struck.Distinct().Count());
        Assert.Subset(enemies.Select(static enemy => enemy.Id).ToHashSet(), Struck.ToHashSet());
    }

    [Fact]
    public void ARicochetGoesBackAndForthBetweenTwo()
    {
        var (marked, other) = (Enemy(Muzzle.X + 1f), Enemy(Muzzle.X + 2f));
        var info = Info<FangTrackerSplitRicochetBullet.ProjectileInfo>(null);
        // The excepted enemy is not struck first, though it is the nearer one. Three jumps after
        // the first hit make four, and here the same enemy may be struck again.
        Shoot("projectile_splitricochetbullet", info with { MaxChainCount = 3, SearchRadius = 3f, ExceptTargetId = marked.Id });
        _battle.Run(3f);

        Assert.Equal([other.Id, marked.Id, other.Id, marked.Id], Struck);
    }

    [Fact]
    public void EachSplitOfAGrenadeIsWeakerAndNeedsNoThrower()
    {
        Enemy(0f);
        var info = Info<RiflemanGrenade.ProjectileInfo>(new Target(Vector3.Zero)) with { Radius = 2f, SplitDistance = 0.2f };
        // Lowered by 25 a split, the chance stays above 100, so luck plays no part. The damage
        // falls by 25 points of the first blow each time: 0.75, then 0.5, not 0.5625.
        Shoot("projectile_grenade", info with { MaxSplitCount = 2, SplitChance = 200f, DecreaseSplitChanceAndDamagePer = 25f });
        _shooter.Destroy();
        _battle.Run(4f);

        Assert.Equal([1f, 0.75f, 0.5f], _hits.Select(hit => MathF.Round(hit.Info.Damage / _hits[0].Info.Damage, 2)));
    }

    [Fact]
    public void AClusterGrenadeThrowsItsChildrenRoundInOrder()
    {
        Unit[] around = [Enemy(1.6f), Enemy(0f, -1.6f), Enemy(-1.6f), Enemy(0f, 1.6f)];
        var info = Info<AssaultJumperGrenade.ProjectileInfo>(new Target(Vector3.Zero));
        // The enemies stand 1.6 from the middle, so the main blast of radius 0.5 strikes none of
        // them and the four hits are the children's.
        Shoot("projectile_clustergrenade", info with { Radius = 0.5f, ChildSpawnCount = 4, ChildRadius = 0.3f, ChildDamage = 1f });
        _battle.Run(3f);

        Assert.Equal(around.Select(static enemy => enemy.Id), Struck);
    }

    [Theory]
    [InlineData(Layer.Ground)]
    [InlineData(Layer.Air)]
    [InlineData(null)]
    public void AMissileWhoseEnemyDiesTakesAnotherButNothingNeutral(Layer? layerOfAnother)
    {
        // The neutral actor stands nearest to the muzzle, so a missile that took anybody would
        // strike it. Without another enemy, nobody is to be hit.
        _battle.Spawn(5001, InGameModeBase.NeutralityTeam, x: -3f);
        var first = Enemy(0f);
        var other = layerOfAnother == null ? null : Enemy(3f, 2f);
        other?.SetLayer(layerOfAnother!.Value);
        var info = Info<DogTurretMissile.DogTurretMissileProjectileInfo>(first.Self) with { ExplosionRange = 1f, Layer = Layer.Ground };
        Shoot("projectile_dogturret_missile", info);
        first.Destroy();
        _battle.Run(4f);

        Assert.Equal(other == null ? [] : [other.Id], Struck);
    }

    [Fact]
    public void APiercingBulletAndAFlyingDogHitAllOnTheirWay()
    {
        var (near, far) = (Enemy(-2f), Enemy(1f));
        var bullet = Info<DogTurretBullet.ProjectileInfo>(new Target(new Vector3(4f, 0f, 0f)));
        Shoot("projectile_dogturret_bullet", bullet with { DogTurretPenetrationEffectValues = [100f] });
        // The bullet finishes before the dog starts, so the hits of the two cannot mix. The dog is
        // aimed at the far enemy and strikes the near one in passing.
        _battle.Run(1f);
        Shoot("projectile_dogstorm_go", Info<DogStormProjectile.DogStormProjectileInfo>(far.Self) with { Duration = 0.4f });
        _battle.Run(1f);

        Assert.Equal([near.Id, far.Id, near.Id, far.Id], Struck);
    }

    private static IProjectile Shoot(string name, ProjectileInfo info) => ProjectileFactory.SpawnProjectile(name, Muzzle, info);

    private Unit Enemy(float x, float z = 0f) => _battle.Spawn(5001, InGameModeBase.EnemyTeam, x, z);

    /// <summary>
    /// A later with-expression of the caller wins over these values, as when the missile narrows
    /// the layer to Ground.
    /// </summary>
    private T Info<T>(Target? target) where T : ProjectileInfo, new() =>
        ProjectileFactory.GetBaseProjectileInfo<T>(_shooter, target) with { Layer = Layer.All, Damage = Damage, Stats = new() };
}
