namespace ActorSystem;

/// <summary>One buff that an actor has, or was just refused.</summary>
public class Buff
{
    private readonly IActorModule? _module;

    public Buff(BuffInfo info, int targetId, int casterId, int level)
    {
        Info = info;
        TargetId = targetId;
        CasterId = casterId;
        RemainTime = info.Duration;
        Level = level;
        StatValue = UpgradeCalculator.CalcUpgradeValue(info.StatValue, info.StatValueUpgradeValue, level, info.StatValueUpgradeType);
        AddTime = (float)Time.Now;
        EndConditionType = info.EndConditionType;

        _module = BuffModuleFactory.CreateBuffModule(new BuffModuleInfo(this));
        if (_module != null)
            CarrierModules?.AddModule(_module, isReconnect: false);
    }

    public BuffInfo Info { get; }

    /// <summary>Who has it.</summary>
    public int TargetId { get; }

    /// <summary>Who gave it; -1 for nobody.</summary>
    public int CasterId { get; }

    /// <summary>Runs down whatever it is that ends the buff.</summary>
    public float RemainTime { get; set; }

    public int Level { get; }

    /// <summary>In game seconds.</summary>
    public float AddTime { get; }

    /// <summary>Modules change it: that of a shield is what is left of it.</summary>
    public float StatValue { get; set; }

    public BuffEndConditionType EndConditionType { get; set; }

    /// <summary>Ends it when buffs are next looked through.</summary>
    public bool IsForceEnd { get; set; }

    public bool CanOverlapStatValue => Info.CanOverlapStatValue;

    public string? EffectName => Info.EffectName;

    public bool HasBuffEffect => !string.IsNullOrEmpty(EffectName);

    public List<float> EffectValues => UpgradeCalculator.CalcUpgradeValues(Info.UpgradeValueSets, Level);

    public bool IsEnd => IsForceEnd || EndConditionType switch
    {
        BuffEndConditionType.None => false,
        BuffEndConditionType.Time => RemainTime <= 0f,
        BuffEndConditionType.CasterDie => GameSystem.Instance.ActionActorContainer.Get(CasterId)?.IsDie ?? true,
        _ => throw new InvalidOperationException("버프 종료 타입이 없음"),
    };

    private ModuleSystem? CarrierModules => GameSystem.Instance.ActionActorContainer.Get(TargetId)?.ActorSystems.ModuleSystem;

    public void Release()
    {
        if (_module != null)
            CarrierModules?.RemoveModule(_module);
    }
}
