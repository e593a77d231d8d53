namespace InGame.Actor;

public class MiningMachineBarrierInfo : ActionActorInfo
{
    public MiningMachineBarrierInfo(IActionActor actor, Table.Actors tableData, int level, GradeType grade, int team)
        : base(actor, tableData, level, grade, team) => HpInfo = Layers = new MiningMachineHp(actor);

    public MiningMachineHp Layers { get; }
}

/// <summary>A barrier's HP lie in two layers: its own are lost first, those that the squad lends it come back first.</summary>
public class MiningMachineHp(IActionActor actor) : IActionActorHp
{
    private float _troopsHp;
    private float _troopsMaxHp;
    private float _baseHp;
    private float _baseMaxHp;

    public IActionActor Actor { get; } = actor;

    public float MaxHp => _troopsMaxHp + _baseMaxHp;

    public float Hp
    {
        get => _troopsHp + _baseHp;
        set
        {
            if (value > Hp)
                IncreaseHp(value - Hp);
            else if (value > 0f)
                DecreaseHp(Hp - value);
            else
                _troopsHp = _baseHp = 0f; // exactly: what rounding left would keep it standing
        }
    }

    /// <summary>Each layer stays as full as it was.</summary>
    public void UpdateHp(float troopsMaxHp, float baseMaxHp)
    {
        Rescale(ref _troopsHp, ref _troopsMaxHp, troopsMaxHp);
        Rescale(ref _baseHp, ref _baseMaxHp, baseMaxHp);
    }

    private static void Rescale(ref float hp, ref float max, float newMax)
    {
        if (newMax != max)
            (hp, max) = (max > 0f ? newMax * hp / max : newMax, newMax);
    }

    private void IncreaseHp(float amount)
    {
        var toTroops = Math.Min(amount, _troopsMaxHp - _troopsHp);
        _troopsHp += toTroops;
        _baseHp = Math.Min(_baseHp + amount - toTroops, _baseMaxHp);
    }

    private void DecreaseHp(float amount)
    {
        var fromBase = Math.Min(amount, _baseHp);
        _baseHp -= fromBase;
        _troopsHp = Math.Max(_troopsHp - (amount - fromBase), 0f);
    }
}
