namespace Quarnel;

// Every wave brings a stone, and some stones buy a spin. All is decided and noted before the reels begin to turn.
public partial class InGameModeRiftInfiltration
{
    /// <summary>Counts by item id. They are paid when the run ends.</summary>
    private Dictionary<int, int> _excavationItemDic = [];
    private int _riftStoneCount;
    private float _addJackpotBonusPer;

    public int RiftStoneCount => _riftStoneCount;

    /// <summary>What the spins of this run have added to the jackpot.</summary>
    public float AddJackpotBonusPer => _addJackpotBonusPer;

    /// <summary>Percent of a pair's prize that three of a kind pay now.</summary>
    public float JackpotBonusPer =>
        _riftInfiltrationTableData.JackpotPer + _addJackpotBonusPer + RiftRecords.GetJackpotBonusPer(_riftInfiltrationTableData.Id);

    public IReadOnlyList<WorldItemData> ExcavationItemList =>
        [.. _excavationItemDic.Select(static won => new WorldItemData(won.Key, won.Value))];

    public bool CanExcavate => !IsOver && !Excavation.IsPlaying && _riftStoneCount >= _riftInfiltrationTableData.RiftStoneMax;

    protected override bool IsSettled => base.IsSettled && !Excavation.IsPlaying;

    /// <summary>A stage that begins again brings its stones once more. Those that were spent count below 0, and aren't shown.</summary>
    private int StonesInHand => Math.Max(0, _riftStoneCount);

    private ExcavationView Excavation => RiftScene.View.ExcavationView;

    public void HandleExcavation()
    {
        if (CanExcavate)
            Excavate(RiftRecords.GetRouletteItemAndResultItem(_riftInfiltrationTableData.Id, JackpotBonusPer, out var reels), reels);
    }

    public void CheatAddRiftStone(int count) => Excavation.AddRefreshRiftStone(AddStones(count));

    public void CheatExcavationJackpot()
    {
        if (CanExcavate)
            Excavate(_riftInfiltrationTableData.GetRouletteJackpotItemAndResultItem(JackpotBonusPer, out var reels), reels);
    }

    protected override void HandleNextWave(int waveIndex, int waveCount, bool hasFieldMonster)
    {
        var shown = AddStones(Utility.IsPassProbability(GetExpansionValue(Expansion.MultiExtractor)) ? 2 : 1);
        if (!Excavation.IsPlaying)
            Excavation.AddRefreshRiftStone(shown);
    }

    /// <summary>Answers by how many there are more in hand.</summary>
    private int AddStones(int count)
    {
        var before = StonesInHand;
        _riftStoneCount += count;
        return StonesInHand - before;
    }

    private void InitExcavation(RiftInfiltrationModeSettings settings)
    {
        (_riftStoneCount, _addJackpotBonusPer) = (settings.RiftStoneCount, settings.AddJackpotBonusPer);
        _excavationItemDic = settings.ExcavationItemList.ToDictionary(static won => won.Id, static won => won.Count);
        Excavation.Initialize(StonesInHand, _riftInfiltrationTableData.RiftStoneMax, (int)JackpotBonusPer, GetVoidFactorTrans());
    }

    private void Excavate(ItemData? prize, int[] reels)
    {
        Log.Info($"Excavation List : {string.Join(", ", reels)}");
        _riftStoneCount -= _riftInfiltrationTableData.RiftStoneMax;

        var isModule = prize?.Id == Table.Items.GetItem(InGameItem.SquadMod)!.Id;
        var won = prize == null ? null : isModule ? new ItemData(prize.Id, prize.Count) : RewardSystem.GetRealRewardItem(prize)[0];
        if (won != null)
            _excavationItemDic[won.Id] = _excavationItemDic.GetValueOrDefault(won.Id) + won.Count;

        if (won is { IsJackpot: true })
        {
            _addJackpotBonusPer = 0f;
            RiftRecords.ResetJackpotBonusPer(_riftInfiltrationTableData.Id, isSave: true);
        }
        else
        {
            _addJackpotBonusPer += _riftInfiltrationTableData.JackpotIncreasePer + GetExpansionValue(Expansion.RiftStoneCompiler);
        }
        if (!isModule) // one that is chosen in this stage goes with it, if the stage has to begin again: then its stones come back
            RiftModeSetting.SaveSpin(this, _riftInfiltrationTableData.RiftStoneMax);

        Excavation.OnSlotMachine(reels, won, () =>
        {
            Excavation.RefreshRiftStone(_riftStoneCount);
            Excavation.SetJackpotBonus((int)JackpotBonusPer, _addJackpotBonusPer > 0f);
            if (isModule)
                Reward.OnGiveReward(new InGameRewardData.Data(EventRewardType.Squadmodule_Choice, Count: won!.Count));
        });
    }
}
