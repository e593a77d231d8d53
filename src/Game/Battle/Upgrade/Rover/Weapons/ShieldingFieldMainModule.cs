/*
 * Watches the rover's HP and goes off once when their share falls to the limit. OnUpdate first
 * marks the charge as used, then deals the blast, plays the opening of the parts and, with the
 * push upgrade, leaves an AOE_ShieldingField behind. The effect and the field share a token that
 * ends with the rover, the stage or the module.
 */
using InGame.AOE;

namespace InGame;

/// <summary>The rover's last resort: once in a battle, when its HP run low, a blast throws back everything around it.</summary>
public sealed class ShieldingFieldMainModule(RcrWeaponMainModuleInfo info) : RcrWeaponMainModule(info)
{
    /// <summary>
    /// A radius so large that the expanded blast reaches everyone, wherever the rover stands.
    /// </summary>
    private const float WholeField = 99999f;
    private const float OpenSeconds = 3f;

    private float _activeHpRatio;

    /// <summary>Saved with the battle.</summary>
    public bool CanActive
    {
        // Stored the other way round: 0 means ready and 1 means used, so a battle with nothing
        // saved yet starts with the charge ready.
        get => SaveValues.GetOrDefault(0, 0f) == 0f;
        private set => SaveValues.Set(0, value ? 0f : 1f);
    }

    protected override void OnStart(bool isReconnect)
    {
        _activeHpRatio = Skill.EffectValues[0] / 100f;
        // After a reconnect the parts stay hidden if the charge was already used.
        Actor.View.ShieldingFieldParts.Object.SetActive(CanActive);
    }

    protected override void OnUpdate()
    {
        // Reaching the limit is enough: with a value of 30, a rover of 1000 HP sets it off at 300.
        if (Actor.Info.Hp / Actor.Info.MaxHp > _activeHpRatio || !CanActive)
            return;
        // Cleared before anything else, or the next frame would set it off again while HP are
        // still low.
        CanActive = false;
        var ended = CancellationTokenSource.CreateLinkedTokenSource(Actor.CTSOnDie.Token, AreaFactory.StageToken, KillToken).Token;
        DoDamage();
        ActiveEffect(ended).Forget();
        SpawnShieldingField(ended);
    }

    private void DoDamage()
    {
        var expansion = FindValues(RcrWeaponModuleType.ShieldingFieldExpand);
        var radius = expansion == null ? Skill.Extent[0] / 2f : WholeField;
        var struck = AOE_ShieldingField.ThrowBack(Actor.Position, radius, Actor.Enemies(), Skill.EffectValues[1], Actor.Id);
        ActorHelper.Behaviour.DoDamage(Skill.Damage, Actor.Self, Actor.Info.Team, null, struck);
        if (expansion is [var stunSeconds, ..])
        {
            // Only units are stunned, though the damage above goes to all that were struck.
            foreach (var victim in struck.Where(static it => it.GetActor() is Unit))
                victim.AddBuff(Actor.Id, BuffInfoFactory.Stun(stunSeconds));
        }
        GameSystem.Instance.EffectService.Show(expansion == null ? "effect_shieldingfield" : "effect_shieldingfield_overpower",
            Actor.Position);
        BattleSound.Play("heavyshielder_magneticexplosion");
    }

    private async Task ActiveEffect(CancellationToken ended)
    {
        var parts = Actor.View.ShieldingFieldParts;
        parts.Animator.SetBool("Active", true);
        await Wait.Seconds(OpenSeconds, ended).Quietly();
        // The parts may have been destroyed during the wait, so they are checked before they are
        // touched again.
        if (!parts.IsAlive())
            return;
        parts.Animator.SetBool("Active", false);
        parts.SetDestroy();
    }

    /// <summary>Without the upgrade that pushes, the blast is all.</summary>
    private void SpawnShieldingField(CancellationToken ended)
    {
        // The field throws back once more when it starts, on top of the blast. Without the damage
        // upgrade its second list is null, and it pushes without hurting.
        if (FindValues(RcrWeaponModuleType.ShieldingFieldPush) is not { } push)
            return;
        AreaFactory.Spawn("aoe_shieldingfield_antigravityfield", Actor.Position, new AoeShieldingField
        {
            Interval = 1f,
            CastFilter = Actor.Enemies(),
            CancellationToken = ended,
            OwnerId = Actor.Id,
            ShieldingFieldPushEffectValues = push,
            ShieldingFieldContinuousDamageEffectValues = FindValues(RcrWeaponModuleType.ShieldingFieldContinuousDamage),
        });
    }
}
