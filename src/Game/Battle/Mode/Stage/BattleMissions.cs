/*
 * Turns what happens in a battle into mission progress. Count takes one actor event and sorts it
 * by type, looking up the actor on the player's side where the credit goes to a troop; attacks go
 * on to CountAttack, which adds up all hits of the event first. Every amount ends in Add, which
 * passes it to the mission system. Nothing is remembered between calls, so an event that is
 * reported twice counts twice.
 */
namespace InGame;

/// <summary>Tells the missions what happens in a battle.</summary>
internal static class BattleMissions
{
    private const int Any = -1;

    public static void CountSurvivors(InGameModeBase mode)
    {
        foreach (var troop in mode.SubAliveUnits)
        {
            Add(MissionType.SurviveInCombat, troop.DataId, 1);
            if (troop.Info.Hp >= troop.Info.MaxHp)
                Add(MissionType.CompleteCombatWithoutBeingHit, troop.DataId, 1);
        }
    }

    public static void Count(InGameModeBase mode, ActorEventParam param)
    {
        switch (param)
        {
            case ActorEventRunSkill { SkillType: SkillType.ActionSkill }:
                Add(MissionType.UseSpecialWeapon, Any, 1);
                break;
            case ActorEventAttack attack when FindOurs(mode, param) is not DroneUnit: // that comes again as its pilot's
                // Null when the attacker isn't ours: the kills still count as beaten, but no troop
                // gets credit.
                CountAttack(attack, FindOurs(mode, param));
                break;
            case ActorEventGetBuff { Buff: { Info.BuffTypeId: GlobalNames.BuffTypeNames.Shield } shield }
                when FindOurs(mode, param) is { } bearer:
                Add(MissionType.CreateShield, bearer.DataId, (int)shield.StatValue);
                break;
            case ActorEventGiveBuff { Buff.Info.BuffTypeId: GlobalNames.BuffTypeNames.Stun } when FindOurs(mode, param) is { } giver:
                Add(MissionType.StunEnemyByTroop, giver.DataId, 1);
                break;
            case ActorEventBeHit hit when FindOurs(mode, param) is Unit { IsCompanion: true }:
                Add(MissionType.DamageReceivedFromCombatDogs, ActorDataId.FangTracker, (int)hit.Info.Damage); // it is their handler's
                break;
        }
    }

    /// <summary>Not every enemy falls to a hit: one rots, another is digested.</summary>
    public static void CountBeaten(Target enemy)
    {
        // CountAttack calls this for each kill by a hit, so a caller that reports such a kill
        // again would count it twice.
        Add(MissionType.MonsterKill, enemy.DataId, 1);
        if (enemy.GetActor()?.Info.DangerLevel is { } danger)
            Add(MissionType.GradeMonsterKill, (int)danger, 1);
    }

    private static void CountAttack(ActorEventAttack attack, IActionActor? troop)
    {
        var (damage, kills, bosses, oneBlows) = (0f, 0, 0, 0);
        for (var i = 0; i < attack.Infos.Count; i++)
        {
            var hit = attack.Infos[i];
            damage += hit.Damage;
            if (!hit.IsKill)
                continue;
            kills++;
            CountBeaten(hit.Victim);
            if (hit.AttackerTeam == hit.Victim.Team)
                Add(MissionType.MonsterKillByMonster, Any, 1);
            // Without an actor the kill has been counted, but boss and single blow can't be
            // judged.
            if (hit.Victim.GetActor() is not { Info: var victim })
                continue;
            bosses += victim.IsBoss ? 1 : 0;
            // Only a victim at full health before the hit counts: with 100 of 100 it does, with 99
            // it doesn't.
            oneBlows += hit.BeforeHp >= victim.MaxHp ? 1 : 0;
        }
        if (troop == null)
            return;

        // Cut to a whole number only after adding up: two hits of 0.6 give 1, while cutting each
        // would give 0.
        Add(MissionType.DamageDealtToEnemyByTroop, troop.DataId, (int)damage);
        Add(MissionType.KillBossMonsterByTroop, troop.DataId, bosses);
        if (kills > 0 && GetWeaponMission(attack.DamageFrom) is { } weapon)
            Add(weapon, troop.DataId, kills);
        Add(MissionType.KillEnemyWithSingleAttack, troop.DataId, oneBlows);
    }

    /// <summary>
    /// Damage that comes from no skill gives null here too, and so counts for no weapon.
    /// </summary>
    private static MissionType? GetWeaponMission(ActorHelper.BaseDamageFrom from) => (from as ActorHelper.SkillDamageFrom)?.SkillType switch
    {
        SkillType.NormalSkill => MissionType.KillEnemyWithMainWeapon,
        SkillType.AutoSkill => MissionType.KillEnemyWithSecondaryWeapon,
        SkillType.ActionSkill => MissionType.KillEnemyWithSpecialWeapon,
        _ => null,
    };

    private static IActionActor? FindOurs(InGameModeBase mode, ActorEventParam param) =>
        mode.ActionActorContainer.Get(param.ActorId) is { } actor && actor.Info.Team == mode.MyTeam ? actor : null;

    private static void Add(MissionType type, int value, int count)
    {
        // Callers pass their sums unchecked: an attack without a boss kill, or a shield of 0.4 cut
        // to 0, ends here.
        if (count > 0)
            GameSystem.Instance.Mission.SetMission(type, value, count);
    }
}
