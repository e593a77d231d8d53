namespace Quarnel.Playtest;

/// <summary>What the tool can be told to do.</summary>
public abstract class Command
{
    protected Command() => Options.Add("--log", "show the game's whole log", () => Session.ShowsLog = true);

    public abstract string Name { get; }

    public string Help => $"./playtest {Name}: {Purpose}\n{Options.Help}";

    protected abstract string Purpose { get; }

    protected Options Options { get; } = new();

    /// <returns>0 only when it found no fault</returns>
    public abstract int Run(string[] arguments);

    protected static void TellFault(string fault) => Console.WriteLine($"  FAULT {fault.ReplaceLineEndings("\n    ")}");
}
