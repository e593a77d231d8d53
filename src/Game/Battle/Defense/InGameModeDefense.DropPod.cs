/*
 * Brings a further troop into a running battle by drop pod. DropPodTroop adds a fixed set of squad
 * modules, enters the troop in the player's state, spawns it and starts the landing. Until the pod
 * is down the troop can be neither targeted nor hurt; the landing then calls Strike, which lifts
 * that and damages the enemies around it.
 */
namespace Quarnel;

// Help from above, in the first battle.
public partial class InGameModeDefense
{
    private const float LandingRadius = 3f;
    private const float LandingDamage = 999f;

    private static readonly SquadModuleType[] DropPodModules =
    [
        SquadModuleType.ShieldThruster, SquadModuleType.PortableEnergyShield, SquadModuleType.MagneticShield,
        SquadModuleType.EnhancedShield, SquadModuleType.HyperMagneticShield, SquadModuleType.HeavyBullet,
        SquadModuleType.ShieldBatteryMac, SquadModuleType.MagneticExplosion,
    ];

    /// <summary>Lands a new troop in the middle of the field, on whoever stands there.</summary>
    public void DropPodTroop(int troopId)
    {
        Log.Info($"DropPodTroop : {troopId}");
        // Added before the troop is spawned, so the squad already has them when it appears.
        foreach (var module in DropPodModules)
            MySquadModuleSystem!.Add(module, isReconnect: false);

        var names = Table.StringName.Items.Count;
        var settings = new TroopSettings
        {
            DataId = troopId,
            Grade = GradeType.Common,
            AbilityId = "",
            AbilityId2 = "",
            PrefixNameId = $"prefix_{Dice.Range(1, names)}",
            SuffixNameId = $"suffix_{Dice.Range(1, names)}",
        };
        MyPlayerState.Troops.Add(settings);
        // The count is read before the spawn: with three troops in the field the new one gets
        // index 3.
        var troop = SpawnMyTroop(settings, SubUnits.Count, Vector3.Zero);
        foreach (var skill in troop.ActorSystems.SkillSystem.GetSkillStatusList<AutoSkillStatus>())
            skill.ResetGearGauge();

        SetOutOfReach(troop, true);
        // Not awaited: this method returns while the pod is still falling, and the scene's token
        // goes along with the landing.
        PodLanding.Play(troop, this, () => Strike(troop), SceneExitToken).Forget();
    }

    private void SetOutOfReach(IActionActor troop, bool isOutOfReach)
    {
        // Both calls name this mode as the source, so setting and lifting must go through here
        // with the same one.
        troop.SetCanBeTarget(!isOutOfReach, this);
        troop.SetInvincible(isOutOfReach, this);
    }

    private void Strike(IActionActor troop)
    {
        SetOutOfReach(troop, false);
        // Gathered into an array before any damage is done, so a death during the blow can't
        // change who is struck.
        Target[] struck = [.. Physics2D.FindInCircle(troop.Position, LandingRadius, troop.Enemies()).Select(static enemy => enemy.Self)];
        // The blow has no attacker whose stats could count, so it brings its own.
        var stats = new StatContainer<ActorStatType>([(ActorStatType.CriticalChance, 100f), (ActorStatType.CriticalDamage, 150f)]);
        ActorHelper.Behaviour.DoDamage(
            LandingDamage, Target.Empty, troop.Info.Team, ActorHelper.EmptyDamageFrom.Nameless, stats, null, struck);
    }
}
