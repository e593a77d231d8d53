/*
 * Swallows at most one prey per attack and draws the troop's bonuses from how many lie in
 * _digestingList. An attack picks the victim, and Eat lists it only after
 * DigestingActor.TrySwallow has succeeded. OnUpdate digests those whose time is up, a pause
 * digests the whole list, and the troop's death brings them back alive. Each change of the list
 * must be followed by ApplyDigestingStat, or the damage bonus and the unstoppable buff no longer
 * fit the stomach.
 */
namespace InGame;

/// <summary>Swallows small enemies whole, and hits harder while it digests them.</summary>
[ModuleFor(MutationType.WeakPredation)]
public sealed class MutationWeakPredation(MutationModuleInfo info) : PredationMutation(info)
{
    private readonly List<DigestingActor> _digestingList = [];

    private Buff? _unstoppable;

    private float EatChance => EffectValues[0] * SubFactor(MutationSubType.GreatAppetite);

    private float DigestTime => EffectValues[1];

    private float DigestDamagePercent => EffectValues[2];

    private int MaxEatCount => (int)EffectValues[3];

    private float Range => EffectValues[4];

    private bool IsFull => _digestingList.Count >= MaxEatCount;

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventAttack attack || !CanAction || IsFull)
            return;
        for (var i = 0; i < attack.Infos.Count; i++)
        {
            // Each prey gets its own roll, made before the range is tested; the first to pass both
            // is taken and the rest are left alone.
            if (attack.Infos[i].Victim.GetActor() is Unit victim && IsPrey(victim) && Utility.IsPassProbability(EatChance)
                && Actor.Position.GroundDistance(victim.Position) <= Range)
            {
                Action(victim);
                return;
            }
        }
    }

    protected override Task OnAction(object[] args, CancellationToken interrupted)
    {
        // Not awaited, so the cool time already runs during the stagger.
        Eat(new DigestingActor((Unit)args[0], DigestTime), interrupted).Forget();
        return Task.CompletedTask;
    }

    protected override void OnUpdate()
    {
        // Backwards, because Digest removes the entry at i and only those behind it move up.
        for (var i = _digestingList.Count - 1; i >= 0; i--)
        {
            if (_digestingList[i].IsFinish)
                Digest(i);
        }

        // With nobody left outside, the stage would only wait for his stomach.
        if (_digestingList.Count > 0 && GameSystem.Instance.InGameModeBase is InGameModeDefense mode
            && mode.CurrentEnemyCount == _digestingList.Count)
            DigestAll();
    }

    protected override void OnPause(bool isPause)
    {
        // A prey still staggering is not in the list yet. Pause has cancelled the token by then,
        // which makes TrySwallow let it go.
        if (isPause)
            DigestAll();
    }

    /// <summary>
    /// Emptying the list also brings the damage bonus back to 0 and takes the unstoppable buff off.
    /// </summary>
    protected override void OnKill() => Vomit();

    /// <summary>A troop that hurts itself, or a friend in its madness, swallows neither.</summary>
    private bool IsPrey(Unit victim) =>
        victim is { IsDie: false, IsInvincible: false, Info: { Hp: > 0f, IsBoss: false } } && victim.Info.Size <= Actor.Info.Size
        && victim.OwnerPlayerId != Actor.OwnerPlayerId;

    private async Task Eat(DigestingActor prey, CancellationToken interrupted)
    {
        if (!await prey.TrySwallow(interrupted))
            return;
        _digestingList.Add(prey);
        ApplyDigestingStat();
        Log.Info($"Eat {_digestingList.Count}");
    }

    private void DigestAll()
    {
        while (_digestingList.Count > 0)
            Digest(_digestingList.Count - 1);
    }

    private void Digest(int index)
    {
        var prey = _digestingList[index];
        // Taken out first, so that ApplyDigestingStat counts only what is still inside.
        _digestingList.RemoveAt(index);
        prey.Digest();
        ApplyDigestingStat();
        HealPercent(SubValue(MutationSubType.CompleteAbsorption));
        Show("effect_mutation_weakpredation_done");
        Log.Info($"Digest {_digestingList.Count}");
    }

    private void Vomit()
    {
        _digestingList.ForEach(prey => prey.Vomit(Actor.Position));
        _digestingList.Clear();
        ApplyDigestingStat();
    }

    private void ApplyDigestingStat()
    {
        // Set as a whole rather than added: at 15 percent each, three prey give 45, and 30 once
        // one is digested.
        OwnStats.SetValue(ExternalStatType.PerATKDamage, DigestDamagePercent * _digestingList.Count);
        if (SubValues(MutationSubType.HugePredator) is [var needed] && _digestingList.Count >= (int)needed)
        {
            // The field holds the one buff, so that more prey don't add another and the branch
            // below can remove this very one.
            _unstoppable ??= Buffs.AddBuff(Actor.Id,
                BuffInfoFactory.Unstoppable(-1f) with { EndConditionType = BuffEndConditionType.None });
        }
        else if (_unstoppable != null)
        {
            Buffs.RemoveBuff(_unstoppable);
            _unstoppable = null;
        }
    }
}
