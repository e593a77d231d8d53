namespace InGame;

/// <summary>A squad module whose values are stats of its actor.</summary>
/// <param name="stats">one for each value in turn; <see cref="ExternalStatType.None"/> leaves a value to somebody else</param>
public abstract class ExternalStatSquadModuleRunner(SquadModuleInfo info, params ExternalStatType[] stats) : BaseSquadModuleRunner(info)
{
    public IReadOnlyList<ExternalStatType> ExternalStatTypes { get; } = stats;

    protected override void OnStart() => SetStats();

    protected override void OnChangeLevel(int level) => SetStats();

    protected override void OnKill() => OwnStats.Reset();

    private void SetStats()
    {
        for (var i = 0; i < ExternalStatTypes.Count; i++)
        {
            if (ExternalStatTypes[i] != ExternalStatType.None)
                OwnStats.SetValue(ExternalStatTypes[i], EffectValues[i]);
        }
    }
}
