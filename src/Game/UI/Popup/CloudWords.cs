namespace View;

/// <summary>Who has named no folder for the cloud must not take the copy beside his progress for a backup.</summary>
public static class CloudWords
{
    public static string Sign => Application.HasSharedCloud ? "ui_cloud" : "ui_save";

    public static string KeyOf(string text) => Application.HasSharedCloud ? text : text + "_here";
}
