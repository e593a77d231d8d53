/*
 * Puts the shield and the unstoppable buff on him, starts two tasks for the modules and returns
 * Success without waiting for either. Each task leaves at once when its module has no values. They
 * differ in what ends their wait: MagneticExplosion listens for his destruction, since it has
 * locks to give back even after his death, while CoHyperMagneticShield listens for his death and
 * stops there.
 */
using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>The energy shield. What modules let follow it goes on after the skill is over.</summary>
public sealed class HeavyShielder_ShieldUp : UnitNode_Base<HeavyShielder>
{
    private const float SecondsUntilPull = 1f;

    protected override NodeStatus OnUpdate()
    {
        var (buffs, values) = (Actor.ActorSystems.BuffSystem, Skill.EffectValues);
        buffs.AddBuff(Actor.Id, BuffInfoFactory.Shield(values[0] * Actor.GetFactor(EnhancedShield)));
        buffs.AddBuff(Actor.Id, BuffInfoFactory.Unstoppable(values[1]));
        // Has to come after the shield buff: the task runs up to its first wait within this call,
        // and reads the shield's strength on the way.
        MagneticExplosion(Actor.CTSOnDestroy.Token).Forget();
        CoHyperMagneticShield(Actor.CTSOnDie.Token).Forget();
        BattleSound.Play("heavyshielde_shield_up");
        return NodeStatus.Success;
    }

    /// <summary>As strong as the shield was when it went up. While it charges he has no hand free for his sidearm.</summary>
    private async Task MagneticExplosion(CancellationToken destroyed)
    {
        // The enum's name is written out because this method bears the same name and would be
        // found first.
        if (Actor.FindValues(SquadModuleType.MagneticExplosion) is not [var seconds, var diameter, var percent, var stunSeconds, ..])
            return;

        var sidearms = Actor.ActorSystems.SkillSystem.GetSkillStatusList<AutoSkillStatus>();
        var shield = Actor.Info.ExternalStatGroup.GetAllValue(ExternalStatType.Shield);
        var fallen = Actor.CTSOnDie.Token;
        // The list is kept over the wait, so the same sidearms that are locked here are unlocked
        // below, with this node as the key.
        foreach (var sidearm in sidearms)
            sidearm.LockCanUse.Lock(this);
        Actor.Wear("effect_explosion_magneticexplosion_charge", ViewLocation.Middle);

        await Wait.Seconds(seconds, destroyed);

        // Unlocked before the check for his death, so that falling during the charge doesn't leave
        // the sidearms locked.
        foreach (var sidearm in sidearms)
            sidearm.LockCanUse.Unlock(this);
        if (fallen.IsCancellationRequested)
            return;

        System.EffectService.SpawnWithHolder(
            "effect_explosion_magneticexplosion", Actor, ViewLocation.Bottom, onSpawn: blast => blast.ReachTo(diameter / 2f));
        BattleSound.Play("heavyshielder_magneticexplosion");
        // The blast takes a share of the remembered shield: 400 at 50 percent deals 200. The
        // module gives a diameter, hence the half.
        Shock(Actor.FindEnemiesAround(diameter / 2f), shield * percent / 100f, stunSeconds);
        // Goes off only together with the explosion. It reckons from his own maximum HP and has no
        // radius, so enemies near him can be struck by both.
        if (Actor.FindValues(GreatBlackOut) is [var hpPercent, var blackOutSeconds, ..])
        {
            var everybody = ActionActorContainer.GetAllEnemies(Actor.Info.Team).Where(Actor.Enemies().IsPass).ToTargets();
            Shock(everybody, Actor.Info.MaxHp * hpPercent / 100f, blackOutSeconds);
        }
    }

    private void Shock(Target[] victims, float damage, float stunSeconds)
    {
        Actor.Attack(damage, ActorHelper.EmptyDamageFrom.Nameless, victims);
        foreach (var victim in victims)
        {
            System.EffectService.Show("effect_hit_electric", victim.MiddlePosition);
            victim.AddBuff(Actor.Id, BuffInfoFactory.Stun(stunSeconds));
        }
    }

    /// <summary>Draws the enemies onto his thorns, each on its own side.</summary>
    private async Task CoHyperMagneticShield(CancellationToken fallen)
    {
        if (Actor.FindValues(HyperMagneticShield) is not [var diameter, var force, var thornsSeconds, var thornsPercent, ..])
            return;

        Actor.Wear("effect_hypermagneticshield", ViewLocation.Bottom);
        // If he dies within this second, the wait is cancelled and neither thorns nor pull follow.
        await Wait.Seconds(SecondsUntilPull, fallen);

        BattleSound.Play("heavyshielder_hypermagneticshield_pull");
        // The thorns go on before the pull, so that they are there when the enemies arrive.
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.ThornsByMaxHp(thornsPercent, thornsSeconds));
        foreach (var enemy in Actor.FindEnemiesAround(diameter / 2f, Layer.Ground).GetAll<Unit>())
        {
            // The point where both bodies just touch, on the line between them: with radii of 0.5
            // and 0.7, an enemy 6 metres off is drawn to 1.2 metres from his centre.
            var touching = Actor.Position + ((enemy.Position - Actor.Position).Normalized() * (Actor.SizeRadius + enemy.SizeRadius));
            ActorHelper.Behaviour.KnockIn(enemy, touching, force, Actor.Id);
        }
    }
}
