using static Quarnel.ActorHelper.SkillTargetSearch;

namespace InGame.Actor;

/// <summary>
/// Fires no shot himself: his drones do, on his orders. They are actors of their own that share his weapons and stats,
/// circle him while there is nobody to hunt, and die, rise and go with him.
/// </summary>
public sealed partial class DronePilot : Unit
{
    public const int DroneId = ActorDataId.Drone;

    public const string SkillIdDroneShotMode = "dronepilot_command_droneshotmode";
    public const string SkillIdDroneShock = "dronepilot_command_droneshock";
    public const string SkillIdInterceptionLaser = "dronepilot_command_interceptionlaser";
    public const string SkillIdClusterBoom = "dronepilot_action_clusterboom";
    public const string SkillIdNanoDroneHive = "dronepilot_action_nanodronehive";

    /// <summary>The radius of the drones' circle.</summary>
    public const float RotateDistance = 1.5f;

    /// <summary>How fast a place on that circle moves.</summary>
    public const float RotateSpeed = RotateDistance * MathF.Tau / RotateOneCycleTime;

    private const float RotateOneCycleTime = 4f;

    /// <summary>Those that are still there, in the order of their coming, in a new list.</summary>
    public List<DroneUnit> Drones => ActorSystems.FamilySystem.GetChildren<DroneUnit>();

    public int DroneCount => ActorSystems.FamilySystem.CountChildren<DroneUnit>();

    public override bool HasKillZone => true;

    /// <summary>Told of each new drone, once it belongs to him.</summary>
    public Action<DroneUnit>? OnSpawnDrone { get; set; }

    /// <summary>Spreads the pilot's drones over the enemies that are nearest to him: one for each drone.</summary>
    [TargetSearch(nameof(DroneGetEnemies))]
    public static Candidates DroneGetEnemies(ISkillStatus skillStatus, IActionActor actionActor, Vector3 basePosition, float searchRange)
    {
        var found = Allive(GetEnemies(skillStatus, actionActor, basePosition, searchRange));
        if (found.Count == 0 || actionActor is not DroneUnit { Parent: { } pilot } drone)
        {
            found.Clear();
            return found;
        }
        OrderByDistance(found, pilot.Position);
        var chosen = found[pilot.IndexOf(drone) % found.Count];
        found.Clear();
        found.Add(chosen);
        return found;
    }

    /// <summary>The drone's place on the circle at this moment.</summary>
    public Vector3 GetRotatePosition(DroneUnit drone)
    {
        var turns = (float)(Time.Now / RotateOneCycleTime % 1) + ((float)IndexOf(drone) / DroneCount);
        return Position + (Vector3.UnitX.TurnedOnGround(turns * 360f) * RotateDistance);
    }

    public override void FinishSettings()
    {
        SetSkillLevels(); // in a resumed battle modules have brought drones, and then weapons, before he heard anything
        SpawnDrone();
    }

    /// <summary>It flies, so it needs no ground beneath it.</summary>
    public void SpawnDrone()
    {
        var spawnInfo = new ActorSpawnInfo(OwnerPlayerId, DroneId, Info.Level, Info.OriginTeam, null);
        var drone = (DroneUnit)GameSystem.InGameModeBase!.SpawnActor(
            spawnInfo, Position + Vector3.UnitX, spawned => spawned.ActorSystems.FamilySystem.SetParent(this));
        drone.SetSkillLevel(this);
        drone.ActorSystems.ModuleSystem.AddModule(new PistolDroneCalcDamageModule(new(Info.EffectValues)), isReconnect: false);
        OnSpawnDrone?.Invoke(drone);
        if (!IsDie)
            return;
        drone.IsShowDestroyEffect = false; // bought for a fallen pilot: it rises with him
        drone.ForceKill();
        drone.IsShowDestroyEffect = true;
    }

    /// <summary>The oldest one.</summary>
    public void DestroyDrone()
    {
        if (Drones is not [var drone, ..])
            return;
        drone.ActorSystems.FamilySystem.RemoveParent();
        drone.Destroy();
    }

    public override void Destroy()
    {
        if (IsInit)
            Drones.ForEach(static drone => drone.Destroy());
        base.Destroy();
    }

    protected override void OnDie()
    {
        base.OnDie();
        Drones.ForEach(static drone => drone.ForceKill());
    }

    protected override void OnRevive()
    {
        base.OnRevive();
        SetSkillLevels(); // the fallen don't hear of new weapons
        ReviveDrones();
    }

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventChangeWeapon)
            SetSkillLevels();
    }

    /// <summary>Nobody aims at a drone, but thorns and counters can bring one down.</summary>
    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.ClearStage && !IsDie)
            ReviveDrones();
    }

    /// <summary>His drones drop theirs.</summary>
    protected override void SpawnMagazine(ViewLocation viewLocation) { }

    [Template("DronePilot")]
    private static void Build(GameObject body) => body.Add(new DronePilot()).BuildBody("dronepilot", ModelLight.Squad);

    private int IndexOf(DroneUnit drone) => ActorSystems.FamilySystem.CountChildren<DroneUnit>(before: drone);

    private void SetSkillLevels() => Drones.ForEach(drone => drone.SetSkillLevel(this));

    private void ReviveDrones()
    {
        foreach (var drone in Drones.Where(static drone => drone.IsDie))
        {
            drone.Transform.Position = GetRotatePosition(drone);
            drone.Revive(1f);
        }
    }
}
