/*
 * Holds the gauges and requests that MatForgeDataController fills and changes; KeepWithin checks
 * them against the tables and the clock.
 */
namespace UserData;

/// <summary>What the forge asks for, and how much was delivered.</summary>
public sealed class MatForgeUserData : BaseUserData
{
    /// <summary>When the gauges last began anew.</summary>
    public double InitGradeRewardTime { get; set; }

    public List<MatForgeGradeRewardData> MatForgeGradeRewardDataList { get; set; } = [];

    public List<MatForgeRequestData> MatForgeRequestDataList { get; set; } = [];

    public override void KeepWithin(Limits limits)
    {
        InitGradeRewardTime = limits.Begun(InitGradeRewardTime);
        // A request has to pass as a whole: one mat without a row is enough to fail it. The
        // controller's Refresh draws new requests for empty slots.
        limits.Keep(MatForgeRequestDataList, static request => Table.MatForge.ItemMap.ContainsKey(request.Id)
            && Table.Items.ItemMap.ContainsKey(request.RewardId)
            && request.MatRequestDataList.TrueForAll(static mat => Table.ItemMat.ItemMap.ContainsKey(mat.Id)));
        MatForgeRequestDataList.ForEach(request => request.FindTime = limits.Begun(request.FindTime));
    }

    /// <summary>
    /// Null until the controller's Refresh has added a gauge for the grade.
    /// </summary>
    public MatForgeGradeRewardData? GetGradeRewardData(int grade) => MatForgeGradeRewardDataList.Find(gauge => gauge.Grade == grade);
}
