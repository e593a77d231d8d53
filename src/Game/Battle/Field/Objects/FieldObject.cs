/*
 * Base for breakable things on the field, which closes the usual ways of healing and locks buffs.
 * Mending goes through FieldObjectHeal, and a ratio is first turned into HP: 0.25 of a MaxHp of
 * 400 heals 100.
 */
namespace InGame.Actor;

/// <summary>A thing on the field that can be broken. No buff and no ordinary heal reaches it.</summary>
public class FieldObject : ActionActor<ActionActorInfo, ActorSystems<FieldObject>>
{
    /// <summary>
    /// Empty so that a heal meant for actors in general ends here; FieldObjectHeal calls the base
    /// version instead.
    /// </summary>
    public override void Heal(float healAmount, int? healerId = null) { }

    public override void HealRatio(float healRatio, int? healerId = null) { }

    /// <summary>The only way to mend it.</summary>
    public void FieldObjectHeal(float healAmount, int? healerId = null) => base.Heal(healAmount, healerId);

    /// <inheritdoc cref="FieldObjectHeal"/>
    public void FieldObjectHealRatio(float healRatio, int? healerId = null) => FieldObjectHeal(Info.MaxHp * healRatio, healerId);

    protected void BuildBody(string model, ModelLight light)
    {
        // The model must be worn first, because FixedBody takes the collider's radius and height
        // from its clips.
        view = Object.Add<ActorView>().Wear(model, light);
        _collider = FixedBody.AddTo(view);
    }

    protected override ActionActorInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber) =>
        new(this, tableData, level, gradeType, teamNumber);

    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        ActorSystems.BuffSystem.IsLock = true;
        return Task.CompletedTask;
    }

    protected override void OnDie()
    {
        if (!Info.DeathEffectName.IsNullOrEmpty())
            GameSystem.EffectService.SpawnWithHolder(Info.DeathEffectName, this, ViewLocation.Middle);
    }
}
