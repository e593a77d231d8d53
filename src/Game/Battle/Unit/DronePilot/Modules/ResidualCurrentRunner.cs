/*
 * Gives each drone a runner that damages, and by chance staggers, the enemies in a circle around
 * it. Time alone sets it off, and the start and end of a stage move that time.
 * ResidualCurrentShock strengthens it twice: its first value adds to the damage, its second is the
 * chance to stagger.
 */
namespace InGame;

/// <summary>Every few seconds each drone shocks whoever is near it, in the air or on the ground.</summary>
[ModuleFor(SquadModuleType.ResidualCurrent)]
public sealed class ResidualCurrentRunner(SquadModuleInfo info)
    : DroneSquadModuleRunner<ResidualCurrentRunner.DroneResidualCurrentRunner>(info)
{
    protected override DroneResidualCurrentRunner CreateDroneRunner(SquadModuleInfo info) => new(info);

    public sealed class DroneResidualCurrentRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
    {
        private double _nextActionTime;

        private float Interval => EffectValues[0];

        private float Diameter => EffectValues[1];

        /// <summary>
        /// Percentage points are added: 50 and 20 make 70, not 60.
        /// </summary>
        private float DamagePercent => EffectValues[2] + Actor.GetValue(SquadModuleType.ResidualCurrentShock);

        protected override void OnUpdate()
        {
            if (Time.Now < _nextActionTime)
                return;
            _nextActionTime = Time.Now + Interval;
            Shock((DroneUnit)Actor);
        }

        protected override void OnInGameEvent(InGameEventType type, object[] args)
        {
            // The first shock of a stage waits a full interval. After the stage is cleared the
            // time lies at infinity, so no shock comes until the next stage sets it again.
            if (type == InGameEventType.StartStage)
                _nextActionTime = Time.Now + Interval;
            else if (type == InGameEventType.ClearStage)
                _nextActionTime = double.PositiveInfinity;
        }

        private void Shock(DroneUnit drone)
        {
            var victims = Physics2D.FindInCircle(drone.Position, Diameter / 2f, drone.Enemies());
            foreach (var victim in victims)
            {
                // Rolled for each victim by himself, so one shock may stagger some and not others.
                if (Utility.IsPassProbability(drone.GetValue(SquadModuleType.ResidualCurrentShock, 1)))
                    victim.ActorSystems.BuffSystem.AddBuff(drone.Id, BuffInfoFactory.Stagger());
            }
            drone.Attack(drone.GetDroneShotModDamage() * DamagePercent / 100f, ActorHelper.EmptyDamageFrom.Nameless, victims.ToTargets());
            GameSystem.Instance.EffectService.SpawnWithHolder(
                "effect_residualcurrent", drone.MiddlePosition, onSpawn: spark => spark.Transform.LocalScale = new Vector3(Diameter / 4f));
            BattleSound.Play("drone_residualcurrentshock");
        }
    }
}
