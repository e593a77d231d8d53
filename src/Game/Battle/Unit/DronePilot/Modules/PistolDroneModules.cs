/*
 * Two modules for the pistol drones: one sets a damage stat by whether the pilot moves, the other
 * keeps a stun ready on each drone. The stun is armed by the drone's reload and used up by
 * Drone_DroneShotMod, which finds the runner by the drone's id.
 */
namespace InGame;

/// <summary>The drones aim better while their pilot stands.</summary>
[ModuleFor(WeaponModuleType.PistolDroneDamageUpWhileStop)]
public sealed class PistolDroneDamageUpWhileStop(WeaponModuleInfo info) : BaseWeaponModule(info)
{
    /// <summary>
    /// Set at each update, as the state is only polled; moving puts it back to 0.
    /// </summary>
    protected override void OnUpdate() =>
        OwnStats.SetValue(ExternalStatType.PerNormalSkillDamage, Actor.State.CurrentState == ActorStateType.Move ? 0f : EffectValues[0]);

    protected override void OnKill() => OwnStats.Reset();
}

/// <summary>Each drone's first shot after a reload stuns.</summary>
[ModuleFor(WeaponModuleType.PistolDroneStunAfterReload)]
public sealed class PistolDroneStunAfterReload(WeaponModuleInfo info) : DroneWeaponModule<PistolDroneStunAfterReload.Runner>(info)
{
    protected override Runner CreateDroneRunner(WeaponModuleInfo info) => new(info);

    public sealed class Runner(WeaponModuleInfo info) : BaseWeaponModule(info)
    {
        /// <summary>
        /// False until the first reload, so a new drone's first rounds don't stun.
        /// </summary>
        public bool CanStun { get; private set; }

        public void StunIfFresh(IActionActor victim)
        {
            if (CanStun)
                victim.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.Stun(EffectValues[0]));
            CanStun = false;
        }

        protected override void OnReload() => CanStun = true;
    }
}
