using Config;
using R3;

namespace Quarnel;

// A full gauge of kill points buys an offer of squad modules.
public abstract partial class InGameModeStage
{
    /// <summary>Lets the player see the gauge fill.</summary>
    private static readonly TimeSpan OfferDelay = TimeSpan.FromSeconds(0.5);

    /// <summary>While it is set, kill points only gather.</summary>
    protected bool _isLockHasSquadModule;

    /// <summary>Set from the moment the gauge is full until its offer is paid.</summary>
    private IDisposable? _disposableKillPointAddTo;

    /// <summary>How many offers this run has bought.</summary>
    public int KillPointToSquareModuleCount { get; set; }

    /// <summary>How many it may buy; any number unless this is above 0.</summary>
    public virtual int MaxKillPointToSquareModuleCount => 0;

    /// <summary>What a module costs; more with each that the squad has.</summary>
    public int MaxKillPoint
    {
        get
        {
            var price = Table.Config.GetIntData("MaxKillPoint");
            var modules = MySquadModuleSystem?.EquippedSquadModuleInfos.Count ?? 0;
            return price + (int)MathF.Round(Table.Config.GetFloatData("MaxKillPoint_Add") * modules * 0.01f * price);
        }
    }

    /// <summary>The last enemy of the battle has fallen: nobody could use a module any more.</summary>
    public virtual bool IsFoughtOut => false;

    public void RefreshKillPointAmount(float amount)
    {
        var isUsedUp = MaxKillPointToSquareModuleCount > 0 && KillPointToSquareModuleCount >= MaxKillPointToSquareModuleCount;
        if (!isUsedUp && _disposableKillPointAddTo == null && amount >= MaxKillPoint)
            OfferSoon(amount);
    }

    private void WatchKillPoints() => Currency.KillPointAmount.Subscribe(RefreshKillPointAmount).RegisterTo(DestroyToken);

    private void OfferSoon(float amount) => _disposableKillPointAddTo = Observable.Timer(OfferDelay).Subscribe(_ => Offer(amount));

    private void Offer(float amount)
    {
        // As it is now: the modules that are taken raise it.
        var price = MaxKillPoint;
        var count = price > 0 ? (int)amount / price : 0;
        if (IsOver || IsFoughtOut || _isLockHasSquadModule || !LocalConfigAsset.Instance.HasSquadModule || count == 0)
        {
            DropKillPointOffer();
            return;
        }
        Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Squadmodule_Choice, Count: count), _ => Pay(price * count));
    }

    private void Pay(int killPoints)
    {
        try
        {
            if (!IsEnd) // by then the totals are emptied
                Currency.AddActorDropItem(Currency.KillPointItemId, -killPoints);
            KillPointToSquareModuleCount++;
        }
        finally
        {
            DropKillPointOffer();
        }
    }

    private void DropKillPointOffer()
    {
        _disposableKillPointAddTo?.Dispose();
        _disposableKillPointAddTo = null;
    }
}
