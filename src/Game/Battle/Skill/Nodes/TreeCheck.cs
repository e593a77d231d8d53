namespace Quarnel;

/// <summary>A task that names things which must exist.</summary>
public interface IChecksNames
{
    /// <summary>Asked of a tree that has never run: only what was typed into the task is known.</summary>
    void CheckNames(TreeCheck check);
}

/// <summary>Finds what an actor's trees name and the game lacks, without running them.</summary>
public sealed class TreeCheck
{
    private readonly IActionActor _actor;
    private readonly List<string> _faults = [];

    private string _tree = "";

    private TreeCheck(IActionActor actor) => _actor = actor;

    /// <summary>In its main tree and in those of the skills that it has now.</summary>
    public static List<string> FindFaults(IActionActor actor)
    {
        var check = new TreeCheck(actor);
        foreach (var definition in actor.CurrentAttachedBTs.Select(static tree => tree.Definition).OfType<TreeDefinition>())
        {
            check._tree = definition.Name;
            check.Walk(definition.Build(new TreeVariables()));
        }
        return check._faults;
    }

    public void Skill(SharedString? key) => Require("skill", key?.Value, name => _actor.FindSkill(name) != null);

    public void Template(SharedString? address) => Require("template", address?.Value, Templates.Exists);

    public void Sound(SharedString? id) => Require("sound", id?.Value, Table.Sounds.ItemMap.ContainsKey);

    public void Buff(SharedString? id) => Require("buff", id?.Value, Table.BuffInfo.BuffInfosMap.ContainsKey);

    /// <param name="index">which of the clip's timings with that key</param>
    public void Timing(AnimationState clip, SharedString key, int index = 0) =>
        Require($"{clip} timing", key.Value, name => _actor.View.ActorAnimationPlayer?.GetTimings(clip, name).Count > index);

    private void Require(string kind, string? name, Func<string, bool> exists)
    {
        if (!string.IsNullOrEmpty(name) && !exists(name))
            _faults.Add($"Tree {_tree} of actor {_actor.DataId}: there is no {kind} '{name}'");
    }

    private void Walk(Node node)
    {
        (node as IChecksNames)?.CheckNames(this);
        foreach (var child in node.Children)
            Walk(child);
    }
}
