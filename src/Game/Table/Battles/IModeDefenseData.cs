using System.Text.Json.Serialization;

namespace InGame;

/// <summary>A file below <c>assets/ModeDefense</c>: a world, a rift or a stage.</summary>
public abstract class IModeDefenseData
{
    /// <summary>The name of its format.</summary>
    [JsonInclude]
    public string Version => FormatName;

    public string FileName => GetFileName(OwnName ?? "");

    public string FolderAndFileName => GetFolderAndFileName(OwnName ?? "");

    public string FolderName => GetFolderName(OwnName ?? "");

    protected abstract string FormatName { get; }

    /// <summary>Folders and file, divided by slashes.</summary>
    protected abstract string? OwnName { get; }

    public static string GetFileName(string name) => name[(name.LastIndexOf('/') + 1)..].ToLowerInvariant();

    /// <summary>A name without folders stays as it is.</summary>
    public static string GetFolderAndFileName(string name) => name.Contains('/') ? GetFolderName(name) + GetFileName(name) : name;

    public static string GetFolderName(string name) => name[..(name.LastIndexOf('/') + 1)];

    protected static string? Tidy(string? name) => name?.Replace(" ", "").ToLowerInvariant();
}
