/*
 * Spawns the puddle where he stands and announces the same circle as a danger zone. Both take
 * radius and duration from one info, so the marking fits what hurts.
 */
using InGame.AOE;

namespace Quarnel;

/// <summary>Leaves a puddle that hurts once a second.</summary>
public sealed class Martyr_SpawnAOE : UnitNode_Base<Martyr>
{
    protected override void OnStart()
    {
        base.OnStart();
        // Carries his id, not himself, and the stage's token, so it isn't tied to his own tokens.
        // The extent is a diameter: 3 gives a radius of 1.5.
        var puddle = new BaseAoeTickDamageInfo
        {
            CancellationToken = AreaFactory.StageToken,
            Damage = Skill.Damage,
            AttackerId = Actor.Id,
            DamageFrom = new ActorHelper.SkillDamageFrom(Skill.Data.Id),
            Duration = Skill.EffectValues[0],
            Radius = Skill.Extent[0] / 2f,
            Interval = 1f,
            CastFilter = Actor.Enemies(Skill.Data.TargetLayers),
        };
        AreaFactory.Spawn("aoe_martyr_remnantofsacrifice", Actor.Position, puddle);
        DangerZone.Announce(new Physics2D.CircleShape(Actor.Position.XZO(), puddle.Radius), 0f, puddle.Duration);
    }
}
