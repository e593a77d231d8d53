/*
 * Lets the player choose shards, previews what their experience brings, and buys training and
 * levels together. Select picks the kind of shard and clears the choice; slider and step buttons
 * then go through SetShard, which updates _troopDataAddExp by way of the troop view. ShowOffer
 * derives price, buttons and stats from that preview. Nothing is spent until OnTraining or
 * OnLevelUp calls Train. The stored troop stays in CachedData, and the preview is measured against
 * it.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>Turns shards into experience, and buys the levels that this reaches in the same step.</summary>
public partial class PopupTroopTraining : CommonPopupView<PopupTroopDetail.Argument>
{
    private static readonly Currency[] Currencies = [Currency.Metal, Currency.Crystal];

    /// <summary>
    /// Indexed by TroopTrainingType, as is _expIncreaseShardList. ShowShards refreshes it from the
    /// inventory.
    /// </summary>
    private readonly int[] _shardMaxCountList = new int[2];
    private int[] _expIncreaseShardList = [];
    private TroopTrainingType _troopTrainingType;
    private int _selectShardCount;
    /// <summary>
    /// The troop as it would be with the chosen shards. SetShard(0) sets it first, and
    /// PreviewLevels cannot be read before that.
    /// </summary>
    private TroopData _troopDataAddExp = null!;

    public override bool OnGameSystemEvent => true;

    private TroopData Troop => CachedData.TroopData;

    /// <summary>
    /// A missing or zero entry counts as 1, which keeps ShardsFor from dividing by zero.
    /// </summary>
    private int ExpPerShard => Math.Max(1, _expIncreaseShardList.ElementAtOrDefault((int)_troopTrainingType));

    private int OwnedShards => _shardMaxCountList[(int)_troopTrainingType];

    private int PreviewLevels => _troopDataAddExp.Level - Troop.Level;

    /// <summary>The troop's own shards first; amounts of 0 are in it too.</summary>
    public static OrderedDictionary<Currency, int> GetLevelUpCost(TroopData troop, int levels)
    {
        var cost = new OrderedDictionary<Currency, int>();
        // The row of a level holds the price of leaving it: two levels from 4 add up rows 4 and 5.
        // A negative count gives an empty cost.
        foreach (var level in Enumerable.Range(troop.Level, Math.Max(0, levels)).Select(level => Table.LevelTroops.ItemMap[level]))
        {
            Add(cost, troop.ShardCostType, level.ShardCost);
            Add(cost, level.LevelUpCostType, level.LevelUpCost);
        }
        return cost;
    }

    public int GetAddExp(int count) => count * ExpPerShard;

    public Currency GetSelectedShardType() =>
        _troopTrainingType == TroopTrainingType.MainShard ? Troop.ShardCostType : Currency.ShardNormal;

    /// <summary>Never more than the troop can use before its level cap.</summary>
    public void SetShard(int count, bool isTween)
    {
        // The last shard may overshoot: with 250 experience left and 100 per shard the cap is 3.
        // Owned shards are not checked here; the slider's range and AddLevel see to that.
        _selectShardCount = Math.Min(count, ShardsFor(_troopView.GetGettableExp()));
        _selectPromptText.Object.SetActive(_selectShardCount <= 0);
        if (_selectShardCount > 0)
        {
            AddExp(GetAddExp(_selectShardCount), isTween);
        }
        else
        {
            // Back to the stored troop. Adding 0 makes the preview equal to it, so PreviewLevels
            // is 0 again before ShowOffer reads it.
            _troopView.Refresh(CellBarrackTroop.Argument.Of(Troop));
            _troopDataAddExp = _troopView.AddExp(0);
            ShowOffer(levels: 0);
        }
        UpdateExpView();
    }

    /// <summary>
    /// Takes the experience of the whole choice, not the difference from the last one. The preview
    /// must be replaced before ShowOffer, which reads PreviewLevels.
    /// </summary>
    public void AddExp(int exp, bool isTween)
    {
        var before = _troopDataAddExp;
        _troopDataAddExp = _troopView.AddExp(exp);
        _troopView.TweenExpView(before, _troopDataAddExp, isTween);
        ShowOffer(PreviewLevels);
    }

    public void UpdateExpView()
    {
        _countText.Text = L("some", _selectShardCount);
        _expText.Text = L("train_shard_name", NameOf(GetSelectedShardType()), $"{GetAddExp(_selectShardCount):n0}");
        // Puts the slider on the count after the cap, which may be lower than where it was
        // dragged.
        _slider.SetQuietly(_selectShardCount);
    }

    /// <summary>Picks as many shards as reach that many levels above the stored one.</summary>
    public void AddLevel(int levels)
    {
        // Counted from the stored troop, so a need of 250 at 100 per shard picks 3 shards whatever
        // was chosen before. Levels beyond the cap are ignored without a word, while too few
        // shards bring a toast.
        var need = Troop.GetExpForLevels(levels);
        if (_troopView.GetGettableExp() < need)
            return;
        if (ShardsFor(need) > OwnedShards)
            GameSystem.Toast.Tell("short_of_currency", NameOf(GetSelectedShardType()));
        else
            SetShard(Math.Max(0, ShardsFor(need)), isTween: true);
    }

    /// <summary>
    /// With two levels in the preview this asks for three above the stored one; SetBeforeLevel
    /// would ask for one.
    /// </summary>
    public void SetNextLevel() => AddLevel(PreviewLevels + 1);

    public void SetBeforeLevel()
    {
        if (PreviewLevels > 0)
            AddLevel(PreviewLevels - 1);
    }

    /// <summary>An offer or the shop may lie over it. What is already chosen stays.</summary>
    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        if (type != GameSystemEventType.InventoryUserDataUpdated || args is not [ItemType.Currency, ..])
            return;
        // The counts come first, because SetRange takes its maximum from them. ShowOffer then
        // checks the price against the new purse without touching the chosen count.
        ShowShards();
        SetRange();
        ShowOffer(_selectShardCount > 0 ? PreviewLevels : 0);
    }

    protected override async Task OnAfterShow(PopupTroopDetail.Argument arg)
    {
        // Must precede ShowShards and Select, which read the worth of a shard from it. The troop
        // view is awaited next, as the prompt and SetShard ask it for the experience still to be
        // gained.
        _expIncreaseShardList = [.. Table.Config.GetIntDataList("ExpIncreasePerShard")];
        await _troopView.Show(CellBarrackTroop.Argument.Of(Troop));
        ShowShards();
        _selectPromptText.Text = L(_troopView.GetGettableExp() > 0 ? "train_prompt" : "train_nothing_to_learn");
        Select(TroopTrainingType.DefaultShard);
        await base.OnAfterShow(arg);
    }

    /// <summary>
    /// Sums by currency: 10 and then 15 of the same one make 25 in one entry. An entry keeps its
    /// place, so the troop's shards stay first for ShowOffer.
    /// </summary>
    private static void Add(OrderedDictionary<Currency, int> cost, Currency currency, int amount) =>
        cost[currency] = (cost.TryGetValue(currency, out var sum) ? sum : 0) + amount;

    private static string NameOf(Currency currency) => Table.Items.GetItem(currency)!.GetName();

    /// <summary>
    /// Rounds up, so that the experience is reached. In integers 250 / 100 would give 2 and fall
    /// short.
    /// </summary>
    private int ShardsFor(int exp) => (int)Math.Ceiling((double)exp / ExpPerShard);

    private void OnSlide(float value) => SetShard((int)MathF.Round(value), isTween: false);

    private void ShowShards()
    {
        ShowShards(_normalShardView, TroopTrainingType.DefaultShard, Currency.ShardNormal);
        ShowShards(_mainShardView, TroopTrainingType.MainShard, Troop.ShardCostType);
    }

    private void ShowShards(TacticalShardView view, TroopTrainingType type, Currency currency)
    {
        var item = Table.Items.GetItem(currency)!;
        // Also stores the count that OwnedShards reads, so the view and the slider's range rest on
        // the same number.
        var count = _shardMaxCountList[(int)type] = GameSystem.UserData.InventorySystem.GetItemCount(item.Id);
        view.SetIcon(item.IconNameBig).SetCount(count).SetTexts(item.GetName(), _expIncreaseShardList.ElementAtOrDefault((int)type))
            .SetClickEvent(() => Select(type));
    }

    private void Select(TroopTrainingType type)
    {
        _troopTrainingType = type;
        // Back to zero before the range changes, since the old position may lie beyond the new
        // maximum. The choice is cleared at the end too, as a count of one kind has another worth
        // in the other.
        _slider.SetQuietly(0f);
        SetRange();
        _normalShardView.OnSelect(type == TroopTrainingType.DefaultShard);
        _mainShardView.OnSelect(type == TroopTrainingType.MainShard);
        _mainShardNote.SetActive(type == TroopTrainingType.MainShard);
        SetShard(0, isTween: false);
    }

    private void SetRange() => (_slider.Min, _slider.Max, _slider.IsInteractable) = (0f, OwnedShards, OwnedShards > 0);

    private void ShowOffer(int levels)
    {
        var cost = GetLevelUpCost(Troop, levels);
        // Relies on the order in GetLevelUpCost: shards, then the level's currency. For no levels
        // the cost is empty and both pairs are defaults with an amount of 0.
        var (first, second) = (cost.ElementAtOrDefault(0), cost.ElementAtOrDefault(1));
        _priceView.Ask(first.Key, first.Value, second.Key, second.Value);
        _trainingButton.Object.SetActive(_selectShardCount > 0 && levels < 1);
        _levelUpButton.Object.SetActive(levels >= 1);
        // The shortage is worked out from PreviewLevels, not from the parameter, so the preview
        // must be up to date when this runs.
        _levelUpButton.Offer(FindShortCurrency() == null, OnLevelUp);

        var (now, then) = (StatTexts.StatsOf(Troop), StatTexts.StatsOf(Troop, levels));
        _attackStatView.Show(StatTexts.Compare(ActorStatType.ATKDamage, now, then).ToRow()).Forget();
        _hpStatView.Show(StatTexts.Compare(ActorStatType.MaxHp, now, then).ToRow()).Forget();
    }

    /// <summary>The troop's own shards may be wanted twice: for the experience and for the levels.</summary>
    private Currency? FindShortCurrency()
    {
        var cost = GetLevelUpCost(Troop, PreviewLevels);
        // Added to the same sum: 20 shards for training and 30 for levels need 50, so a purse of
        // 40 is short though it covers either alone.
        Add(cost, GetSelectedShardType(), _selectShardCount);
        var purse = GameSystem.UserData.InventorySystem.Currency;
        // The cast to a nullable makes an empty result null; otherwise it would be the enum's zero
        // value, which looks like a currency.
        return cost.Where(part => purse.GetItemCount(part.Key) < part.Value).Select(part => (Currency?)part.Key).FirstOrDefault();
    }

    private bool Train() => GameSystem.UserData.Troops.TroopTraining(Troop.TroopId, _troopTrainingType, _selectShardCount, isSave: true);

    private void OnTraining()
    {
        if (IsClosing || !Train())
            return;
        // Reached after a successful training. The detail popup beneath shows the record from
        // before it, so it is closed too if it is still open.
        OnClose();
        if (CachedData.PopupTroopDetail is { IsShown: true } detail)
            detail.OnClose();
    }

    private void OnLevelUp()
    {
        // Checked again at the click, so that a shortage stops the purchase before Train spends
        // the shards and names the currency that is missing.
        if (FindShortCurrency() is { } currency)
        {
            GameSystem.Toast.Tell("short_of_currency", NameOf(currency));
            return;
        }
        if (IsClosing || PreviewLevels < 1 || !Train())
            return;
        // Comes after Train, since the levels are paid for with the experience it adds.
        TroopLevelUp.Buy(Troop, PreviewLevels);
        var type = _troopTrainingType;
        // Level and experience have moved on, so the record is fetched anew. The copy keeps the
        // link to the detail popup, which OnTraining needs later.
        Show(CachedData with { TroopData = GameSystem.UserData.Troops.GetTroopData(Troop.TroopId)! }).Forget();
        Select(type);
    }
}
