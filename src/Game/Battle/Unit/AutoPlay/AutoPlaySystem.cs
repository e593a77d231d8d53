/*
 * Keeps one auto controller for the action skill among a unit's weapons and updates it every
 * frame. Initialize subscribes to the frame stream and to actor events, and Release undoes both.
 * The controller isn't made in Initialize but when a weapon change of this unit is reported, and
 * it is replaced at each further one.
 */
namespace InGame.Actor.System;

/// <summary>Fires the action skill of a troop's weapon by itself, as the player would. Only in the rift.</summary>
public class AutoPlaySystem : GameSystemClass
{
    private IDisposable? _disposable;
    private Unit? _actor;

    /// <summary>None for weapons that have no such skill.</summary>
    public ActionSkillAutoController? ActionSkillAutoController { get; private set; }

    /// <summary>
    /// Throws before Initialize, so nothing here may be used until then.
    /// </summary>
    public Unit Actor => _actor ?? throw new InvalidOperationException("The unit has not begun its life");

    public void Initialize(Unit actor)
    {
        _actor = actor;
        _disposable = FrameLoop.Current.Streams.EveryFrame.Subscribe(Update);
        GameSystem.ActorEvent.AddListener(OnEvent);
    }

    public void Release()
    {
        // May be called without a subscription, as the field is null then and after the first
        // call.
        _disposable?.Dispose();
        _disposable = null;
        GameSystem.ActorEvent.RemoveListener(OnEvent);
    }

    public void Update()
    {
        // Does nothing for a dead unit or one without a controller, though the subscription goes
        // on.
        if (!Actor.IsDie)
            ActionSkillAutoController?.OnUpdate();
    }

    public ActionSkillAutoController? GetActionSkillAutoController(WeaponSystem.EquippedWeapon weapon)
    {
        // Also catches a skill the unit doesn't have, because null is no ActionSkillStatus.
        if (Actor.ActorSystems.SkillSystem.GetSkillStatusById(weapon.SkillId) is not ActionSkillStatus skill)
            return null;
        // A new weapon with an action skill needs a line here, or it will never fire by itself.
        return weapon.Id switch
        {
            Weapon.OverloadFireSystem => new OverfireSystemAutoController(Actor, skill),
            Weapon.GravityShell => new GravityShellAutoController(Actor, skill),
            Weapon.PortableEnergyShield => new PortableEnergyShieldAutoContorller(Actor, skill),
            Weapon.FlyingExplosiveArmor => new FlyingExplosiveArmorAutoController(Actor, skill),
            Weapon.BombDroneHive => new BombDroneHiveAutoController(Actor, skill),
            Weapon.NanoDroneHive => new NanoDroneHiveAutoController(Actor, skill),
            Weapon.HighDensityBullet => new HighDensityBulletAutoController(Actor, skill),
            Weapon.ParasiticBurstShot => new ParasiticBurstShotAutoController(Actor, skill),
            _ => null,
        };
    }

    private void OnEvent(ActorEventParam param, object[] args)
    {
        // Events of every actor arrive here. Only this unit's weapon changes count, and only while
        // the container still knows it.
        if (param is not ActorEventChangeWeapon || param.ActorId != Actor.Id || GameSystem.ActionActorContainer.Get<Unit>(Actor.Id) == null)
            return;
        // Cleared first, so that a change to weapons without an action skill leaves no old
        // controller firing.
        ActionSkillAutoController = null;
        foreach (var weapon in Actor.WeaponSystem.EquippedWeapons)
        {
            if (Table.UnitSkills.ItemMap[weapon.SkillId].SkillType != SkillType.ActionSkill)
                continue;
            // The first weapon with an action skill decides, even if it gets no controller; later
            // ones aren't looked at. The new controller starts without the pause of the old one.
            ActionSkillAutoController = GetActionSkillAutoController(weapon);
            return;
        }
    }
}
