using System.Text.Json.Serialization;

namespace InGame;

/// <summary>Actors that come together: a wave, or what stands on the field.</summary>
public class ModeDefenseActorGroupData
{
    /// <summary>Counted from the enemies' own.</summary>
    public int Team { get; set; }

    /// <summary>Over which all of them appear.</summary>
    public float SpawnTimeSec { get; set; }

    /// <summary>Until the next wave; the stage decides unless it is above 0.</summary>
    public float WaveTimeSec { get; set; } = -1f;

    public List<ModeDefenseActorData> ActorData { get; set; } = [];

    [JsonIgnore]
    public bool IsInfoHide { get; set; } = true;

    public int ActorTypeCount => ActorData.Count;

    public int TotalActorCount
    {
        get
        {
            var count = 0;
            foreach (var entry in ActorData)
                count += entry.Count;
            return count;
        }
    }

    public int TotalPower => ActorData.Sum(static entry => entry.TotalPower);

    public ModeDefenseActorGroupData Clone()
    {
        var clone = (ModeDefenseActorGroupData)MemberwiseClone();
        clone.ActorData = ActorData.ConvertAll(static entry => entry.Clone());
        return clone;
    }
}
