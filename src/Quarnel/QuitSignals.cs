using System.Runtime.InteropServices;
using Quarnel.Engine;

namespace Quarnel.Start;

/// <summary>Turns Ctrl+C and the system's wish to end the program into an orderly quit, which saves.</summary>
internal sealed class QuitSignals : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly PosixSignalRegistration[] _registrations =
        [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(
            static it => PosixSignalRegistration.Create(it, Quit))];

    public void Dispose() => Array.ForEach(_registrations, static registration => registration.Dispose());

    private static void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Application.Quit();

        // A frame that hangs would never see that.
        new Thread(static () =>
        {
            Thread.Sleep(Patience);
            Console.Error.WriteLine("The game does not answer and is ended.");
            System.Diagnostics.Process.GetCurrentProcess().Kill();
        })
        { IsBackground = true }.Start();
    }
}
