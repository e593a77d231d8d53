/*
 * Runs the command named by the first argument with the remaining ones, and returns its result as
 * the exit code. Help returns 0; an unknown name, bad format or file trouble prints its message
 * and returns 2.
 */
using System.Globalization;
using Quarnel.Playtest;

// Numbers then read and print alike on every machine, on later threads too.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

Command[] commands =
[
    new BattleSurvey(), new OrderSurvey(), new BalanceSurvey(), new BossSurvey(), new UpgradeSurvey(), new PromiseSurvey(),
    new KillSurvey(), new CloudSurvey(), new CampaignCommand(), new MonkeySurvey(),
];
if (args.Length == 0 || args.Contains("--help"))
{
    Console.WriteLine(string.Join("\n\n", commands.Select(static command => command.Help)));
    return 0;
}

try
{
    var command = Array.Find(commands, it => it.Name == args[0]) ?? throw new FormatException($"There is no '{args[0]}'; try --help");
    return command.Run(args[1..]);
}
catch (Exception wrong) when (wrong is FormatException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(wrong.Message);
    return 2;
}
