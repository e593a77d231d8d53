using static Quarnel.Kit;

namespace View;

/// <summary>The faces of the troops that a module acts on, in a row. One alone is named.</summary>
[Element]
public sealed class SquadModuleTargetTags : Component
{
    /// <summary>A target type that means one troop is its actor id and this.</summary>
    private const int TroopOffset = 10000;

    private readonly Dictionary<int, GameObject> _targetTags = [];
    private GameObject? _squad;
    private Label? _name;

    public static List<int> GetActorIds(SquadModuleTargetType target)
        => [.. Table.Actors.Items.Where(row => row.isPlayable && IsMeant(row, target)).Select(static row => row.Id).Distinct()];

    /// <param name="filter">Only these, if there is one.</param>
    public void SetTags(SquadModuleTargetType target, IReadOnlyList<int>? filter)
    {
        var name = _name ??= BuildTags();
        var ids = GetActorIds(target).FindAll(id => filter?.Contains(id) != false);
        foreach (var (id, tag) in _targetTags)
            tag.SetActive(ids.Contains(id));

        _squad?.SetActive(target == SquadModuleTargetType.None);
        name.SetTextOrHide(ids is [var only] ? Table.Actors.GetActor(only).Name
            : target == SquadModuleTargetType.None ? LocalizationManager.L("whole_squad") : null);
    }

    private static bool IsMeant(Table.Actors row, SquadModuleTargetType target)
        => target == SquadModuleTargetType.Troop || (int)target == row.Id + TroopOffset
            || (row.TroopType is { } type
                && (target == SquadModuleTargetType.Supporter || $"{type}".Equals($"{target}", StringComparison.OrdinalIgnoreCase)));

    /// <summary>Not with the layout: who can be in a squad stands in a table.</summary>
    private Label BuildTags()
    {
        foreach (var row in Table.Actors.Items.Where(static row => row.isPlayable))
        {
            _targetTags[row.Id] = Face(out var portrait, 44f).Named(row.NameKey).AddTo(Object).Object;
            portrait.SetSprite(row.PortraitName);
        }
        _squad = Layers(Picture("kit_backing_small"), Icon("ui_squad", 32f).On(Pin.Middle)).Size(44f).AddTo(Object).Object;
        return Plain("", 21f, TextFace.Bold).AddTo(Object).Object.Get<Label>()!;
    }
}
