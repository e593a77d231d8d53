namespace InGame.Actor;

/// <summary>What is known of an actor during one of its lives.</summary>
public partial class ActionActorInfo
{
    private readonly StatContainerGroup<ExternalStatType, string> _externalStatGroup = new();

    private (float Hp, float Stamina) _ratioCache;
    private int? _overrideTeam;

    public ActionActorInfo(IActionActor actor, Table.Actors tableData, int level, GradeType grade, int team)
    {
        HpInfo = new ActionActorHp(actor);
        OriginTeam = team;
        TableData = tableData;
        Actor = actor;
        Grade = grade;
        ActorType = tableData.Type;
        Layer = tableData.Layer;
        EffectValues = UpgradeCalculator.CalcUpgradeValues(tableData.EffectValueUpgradeValueSetList, level);
        ActorStats = InGameStatCalculator.GetActorStatContainer(tableData.Id, level, grade);
        ExternalStatGroup.OnBeforeChangeAllStat += KeepRatio;
        ExternalStatGroup.OnAfterChangeAllStat += RestoreRatio;
    }

    public IActionActor Actor { get; }

    public Table.Actors TableData { get; }

    public GradeType Grade { get; }

    public ActorType ActorType { get; }

    /// <summary>What it is worth by itself.</summary>
    public StatContainer<ActorStatType> ActorStats { get; }

    /// <summary>What everything else adds to the actor, by source.</summary>
    public virtual StatContainerGroup<ExternalStatType, string> ExternalStatGroup => _externalStatGroup;

    /// <summary>The row's values at this level.</summary>
    public IReadOnlyList<float> EffectValues { get; }

    public Layer Layer { get; set; }

    public IActionActorHp HpInfo { get; set; }

    /// <summary>Whether its end counts as a kill; who leaves by itself gives none.</summary>
    public bool GiveKillPoint { get; set; } = true;

    public int OriginTeam { get; }

    public virtual int Team => _overrideTeam ?? OriginTeam;

    /// <summary>A team for a while; none brings it back to its own.</summary>
    public int? OverrideTeam
    {
        get => _overrideTeam;
        set
        {
            if (_overrideTeam == value)
                return;
            GameSystem.Instance.ActionActorContainer.ChangeTeam(Actor, Team, value ?? OriginTeam);
            _overrideTeam = value;
            (Actor as Unit)?.NavMeshAgent.Side = Team; // or it would keep a friend's distance from whom it strikes
        }
    }

    /// <summary>As after a rest.</summary>
    public void Reset()
    {
        Hp = MaxHp;
        Stamina = MaxStamina;
        ATKCount = MaxATKCount;
        MoveCoolTime = MaxMoveCoolTime;
    }

    private void KeepRatio(ExternalStatType stat)
    {
        if (stat == ExternalStatType.PerMaxHp)
            _ratioCache.Hp = Ratio(Hp, MaxHp);
        else if (stat == ExternalStatType.PerMaxStamina)
            _ratioCache.Stamina = Ratio(Stamina, MaxStamina);
    }

    /// <summary>A larger maximum lifts the value along with it; a smaller one leaves it alone.</summary>
    private void RestoreRatio(ExternalStatType stat)
    {
        if (stat == ExternalStatType.PerMaxHp)
            Hp = MaxHp * MathF.Max(Ratio(Hp, MaxHp), _ratioCache.Hp);
        else if (stat == ExternalStatType.PerMaxStamina)
            Stamina = MaxStamina * MathF.Max(Ratio(Stamina, MaxStamina), _ratioCache.Stamina);
    }

    private static float Ratio(float value, float max) => max > 0f ? value / max : 0f;
}
