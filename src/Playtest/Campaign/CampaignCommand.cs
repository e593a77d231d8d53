/*
 * Plays a campaign of several days from the command line and reports its faults. The options only
 * fill fields; Run then checks them together, prepares the profile, loads the content and lets
 * Campaign live one day after the other. After each day it prints the day's line and the faults
 * that the day added. The exit code is 0 without faults and 1 otherwise.
 */
namespace Quarnel.Playtest;

public sealed class CampaignCommand : Command
{
    private int _days = 30;
    private int _firstDay = 1;
    private int _seed = 1;
    private string? _morning;
    private string? _profile;
    private string? _copies;
    private bool _isTelling;
    private bool _onlyObeys;

    public CampaignCommand()
    {
        Options.Add("--days N", "30 unless given; the last one is today", text => _days = Options.Number(text));
        Options.Add("--seed S", "1 unless given", text => _seed = Options.Number(text));
        Options.Add("--profile DIR", "an empty folder that keeps what he reaches, for ./play --profile DIR",
            text => _profile = TakeEmpty(text));
        Options.Add("--keep DIR", "an empty folder for copies of each morning, and before each new region",
            text => _copies = TakeEmpty(text));
        // Sets the first day as well as the folder, so the campaign goes on with the number of
        // that morning.
        Options.Add("--from DIR", "go on from a morning that was kept, as kept/day-12", ChooseMorning);
        Options.Add("--obey", "between battles he does what lessons ask, and nothing else", () => _onlyObeys = true);
        Options.Add("--each", "a line for each battle", () => _isTelling = true);
    }

    public override string Name => "campaign";

    protected override string Purpose => "a new player's first days, an hour each, through all screens and battles";

    public override int Run(string[] arguments)
    {
        Options.Read(arguments);
        // Has to wait until all options are read, since it compares them with each other and they
        // may come in any order.
        CheckOptions();
        using var profile = new Profile(_profile);
        // The kept morning is copied into the profile that is played, so the campaign doesn't
        // write its progress into the kept folder.
        if (_morning != null)
            new Profile(_morning).CopyTo(profile.Folder);

        Session.LoadContent();
        // The calendar counts back from today: with 30 days, day 1 lies 29 days ago and day 30 is
        // today.
        var campaign = new Campaign(profile, _seed, new Calendar(_days, DateTime.UtcNow))
        {
            OnlyObeys = _onlyObeys,
            Copies = _copies,
            Tell = _isTelling ? Console.WriteLine : null,
        };
        for (var day = _firstDay; day <= _days; day++)
        {
            // Faults pile up over the whole campaign. The count from before the day marks where
            // its own begin: with 2 known and 5 afterwards, the last 3 are told.
            var known = campaign.Faults.Count;
            Console.WriteLine(campaign.Live(day));
            campaign.Faults[known..].ForEach(TellFault);
        }
        Console.WriteLine(campaign.Screens);
        var faults = campaign.Faults.Count;
        Console.WriteLine($"{_days} days, {campaign.Diary.RegionCount} of {Standing.Regions.Count()} regions, {faults} faults");
        return faults == 0 ? 0 : 1;
    }

    /// <summary>Any other may hold somebody's progress.</summary>
    private static string TakeEmpty(string folder) =>
        folder == "" || File.Exists(folder) || (Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any())
            ? throw new FormatException($"'{folder}' is no empty folder")
            : Path.GetFullPath(folder + Path.DirectorySeparatorChar);

    /// <summary>
    /// Expects the name that Campaign.Keep gives a morning: "day-12" splits into "day" and "12",
    /// and _firstDay becomes 12. That copy is made before the day is played, so day 12 itself is
    /// still to come.
    /// </summary>
    private void ChooseMorning(string folder) => _morning =
        Directory.Exists(folder) && new DirectoryInfo(folder).Name.Split('-') is ["day", var day] && int.TryParse(day, out _firstDay)
            ? folder
            : throw new FormatException($"'{folder}' is no morning that was kept");

    private void CheckOptions()
    {
        // Catches a kept morning beyond the end, such as day 31 of 30, for which the loop in Run
        // would not turn once.
        if (_firstDay > _days)
            throw new FormatException("There is no day to play");
        // Both are full paths that end in a separator, thanks to TakeEmpty. So the prefix test
        // finds "/a/p/x/" inside "/a/p/", but doesn't mistake "/a/p2/" for a part of it.
        if (_profile != null && _copies?.StartsWith(_profile, StringComparison.Ordinal) == true)
            throw new FormatException("The copies can't lie in the profile");
    }
}
