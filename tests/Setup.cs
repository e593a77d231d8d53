using System.Globalization;
using System.Runtime.CompilerServices;

// One engine runs at a time, on one thread: so do its tests.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Quarnel.Tests;

internal static class Setup
{
    /// <summary>As the program does: numbers have a point, whatever the machine speaks.</summary>
    [ModuleInitializer]
    internal static void UseInvariantCulture() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
