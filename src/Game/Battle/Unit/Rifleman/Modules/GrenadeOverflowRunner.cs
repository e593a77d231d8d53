namespace InGame;

/// <summary>A grenade with each reload: at an enemy if one is in reach, else just ahead.</summary>
[ModuleFor(SquadModuleType.GrenadeOverflow)]
public sealed class GrenadeOverflowRunner(SquadModuleInfo info) : BaseSquadModuleRunner(info)
{
    private const float BlindThrowDistance = 1.5f;

    protected override void OnReload()
    {
        if (Actor is not Rifleman rifleman || rifleman.FindSkill(Rifleman.GrenadeSkillId) is not { } grenade)
            return;
        var enemy = ActorHelper.SkillTargetSearch.SearchTarget(grenade, grenade.ATKRange, rifleman, rifleman.Position);
        rifleman.SpawnGrenade(enemy?.Position ?? rifleman.GetPointAhead(BlindThrowDistance));
    }
}
