namespace Quarnel.Playtest;

public sealed class CampaignCommand : Command
{
    private int _days = 30;
    private int _firstDay = 1;
    private int _seed = 1;
    private string? _profile;
    private string? _copies;
    private bool _isTelling;

    public CampaignCommand()
    {
        Options.Add("--days N", "30 unless given; the last one is today", text => _days = Options.Number(text));
        Options.Add("--seed S", "1 unless given", text => _seed = Options.Number(text));
        Options.Add("--profile DIR", "an empty folder that keeps what he reaches, for ./play --profile DIR", text => _profile = text);
        Options.Add("--keep DIR", "copy the profile there each morning, and before each new region", text => _copies = text);
        Options.Add("--from DAY", "go on with a --profile that was kept on that morning", text => _firstDay = Options.Number(text));
        Options.Add("--each", "a line for each battle", () => _isTelling = true);
    }

    public override string Name => "campaign";

    protected override string Purpose => "a new player's first days, an hour each, through all screens and battles";

    public override int Run(string[] arguments)
    {
        Options.Read(arguments);
        if (_firstDay < 1 || _firstDay > _days || _profile == "" || _copies == "")
            throw new FormatException("There is no day to play, or a folder has no name");
        using var profile = new Profile(_profile);
        if (Directory.EnumerateFileSystemEntries(profile.Folder).Any() != _firstDay > 1)
            throw new FormatException(_firstDay > 1 ? "--from needs a --profile to go on with" : $"'{_profile}' isn't empty");

        Session.LoadContent();
        var campaign = new Campaign(profile, _seed, new Calendar(_days, DateTime.UtcNow))
        {
            Copies = _copies,
            Tell = _isTelling ? Console.WriteLine : null,
        };
        for (var day = _firstDay; day <= _days; day++)
        {
            var known = campaign.Faults.Count;
            Console.WriteLine(campaign.Live(day));
            campaign.Faults[known..].ForEach(TellFault);
        }
        Console.WriteLine(campaign.Screens);
        var faults = campaign.Faults.Count;
        Console.WriteLine($"{_days} days, {campaign.Diary.RegionCount} of {Standing.Regions.Count()} regions, {faults} faults");
        return faults == 0 ? 0 : 1;
    }
}
