using System.Text.Json.Serialization;

namespace InGame;

/// <summary>A fight: what stands on the field before it begins, and its waves.</summary>
public class ModeDefenseWaveStageData : ModeDefenseStageData2
{
    /// <summary>Seconds from a wave to the next, unless the wave says otherwise.</summary>
    public float NextWaveTime { get; set; } = 30f;

    /// <summary>Seconds from the last wave until time begins to burn.</summary>
    public float LastWaveLimitTime { get; set; } = 60f;

    /// <summary>By <see cref="ActorType"/>: the units, then the objects.</summary>
    public List<ModeDefenseActorGroupData> FieldActorGroupDataList { get; set; } = [];

    public List<ModeDefenseActorGroupData> WaveActorGroupDataList { get; set; } = [];

    [JsonIgnore]
    public bool IsInfoHide { get; set; } = true;

    [JsonInclude]
    public override DefenseStageType StageType => DefenseStageType.Wave;

    public int WaveCount => WaveActorGroupDataList.Count;

    /// <summary>Of the waves alone.</summary>
    public int TotalActorCount => GetTotalActorCount(0);

    /// <summary>Of the waves alone.</summary>
    public override int TotalPower => WaveActorGroupDataList.Sum(static group => group.TotalPower);

    public override IEnumerable<ModeDefenseActorGroupData> ActorGroups => FieldActorGroupDataList.Concat(WaveActorGroupDataList);

    public ModeDefenseActorGroupData? FindFieldGroup(ActorType type) => FieldActorGroupDataList.ElementAtOrDefault((int)type);

    public int GetActorCount(int waveIndex) => WaveActorGroupDataList[waveIndex].TotalActorCount;

    /// <param name="endWave">counts too; the last one unless it is given</param>
    public int GetTotalActorCount(int startWave, int? endWave = null)
    {
        var count = 0;
        for (var wave = startWave; wave <= (endWave ?? WaveCount - 1); wave++)
            count += GetActorCount(wave);
        return count;
    }

    public override ModeDefenseWaveStageData Clone()
    {
        var clone = (ModeDefenseWaveStageData)MemberwiseClone();
        clone.FieldActorGroupDataList = FieldActorGroupDataList.ConvertAll(static group => group.Clone());
        clone.WaveActorGroupDataList = WaveActorGroupDataList.ConvertAll(static group => group.Clone());
        return clone;
    }
}
