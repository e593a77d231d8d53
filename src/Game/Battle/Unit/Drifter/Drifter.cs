namespace InGame.Actor;

/// <summary>The foot soldiers of the void. Their kinds differ only in their rows and models.</summary>
public sealed partial class Drifter : Unit
{
    /// <summary>A hit that lands brings the buff that is named like its skill, if there is one: spit slows, claws leave wounds.</summary>
    public static void LeaveMarks(IReadOnlyList<HitInfo> hits, int level)
    {
        for (var i = 0; i < hits.Count; i++)
        {
            if (hits[i] is { DamageFrom: ActorHelper.SkillDamageFrom skill } hit
                && Table.BuffInfo.BuffInfosMap.TryGetValue(skill.SkillId, out var buff))
                hit.Victim.GetActor()?.ActorSystems.BuffSystem.AddBuff(hit.Attacker.Id, buff, level);
        }
    }

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventAttack attack)
            LeaveMarks(attack.Infos, Info.Level);
    }
}
