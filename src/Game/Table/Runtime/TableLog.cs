using System.Runtime.CompilerServices;

namespace Quarnel.Generated;

/// <summary>What a table's initialiser or validator has to say.</summary>
public sealed class TableLog
{
    public enum LogType { None = -1, Error = 0, Warning = 1, Info = 2 }

    private static readonly string SourceRoot = FindSourceRoot();

    /// <summary>Nothing to report.</summary>
    public TableLog()
    {
    }

    public TableLog(LogType type, string message, [CallerMemberName] string memberName = "", [CallerFilePath] string filePath = "")
    {
        Type = type;
        Message = message + Green(memberName) + Green(WithoutRoot(filePath));
    }

    public LogType Type { get; } = LogType.None;

    public string Message { get; } = "";

    private static string Green(string line) => ("\n" + line).WrapHTMLColor("00FF00");

    private static string WithoutRoot(string filePath) =>
        filePath.StartsWith(SourceRoot, StringComparison.Ordinal) ? filePath[SourceRoot.Length..] : filePath;

    /// <summary>Where the sources lay on the machine that built them: nobody else needs to know.</summary>
    private static string FindSourceRoot([CallerFilePath] string thisFile = "") =>
        thisFile[..^"src/Game/Table/Runtime/TableLog.cs".Length];
}
