using Quarnel.Engine;

namespace Quarnel.Start;

/// <summary>The data folder of one run. Who names a scene only tries something out, and gets one that goes with the run.</summary>
internal sealed class RunProfile : IDisposable
{
    private readonly DirectoryInfo? _passing;

    public RunProfile(StartOptions options)
    {
        if (options.Scene != null && options.Profile == null)
        {
            _passing = Directory.CreateTempSubdirectory("quarnel");
            Application.CloudFolder = null;
        }
        Application.DataFolder = options.Profile ?? _passing?.FullName ?? Application.DataFolder;
        IsOurs = _passing != null || ProfileLock.TryTake(Application.DataFolder);
    }

    /// <summary>False when another game runs on it.</summary>
    public bool IsOurs { get; }

    public void Dispose()
    {
        PlayerServices.Open(Application.DataFolder); // writes what is left, and renews the copy
        _passing?.Delete(recursive: true);
    }
}
