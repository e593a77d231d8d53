/*
 * A breakable wall that can strike where it lands, mend itself while left alone, and explode when
 * it dies. Each ability has its own switch in CoverDropInfo. Both explosions go through Strike,
 * which finds the targets in a circle, damages them and returns them. Mending depends on two
 * clocks that OnUpdate checks together and a hit partly resets.
 */
namespace InGame.Actor;

/// <summary>What a cover can do. The weapon that drops it fills this in.</summary>
public class CoverDropInfo(IActionActor actor, Table.Actors tableData, int level, GradeType grade, int team)
    : ActionActorInfo(actor, tableData, level, grade, team)
{
    public bool UseDieExplosion { get; set; }

    public float ExplosionDamage { get; set; }

    public float ExplosionRangeRadius { get; set; }

    public float KnockBackForce { get; set; }

    public bool UseDropExplosion { get; set; }

    public float DropDamage { get; set; }

    public float DropRangeRadius { get; set; }

    /// <summary>Of those whom its explosion hits.</summary>
    public float StunDuration { get; set; }

    public bool UseRecovery { get; set; }

    /// <summary>HP a second.</summary>
    public float RecoveryAmount { get; set; }

    public float NoHitTimeForRecover { get; set; }
}

/// <summary>A wall from the sky that enemies must break first.</summary>
[Template("DropCover")]
public class CoverDrop : FieldObject
{
    private const float SecondsPerRecovery = 1f;

    /// <summary>
    /// A moment on the game clock, whereas _noHitTime is a length that grows by each frame's delta.
    /// </summary>
    private double _nextRecoveryTime;
    private float _noHitTime;

    public CoverDropInfo CoverDropInfo => (CoverDropInfo)Info;

    /// <summary>Hits those on whom it lands.</summary>
    public void DropExplosion()
    {
        if (!CoverDropInfo.UseDropExplosion)
            return;
        Strike(Around(CoverDropInfo.DropRangeRadius), CoverDropInfo.DropDamage);
        GameSystem.EffectService.Show("effect_dropcover_impact", Position)?.ReachTo(CoverDropInfo.DropRangeRadius);
    }

    public void Recovery()
    {
        // Heal does nothing on a field object, so mending has to take this way.
        FieldObjectHeal(CoverDropInfo.RecoveryAmount);
        _nextRecoveryTime = Time.Now + SecondsPerRecovery;
    }

    protected override void Build() => BuildBody("dropcover", ModelLight.Squad);

    protected override ActionActorInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new CoverDropInfo(this, tableData, level, gradeType, teamNumber);

    /// <summary>
    /// Clears what an earlier life left in both clocks. Since _noHitTime starts at 0, a new cover
    /// also has to wait out NoHitTimeForRecover before it first mends.
    /// </summary>
    protected override Task OnBeforeInitialize(ActorSpawnInfo spawnInfo)
    {
        (_nextRecoveryTime, _noHitTime) = (0, 0f);
        return Task.CompletedTask;
    }

    protected override void OnUpdate()
    {
        if (!CoverDropInfo.UseRecovery)
            return;
        _noHitTime += Time.Delta;
        // With a wait of 3 seconds, the first recovery comes 3 seconds after the last hit and the
        // next ones a second apart, until another hit starts the wait again.
        if (Time.Now >= _nextRecoveryTime && _noHitTime >= CoverDropInfo.NoHitTimeForRecover)
            Recovery();
    }

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventBeHit)
            _noHitTime = 0f;
    }

    protected override void OnDie()
    {
        // The explosion takes the place of the ordinary death effect; the two are not shown
        // together.
        if (CoverDropInfo.UseDieExplosion)
            Explode();
        else
            base.OnDie();
    }

    private void Explode()
    {
        var info = CoverDropInfo;
        var area = Around(info.ExplosionRangeRadius);
        // The targets are gathered once, so knockback and stun go to those who took the damage.
        // Only units are pushed, while whatever is an action actor is stunned.
        var struck = Strike(area, info.ExplosionDamage);
        var blast = new KnockBackInfo(area, Position, info.KnockBackForce);
        ActorHelper.Behaviour.KnockBack(blast, Id, sendEvent: true, [.. struck.GetAll<Unit>()]);
        GameSystem.EffectService.Show("effect_explosion_dropcover", Position)?.ReachTo(area.Radius);
        foreach (var victim in struck.GetAll<IActionActor>())
            victim.ActorSystems.BuffSystem.AddBuff(Id, BuffInfoFactory.Stun(info.StunDuration), 0);
    }

    private Physics2D.CircleShape Around(float radius) => new(Position.XZO(), radius);

    private Target[] Strike(Physics2D.CircleShape area, float damage)
    {
        var query = new Physics2D.CastParamBuilder<Physics2D.CircleShape>(area).SetMyTeam(Info.Team).SetTargetLayer(Layer.Ground);
        Target[] struck = [.. Physics2D.Cast(query.Build()).HitIds!.Select(static id => new Target(id))];
        ActorHelper.Behaviour.DoDamage(damage, Self, Info.Team, ActorHelper.EmptyDamageFrom.Nameless, struck);
        return struck;
    }
}
