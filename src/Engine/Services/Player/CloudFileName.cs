using System.Text;
using System.Text.RegularExpressions;

namespace Quarnel.Engine;

/// <summary>
/// The file's name for a name in the cloud. Names come from players too (a coupon's code), and the folder travels between
/// systems: none may lead out of it, and on none may two be taken for one, or one for a device.
/// </summary>
internal static partial class CloudFileName
{
    /// <summary>Without an ending. What lies in the folder already keeps its name.</summary>
    public static string Choose(string name, string[] folderContent)
    {
        var plain = Escape(name, static letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-');
        var spelledOut = Escape(name, static _ => false);
        var taken = Array.ConvertAll(folderContent, WithoutEnding);
        if (taken.Contains(name) && !name.Contains('%'))
            return name; // as a program that copies files has named it
        var isUnfit = taken.Contains(spelledOut) || taken.Contains(plain, StringComparer.OrdinalIgnoreCase) || Device().IsMatch(plain);
        return isUnfit && !taken.Contains(plain) ? spelledOut : plain;
    }

    public static string Read(string fileName) => Uri.UnescapeDataString(fileName);

    private static string WithoutEnding(string file) =>
        file.EndsWith(JsonFolder.Ending, StringComparison.Ordinal) ? Path.GetFileNameWithoutExtension(file) : file;

    private static string Escape(string name, Func<char, bool> mayStay) =>
        string.Concat(Encoding.UTF8.GetBytes(name).Select(letter => mayStay((char)letter) ? $"{(char)letter}" : $"%{letter:X2}"));

    [GeneratedRegex("^(CON|PRN|AUX|NUL|(COM|LPT)[0-9])$", RegexOptions.IgnoreCase)]
    private static partial Regex Device();
}
