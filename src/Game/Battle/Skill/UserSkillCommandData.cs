namespace Quarnel;

/// <summary>An order to use one action skill.</summary>
public record struct UserSkillCommandData
{
    public string SelectedSkillKey { get; set; }

    /// <summary>Only for skills that move the unit.</summary>
    public Vector3? Destination { get; set; }

    /// <summary>Where it was aimed.</summary>
    public Vector3? TouchPosition { get; set; }

    /// <summary>Where the unit stood at that moment; only for skills whose area stays with it.</summary>
    public Vector3? AimedFrom { get; set; }

    public Direction LookDirection { get; set; }

    public List<Target>? Targets { get; set; }

    /// <summary>The first of them, or an empty one.</summary>
    public Target Target
    {
        readonly get => Targets is [{ } first, ..] ? first : Target.Empty;
        set => Targets = [value];
    }
}
