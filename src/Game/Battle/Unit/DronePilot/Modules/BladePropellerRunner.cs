/*
 * Gives each drone of the pilot a runner that, at a fixed interval, damages the enemies around it.
 * The same diameter sets the reach of the cut and the scale of the rotor effect, so that what is
 * seen matches what is hit. Values are read anew at each use, so a new level or PropellerUpgrade
 * counts from the next cut.
 */
namespace InGame;

/// <summary>The drones' rotors cut whoever is near them, in the air or on the ground.</summary>
[ModuleFor(SquadModuleType.BladePropeller)]
public sealed class BladePropellerRunner(SquadModuleInfo info)
    : DroneSquadModuleRunner<BladePropellerRunner.DroneBladePropellerRunner>(info)
{
    protected override DroneBladePropellerRunner CreateDroneRunner(SquadModuleInfo info) => new(info);

    public sealed class DroneBladePropellerRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
    {
        /// <summary>
        /// Starts at zero, so the first cut doesn't wait for an interval.
        /// </summary>
        private double _nextActionTime;

        private DroneUnit Drone => (DroneUnit)Actor;

        private float Interval => EffectValues[0];

        private float Diameter => EffectValues[1] * Drone.GetFactor(SquadModuleType.PropellerUpgrade, 1);

        private float DamagePercent => EffectValues[2] * Drone.GetFactor(SquadModuleType.PropellerUpgrade);

        protected override void OnStart()
        {
            Drone.EffectBladePropellar.Object.SetActive(true);
            Drone.EffectBladePropellar.Play();
            ShowSize();
            BattleSound.Play("drone_bladepropeller");
        }

        protected override void OnUpdate()
        {
            if (Time.Now < _nextActionTime)
                return;
            _nextActionTime = Time.Now + Interval;
            // Nothing reports a change of the upgrade here, so the effect is scaled again with
            // each cut.
            ShowSize();
            var victims = Drone.FindEnemiesAround(Diameter / 2f);
            // A percentage of the drone's shot damage: 200 at 50 percent makes 100.
            Drone.Attack(Drone.GetDroneShotModDamage() * DamagePercent / 100f, ActorHelper.EmptyDamageFrom.Nameless, victims);
            foreach (var victim in victims)
                GameSystem.Instance.EffectService.SpawnWithHolder("effect_hit_2", victim.MiddlePosition);
        }

        protected override void OnKill()
        {
            Drone.EffectBladePropellar.Stop();
            Drone.EffectBladePropellar.Object.SetActive(false);
        }

        private void ShowSize() => Drone.EffectBladePropellar.Transform.LocalScale = new Vector3(Diameter);
    }
}
