using InGame.AOE;

namespace Quarnel;

/// <summary>
/// A sniper with a dog. His shots mark, his dogs bite harder for each mark, and a full set of marks bursts. Each reload
/// mends the pack.
/// </summary>
public sealed partial class FangTracker : Unit
{
    public const int DogId = ActorDataId.AttackDog;

    public const string MarkingShotSkillId = "fangtracker_attack_markingshot";
    public const string ShieldDogSkillId = "fangtracker_auto_shielddog";
    public const string DogTurretSkillId = "fangtracker_auto_dogturret";
    public const string HighDensitySniperBulletSkillId = "fangtracker_action_criticalcomb";
    public const string ParasiticBurstShotSkillId = "fangtracker_action_parasiticburstshot";

    /// <summary>How far ahead of him a fallen dog gets up.</summary>
    private const float ReviveDistance = 1.5f;

    private readonly AreaSearch _inBurstRange = new();

    /// <summary>The fallen among them, in a new list.</summary>
    public List<DogUnit> Dogs => ActorSystems.FamilySystem.GetChildren<DogUnit>();

    private ISkillStatus MarkingShot => this.FindSkill(MarkingShotSkillId) ?? throw new InvalidOperationException($"{Object} has no rifle");

    private ISkillStatus BurstShot =>
        this.FindSkill(ParasiticBurstShotSkillId) ?? throw new InvalidOperationException($"{Object} has no burst shot");

    public override void FinishSettings()
    {
        ActorSystems.PetSystem.SpawnPets(); // anew: in a resumed battle a module has brought one before he had weapons or chips
        ActorSystems.PetSystem.AddPet(DogId);
    }

    /// <param name="addTime">seconds on top of the skill's</param>
    /// <param name="isSkipEject">it unfolds where it stands, and doesn't leap back to him first</param>
    public void InstallDogTurret(DogUnit dog, float addTime, bool isSkipEject)
    {
        var modules = dog.ActorSystems.ModuleSystem;
        if (this.FindSkill(DogTurretSkillId) is not AutoSkillStatus skill || modules.FindModule<DogTurretModule>() != null)
            return;
        var gauge = new FangTracker_DogTurret.DogTurretGearGauge(skill.EffectValues[3], skill.MaxGearGauge);
        skill.OverrideGearGauge = gauge;
        modules.AddModule(new DogTurretModule(new(this, skill, gauge, addTime, isSkipEject)), isReconnect: false);
    }

    public int GetParasiticBurstShotCount() => (int)BurstShot.EffectValues[0] + (int)this.GetValue(SquadModuleType.HugeShellPackage);

    /// <summary>Enemies within the burst shot's range, so many at most.</summary>
    public List<IActionActor> GetParasiticBurstShotTargets(int count)
    {
        var targets = new List<IActionActor>();
        AddParasiticBurstShotTargets(count, targets);
        return targets;
    }

    /// <summary>The same for an aim, which asks in every frame.</summary>
    public void AddParasiticBurstShotTargets(int count, List<IActionActor> into)
    {
        var range = new Physics2D.CircleShape(Position.XZO(), BurstShot.ATKRange);
        var found = _inBurstRange.Find(range, this, BurstShot.Data.TargetLayers);
        for (var i = Math.Max(0, found.Count - count); i < found.Count; i++)
            into.Add(found[i]);
    }

    public AOE_ParasiticBurstBullet SpawnParasiticBurstBullet(IActionActor target)
    {
        Gunfire.ShowFlash(this);
        return AreaFactory.Spawn<AOE_ParasiticBurstBullet>(
            "aoe_parasiticburstbullet",
            View.GetRoot(ViewLocation.Projectile).Position,
            new ParasiticBurstBulletInfo(target, this) { CancellationToken = AreaFactory.StageToken });
    }

    /// <summary>His dogs outlive his death, but don't stay in a battle that he has left.</summary>
    public override void Destroy()
    {
        if (IsInit)
            ActorSystems.PetSystem.DestroyPets();
        base.Destroy();
    }

    /// <summary>Heals the living dogs, and brings one fallen dog back.</summary>
    protected override void OnReload()
    {
        var ratio = MarkingShot.EffectValues[2] / 100f;
        var dogs = Dogs;
        var fallen = dogs.Find(static dog => dog.IsDie);
        foreach (var dog in dogs.Where(dog => dog == fallen || !dog.IsDie))
        {
            if (dog == fallen)
            {
                dog.Revive(ratio);
                dog.PutDown(this.GetPointAhead(ReviveDistance));
            }
            else
            {
                GameSystem.EffectService.SpawnWithHolder("effect_buff_heal_small", dog.MiddlePosition);
                dog.HealRatio(ratio * this.GetFactor(SquadModuleType.BeastRestorative));
            }
            GameSystem.EffectService.SpawnWithHolder("effect_underdogspirit", dog.MiddlePosition);
        }
    }

    /// <summary>Not as his own event, which the fallen don't hear: a stage's end brings new dogs before it revives him.</summary>
    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        ActorSystems.ModuleSystem.AddModule(new DogOutfitter(), isReconnect: false);
        return base.OnAfterInitialize(spawnInfo);
    }

    [Template("FangTracker")]
    private static void Build(GameObject body) => body.Add(new FangTracker()).BuildBody("fangtracker", ModelLight.Squad);

    /// <summary>A dog wears what he wears, and can what he can.</summary>
    private void OnSpawnDog(DogUnit dog)
    {
        var (his, its) = (ActorSystems.UpgradeChipSystem, dog.ActorSystems.UpgradeChipSystem);
        foreach (var chip in his.EquippedUpgradeChips)
            its.EquipUpgradeChip(chip.Info);
        foreach (var cyberWare in his.EquippedCyberWareInfos)
            its.EquipCyberWare(cyberWare);
        dog.Info.ExternalStatGroup.AddStatContainer(
            InGameModeBase.AbilityStats, Info.ExternalStatGroup.GetOrCreateStatContainer(InGameModeBase.AbilityStats));
    }

    private sealed class DogOutfitter : SpecialAbilityModule
    {
        protected override void OnMyActorEvent(ActorEventParam param, object[] args)
        {
            if (param.FindNewDog() is { } dog)
                ((FangTracker)Actor).OnSpawnDog(dog);
        }
    }
}
