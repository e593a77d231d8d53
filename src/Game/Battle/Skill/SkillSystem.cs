using System.Diagnostics.CodeAnalysis;
using InGameHelper;

namespace Quarnel;

/// <summary>The skills of one actor: their clocks, their trees, and which of them it may choose by itself.</summary>
public class SkillSystem : GameSystemClass
{
    private readonly List<ISkillStatus> _skillList = [];

    private IActionActor? _actor;
    private FrameSubscription _frames;
    private Action? _step;

    /// <summary>Those that the main tree may choose, in the order of its preference.</summary>
    public List<ISkillStatus> AutoSkillList { get; set; } = [];

    /// <summary>The trees of those that have one, in a new list.</summary>
    public List<BehaviorTree> ActorSkillBTs => [.. _skillList.Select(static skill => skill.BehaviorTree).OfType<BehaviorTree>()];

    private IActionActor Actor => _actor ?? throw new InvalidOperationException("The actor has not begun its life");

    public void Initialize(IActionActor actor, Table.Actors row)
    {
        _actor = actor;
        AutoSkillList.Clear();
        foreach (var skillId in row.SkillIds)
            AddSkill(skillId, 0);
        StartUpdate();
    }

    /// <summary>Ends all skills and their trees.</summary>
    public void Release()
    {
        _frames.Dispose();
        foreach (var skill in _skillList)
            skill.Release();
        _skillList.Clear();
    }

    /// <summary>Begins all cool-downs anew and empties the gauges.</summary>
    public void Reset()
    {
        foreach (var skill in _skillList)
        {
            skill.ResetCoolTime();
            (skill as AutoSkillStatus)?.ResetGearGauge();
        }
    }

    public void AddSkill(string skillId, int level) => AddSkill(skillId, skillId, level);

    /// <param name="key">the actor's own name for it: the same skill can come from several weapons</param>
    public void AddSkill(string skillId, string key, int level)
    {
        Log.Info("AddSkill : " + skillId);
        if (!Table.UnitSkills.ItemMap.TryGetValue(skillId, out var row))
        {
            Log.Error("SkillInfo not found. skillId : " + skillId);
            return;
        }
        SetUpSkill(key, Actor, row, level);
        SetAutoSkills();
    }

    public void SetUpSkill(string key, IActionActor actor, Table.UnitSkills row, int level)
    {
        ISkillStatus skill = row.SkillType switch
        {
            SkillType.ActionSkill => new ActionSkillStatus(key, actor, row, level),
            SkillType.AutoSkill => new AutoSkillStatus(key, actor, row, level),
            _ => new NormalAttackStatus(key, actor, row, level),
        };
        skill.BehaviorTree = CreateSkillBt(row.Id);
        _skillList.Add(skill);
    }

    /// <summary>A tree that sleeps until the skill is used; null when it has none.</summary>
    public BehaviorTree? CreateSkillBt(string skillId)
    {
        var assetName = Table.UnitSkills.ItemMap[skillId].BTAssetName;
        if (string.IsNullOrEmpty(assetName))
            return null;
        var tree = new BehaviorTree
        {
            Enabled = false,
            StartWhenEnabled = false,
            ResetValuesOnRestart = true,
            TreeName = skillId,
        };
        return BtHelper.Plant(tree, TreeDefinition.Find(assetName), Actor);
    }

    /// <summary>The squad prefers its automatic skills, the others keep to the order of their table.</summary>
    public void SetAutoSkills()
    {
        AutoSkillList.Clear();
        var preferred = 0;
        foreach (var skill in _skillList)
        {
            if (skill.Data is not { SkillCondition: SkillCondition.Auto, SkillType: SkillType.NormalSkill or SkillType.AutoSkill })
                continue;
            var isPreferred = Actor.Info.IsPlayable && skill.Data.SkillType == SkillType.AutoSkill;
            AutoSkillList.Insert(isPreferred ? preferred++ : AutoSkillList.Count, skill);
        }
    }

    public void RemoveSkill(string key)
    {
        for (var i = _skillList.Count - 1; i >= 0; i--)
        {
            if (_skillList[i].Key != key)
                continue;
            _skillList[i].Release();
            _skillList.RemoveAt(i);
        }
        SetAutoSkills();
    }

    /// <summary>Until <see cref="Release"/>.</summary>
    public void StartUpdate()
    {
        _frames.Dispose();
        _frames = FrameLoop.Current.Streams.EveryFrame.Subscribe(_step ??= Update);
    }

    public ISkillStatus? GetSkillStatusByKey(string key)
    {
        foreach (var skill in _skillList) // trees ask in every frame
        {
            if (skill.Key == key)
                return skill;
        }
        return null;
    }

    public bool TryGetSkillStatusByKey(string key, [NotNullWhen(true)] out ISkillStatus? skill) =>
        (skill = GetSkillStatusByKey(key)) != null;

    public bool TryGetSkillStatusByKey<T>(string key, [NotNullWhen(true)] out T? skill) where T : class, ISkillStatus =>
        (skill = GetSkillStatusByKey(key) as T) != null;

    public bool HasSkill(string key) => GetSkillStatusByKey(key) != null;

    public ISkillStatus? GetSkillStatusById(string id)
    {
        foreach (var skill in _skillList)
        {
            if (skill.Data.Id == id)
                return skill;
        }
        return null;
    }

    /// <summary>The system's own list.</summary>
    public IReadOnlyList<ISkillStatus> GetSkillStatusList() => _skillList;

    public IReadOnlyList<T> GetSkillStatusList<T>() where T : class, ISkillStatus => [.. _skillList.OfType<T>()];

    /// <summary>Makes no list: for those who ask in every frame.</summary>
    public T? GetFirstSkillStatus<T>() where T : class, ISkillStatus => (T?)_skillList.Find(static skill => skill is T);

    public IReadOnlyList<ISkillStatus> GetSkillStatusList(SkillType skillType) =>
        _skillList.FindAll(skill => skill.Data.SkillType == skillType);

    /// <summary>Whether an order makes sense now, and if not, what is missing.</summary>
    public (bool CanUse, ActionSkillRunCondition Failed) CanUseActionSkill(UserSkillCommandData command)
    {
        var condition = Table.UnitActionSkills.ItemMap[command.SelectedSkillKey].RunCondition;
        bool canUse;
        switch (condition)
        {
            case ActionSkillRunCondition.None:
                canUse = true;
                break;
            case ActionSkillRunCondition.ReceiveTargetIsValid:
                canUse = command.Target.HasActor;
                break;
            case ActionSkillRunCondition.HasTargetInField:
                canUse = FindTarget(command.SelectedSkillKey) != null;
                break;
            default:
                Log.Error($"Not Implemented RunCondition : {condition}");
                return (false, ActionSkillRunCondition.None);
        }
        return (canUse, canUse ? ActionSkillRunCondition.None : condition);
    }

    private IActionActor? FindTarget(string key)
    {
        var skill = GetSkillStatusByKey(key)!;
        return ActorHelper.SkillTargetSearch.SearchTarget(skill, skill.ATKRange, Actor, Actor.Position);
    }

    private void Update()
    {
        if (GameSystem.InGameModeBase is not { IsPlay: true })
            return;
        for (var i = _skillList.Count - 1; i >= 0; i--)
            _skillList[i].UpdateElapsedTime(Time.Delta);
    }
}
