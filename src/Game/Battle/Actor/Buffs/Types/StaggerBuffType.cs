namespace InGame.Actor;

/// <summary>Interrupts its bearer. Each further one shows again.</summary>
public class StaggerBuffType(BuffTypeModuleInfo info) : HoldBuffType(info)
{
    public static float StaggerDuration => 0.5f;

    public override void OnAddBuff(Buff buff) => ShowStagger(StaggerDuration);
}
