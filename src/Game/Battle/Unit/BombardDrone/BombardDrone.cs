/*
 * Makes the drone an air unit at its cruising height, then checks its position on each update and
 * removes it once it is well past the left edge of the fight area.
 */
namespace InGame.Actor;

/// <summary>Crosses the field once and bombs whom it finds on its way. One that gets away is worth nothing.</summary>
public sealed class BombardDrone : Unit
{
    public const string AttackSkillId = "bombarddrone_attack";
    public const float CruisingHeight = 2f;

    private const float OutOfSight = 3f;

    public override bool CanLeaveField => true;

    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        View.Altitude = CruisingHeight;
        ActorSystems.ModuleSystem.AddModule(new AirUnitModule(), isReconnect: false);
        return base.OnAfterInitialize(spawnInfo);
    }

    protected override void OnUpdate()
    {
        var field = GameSystem.InGameModeBase!.Map!.FightAreaCollider;
        // The left edge is the centre less half the scaled width. With centre 0, size 20 and scale
        // 1 that is -10, so the drone goes once it is below -13.
        if (Position.X >= field.WorldCenter.X - (field.Size.X * field.Transform.WorldScale.X / 2f) - OutOfSight)
            return;
        // Set before Destroy, so that the removal already finds it off.
        Info.GiveKillPoint = false;
        Destroy();
    }

    [Template("BombardDrone")]
    private static void Build(GameObject body) => body.Add(new BombardDrone()).BuildBody("bombarddrone", ModelLight.Enemy);
}
