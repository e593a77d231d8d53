namespace InGame;

/// <summary>As long as the dash that the walk to its beginning leaves stamina for.</summary>
[Template]
public class SwordUserActionSkillRange : RectangleActionSkillRange
{
    public override Vector2 GetSize()
    {
        var walk = Vector3.Distance(Actor.Position, ((DragActionSkillController)ActionSkillController).MoveDestination);
        return new Vector2(((SwordUser)Actor).MoveDistanceByStamina(walk), Skill.Extent[0]);
    }

    protected override void OnUpdate() => SetView();
}
