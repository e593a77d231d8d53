namespace InGame;

public record ChainProjectileInfo : ProjectileInfo
{
    /// <summary>Jumps after the first target.</summary>
    public int MaxChainCount { get; set; }

    public float SearchRadius { get; set; }

    /// <summary>It flies to a place first. That costs no jump.</summary>
    public bool IsPositionTarget { get; set; }
}

/// <summary>Hits, waits a moment and flies on to the next, until it runs out of victims or of jumps.</summary>
public abstract class ChainProjectile<TChainProjectileInfo, TProjectileMove> : BaseProjectile<TChainProjectileInfo, TProjectileMove>
    where TChainProjectileInfo : ChainProjectileInfo
    where TProjectileMove : ProjectileMove, new()
{
    private int _chainCount;

    /// <summary>Shown on everybody whom it hurts.</summary>
    public string? HitEffect { get; init; }

    /// <summary>Seconds between a hit and the next jump.</summary>
    public float NextSearchWaitTime { get; init; }

    /// <summary>Whom it has reached, in that order; -1 stands for a place.</summary>
    protected List<int> PassedIds { get; } = [];

    /// <summary>Towards the target of the present record.</summary>
    protected abstract void StartMove();

    protected abstract Target? SearchTarget();

    /// <summary>Whom one hit hurts.</summary>
    protected virtual Target[] DamageTargets() => [CachedInfo.Target];

    /// <summary>Whom it could jump to.</summary>
    protected List<IActionActor> FindInReach(List<int> exceptIds) =>
        Physics2D.FindInCircle(Position, CachedInfo.SearchRadius, MakeCastFilter().SetExceptList(exceptIds));

    protected override void OnAfterInitialize()
    {
        _chainCount = 0;
        PassedIds.Clear();
        if (CachedInfo.Target != Target.Empty)
            StartMove();
        else
            FlyToNext();
    }

    protected override void OnArrive() => StartChain().Forget();

    protected override void OnDoDamage(float damage, Target[] targets, IReadOnlyList<HitInfo> hits)
    {
        foreach (var target in targets)
            GameSystem.EffectService.SpawnWithHolder(HitEffect, target.MiddlePosition);
    }

    private async Task StartChain()
    {
        var flightOver = UseToken;
        Log.Info($"Chain {_chainCount}");
        PassedIds.Add(CachedInfo.Target.Id);
        var victims = Array.FindAll(DamageTargets(), static target => target.HasActor);
        if (victims.Length > 0)
            DoDamage(victims);

        if ((victims.Length == 0 && !CachedInfo.IsPositionTarget) || _chainCount >= CachedInfo.MaxChainCount)
            Kill();
        else if (!await Wait.Seconds(NextSearchWaitTime, flightOver).Quietly())
            StartChainMove();
    }

    private void StartChainMove()
    {
        if (!CachedInfo.IsPositionTarget)
            _chainCount++;
        FlyToNext();
    }

    private void FlyToNext()
    {
        if (SearchTarget() is not { } target)
        {
            Kill();
            return;
        }
        CachedInfo = CachedInfo with { Target = target, IsPositionTarget = false };
        StartMove();
    }
}
