/*
 * Drives the rover through its life on the field: set-up at spawn, damage effects, collisions and
 * death. The weapon system in its systems bundle does the shooting, and the rover only passes
 * launches on to it. Each update first turns zero health into death and then refreshes the damage
 * effects from the share of health left. Contacts throw things aside only while the knock-back
 * switch is on, and turning it on also covers what already touches the rover.
 */
using InGame.RCR;
using Quarnel.Engine.Space;

namespace InGame.Actor;

/// <summary>The armed rover. No buff and no ordinary heal reaches it, and its wreck stays on the field.</summary>
public partial class Rcr : ActionActor<RcrInfo, RcrSystems>
{
    public const int RcrDataId = ActorDataId.Rcr;
    public const string DefaultSkillId = "kinetic_cannon";

    private const float LowHpShare = 0.5f;
    private const float UnitKnockBackForce = 3f;
    private const float ItemKnockBackForce = 6f;

    private bool _startCollisionKnockBack;

    public new RCRView View => (RCRView)view;

    /// <summary>None without the cannon.</summary>
    public ISkillStatus? MainSkill { get; private set; }

    public bool IsRunningTacticalWeapon => ActorSystems.RcrWeaponSystem.IsRunningTacticalWeapon;

    /// <summary>While it drives, it throws aside whatever it touches.</summary>
    public bool StartCollisionKnockBack
    {
        get => _startCollisionKnockBack;
        set
        {
            // Setting the same value again does nothing, so those in touch are not thrown twice.
            if (_startCollisionKnockBack == value)
                return;
            // Must be stored before the loop, since KnockBack reads it and returns at once while
            // it is false. The loop is needed because OnContactEnter reports only new contacts; it
            // runs over a copy, so a push that changes TriggerMap cannot break it.
            _startCollisionKnockBack = value;
            foreach (var touching in TriggerMap.Values.ToArray())
                KnockBack(touching.GameObject);
        }
    }

    public void LaunchTacticalWeapon(object? arg) => ActorSystems.RcrWeaponSystem.LaunchTacticalWeapon(arg);

    public override void Heal(float healAmount, int? healerId = null) { }

    public override void HealRatio(float healRatio, int? healerId = null) { }

    /// <summary>The only way to repair it.</summary>
    public void RCRHealRatio(float healRatio) => base.Heal(Info.MaxHp * healRatio);

    public override void Kill() => ForceKill();

    public override void ForceKill()
    {
        // OnUpdate calls this on every update while health is zero, so without this check the
        // explosion would sound again and again.
        if (IsDie)
            return;
        DieInPlace();
        SoundPlayerManger.Instance.PlayOneShotSFX("rcr_explosion");
    }

    public void KnockBack(GameObject other)
    {
        if (!StartCollisionKnockBack)
            return;
        // An object tagged as an actor but without a Unit falls to the other branch, where
        // anything that is no field item is left alone.
        if (other.Tag == "Actor" && other.Get<Unit>() is { } unit)
        {
            ActorHelper.Behaviour.KnockBack(unit, Position, UnitKnockBackForce, Id);
            BattleSound.Play("rcr_knockback");
        }
        else
        {
            other.Get<FieldItem.FieldItem>()?.Rigidbody.AddForce(Position, ItemKnockBackForce);
        }
    }

    public override void OnContactEnter(Contact contact)
    {
        base.OnContactEnter(contact);
        KnockBack(contact.OtherObject);
    }

    protected override RcrInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new(this, tableData, level, gradeType, teamNumber);

    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        _startCollisionKnockBack = false;
        MainSkill = ActorSystems.SkillSystem.GetSkillStatusByKey(DefaultSkillId);
        ActorSystems.BuffSystem.IsLock = true;
        return Task.CompletedTask;
    }

    protected override void OnUpdate()
    {
        if (Info.Hp <= 0f)
            ForceKill();
        SetHpEffect();
    }

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.BeforeStartStage)
            RestartSmoke();
    }

    private void SetHpEffect()
    {
        var share = Info.Hp / Info.MaxHp;
        // Read before the effect is switched, as its active state is the only memory of having
        // been low. With 1000 MaxHp, a fall from 600 to 500 gives 0.5 and warns once; 400 stays
        // silent. Repair above 500 switches the effect off, so the next fall warns again.
        var wasLow = _goEffectLowHp.ActiveSelf;
        _goEffectLowHp.SetActive(share <= LowHpShare);
        _goEffectDefeat.SetActive(share <= 0f);
        if (wasLow || share > LowHpShare)
            return;
        BattleSound.Play("warning");
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.RCRLowHp);
    }
}

public class RcrInfo(IActionActor actor, Table.Actors tableData, int level, GradeType grade, int team)
    : ActionActorInfo(actor, tableData, level, grade, team);

public class RcrSystems : ActorSystems<Rcr>
{
    public RcrWeaponSystem RcrWeaponSystem { get; } = new();

    public override void Initialize(Rcr actor, ActorSpawnInfo info)
    {
        base.Initialize(actor, info);
        RcrWeaponSystem.Initialize(actor, info.RcrWeapons ?? [], info.TacticalWeapon, info.IsReconnect);
    }

    /// <summary>The weapons first: after the bundle's release their modules would be killed a second time.</summary>
    public override void Release()
    {
        RcrWeaponSystem.Release();
        base.Release();
    }
}
