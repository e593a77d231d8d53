using System.Globalization;

namespace InGame;

/// <summary>Rewards that are gathered to be given together, in their order.</summary>
public class InGameRewardData
{
    private readonly List<Data> _data = [];

    public bool HasRewardData => _data.Count > 0;

    public void Add(EventRewardType type, object? value, int count = 1) => Add(type, value, 0, count);

    public void Add(EventRewardType type, object? value, int actorId, int count) => _data.Add(new Data(type, actorId, count, value));

    public Data[] GetAll() => [.. _data];

    public void Clear() => _data.Clear();

    /// <summary>One reward.</summary>
    /// <param name="TargetActorId">0 leaves it to the player or to chance. Offers of modules mean a troop's row by it.</param>
    /// <param name="Count">how many modules or mutations</param>
    /// <param name="Value">a number of any type, or the module that an offer should hold</param>
    public record struct Data(EventRewardType RewardType, int TargetActorId = 0, int Count = 0, object? Value = null)
    {
        /// <summary>0 without a value.</summary>
        public readonly int WholeValue => Convert.ToInt32(Value, CultureInfo.InvariantCulture);
    }
}
