namespace InGame.Actor;

/// <summary>The foot soldiers of the void. The six kinds differ only in their rows and models.</summary>
public sealed partial class Drifter : Unit
{
    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventAttack attack)
            return;
        for (var i = 0; i < attack.Infos.Count; i++)
            LeaveMark(attack.Infos[i]);
    }

    /// <summary>A hit that lands brings the buff that is named like its skill, if there is one: spit slows, claws leave wounds.</summary>
    private void LeaveMark(HitInfo hit)
    {
        if (hit.DamageFrom is ActorHelper.SkillDamageFrom skill && Table.BuffInfo.BuffInfosMap.TryGetValue(skill.SkillId, out var buff))
            hit.Victim.GetActor()?.ActorSystems.BuffSystem.AddBuff(Id, buff, Info.Level);
    }
}
