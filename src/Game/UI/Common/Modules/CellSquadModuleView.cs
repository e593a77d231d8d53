/*
 * Fills the face of a squad module's card from a table row and a level. Initialize has to come
 * first: it keeps the row and level that the later setters read, and clears what the row before
 * left behind. SetTexts or SetTextsWithAllStats then writes the title, grade and stat lines, and
 * SetLock can cover title, level and stats again. Subclasses change single steps through the
 * virtual setters, as the weapon face does with SetFrame.
 */
namespace View;

/// <summary>The face of a module's card.</summary>
public partial class CellSquadModuleView : View
{
    private const string ColorGreen = "96ff1e";
    private const string NextLevelFormat = "{0} ▶ {1}";
    private const string Unknown = "???";

    private readonly Table.SquadModuleDescPresenter _squadModuleDescPresenter = new();
    private readonly ViewSprites _unloadList = new();

    public Table.SquadModules TableData { get; private set; } = null!;

    public int Level { get; private set; }

    public void Initialize(Table.SquadModules row, int level)
    {
        // Lets go of the last row's sprites before SetIcon and SetFrame load new ones, since a
        // card can be initialized again and again.
        _unloadList.Release();
        (TableData, Level) = (row, level);
        // Marks and texts are reset here, so a caller that skips a setter doesn't show the last
        // module's state.
        SetSelected(false);
        SetUpgradable(false);
        SetGuide(false);
        _txtTitle.Text = _txtLevel.Text = "";
        _txtStats.SetLines(null);
        SetIcon();
        SetFrame();
    }

    public void SetSelected(bool isSelected) => _goSelected.SetActive(isSelected);

    public void SetPointed(bool isPointed) => _goPointed.SetActive(isPointed);

    /// <summary>Says that taking it opens the way to a superior module.</summary>
    public void SetUpgradable(bool isUpgradable) => _goUpgradable.SetActive(isUpgradable);

    public void SetGuide(bool isGuide)
    {
        // One way only: turning the guide off doesn't bring the upgrade mark back.
        if (isGuide)
            SetUpgradable(false);
        _goGuide.SetActive(isGuide);
    }

    public void SetTexts()
    {
        SetTitle();
        Describe(showAllStats: false);
    }

    public void SetTextsWithAllStats()
    {
        SetTitleWithAllStats();
        Describe(showAllStats: true);
    }

    /// <summary>
    /// Null for the ids sets no filter, and all playable actors that the target type covers are
    /// shown.
    /// </summary>
    public void SetTargetTags(IReadOnlyList<int>? actorIds) => _targetTags.SetTags(TableData.EffectedTargetType, actorIds);

    /// <summary>For a module that the player hasn't found yet: only icon and grade are told.</summary>
    public void SetLock()
    {
        (_txtTitle.Text, _txtLevel.Text) = (Unknown, "");
        _txtStats.SetLines(Unknown);
    }

    protected virtual void SetGrade()
    {
        _txtGrade.Text = TableData.GradeName;
        _txtGrade.SetColors(TableData.GradeGradient);
    }

    /// <summary>
    /// Shows the step to come: level 2 gives "lv.2 ▶ lv.3", while level 0 leaves the label empty.
    /// </summary>
    protected virtual void SetTitle()
        => WriteTitle(Level > 0 ? string.Format(NextLevelFormat, Green($"lv.{Level}"), Green($"lv.{Level + 1}")) : "");

    /// <summary>Here the step beyond the last level counts too.</summary>
    protected virtual void SetTitleWithAllStats()
        => WriteTitle(TableData.LevelMax >= 1 ? Green($"lv.1/{TableData.LevelMax + 2}") : "");

    protected virtual void SetFrame()
    {
        _shiny.SetActive(TableData.Grade == GradeType.Superior || TableData.IsLinkedWeapon);
        _gradeMarks.Initialize(TableData.Grade);
        _unloadList.Load(_imgFrame, TableData.SpriteFrame);
    }

    private static string Green(string text) => text.WrapHTMLColor(ColorGreen);

    /// <summary>The level stands apart, on the dark: on the name's tag green couldn't be read.</summary>
    private void WriteTitle(string level) => (_txtTitle.Text, _txtLevel.Text) = (TableData.Name, level);

    private void Describe(bool showAllStats)
    {
        // The grade is written along with the texts, not in Initialize, so it stays readable after
        // SetLock.
        SetGrade();
        _txtStats.SetLines(_squadModuleDescPresenter.GetDesc(TableData.Id, Level, useColor: true, showAllStats), "· ");
        // Only after the lines are set, as the fitting works on the labels' current text.
        Kit.FitCardText(TextRoom, _txtStats);
    }

    private void SetIcon()
    {
        // A missing icon is logged and replaced by the general module icon, so the picture doesn't
        // stay empty or keep the last one.
        var exists = SpriteNames.Exists(TableData.SpriteIconName);
        if (!exists)
            Log.Warning($"{TableData.SpriteIconName} is not exist");
        _unloadList.Load(_imgIcon, exists ? TableData.SpriteIconName : "icon_squadmodule");
    }
}
