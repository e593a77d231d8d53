namespace UserData;

/// <summary>Which shards a training uses up: the common ones, or the troop's own.</summary>
public enum TroopTrainingType { DefaultShard, MainShard }
