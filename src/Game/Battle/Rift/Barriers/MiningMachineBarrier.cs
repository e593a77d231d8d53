/*
 * Common part of the barriers: an actor that makes the allies inside its circle invincible and
 * keeps them from being targeted. Initialization fills its HP, waits for the setting animation and
 * raises it. Each update fits its HP to the squad's, looks at intervals who stands inside, and
 * kills it once its HP are gone. Death lets the sheltered go, and revival raises it again. Derived
 * kinds call BuildBody for their looks and attack only while IsRaised.
 */
using Quarnel.Engine.Animation;
using Quarnel.Engine.Space;

namespace InGame.Actor;

/// <summary>
/// A dome over the squad. Who stands in it can't be hurt until it breaks; each new stage finds it whole. It takes only shields.
/// </summary>
public abstract class MiningMachineBarrier : LastingActor<MiningMachineBarrierInfo, ActorSystems<MiningMachineBarrier>>
{
    /// <summary>Reaches over all five posts.</summary>
    private const float Radius = 4.2f;
    private const float ShareOfSquadHp = 0.1f;
    private const float InnerCheckInterval = 1f;
    private const float SettingSeconds = 1f;

    /// <summary>Its post stands before the machine's legs, where it can be seen.</summary>
    private static readonly Vector3 PostPlace = new(0f, 0f, -0.85f);

    /// <summary>
    /// Whom the last check sheltered. Releasing goes by this list and not by a new search, so it
    /// also reaches those who have walked out since.
    /// </summary>
    private readonly List<IActionActor> _innerTroops = [];
    private BarrierDome _barrierEffect = null!;
    private double _nextInnerCheckTime;

    /// <summary>Holds the numbers of its kind.</summary>
    public ISkillStatus Skill => ActorSystems.SkillSystem.GetSkillStatusList()[0];

    /// <summary>Only then it fights.</summary>
    protected bool IsRaised { get; private set; }

    private Animator Animator => View.ActorAnimationPlayer!.Animator;

    private float PerMaxHp => ExpansionSystem.GetFactor(Expansion.EnhancedBarrier);

    /// <summary>What the squad and its dogs lend a barrier.</summary>
    public static float GetTroopsTotalMaxHp(InGameModeBase mode, float factor)
    {
        var total = 0f;
        for (var i = 0; i < mode.SubUnits.Count; i++)
        {
            total += mode.SubUnits[i].Info.MaxHp;
            foreach (var childId in mode.SubUnits[i].ActorSystems.FamilySystem.ChildrenIds)
                total += mode.ActionActorContainer.Get<Unit>(childId) is { IsCompanion: true } dog ? dog.Info.MaxHp : 0f;
        }

        // Troops with 1000 and 600 maximum HP and a companion with 400 lend 2000 * 0.1 = 200 at
        // factor 1.
        return total * ShareOfSquadHp * factor;
    }

    public override void Heal(float healAmount, int? healerId = null) { }

    public override void HealRatio(float healRatio, int? healerId = null) { }

    /// <summary>The only way to mend it. It raises a broken one too.</summary>
    public void HealRatioBarrier(float ratio)
    {
        Revive(0f);
        AddHp(Info.MaxHp * ratio);
    }

    /// <summary>
    /// A derived Build has to call this: the dome and the collider made here are used later without
    /// a null check.
    /// </summary>
    protected void BuildBody(string model, uint color, uint pale)
    {
        view = Object.Add<ActorView>().Wear(model, ModelLight.Squad);
        _barrierEffect = BarrierDome.AddTo(Object, Radius, color, pale);
        Object.Tag = "Actor";
        Object.Add<Body>();
        _collider = Object.Add(new CapsuleCollider { Radius = Radius, Height = 2f, Center = Vector3.UnitY });
    }

    protected override MiningMachineBarrierInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new(this, tableData, level, gradeType, teamNumber);

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        View.AirRoot!.LocalPosition = PostPlace;
        Animator.Play("barrier_setting");
        ActorSystems.BuffSystem.IsLock = true;
        ActorSystems.BuffSystem.CanShowBuffEffect = false;
        ActorSystems.BuffSystem.LockExceptIds.Add(GlobalNames.BuffTypeNames.Shield);
        InitHp();
        (GameSystem.InGameScene as InGameRiftInfiltrationScene)?.View.RefreshMiningMachineBarrierHeadBarView(this);

        // IsRaised stays false during this wait, which holds back the attacks of the derived
        // kinds.
        await Wait.Seconds(SettingSeconds, CTSOnDie.Token);
        Raise();
    }

    protected override void OnUpdate()
    {
        if (IsDie)
            return;

        // The squad's maximum HP can change at any time, so this runs in every update. A lent
        // layer at 150 of 200 becomes 225 of 300 when the squad's share grows.
        UpdateHp();
        if (Time.Now > _nextInnerCheckTime)
            Shelter();
        if (Info.Hp <= 0f)
            ForceKill();
    }

    /// <summary>
    /// The update does nothing for a dead barrier, so the sheltered must be released here, or they
    /// would stay invincible.
    /// </summary>
    protected override void OnDie()
    {
        IsRaised = false;
        SetCanBeTarget(false, this);
        _collider!.Enabled = false;
        ReleaseInnerTroops();
        _barrierEffect.Break();
        Animator.Play("barrier_die");
    }

    /// <summary>
    /// Nobody is sheltered at once; the next update whose check is due sees to that.
    /// </summary>
    protected override void OnRevive()
    {
        SetCanBeTarget(true, this);
        Raise();
    }

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventBeHit)
            _barrierEffect.ShowHit();
    }

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        // With a percent of 20 each new wave gives back a fifth of the maximum HP. Without the
        // expansion a wave changes nothing.
        if (type == InGameEventType.NextWave && this.FindValues(Expansion.BarrierRegenerator) is [var percent, ..])
            HealRatioBarrier(percent / 100f);
        else if (type == InGameEventType.ClearStage)
            InitHp();
    }

    private void Raise()
    {
        IsRaised = true;
        _barrierEffect.Raise();
        Animator.Play("barrier_idle");
        BattleSound.Play("miningmachine_spawn_barrier");
    }

    private void InitHp()
    {
        // The maximum has to be up to date first, since the last step fills the HP up to it.
        UpdateHp();
        Revive(1f);
        Info.Hp = Info.MaxHp;
    }

    private void UpdateHp() => Info.Layers.UpdateHp(GetTroopsTotalMaxHp(GameSystem.InGameModeBase!, PerMaxHp),
        Info.TableData.HP * PerMaxHp);

    /// <summary>
    /// Takes stock anew: all are released, then those inside now are sheltered. Between two checks
    /// nothing changes, so who walks in waits up to a second for shelter, and who walks out keeps
    /// it as long.
    /// </summary>
    private void Shelter()
    {
        _nextInnerCheckTime = Time.Now + InnerCheckInterval;
        ReleaseInnerTroops();
        _innerTroops.AddRange(GetInnerTroops());
        foreach (var ally in _innerTroops)
            SetSheltered(ally, true);

        // Asks for the container by a fixed name, so each check writes to the same one.
        if (this.FindValues(Expansion.HighPoweredBarrier) is [var reduction, ..])
            Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(MiningMachineBarrier))
                .SetValue(ExternalStatType.DMGReduction, reduction);
    }

    /// <summary>
    /// Barriers are left out, this one included: it would make itself invincible and could not be
    /// worn down.
    /// </summary>
    private IEnumerable<IActionActor> GetInnerTroops() =>
        Physics2D.FindInCircle(Position, SizeRadius, this.Allies()).Where(static ally => ally is not MiningMachineBarrier);

    private void ReleaseInnerTroops()
    {
        foreach (var ally in _innerTroops)
            SetSheltered(ally, false);
        _innerTroops.Clear();
    }

    /// <summary>
    /// Passes this barrier as the source both when setting and when clearing, so the two calls
    /// match. Keep them paired.
    /// </summary>
    private void SetSheltered(IActionActor ally, bool isSheltered)
    {
        ally.SetInvincible(isSheltered, this);
        ally.SetCanBeTarget(!isSheltered, this);
    }
}
