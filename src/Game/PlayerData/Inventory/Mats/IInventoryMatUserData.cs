namespace UserData.Mat;

/// <summary>The mats of one type, with their running merges.</summary>
public interface IInventoryMatUserData : IInventoryUserData
{
    MatType MatType { get; }

    /// <summary>Begins to make so many mats of the next level out of this stack.</summary>
    bool Merge(string uId, int count);

    /// <summary>Skips minutes of a merge; false when none runs.</summary>
    bool Accel(int itemId, int level, int accelTimeM);

    MatMergeItem? GetMatMergeItem(int itemId, int level);
}
