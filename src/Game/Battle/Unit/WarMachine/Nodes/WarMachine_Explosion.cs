/*
 * Strikes as soon as the node starts, in the circle that the tree laid before the wind-up. Blast,
 * scorch and sound follow even if nobody was caught.
 */
namespace Quarnel;

/// <summary>Hurts, throws back and may set fire to all in a circle, friend and foe.</summary>
public sealed class WarMachine_Explosion : UnitNode_Base<WarMachine>
{
    public required SharedCircleShape Circle { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        var circle = Circle.Value;
        var victims = Physics2D.FindTargets(circle, Actor.Enemies(Skill.Data.TargetLayers).SetFindAllTeam());
        if (victims.Length > 0)
            Blast(circle, victims);
        System.EffectService.SpawnWithHolder("effect_explosion_warmachine_selfbomb_body", Actor, ViewLocation.Middle,
            onSpawn: blast => blast.ReachTo(circle.Radius));
        System.EffectService.SpawnWithHolder("effect_warmachine_selfbomb_trace", Actor, ViewLocation.Bottom);
        BattleSound.Play("warmachine_explosion");
    }

    private void Blast(Physics2D.CircleShape circle, Target[] victims)
    {
        var values = Skill.EffectValues;
        Actor.Attack(SkillId.Value!, victims);
        var blast = new KnockBackInfo(circle, Actor.Position, values[0]);
        ActorHelper.Behaviour.KnockBack(blast, Actor.Id, sendEvent: true, [.. victims.GetAll<Unit>()]);
        // The last table value is a percentage of the skill's damage: 40 with a damage of 200
        // makes a burn of 80. One buff info serves all victims.
        var burning = BuffInfoFactory.Burning(values[3] / 100f * Skill.Damage, values[2]);
        foreach (var victim in victims)
        {
            // Rolled for each victim, so one blast may set some alight and spare others.
            if (Utility.IsPassProbability(values[1]))
                victim.AddBuff(Actor.Id, burning);
        }
    }
}
