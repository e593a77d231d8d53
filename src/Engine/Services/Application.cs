using System.Diagnostics;
using System.Globalization;

namespace Quarnel.Engine;

/// <summary>The running program, as far as the game deals with it.</summary>
public static class Application
{
    private static readonly string[] LinkSchemes = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

    /// <summary>Three numbers: "1.0.0".</summary>
    public static string Version { get; set; } = typeof(Application).Assembly.GetName().Version!.ToString(3);

    /// <summary>Where the player's data lies.</summary>
    public static string DataFolder { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Quarnel");

    /// <summary>A folder that other machines share; unless one is set, the cloud lies in the data folder.</summary>
    public static string? CloudFolder { get; set; } = Environment.GetEnvironmentVariable("QUARNEL_CLOUD");

    /// <summary>Without one, what the cloud holds is lost together with this machine.</summary>
    public static bool HasSharedCloud => CloudFolder is { Length: > 0 };

    /// <summary>The player's language as the system has it ("ko", "zh").</summary>
    public static string SystemLanguage { get; set; } = CultureInfo.CurrentUICulture is { Name.Length: > 0 } culture
        ? culture.TwoLetterISOLanguageName
        : ReadLanguage(Environment.GetEnvironmentVariable); // a copy without ICU

    /// <summary>Puts a text on the system's clipboard; whoever owns the window provides it.</summary>
    public static Action<string> CopyToClipboard { get; set; } = static _ => { };

    /// <summary>Empty when it holds no text.</summary>
    public static Func<string> ReadClipboard { get; set; } = static () => "";

    /// <summary>Whether the player is elsewhere; components hear of it in <see cref="Component.OnPause"/>.</summary>
    public static bool IsPaused { get; private set; }

    /// <summary>The main loop ends after this frame.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Of the variables that name it on Linux the first that isn't empty holds.</summary>
    public static string ReadLanguage(Func<string, string?> variable)
    {
        string[] names = ["LC_ALL", "LC_MESSAGES", "LANG"];
        var locale = names.Select(variable).FirstOrDefault(static it => it is { Length: > 0 }) ?? "C";
        var language = locale.Split('_', '.', '@')[0]; // ko_KR.UTF-8
        return language is "C" or "POSIX" ? "en" : language;
    }

    public static void Quit() => IsQuitting = true;

    public static void SetPaused(bool isPaused)
    {
        if (IsPaused == isPaused)
            return;
        IsPaused = isPaused;
        ObjectTree.Current.Hooks.RunPauses(isPaused);
    }

    internal static void Reset() => (IsPaused, IsQuitting) = (false, false);

    /// <summary>Opens a web page or a new mail outside the game.</summary>
    public static void OpenLink(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var uri) || !LinkSchemes.Contains(uri.Scheme))
        {
            Log.Warning($"Not a link: {link}");
            return;
        }
        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception failure) when (failure is System.ComponentModel.Win32Exception or PlatformNotSupportedException)
        {
            Log.Warning($"Nothing here opens {uri}: {failure.Message}");
        }
    }
}
