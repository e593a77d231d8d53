using System.Globalization;
using Quarnel.Playtest;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

Survey[] surveys = [new BattleSurvey(), new BossSurvey(), new UpgradeSurvey()];
if (args.Length == 0 || args.Contains("--help"))
{
    Console.WriteLine(string.Join("\n\n", surveys.Select(static survey => survey.Help)));
    return 0;
}

try
{
    var survey = Array.Find(surveys, it => it.Name == args[0]) ?? throw new FormatException($"There is no '{args[0]}'; try --help");
    return survey.Run(args[1..]);
}
catch (FormatException wrong)
{
    Console.Error.WriteLine(wrong.Message);
    return 2;
}
