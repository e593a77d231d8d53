/*
 * Adds an attack to the common barrier: while it is raised, the update casts at most once per
 * interval at the enemies around it. A count of hits in a row, rebuilt by each cast, decides who
 * is also set on fire. Damage and burning scale with the barrier's maximum HP.
 */
namespace InGame.Actor;

/// <summary>Scorches all who stand near it, once a second. Who stays catches fire.</summary>
[Template]
public class FlameBarrier : MiningMachineBarrier
{
    private const float CastInterval = 1f;

    /// <summary>By enemy: how many casts in a row have hit it.</summary>
    private Dictionary<int, int> _hitCount = [];
    private double _nextCastTime;

    protected override void Build() => BuildBody("flamebarrier", 0xFF8A2E, 0xFFE0A8);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsRaised && Time.Now >= _nextCastTime)
            Burning();
    }

    private void Burning()
    {
        _nextCastTime = Time.Now + CastInterval;
        var victims = Physics2D.FindInCircle(Position, Skill.Extent[0] + SizeRadius, this.Enemies()).ToTargets();
        // Holds only this cast's victims, so whoever was missed starts again at 1. It has to come
        // before the return below, so that a cast that finds nobody clears the old counts.
        _hitCount = victims.ToDictionary(static victim => victim.Id, victim => _hitCount.GetValueOrDefault(victim.Id) + 1);
        if (victims.Length == 0 || Skill.EffectValues is not [var damagePercent, var castsToBurn, var seconds, var burningPercent, ..])
            return;

        Attack(Info.MaxHp * damagePercent / 100f, ActorHelper.EmptyDamageFrom.Nameless, victims);
        GameSystem.EffectService.Show("effect_flamebarrier_pulse", Position);
        foreach (var victim in victims.GetAll<IActionActor>().Where(victim => _hitCount[victim.Id] >= Math.Max(castsToBurn, 2f)))
            SetOnFire(victim, Info.MaxHp * burningPercent / 100f, seconds);
    }

    /// <summary>
    /// Burns don't stack: one that is already there gets the new damage and its full time back. It
    /// is looked up by the class name, not by this barrier's id.
    /// </summary>
    private void SetOnFire(IActionActor victim, float damage, float seconds)
    {
        var buffs = victim.ActorSystems.BuffSystem;
        if (buffs.GetBuffs(nameof(FlameBarrier), GlobalNames.BuffTypeNames.Burning) is [var fire, ..])
            (fire.StatValue, fire.RemainTime) = (damage, seconds);
        else
            buffs.AddBuff(Id, BuffInfoFactory.Burning(damage, seconds, nameof(FlameBarrier)));
    }
}
