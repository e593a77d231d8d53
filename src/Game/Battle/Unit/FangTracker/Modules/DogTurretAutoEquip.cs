namespace InGame;

/// <summary>Once a stage, a dog that is about to die becomes a turret: the longer, the more the skill was charged.</summary>
[ModuleFor(WeaponModuleType.DogTurretAutoEquip)]
public sealed class DogTurretAutoEquip(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    /// <summary>The dogs that were fatally injured at the last look.</summary>
    private readonly HashSet<int> _dyingIds = [];

    private bool _isUsed;

    private float SecondsPerCharge => EffectValues[0];

    protected override void OnUpdate()
    {
        if (_isUsed || Actor.FindSkill(FangTracker.DogTurretSkillId) is not AutoSkillStatus { OverrideGearGauge: null } skill)
            return;
        var addTime = SecondsPerCharge * skill.CurrentGearGauge;
        foreach (var id in Actor.ActorSystems.FamilySystem.ChildrenIds)
        {
            if (GameSystem.Instance.ActionActorContainer.Get(id) is not DogUnit { Info.Hp: > 0f } dog)
                continue;
            if (dog.InjuryStep != InjuryStepType.FatalInjury)
            {
                _dyingIds.Remove(id);
            }
            else if (_dyingIds.Add(id))
            {
                ((FangTracker)Actor).InstallDogTurret(dog, addTime, isSkipEject: false);
                skill.ResetGearGauge(); // it went into the time
                _isUsed = true;
            }
        }
    }

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.StartStage)
            _isUsed = false;
    }
}
