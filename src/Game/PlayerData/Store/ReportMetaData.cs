namespace UserData;

/// <summary>A failure as the operators get it, with the records that it happened on.</summary>
public sealed class ReportMetaData
{
    public ReportMetaData()
    {
    }

    public ReportMetaData(string errorLog)
    {
        ErrorLog = errorLog;
        ReportTime = Utility.BeautyDateTime(Utility.GetTime());
        SystemLanguage = Application.SystemLanguage;
    }

    public string? ErrorLog { get; set; }

    public string? ReportTime { get; set; }

    public string? SystemLanguage { get; set; }

    /// <summary>Whole records by their keys.</summary>
    public Dictionary<string, object> UserData { get; set; } = [];
}
