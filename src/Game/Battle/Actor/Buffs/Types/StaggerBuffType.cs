namespace InGame.Actor;

/// <summary>Interrupts its bearer. Each further one shows again.</summary>
public class StaggerBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    public static float StaggerDuration => 0.5f;
}
