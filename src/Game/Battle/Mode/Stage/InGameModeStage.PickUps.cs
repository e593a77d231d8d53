using InGame.Actor.FieldItem;

namespace Quarnel;

public abstract partial class InGameModeStage
{
    /// <summary>By troop: the void factors that fly to it and have not become mutations yet.</summary>
    private readonly Dictionary<int, int> _absorbing = [];

    /// <summary>The one that lies on the field, not the currency that it brings.</summary>
    protected static Table.Items VoidFactorItem => Table.Items.GetItem(InGameItem.VoidFactor)!;

    /// <summary>Where things fly that nobody picks up.</summary>
    public abstract Transform GetVoidFactorTrans();

    public void HandleCollectFieldItem(object[] args) =>
        OnCollectFieldItem((StageDropItemData)args[0], args.ElementAtOrDefault(1) as IActionActor);

    protected virtual void OnCollectFieldItem(StageDropItemData data, IActionActor? collector)
    {
        if (data.item == VoidFactorItem)
        {
            if (collector is not { Id: var troopId })
                return;
            Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Mutation_Choice, troopId, data.amount), _ => EndAbsorbing(troopId));
            Currency.AddActorDropItem(data.item.Id, data.amount);
        }
        else if (data.item.Type == ItemType.Currency)
        {
            Currency.AddActorDropItem(data.item.Id, data.amount);
        }
    }

    /// <summary>A void factor wakes: it pays, and may fly to a troop to change it.</summary>
    protected virtual void HandleVoidFactorActive(object[] args)
    {
        if (!IsPlay || args is not [Vector3 position, FieldItemVoidfactor voidFactor, ..])
            return;
        if (Utility.IsPassProbability(GetModuleValue(SquadModuleType.VoidDetector)))
            Drop.OnDropItem(new StageDropItemData(VoidFactorItem, 1, position));

        var lab = MyPlayerState.Lab;
        var amount = Dice.Range(lab.VoidFactorMin, lab.VoidFactorMax);
        Currency.AddActorDropItem(Currency.VoidFactorItemId, amount);
        Log.Info($"Add VoidFactor : {amount}");
        if (!Utility.IsPassProbability(lab.MutationAbsorbRate))
            return;
        var troops = SubUnits.Where(it => CountMutations(it) + _absorbing.GetValueOrDefault(it.Id) < lab.MutationAbsorbMax).ToList();
        if (troops.Count == 0)
            return;
        var chosen = troops[Dice.Range(0, troops.Count)];
        _absorbing[chosen.Id] = _absorbing.GetValueOrDefault(chosen.Id) + 1;
        voidFactor.OnAbsorb(chosen);
    }

    protected static int CountMutations(IActionActor troop) => troop.ActorSystems.MutationSystem.CurrentMutations.Count;

    private void EndAbsorbing(int troopId)
    {
        if (_absorbing.ContainsKey(troopId))
            _absorbing[troopId]--;
    }
}
