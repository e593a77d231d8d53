/*
 * Runs a zone that catches, pulls and hurts enemies. OnAction refreshes _castedActors at each
 * interval, and OnUpdate works on that list in between: it pulls at every frame and hurts by the
 * clock in _nextATKTime. LetGo empties the list and resets the stats the zone has put on its
 * victims and its owner; it runs before each new catch and at the end. The upgrade methods hook
 * into the start, the pull, the update and the end.
 */
namespace InGame.AOE;

/// <summary>Catches the enemies in its circle once a second, hurts them as often, and draws them to its middle all the time.</summary>
public sealed partial class AOE_GravityGrenade : AOE_CastTargets<AOE_GravityGrenade.AOEInfo>
{
    private const float SecondsPerHit = 1f;

    private Target[] _castedActors = [];
    private double _nextATKTime;

    /// <summary>None when he has left the battle: a zone that opens then has no upgrades.</summary>
    private IActionActor? Owner => GameSystem.ActionActorContainer.Get(_info.OwnerId);

    [Template("aoe_gravitygrenade")]
    private static void Build(GameObject area) => area.Add(new AOE_GravityGrenade { Look = "effect_area_gravitygrenade" });

    protected override void OnBeforeInit(ref AOEInfo info)
    {
        var owner = GameSystem.ActionActorContainer.Get(info.OwnerId);
        (_nextATKTime, _castedActors) = (0, []);
        // The upgrades get the duration before it is lengthened below. With 6 seconds and 3
        // particles the interval stays 2, so 2 extra seconds leave room for another particle.
        ReadUpgrades(owner, info.Duration);
        info = info with { Duration = info.Duration + owner.GetValue(WeaponModuleType.GravityShellDurationUp) };
    }

    protected override void OnStartAction()
    {
        Compress();
        PlayLoop("rifleman_gravitygrenade");
    }

    protected override void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets)
    {
        // Counts those of the last catch who have died since, so it must come before LetGo empties
        // the list. Two dead at 0.5 seconds each add 1 second.
        if (_secondsPerKill > 0f)
            AddTime(_secondsPerKill * _castedActors.Count(static caught => caught.IsDie));
        LetGo();
        _castedActors = targets.ToTargets();
        // Set anew after LetGo has reset it, so it follows the present catch: 5 for each of 3
        // enemies gives 15.
        if (hasTarget && _attackSpeedPerEnemy != 0f && Owner is { } owner)
            StatsOn(owner).SetValue(ExternalStatType.PerATKSpeed, _attackSpeedPerEnemy * targets.Count);
    }

    protected override void OnUpdate()
    {
        foreach (var caught in _castedActors)
        {
            if (caught.GetActor() is Unit unit)
                Pull(unit);
        }
        HurtWhenDue();
        ReleaseParticleWhenDue();
        WarnOfCollapseWhenDue();
    }

    protected override void OnEnd(bool isKill)
    {
        // Stats are taken back before the collapse, so its damage doesn't meet the shackle's extra
        // damage taken.
        LetGo();
        if (!isKill)
            Collapse();
    }

    /// <summary>
    /// One container for each actor, named after this class, so a reset leaves stats from other
    /// sources alone.
    /// </summary>
    private static StatContainer<ExternalStatType> StatsOn(IActionActor actor) =>
        actor.Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(AOE_GravityGrenade));

    private void Pull(Unit unit)
    {
        // The frame time turns a force per second into this frame's share: 3 a second with a
        // factor of 1 moves by 0.05 in a frame of 1/60 second.
        ActorHelper.Behaviour.Pull(unit, Position, _info.GravityForce * _pullFactor * Time.Delta);
        Shackle(unit);
    }

    private void HurtWhenDue()
    {
        if (Time.Now <= _nextATKTime)
            return;
        // The second is spent even when nobody is caught. Enemies caught just afterwards wait for
        // the next one.
        _nextATKTime = Time.Now + SecondsPerHit;
        if (_castedActors.Length == 0)
            return;
        foreach (var caught in _castedActors)
            Hurt(caught, _info.Damage, _info.CalcStats);
        BattleSound.Play("rifleman_gravitygrenade_hit");
    }

    /// <summary>
    /// Shared by the steady damage, which passes the stats from the cast, and the collapse, which
    /// passes none.
    /// </summary>
    private void Hurt(Target victim, float damage, StatContainer<ActorStatType>? stats) => ActorHelper.Behaviour.DoDamage(
        damage, new Target(_info.OwnerId), _info.CastFilter.MyTeam, ActorHelper.EmptyDamageFrom.Nameless, stats, null, victim);

    private void LetGo()
    {
        foreach (var actor in _castedActors.GetAll<IActionActor>())
            StatsOn(actor).Reset();
        // The owner's attack speed goes too, so a catch of nobody leaves him without the bonus.
        if (Owner is { } owner)
            StatsOn(owner).Reset();
        _castedActors = [];
    }

    /// <summary>
    /// Interval is fixed at 1, which sets how often the catch is renewed. Damage isn't among the
    /// constructor's arguments and has to be set by whoever creates the info.
    /// </summary>
    public record AOEInfo : BaseAOECastInfo
    {
        public AOEInfo(
            int ownerId,
            StatContainer<ActorStatType> calcStats,
            Physics2D.CastFilter filter,
            float radius,
            float gravityForce,
            float duration,
            CancellationToken ended)
        {
            (OwnerId, CalcStats, CastFilter, Radius, GravityForce) = (ownerId, calcStats, filter, radius, gravityForce);
            (Duration, Interval, CancellationToken) = (duration, 1f, ended);
        }

        public int OwnerId { get; set; }

        /// <summary>Units a second.</summary>
        public float GravityForce { get; set; }

        /// <summary>For each victim and second.</summary>
        public float Damage { get; set; }

        public StatContainer<ActorStatType> CalcStats { get; set; }
    }
}
