using static Quarnel.SquadModuleType;

namespace Quarnel;

/// <summary>The spree: he empties the rifle into a cone, round after round at an even pace, each hitting a few of those in it.</summary>
public sealed class RifleMan_ShotAllBullets : UnitNode_Base<Rifleman>
{
    public const int ConeDegrees = 90;

    private const int MostHitsPerRound = 3;

    private readonly List<int> _hits = [];

    private Physics2D.CastParam<Physics2D.ArcShape> _castParam;
    private SpreeRounds? _rounds;
    private FirePatches? _firePatches;
    private SoundPlayerManger.LoopSFXPlayer? _sfxPlayer;
    private AddressableHolder? _effect;
    private int _maxAtkCount;
    private int _currentAtkCount;
    private float _elapsedTime;

    /// <summary>In seconds.</summary>
    public required SharedFloat Duraiton { get; init; }

    /// <summary>The tip of the cone. It lies a hair in front of him, which tells the direction.</summary>
    public required SharedVector3 CastCenter { get; init; }

    public required SharedFloat CastRadius { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        var direction = (CastCenter.Value - Actor.Position).XOZ().Normalized();
        var cone = new Physics2D.ArcShape(CastCenter.Value.XZO(), direction.XZO(), CastRadius.Value, ConeDegrees);
        _castParam = new Physics2D.CastParamBuilder<Physics2D.ArcShape>(cone, Actor.Enemies(Skill.Data.TargetLayers))
            .SetRefList(_hits)
            .SetLimitCount(MostHitsPerRound)
            .SetRandom()
            .Build();
        _rounds = new SpreeRounds(Actor, Skill, cone.Radius);
        _firePatches = new FirePatches(Actor, cone, Duraiton.Value);

        _maxAtkCount = (int)(Rifleman.RifleShotAllBulletCount * (100f + Actor.GetValue(SpreeMag)) / 100f) + EmptyMagazine();
        _currentAtkCount = 0;
        _elapsedTime = 0f;

        _sfxPlayer = SoundPlayerManger.Instance.GetLoopSFXPlayer("rifleman_overfiresystem", Actor.CTSOnDestroy.Token);
        var muzzle = Actor.View.GetEffectPosition(ViewLocation.Projectile);
        _effect = System.EffectService.SpawnWithHolder("effect_bulletspree", muzzle, EffectService.GetRotation(muzzle, muzzle + direction));
    }

    protected override NodeStatus OnUpdate()
    {
        _elapsedTime += Time.Delta;
        var isTimeUp = _elapsedTime >= Duraiton.Value;

        // By the time that has passed, so that neither slow frames nor fast-forward change the pace or lose a round.
        var due = isTimeUp ? _maxAtkCount : (int)(_maxAtkCount * _elapsedTime / Duraiton.Value);
        for (; _currentAtkCount < due; _currentAtkCount++)
            Fire();
        _firePatches?.LightUpTo(_elapsedTime);
        if (!isTimeUp)
            return NodeStatus.Running;

        OverheatBarrel();
        return NodeStatus.Success;
    }

    protected override void OnEnd()
    {
        _sfxPlayer?.Kill();
        _effect?.SmoothKill();
        _rounds?.EndSuppression();
        (_sfxPlayer, _effect, _rounds, _firePatches) = (null, null, null, null);
    }

    /// <returns>the further rounds that the weapon makes of what was left in it</returns>
    private int EmptyMagazine()
    {
        var extra = 0;
        if (Actor.FindValues(WeaponModuleType.OverfireSystemAdditionalFire) is [var fewest, var most, ..])
        {
            for (var left = Actor.Info.ATKCount; left > 0; left--)
                extra += Dice.Range((int)fewest, (int)most + 1);
        }
        Actor.Info.ATKCount = 0;
        return extra;
    }

    private void Fire()
    {
        Physics2D.Cast(_castParam);
        foreach (var id in _hits)
        {
            if (ActionActorContainer.TryGet(id, out var victim))
                _rounds?.Hit(victim);
        }
    }

    private void OverheatBarrel()
    {
        if (Actor.FindValues(SquadModuleType.OverheatBarrel) is not [var damagePercent, var seconds, ..])
            return;
        Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.NormalSkillDamageUp(damagePercent, seconds));
        Actor.HeatBarrel(seconds);
    }
}
