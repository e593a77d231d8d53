using InGame.Actor.FieldItem;

namespace Quarnel;

public abstract partial class InGameModeStage
{
    /// <summary>Until a void factor has reached its troop.</summary>
    private const float FlightSeconds = 2f;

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
            {
                PayVoidFactor();
                if (IsOneMoreFound())
                    PayVoidFactor(); // there is no time left to drop it
                return;
            }
            OfferInTime(new InGameRewardData.Data(EventRewardType.Mutation_Choice, troopId, data.amount), _ => EndAbsorbing(troopId));
            Currency.AddActorDropItem(data.item.Id, data.amount);
        }
        else if (data.item.Type == ItemType.Currency)
        {
            Currency.AddActorDropItem(data.item.Id, data.amount);
        }
    }

    /// <summary>A void factor wakes: it always pays, and may fly to a troop to change it.</summary>
    protected virtual void HandleVoidFactorActive(object[] args)
    {
        if (!IsPlay || args is not [Vector3 position, FieldItemVoidfactor voidFactor, ..])
            return;
        if (IsOneMoreFound())
            Drop.OnDropItem(new StageDropItemData(VoidFactorItem, 1, position));

        PayVoidFactor();
        var lab = MyPlayerState.Lab;

        // Where choices are few, one that would have to wait for its own only pays.
        if ((SecondsBetweenChoices > 0f && !IsTimeForChoice) || !Utility.IsPassProbability(lab.MutationAbsorbRate))
            return;
        var troops = SubUnits.Where(it => CountMutations(it) + _absorbing.GetValueOrDefault(it.Id) < lab.MutationAbsorbMax).ToList();
        if (troops.Count == 0)
            return;
        var chosen = troops[Dice.Range(0, troops.Count)];
        _absorbing[chosen.Id] = _absorbing.GetValueOrDefault(chosen.Id) + 1;
        voidFactor.OnAbsorb(chosen);
        if (SecondsBetweenChoices > 0f)
            HoldChoices(FlightSeconds); // until its own comes
    }

    protected static int CountMutations(IActionActor troop) => troop.ActorSystems.MutationSystem.CurrentMutations.Count;

    private bool IsOneMoreFound() => Utility.IsPassProbability(GetModuleValue(SquadModuleType.VoidDetector));

    private void PayVoidFactor()
    {
        var amount = Dice.Range(MyPlayerState.Lab.VoidFactorMin, MyPlayerState.Lab.VoidFactorMax);
        Currency.AddActorDropItem(Currency.VoidFactorItemId, amount);
        Log.Info($"Add VoidFactor : {amount}");
    }

    private void EndAbsorbing(int troopId)
    {
        if (_absorbing.ContainsKey(troopId))
            _absorbing[troopId]--;
    }
}
