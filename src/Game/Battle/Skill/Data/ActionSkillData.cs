namespace Quarnel;

/// <summary>A skill that the player aims and fires.</summary>
public record ActionSkillData(Table.UnitSkills TableData) : BaseSkillData(TableData)
{
    public Table.UnitActionSkills ActionSkillTableData { get; set; } = Table.UnitActionSkills.ItemMap[TableData.Id];

    public ActorDirection SkillDirection => ActionSkillTableData.SkillDirection;

    public SkillRangePositionType SkillRangePositionType => ActionSkillTableData.SkillRangePositionType;

    /// <summary>Whether the unit moves for it.</summary>
    public bool UseMove => ActionSkillTableData.UseMove;

    /// <summary>Whether its area stays with the unit.</summary>
    public bool IsAttacehd => ActionSkillTableData.IsAttached;

    public bool UseRotate => ActionSkillTableData.UseRotate;

    public string SkillSlotPrefabName => ActionSkillTableData.SkillSlotPrefabName;
}
