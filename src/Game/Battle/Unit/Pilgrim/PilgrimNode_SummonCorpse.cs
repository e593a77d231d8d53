namespace Quarnel;

/// <summary>Puts somebody in the actor's place, or so many metres behind it, with a share of its HP.</summary>
public sealed class PilgrimNode_SummonCorpse : UnitNode_Base
{
    protected override void OnStart()
    {
        base.OnStart();
        var (values, info) = (Skill.EffectValues, Actor.Info);
        var hp = values[0] * info.ActorStats.GetValue(ActorStatType.MaxHp) / 100f;
        var spawnInfo = new ActorSpawnInfo(Actor.OwnerPlayerId, (int)values[1], info.Level, info.Team, null);
        var place = Actor.Position + Vector3.UnitX * values.ElementAtOrDefault(2);
        var corpse = System.InGameModeBase!.SpawnActor(spawnInfo, place);
        corpse.Info.ActorStats.SetValue(ActorStatType.MaxHp, hp);
        corpse.Info.ActorStats.SetValue(ActorStatType.Hp, hp);
        corpse.Transform.LocalScale = Actor.Transform.LocalScale;
        System.EffectService.Show("effect_pilgrim_summon", place);
    }
}
