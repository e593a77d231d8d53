namespace UserData;

/// <summary>What the workshop has opened and learned.</summary>
public sealed class WorkshopUserData : BaseUserData
{
    /// <summary>Part of the saved form; nothing reads it.</summary>
    public int IsRedDot { get; set; }

    /// <summary>The open steps, in the order in which they opened.</summary>
    public List<WorkshopData> WorkshopDic { get; set; } = [];

    public WorkshopData? GetWorkshopData(int step) => WorkshopDic.Find(open => open.Step == step);

    public bool HasStep(int step) => GetWorkshopData(step) != null;
}
