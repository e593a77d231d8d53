namespace InGame.Actor;

/// <summary>The numbers that everybody asks for. All are computed at each look.</summary>
public partial class ActionActorInfo
{
    public float MaxHp => HpInfo.MaxHp;

    public float Hp
    {
        get => HpInfo.Hp;
        set => HpInfo.Hp = value;
    }

    public float Damage => InGameStatCalculator.GetDamage(Actor);

    public float MoveSpeed => InGameStatCalculator.GetMoveSpeed(Actor);

    /// <summary>How much faster than by itself it walks now: 1 without any bonus.</summary>
    public float MoveSpeedRatio => ActorStats.GetValueOrDefault(ActorStatType.MoveSpeed) is > 0f and var own ? MoveSpeed / own : 1f;

    public float SearchRange => InGameStatCalculator.GetSearchRange(Actor);

    public float MaxMoveCoolTime => ActorStats.GetValueOrDefault(ActorStatType.MaxMoveCoolTime);

    /// <summary>Seconds since its last ordered move; it may be moved again when they reach the maximum.</summary>
    public float MoveCoolTime
    {
        get => ActorStats.GetValueOrDefault(ActorStatType.MoveCoolTime);
        set => ActorStats.SetValue(ActorStatType.MoveCoolTime, value);
    }

    public float MaxStamina => InGameStatCalculator.GetMaxStamina(Actor);

    public float Stamina
    {
        get => ActorStats.GetValueOrDefault(ActorStatType.Stamina);
        set => ActorStats.SetValue(ActorStatType.Stamina, value);
    }

    public float MaxTenacity => ActorStats.GetValueOrDefault(ActorStatType.MaxTenacity);

    /// <summary>Wears down under stuns and pushes, which do nothing else until it is used up.</summary>
    public float Tenacity
    {
        get => ActorStats.GetValueOrDefault(ActorStatType.Tenacity);
        set => ActorStats.SetValue(ActorStatType.Tenacity, value);
    }

    public bool ExistTenacity => MaxTenacity > 0f;

    public int MaxATKCount => InGameStatCalculator.GetMaxATKCount(Actor);

    /// <summary>Attacks left in the magazine.</summary>
    public int ATKCount
    {
        get
        {
            var (count, max) = ((int)ActorStats.GetValueOrDefault(ActorStatType.ATKCount), MaxATKCount);
            if (count <= max)
                return count;
            ActorStats.SetValue(ActorStatType.ATKCount, max);
            return max;
        }
        set => ActorStats.SetValue(ActorStatType.ATKCount, value);
    }

    public int Level => (int)ActorStats.GetValueOrDefault(ActorStatType.Level);

    public int TableDataId => TableData.Id;

    public bool IsPlayable => TableData.isPlayable;

    public string DeathEffectName => TableData.DeathEffect;

    public string DeathSoundName => TableData.DeathSound;

    /// <summary>The tree that decides what it does.</summary>
    public virtual string BTAssetName => TableData.BTAssetName;

    public float EffectSize => TableData.EffectSize;

    public float HoldingChance => TableData.HoldingChance;

    public Size Size => TableData.Size;

    public float Mass => TableData.Mass;

    public int KillPoint => TableData.KillPoint;

    public IReadOnlyList<ActorTag> Tags => TableData.Tags;

    public string ActorName => TableData.Name;

    public bool IsBoss => TableData.IsBoss;

    public bool IsObject => TableData.IsObjectType;

    public DangerLevel? DangerLevel => TableData.DangerLevel;

    public TroopType? TroopType => TableData.TroopType;
}
