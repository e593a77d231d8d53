namespace InGame;

/// <summary>Shows where a skill or weapon will strike, and knows who stands there. Its controller places it.</summary>
public abstract class BaseUsingSkillRange : GameSystemComponent
{
    protected AreaSearch Search { get; } = new();

    protected Vector2 Place => Transform.Position.XZO();

    /// <summary>Makes one from its template, hidden, in the light of bullet time.</summary>
    public static T Make<T>(string template, GameObject? parent = null) where T : BaseUsingSkillRange
    {
        var range = Templates.Make(template, parent: parent)?.Get<T>()
            ?? throw new InvalidOperationException($"The template '{template}' is no {typeof(T).Name}");
        Utility.SetLayerName(range.Object, RenderLayers.BulletTime);
        range.Object.SetActive(false);
        return range;
    }

    /// <summary>Draws it anew, after it was moved or its size has changed.</summary>
    public virtual void SetView() { }

    public virtual float GetWidth() => 0f;

    /// <summary>The actors within it; good until the next call.</summary>
    public abstract IReadOnlyList<IActionActor> Cast();

    protected virtual void OnInit() { }
}

public abstract class BaseActionSkillRange : BaseUsingSkillRange
{
    public BaseActionSkillController ActionSkillController { get; private set; } = null!;

    protected Unit Actor => ActionSkillController.Actor;

    protected ActionSkillStatus Skill => ActionSkillController.ActionSkillStatus;

    /// <summary>-1 when it lies left of its troop, else 1.</summary>
    protected float Side => Transform.Position.X < Actor.Position.X ? -1f : 1f;

    public void Initialize(BaseActionSkillController controller)
    {
        ActionSkillController = controller;
        OnInit();
        SetView();
    }

    protected IReadOnlyList<IActionActor> Find<TShape>(TShape shape) where TShape : struct, Physics2D.IShape =>
        Search.Find(shape, Actor, Skill.Data.TargetLayers);
}

public abstract class BaseTwRange : BaseUsingSkillRange
{
    public BaseTwController TwController { get; private set; } = null!;

    public Rcr Rcr => TwController.Rcr;

    public virtual void Initialize(BaseTwController twController)
    {
        TwController = twController;
        OnInit();
        SetView();
    }

    /// <summary>The middle of the field.</summary>
    public virtual Vector3 GetBaseCenterPos() => GameSystem.InGameModeBase!.Map!.FightAreaCollider.WorldCenter.XOZ();

    protected IReadOnlyList<IActionActor> Find<TShape>(TShape shape) where TShape : struct, Physics2D.IShape =>
        Search.Find(shape, Rcr, Layer.Ground);
}
