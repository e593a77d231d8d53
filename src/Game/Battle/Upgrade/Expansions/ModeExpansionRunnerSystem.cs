/*
 * Turns three expansions into stats on the enemy player's side. The base class calls Equip for
 * what is held and for what comes later; Equip makes a FieldExternalStat and lets ChangeLevel
 * write its value, and Remove writes 0. Expansions without a runner pass through, and the methods
 * return false for them.
 */
namespace InGame;

/// <summary>Runs the expansions that work on the whole field.</summary>
public class ModeExpansionRunnerSystem : ExpansionFollower
{
    public Dictionary<Expansion, FieldExternalStat> RunnerContainer { get; } = [];

    public void Initialize(RiftModePlayerState ownerPlayerState) => Follow(ownerPlayerState.ExpansionSystem!);

    protected override bool Equip(ExpansionInfo info)
    {
        if (CreateExpansionRunner(info) is { } runner)
            RunnerContainer[info.Id] = runner;
        // Does the first write too, and its result tells whether the switch below knew the
        // expansion.
        return ChangeLevel(info);
    }

    protected override bool Remove(ExpansionInfo info)
    {
        RunnerContainer.Remove(info.Id, out var runner);
        // The runner is already out of the dictionary, but its value still stands on the enemies
        // until it is overwritten with 0.
        runner?.SetStat(0f);
        return runner != null;
    }

    protected override bool ChangeLevel(ExpansionInfo info)
    {
        var runner = RunnerContainer.GetValueOrDefault(info.Id);
        runner?.SetStat(runner.Value);
        return runner != null;
    }

    private static FieldExternalStat? CreateExpansionRunner(ExpansionInfo info) => info.Id switch
    {
        Expansion.StructuralDestabilizer => new(info, ExternalStatType.DMGReduction),
        Expansion.AggressionControl => new(info, ExternalStatType.PerATKDamage),
        Expansion.InterferenceField => new(info, ExternalStatType.PerMoveSpeed),
        _ => null,
    };
}

/// <summary>A stat of all enemies, those who are there and those who will come.</summary>
public class FieldExternalStat(ExpansionInfo info, ExternalStatType statType)
{
    /// <summary>
    /// Shared by the runners; they don't overwrite each other because each one sets a different
    /// stat type.
    /// </summary>
    public const string StatContainerName = "ExpansionPlayerStat";

    /// <summary>
    /// Read afresh from the info at each call, so it follows a level change.
    /// </summary>
    public float Value => info.EffectValues[0];

    public void SetStat(float value)
    {
        var mode = GameSystem.Instance.InGameModeBase!;
        // Enemies on the field have stat groups of their own, so the value is written to each of
        // them as well as to the enemy player's state.
        var present = mode.ActionActorContainer.GetAll().Where(actor => actor.OwnerPlayerId == mode.EnemyPlayerId);
        foreach (var stats in present.Select(static actor => actor.Info.ExternalStatGroup)
            .Prepend(mode.GetPlayerState(mode.EnemyPlayerId)!.ExternalStatGroup))
            stats.GetOrCreateStatContainer(StatContainerName).SetValue(statType, value);
    }
}
