using System.Text.Json;

namespace InGame;

// For tools that edit battles. The game itself writes none of these files.
public static partial class ModeDataHelper
{
    public static void SaveJsonConvert(string folderPath, IModeDefenseData data)
    {
        var folder = Directory.CreateDirectory($"{folderPath}/{data.FolderName}");
        File.WriteAllText(
            Path.Combine(folder.FullName, $"{data.FileName}.{ExtensionField}"), JsonSerializer.Serialize(data, data.GetType(), Settings));
    }

    /// <summary>From the folder and all below it.</summary>
    public static List<T> LoadJsonConvertAll<T>(string folderPath) where T : IModeDefenseData =>
    [
        .. Directory.EnumerateFiles(folderPath, $"*.{ExtensionField}", SearchOption.AllDirectories)
            .Select(static path => LoadJsonConvert<T>(path.Replace('\\', '/')))
            .OfType<T>(),
    ];

    public static void DeleteJsonConvert(string path)
    {
        if (File.Exists(path))
            File.Delete(path);
    }
}
