/*
 * Reads the command line and ends with an exit status: 2 for options that can't be understood, 1
 * for a platform that lacks something, otherwise what the check or the game returns.
 */
using System.Globalization;
using Quarnel;
using Quarnel.Start;

// Set before anything is parsed, and for later threads too, so numbers look alike on every system.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

StartOptions options;
try
{
    options = StartOptions.Read(args);
}
catch (FormatException wrong)
{
    Console.Error.WriteLine(wrong.Message);
    return 2;
}
if (options.IsHelp)
{
    Console.WriteLine($"Quarnel\n{options.Help}");
    return 0;
}
if (options.IsCheck)
    return ContentCheck.Run(Console.Out, Quarnel.Desktop.AssetCheck.FindFaults());
try
{
    return new GameRun(options).Play();
}
catch (PlatformNotSupportedException lack)
{
    Console.Error.WriteLine(lack.Message);
    return 1;
}
