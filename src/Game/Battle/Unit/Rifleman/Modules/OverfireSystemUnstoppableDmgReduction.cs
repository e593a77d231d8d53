/*
 * Keeps two buffs on the actor for the length of an action skill. The start event adds them
 * through Protect, which notes them in _buffs; the end event or OnKill takes them off through
 * EndProtection. Their duration is float.MaxValue, so in practice only that removal ends them.
 */
namespace InGame;

/// <summary>Nothing stops him during his action skill, and hits hurt less.</summary>
[ModuleFor(WeaponModuleType.OverfireSystemUnstoppableDmgReduction)]
public sealed class OverfireSystemUnstoppableDmgReduction(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    private const float Endless = float.MaxValue;

    private readonly List<Buff> _buffs = [];

    private float DmgReduction => EffectValues[0];

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventStartSkill { SkillType: SkillType.ActionSkill })
        {
            Protect(BuffInfoFactory.Unstoppable(Endless));
            Protect(BuffInfoFactory.DMGReduction(DmgReduction, Endless));
        }
        else if (param is ActorEventEndSkill { SkillType: SkillType.ActionSkill })
        {
            EndProtection();
        }
    }

    protected override void OnKill() => EndProtection();

    private void Protect(BuffInfo info)
    {
        // A null result means there is no buff to take off later.
        if (Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, info) is { } buff)
            _buffs.Add(buff);
    }

    private void EndProtection()
    {
        foreach (var buff in _buffs)
            Actor.ActorSystems.BuffSystem.RemoveBuff(buff);
        // Emptied so that OnKill after a finished skill doesn't remove the same buffs again.
        _buffs.Clear();
    }
}
