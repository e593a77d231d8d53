namespace Quarnel;

/// <summary>The squad and its rover clear a region, stage after stage, until the last is won or the rover is lost.</summary>
public partial class InGameModeDefense : InGameModeStage
{
    public new DefenseModePlayerState MyPlayerState => (DefenseModePlayerState)base.MyPlayerState;

    public Rcr? MyRcr => throw new NotImplementedException();

    public IReadOnlyList<int> NotOverlapMeetIdList => throw new NotImplementedException();

    public WorldItemDataGroup WorldDropItemDic => throw new NotImplementedException();

    public InGameInfo InGameInfo => throw new NotImplementedException();

    public Table.DefenseWorlds WorldTable => throw new NotImplementedException();

    public int RegionIndex => throw new NotImplementedException();

    public int CurrentWorldId => throw new NotImplementedException();

    public int CurrentBattleStageNum { get; set; }

    public int TotalBattleStageNum { get; set; }

    public int RevivalCount => MyPlayerState.Ads.RevivalCount;

    public int KillCount => throw new NotImplementedException();

    public DefenseStageType CurrentStageType => throw new NotImplementedException();

    public override Transform GetVoidFactorTrans() => throw new NotImplementedException();

    public override Task OnGameOver(bool isCheckRevival) => throw new NotImplementedException();

    public Task OnGameClear() => throw new NotImplementedException();
}
