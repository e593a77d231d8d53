using InGame.AOE;

namespace InGame.Actor;

/// <summary>
/// The wall: a pistol behind a shield, a sidearm that works by itself (a bash or a healing cloud) and a special weapon on
/// command (an energy shield, or armour for a friend).
/// </summary>
public sealed partial class HeavyShielder : Unit
{
    public const string PistolShotSkillId = "shieldman_attack_pistolshot";
    public const string ShieldBashSkillId = "shieldman_auto_shieldbash";
    public const string DrugDustingKitSkillId = "shieldman_auto_drugdustingkit";
    public const string PortableEnergyShieldSkillId = "shieldman_action_shieldup";
    public const string FlyingexplosivearmorSkillId = "shieldman_action_flyingexplosivearmor";

    /// <summary>He has one at most. It takes itself off here when it ends.</summary>
    public AOE_FlyingExplosiveArmor? CurrentFlyingExplosiveArmorAOE { get; set; }

    /// <summary>What is left of his last armour flies over to the new one.</summary>
    /// <param name="useCoolTimeLock">the skill doesn't cool down while this armour lasts</param>
    /// <param name="overlapCount">so many plates, whatever the skill says</param>
    public AOE_FlyingExplosiveArmor SpawnFlyingExplosiveArmor(IActionActor target, bool useCoolTimeLock, int? overlapCount = null)
    {
        var old = CurrentFlyingExplosiveArmorAOE;
        var (oldPlates, oldHp) = old.IsAlive() ? (old.Info.CurrentArmourCnt, old.Info.CurrentHp) : (0, 0f);
        if (old.IsAlive())
            old.Kill(); // first: on the same friend its end would take away what the new one gives

        var info = new AOE_FlyingExplosiveArmor.AOEInfo(this, target, useCoolTimeLock, overlapCount, AreaFactory.StageToken);
        var armour = AreaFactory.Spawn<AOE_FlyingExplosiveArmor>("aoe_flyingexplosivearmor", target.MiddlePosition, info);
        for (var i = 0; i < oldPlates; i++)
            armour.AddFlyingArmor(oldHp / oldPlates);
        return CurrentFlyingExplosiveArmorAOE = armour;
    }

    /// <summary>One more plate, wherever his armour is; without any, one for himself.</summary>
    public void AddFlyingArmor(float? hp = null)
    {
        if (CurrentFlyingExplosiveArmorAOE.IsAlive())
            CurrentFlyingExplosiveArmorAOE.AddFlyingArmor(hp);
        else
            SpawnFlyingExplosiveArmor(this, useCoolTimeLock: false, overlapCount: 1);
    }

    protected override Task OnBeforeInitialize(ActorSpawnInfo spawnInfo)
    {
        CurrentFlyingExplosiveArmorAOE = null;
        return base.OnBeforeInitialize(spawnInfo);
    }
}
