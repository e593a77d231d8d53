namespace Quarnel.Playtest;

// He picks by what a card shows at a glance, and knows no numbers.
public sealed partial class ScriptedPlayer
{
    /// <summary>How far his mood moves the appeal of a card.</summary>
    private const float Whim = 1.5f;

    private Task PickModule()
    {
        var cards = Sight.FindClickables(static it => it.GetInParents<CellSquadModule>() != null);
        return cards.MaxBy(card => GetAppeal(card.Object.GetInParents<CellSquadModule>()!.TableData!) + chance.Around(Whim)) is { } best
            ? Hand.Click(best.Point)
            : Task.CompletedTask;
    }

    private static float GetAppeal(Table.SquadModules module) => module switch
    {
        { IsLinkedWeapon: true } or { Grade: GradeType.Superior } => 3f,
        { EffectedTargetType: SquadModuleTargetType.None } => 0f, // it helps nobody to fight
        { Grade: GradeType.Advanced } => 1.5f,
        _ => 1f,
    };
}
