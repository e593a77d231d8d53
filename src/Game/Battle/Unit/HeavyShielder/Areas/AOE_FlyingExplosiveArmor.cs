/*
 * Keeps a pool of health and a ring of plates in step around a bearer. OnAfterInit puts a module
 * on him whose CalcShieldDamage takes hits out of the pool; OnUpdate drains it and then blows up
 * plates until their count fits what is left. Both sides change the same Info. The armour ends
 * when the module finds the pool empty or when the bearer is dead or gone, and OnEnd takes back
 * the module, stats, buff and cooldown lock before the last plates burst.
 */
namespace InGame.AOE;

/// <summary>
/// Plates that circle a friend and take his hits out of one pool, which also drains by itself. Each plate stands for a share
/// of the pool and blows up among the enemies when that is used; at the end all that are left do.
/// </summary>
public sealed partial class AOE_FlyingExplosiveArmor : AOE<AOE_FlyingExplosiveArmor.AOEInfo>
{
    private const string BuffId = nameof(AOE_FlyingExplosiveArmor);
    private const float OrbitGap = 0.5f;
    private const float DegreesPerSecond = 120f;
    private const float SecondsPerWhirl = 1f;

    private readonly List<AddressableHolder> _armorEfxList = [];
    private FlyingExplosiveArmorModule _module = null!;
    private double _nextTornadoTime;

    public AOEInfo Info => _info;

    private float OrbitRadius => _info.TargetTarget.SizeRadius + OrbitGap;
    private int CasterId => _info.CastTarget.Id;

    /// <summary>One more plate, and the time that it takes to drain.</summary>
    /// <param name="hp">a whole share unless given</param>
    public void AddFlyingArmor(float? hp = null)
    {
        // With a share of 100 and a drain of 40 a second, a plate brings 2.5 seconds more.
        var added = hp ?? _info.HpPerUnit;
        // With 2 left of 4, a new plate fills a gap and the ring keeps its spacing. Only a fifth
        // widens it.
        _info.ArmourCnt = Math.Max(_info.ArmourCnt, ++_info.CurrentArmourCnt);
        _info.CurrentHp += added;
        _info.Duration += added / _info.HpDecreaseAmountPerSec;
        SetEfxArmorCount(_info.CurrentArmourCnt);
    }

    [Template("aoe_flyingexplosivearmor")]
    private static void Build(GameObject area) => area.Add(new AOE_FlyingExplosiveArmor { DestroyDelay = 0f });

    protected override void OnAfterInit()
    {
        // The object may have served before, so no old plates may be left in the list.
        _armorEfxList.Clear();
        _nextTornadoTime = Time.Now + SecondsPerWhirl;
        _module = new FlyingExplosiveArmorModule(this);
        _info.TargetTarget.GetActor()?.ActorSystems.ModuleSystem.AddModule(_module, isReconnect: false);
        _info.TargetStatContainer.SetValue(ExternalStatType.BLKChance, _info.BlockChance);
        if (_info.UseCoolTimeLock)
            _info.Skill.IsLockCoolTime = true;
        if (_info.TornadoEffectValues != null)
        {
            // Has no end of its own; OnEnd removes it by its ID.
            var unstoppable = BuffInfoFactory.Unstoppable(-1f, id: BuffId) with { EndConditionType = BuffEndConditionType.None };
            _info.TargetTarget.AddBuff(CasterId, unstoppable);
        }
        SetEfxArmorCount(_info.CurrentArmourCnt);
        PlayLoop("heavyshielder_flyingexplosivearmor");
    }

    protected override void OnUpdate()
    {
        if (_info.TargetTarget.GetActor() is not { IsDie: false } bearer)
        {
            End(isKill: false);
            return;
        }

        // Moved first, because plates, whirl and blasts are placed around Position.
        Transform.Position = bearer.MiddlePosition;
        UpdateEfxArmor();
        _info.CurrentHp -= _info.HpDecreaseAmountPerSec * Time.Delta;
        WhirlWhenDue();
        _info.TargetStatContainer.SetValue(ExternalStatType.DRChance, _info.CounterChancePerPlate * _info.CurrentArmourCnt);
        // At 250 with shares of 100 three plates stay, at 200 two. One heavy hit can burst several
        // in a frame. The floor of zero matters when a hit has pushed the pool below zero: the
        // count must not follow it.
        while (_info.CurrentArmourCnt > MathF.Max(MathF.Ceiling(_info.CurrentHp / _info.HpPerUnit), 0f))
            Explosion();
    }

    protected override void OnEnd(bool isKill)
    {
        if (_info.UseCoolTimeLock)
            _info.Skill.IsLockCoolTime = false;
        // A newer armour may have taken this place already and must keep it.
        if (_info.CastActor.CurrentFlyingExplosiveArmorAOE == this)
            _info.CastActor.CurrentFlyingExplosiveArmorAOE = null;
        _info.TargetStatContainer.Reset();

        // Also from the dead: they are revived, and would be guarded by whatever this object is used for next.
        if (_info.TargetTarget.GetActor() is { ActorSystems: var bearer })
        {
            bearer.BuffSystem.RemoveAllBuff(BuffId);
            bearer.ModuleSystem.RemoveModule(_module);
        }

        // When killed, the plates vanish without a blast; the line below clears them.
        while (!isKill && _info.CurrentArmourCnt > 0)
            Explosion();
        SetEfxArmorCount(_info.CurrentArmourCnt = 0);
    }

    private void WhirlWhenDue()
    {
        if (_info.TornadoEffectValues is not [var diameter, var percent, var force, ..] || Time.Now <= _nextTornadoTime)
            return;

        _nextTornadoTime = Time.Now + SecondsPerWhirl;
        // Half the diameter, unless the bearer is bigger: a diameter of 4 gives 2, but round a
        // bearer of radius 2.5 it is his orbit, 3.
        var radius = _info.TargetTarget.SizeRadius > diameter / 2f ? OrbitRadius : diameter / 2f;
        var circle = new Physics2D.CircleShape(Position.XZO(), radius);
        var victims = Physics2D.FindTargets(circle, _info.TornadoFilter);
        ShowWhirl(radius);
        // Grows with the plates left: a blast of 300 at 20 percent with 3 plates does 180.
        foreach (var victim in victims)
            Hurt(victim, _info.ExplosionDamage * _info.CurrentArmourCnt * percent / 100f);
        ThrowBack(victims, circle, force);
    }

    private void ShowWhirl(float radius) => GameSystem.EffectService.SpawnWithHolder(
        "effect_flyingexplosivearmor_whirl", Position, onSpawn: whirl => whirl.Transform.LocalScale = new Vector3(2f * radius));

    /// <summary>The last plate blows up where it flies.</summary>
    private void Explosion()
    {
        // Lowered first: with 3 plates the one at index 2 goes, and the others keep their numbers
        // and places.
        var place = GetPlatePosition(--_info.CurrentArmourCnt);
        SetEfxArmorCount(_info.CurrentArmourCnt);
        GameSystem.EffectService.Show("effect_explosion_flyingexplosivearmor", place)?.ReachTo(_info.ExplosionRadius);
        BattleSound.Play("heavyshielder_flyingexplosivearmor_explosion");
        Log.Info($"Armor Break! Remain Armor Count: {_info.CurrentArmourCnt}");

        var circle = new Physics2D.CircleShape(place.XZO(), _info.ExplosionRadius);
        var victims = Physics2D.FindTargets(circle, _info.ExplosionFilter);
        foreach (var victim in victims)
        {
            // Burns only where a hit came back, and by the damage of that hit: 300 at 10 percent
            // burns for 30.
            if (Hurt(victim, _info.ExplosionDamage) is [var hit, ..]
                && _info.BurningCompoundEffectValues is [var chance, var seconds, var percent, ..]
                && Utility.IsPassProbability(chance))
                victim.AddBuff(CasterId, BuffInfoFactory.Burning(hit.Damage * percent / 100f, seconds));
        }

        if (_info.AvatarEffectValues is not [var overdriveSeconds, var overdrives, var force, ..])
            return;

        ThrowBack(victims, circle, force);
        // Given for each plate that bursts, whether or not it hit anybody.
        for (var i = 0; i < (int)overdrives; i++)
            _info.TargetTarget.AddBuff(CasterId, BuffInfoFactory.Overdrive(overdriveSeconds));
    }

    private IReadOnlyList<HitInfo> Hurt(Target victim, float damage) =>
        ActorHelper.Behaviour.DoDamage(damage, _info.CastTarget, _info.CasterTeam, null, victim);

    private void ThrowBack(Target[] victims, Physics2D.CircleShape blast, float force)
    {
        if (victims.Length > 0)
            ActorHelper.Behaviour.KnockBack(new(blast, blast.Origin.XOY(), force), CasterId, sendEvent: true, [.. victims.GetAll<Unit>()]);
    }

    /// <summary>
    /// Spaced by the most plates so far and not by those left, so the rest don't jump when one is
    /// lost. Out of 4, index 2 stands at 180 degrees, and the ring turns once in 3 seconds.
    /// </summary>
    private Vector3 GetPlatePosition(int index) =>
        Position + (Vector3.UnitX * OrbitRadius).TurnedOnGround((360f / _info.ArmourCnt * index) + (DegreesPerSecond * (float)Time.Now));

    private void SetEfxArmorCount(int count)
    {
        for (var i = _armorEfxList.Count; i < count; i++)
            _armorEfxList.Add(GameSystem.EffectService.SpawnWithHolder("effect_flyingexplosivearmor", GetPlatePosition(i)));
        // From the back, so that an effect's place in the list stays its plate's index.
        for (var i = _armorEfxList.Count - 1; i >= count; i--)
        {
            _armorEfxList[i].Destroy();
            _armorEfxList.RemoveAt(i);
        }
    }

    private void UpdateEfxArmor()
    {
        for (var i = 0; i < _armorEfxList.Count; i++)
        {
            // An effect that isn't there yet is passed over and gets its place in a later frame.
            if (_armorEfxList[i].TryGetResult(out var plate))
                plate.Transform.Position = GetPlatePosition(i);
        }
    }

    /// <summary>On the bearer. It comes before his shields.</summary>
    public sealed class FlyingExplosiveArmorModule(AOE_FlyingExplosiveArmor armour)
        : ActorModule<AOEInfo>(armour.Info), ICalcHitShieldModule
    {
        public int Priority => 1;
        public bool HasShield => Info.CurrentHp > 0f;

        /// <summary>
        /// Returns what the pool couldn't take: a hit of 150 on 120 leaves -30 and gives back 30, a
        /// hit of 50 gives back 0. The pool has to be above zero before the call, or an earlier
        /// excess would be counted again.
        /// </summary>
        public float CalcShieldDamage(float originDamage)
        {
            Info.CurrentHp -= originDamage;
            Log.Info($"Shielded! Remain Shield Amount: {Info.CurrentHp}");
            return MathF.Max(-Info.CurrentHp, 0f);
        }

        protected override void OnUpdate()
        {
            // The area's OnEnd then blows up the plates that are left.
            if (!HasShield)
                armour.End(isKill: false);
        }

        protected override void OnMyActorEvent(ActorEventParam param, object[] args)
        {
            // A chance of 5 for each plate makes 15 with three, and falls as they are lost.
            if (param is ActorEventBeHit hit && Utility.IsPassProbability(Info.StaggerChancePerPlate * Info.CurrentArmourCnt))
                hit.Info.Attacker.AddBuff(Info.CastTarget.Id, BuffInfoFactory.Stagger());
        }
    }
}
