/*
 * Runs a healing cloud around its owner, with one action per second. OnBeforeInit works out the
 * numbers and the doping from the owner's modules and puts the cloud's own gauge on the skill;
 * OnEnd takes both back. Each action compares those found with _cachedCastTargetIds, so that
 * newcomers are doped, leavers lose it and friends who stay are only healed. Enemies go through
 * Torment instead. Between actions the cloud follows its owner, and OnActorEvent lengthens its
 * time for the owner's normal attacks and for enemies dying in it.
 */
using static Quarnel.SquadModuleType;

namespace InGame.AOE;

/// <summary>
/// A cloud that goes with the shielder and heals the friends in it each second; modules let it dope them and stagger enemies.
/// Meanwhile the skill's gauge shows the time that is left, and can't fill.
/// </summary>
public sealed class AOE_DrugDustingKit : AOE_CastTargets<AOE_DrugDustingKit.AOEInfo>
{
    private const string BuffId = nameof(AOE_DrugDustingKit);
    /// <summary>
    /// Buffs with this duration don't run out, so whoever gets one has to pass through Clear to
    /// lose it.
    /// </summary>
    private const float UntilRemoved = -1f;

    /// <summary>Who stood in it at the last action.</summary>
    private readonly List<int> _cachedCastTargetIds = [];
    private List<BuffInfo> _buffList = [];
    private AutoSkillStatus _skill = null!;
    private float _healAmount;
    /// <summary>Actions that found anybody.</summary>
    private int _castCnt;

    /// <summary>
    /// Looked up afresh on each use, because the owner can die or vanish while the cloud is there.
    /// </summary>
    private IActionActor? Owner => _info.OwnerTarget.GetActor();
    private int MyTeam => _info.CastFilter.MyTeam;

    [Template("aoe_drugdustingkit")]
    private static void Build(GameObject area) => area.Add(new AOE_DrugDustingKit { Look = "effect_area_drugdustingkit" });

    /// <summary>
    /// Fills in what the caller left out. 10 seconds plus 2 from the weapon at a factor of 1.5 last
    /// 18; the extent is a diameter, so 6 gives a radius of 3. The filter takes in all teams, and
    /// OnAction tells friend from enemy.
    /// </summary>
    protected override void OnBeforeInit(ref AOEInfo info)
    {
        var owner = info.OwnerActor;
        _skill = owner.FindSkill(HeavyShielder.DrugDustingKitSkillId) as AutoSkillStatus
            ?? throw new InvalidOperationException($"Actor {owner.Id} has no dusting kit");
        var (healPercent, seconds) = (_skill.EffectValues[0], _skill.EffectValues[1]);
        info = info with
        {
            CastFilter = owner.Allies(_skill.Data.TargetLayers).SetFindAllTeam(),
            Interval = 1f,
            Duration = (seconds + owner.GetValue(WeaponModuleType.DrugDustingKitDurationUp)) * owner.GetFactor(LargeDrugBottle),
            Radius = _skill.Extent[0] / 2f,
        };
        _castCnt = 0;
        _buffList = MixDoping(owner);
        // With damage 200, 30 percent and a factor of 1.2 each action heals 72. Torment uses the
        // same amount as damage.
        _healAmount = owner.Info.Damage * healPercent / 100f * owner.GetFactor(RegenConcentrate);
        _skill.OverrideGearGauge = new OverrideAutoSkillGauge(this, (int)_skill.MaxGearGauge);
    }

    protected override void OnAfterInit()
    {
        var events = GameSystem.ActorEvent;
        events.AddListener(OnActorEvent);
        // The event source outlives the cloud. Without this it would go on calling a cloud that
        // has ended.
        EndToken.Register(() => events.RemoveListener(OnActorEvent));
    }

    protected override void OnStartAction() => PlayLoop("heavyshielder_drugdustingkit");

    protected override void OnUpdate()
    {
        if (Owner is { IsDie: false } owner)
            Transform.Position = owner.Position;
        else
            End(isKill: false);
    }

    protected override void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets)
    {
        var found = targets.ToTargets();
        // Has to be a list of its own, since Clear empties the cached one. With 1 and 2 cached and
        // 2 and 3 found, 2 stayed, 1 loses its doping and only 3 counts as new.
        var stayed = _cachedCastTargetIds.FindAll(id => targets.Exists(actor => actor.Id == id));
        Clear(_cachedCastTargetIds.Except(stayed));
        if (!hasTarget)
            return;

        // Counted once per action, however many are found, and not at all when there is nobody.
        _castCnt++;
        // Enemies are noted too; OnActorEvent needs them to tell who died in the cloud.
        _cachedCastTargetIds.AddRange(found.Select(static target => target.Id));
        foreach (var actor in found.GetAll<IActionActor>())
        {
            if (GameSystem.Alliance.IsAlliance(MyTeam, actor.Info.Team))
                Treat(actor, isNew: !stayed.Contains(actor.Id));
            else
                Torment(actor);
        }
    }

    protected override void OnEnd(bool isKill)
    {
        Clear(_cachedCastTargetIds);
        _skill.EndOverride();
    }

    /// <summary>Drawn once: everybody in this cloud gets the same.</summary>
    private static List<BuffInfo> MixDoping(IActionActor owner)
    {
        List<BuffInfo> choice = [];
        if (owner.Has(SecondDoping))
            choice.AddRange(BuffInfoFactory.Immune(UntilRemoved), BuffInfoFactory.Unstoppable(UntilRemoved));
        if (owner.FindValues(FirstDoping) is [var damage, var critical, var reduction, ..])
        {
            var dose = owner.GetFactor(SecondDoping);
            choice.AddRange(
                BuffInfoFactory.ATKDamageUp(damage * dose, UntilRemoved),
                BuffInfoFactory.CriticalChanceUp(critical * dose, UntilRemoved),
                BuffInfoFactory.DMGReduction(reduction * dose, UntilRemoved));
        }

        // FirstDoping gives one draw and Overdose adds more. SecondDoping alone widens the choice
        // but gives no draw: with both and an Overdose of 1, two out of five are taken.
        // SteamMaker's dodge comes on top, undrawn.
        var mix = choice.Mix().Take((owner.Has(FirstDoping) ? 1 : 0) + (int)owner.GetValue(Overdose));
        if (owner.FindValues(SteamMaker) is [var dodge, ..])
            mix = mix.Append(BuffInfoFactory.DodgeChanceUp(dodge, UntilRemoved));
        // Building the list runs the draw once; a query left open would run again for each friend.
        // The shared ID is what Clear removes by.
        return [.. mix.Select(static buff => buff with { ID = BuffId, EndConditionType = BuffEndConditionType.None })];
    }

    private void Treat(IActionActor friend, bool isNew)
    {
        friend.Heal(_healAmount);
        if (!isNew)
            return;

        // Given on entry only, since these last until removed. Who leaves and comes back was
        // cleared in between and gets them again.
        foreach (var buff in _buffList)
            friend.ActorSystems.BuffSystem.AddBuff(_info.OwnerTarget.Id, buff);
    }

    /// <summary>
    /// With PainAmplifier only each n-th action counts: at 3 these are the third, sixth and ninth,
    /// and the ones between skip the damage as well. Without it nobody is staggered here, but
    /// enemies staggered by others can still be hurt. The stagger goes on first so that the damage
    /// below already sees it.
    /// </summary>
    private void Torment(IActionActor enemy)
    {
        var buffs = enemy.ActorSystems.BuffSystem;
        if (Owner.FindValues(PainAmplifier) is [var every, ..])
        {
            // The lower bound of 1 keeps a value below 1 from dividing by zero.
            if (_castCnt % Math.Max((int)every, 1) != 0)
                return;
            buffs.AddBuff(_info.OwnerTarget.Id, BuffInfoFactory.Stagger());
        }
        if (Owner.Has(WeaponModuleType.DrugDustingKitDoDamageWhenStagger) && buffs.HasBuffType(GlobalNames.BuffTypeNames.Stagger))
            ActorHelper.Behaviour.DoDamage(_healAmount, _info.OwnerTarget, MyTeam, null, enemy.Self);
    }

    /// <summary>Takes the doping from these, and forgets everybody.</summary>
    private void Clear(IEnumerable<int> ids)
    {
        // The ids may be a lazy query over the cached list itself, so the loop has to finish
        // before that list is emptied.
        foreach (var id in ids)
            GameSystem.ActionActorContainer.Get(id)?.ActorSystems.BuffSystem.RemoveAllBuff(BuffId);
        _cachedCastTargetIds.Clear();
    }

    private void OnActorEvent(ActorEventParam param, object[] args)
    {
        // An enemy's death counts if the last action found him; one who came in since then
        // doesn't.
        var seconds = param switch
        {
            ActorEventAttack { DamageFrom: ActorHelper.SkillDamageFrom { SkillType: SkillType.NormalSkill } }
                when param.ActorId == _info.OwnerTarget.Id => Owner.GetValue(WeaponModuleType.DrugDustingKitDurationUpWhenNormalATK),
            ActorEventDie death when death.Team != MyTeam && _cachedCastTargetIds.Contains(death.ActorId) =>
                Owner.GetValue(DrugCycleSystem),
            _ => 0f,
        };
        if (seconds > 0f)
            AddTime(seconds);
    }

    /// <summary>The cloud works out the rest itself.</summary>
    public record AOEInfo : BaseAOECastInfo
    {
        public AOEInfo(IActionActor owner, CancellationToken ended) =>
            (OwnerActor, OwnerTarget, CancellationToken) = (owner, owner.Self, ended);

        public IActionActor OwnerActor { get; }
        public Target OwnerTarget { get; }
    }

    /// <summary>The time that is left, as the skill's gauge. It is never full, so no second cloud comes.</summary>
    public sealed class OverrideAutoSkillGauge(AOE_DrugDustingKit cloud, int maxGearGauge) : IGearGauge
    {
        /// <summary>
        /// With 4 of 10 seconds gone and a maximum of 50 this shows 30. Duration is read each time,
        /// so added time shows at once. The floor keeps it from going below zero.
        /// </summary>
        public float GearGauge => MathF.Round(MathF.Max(1f - (cloud._elapsedTime / cloud._info.Duration), 0f) * maxGearGauge);
        public float MaxGearGauge => maxGearGauge;
        public bool IsFullGearGauge => false;
    }
}
