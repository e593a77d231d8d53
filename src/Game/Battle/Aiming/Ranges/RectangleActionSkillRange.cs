namespace InGame;

/// <summary>Begins where it is aimed, and runs away from the troop.</summary>
[Template]
public class RectangleActionSkillRange : BaseActionSkillRange
{
    private GroundBox _box = null!;

    private Vector2 ToMiddle => new(Side * GetSize().X / 2f, 0f);

    /// <summary>Its length and its width.</summary>
    public virtual Vector2 GetSize() => new(Skill.Extent[0], Skill.Extent[1]);

    public override void SetView()
    {
        _box.SetSize(GetSize());
        _box.Transform.LocalPosition = ToMiddle.XOY();
    }

    public override float GetWidth() => GetSize().X;

    public override IReadOnlyList<IActionActor> Cast() => Find(new Physics2D.BoxShape(Place + ToMiddle, GetSize(), 0f));

    protected override void Build() => _box = GroundBox.AddTo(Object, AimLook.Strike);
}
