/*
 * Runs the dog's storm as one asynchronous chain inside DogUnit.Fly, which keeps the dog out of
 * reach and lands it afterwards. Storm awaits the leap, the biting and the flight home in this
 * order. The victim's death skips the biting if it comes during the leap, but not the way home; if
 * the dog itself leaves the battle, the remaining stages are skipped. IsRunning keeps a second
 * storm from starting meanwhile.
 */
using InGame.AOE;

namespace InGame.Actor;

/// <summary>Sends a dog onto an enemy: it leaps, holds him and tears at him, and flies back.</summary>
public sealed class DogStormController(DogUnit dogUnit)
{
    /// <summary>From the leap until the dog is back.</summary>
    public bool IsRunning { get; set; }

    private ISkillStatus Skill => dogUnit.FindSkill(DogUnit.SkillIdDogStorm)!;

    /// <summary>Nothing when the target is gone.</summary>
    public void Run(Target target)
    {
        // Fly calls Storm before its first wait, so IsRunning is already set when Run returns, and
        // a second call in the same frame does nothing.
        if (!IsRunning && target.GetActor() is { IsDie: false } victim)
            dogUnit.Fly(gone => Storm(victim, gone)).Forget();
    }

    private async Task Storm(IActionActor victim, CancellationToken gone)
    {
        IsRunning = true;
        try
        {
            var (dead, stageOver) = (victim.CTSOnDie.Token, AreaFactory.StageToken);
            await Leap(victim, dead, gone);
            if (!dead.IsCancellationRequested && !gone.IsCancellationRequested)
                await Maul(victim, stageOver, gone);
            // Needed even if the victim died during the leap, as the dog is then still in the air.
            if (!gone.IsCancellationRequested)
                await dogUnit.FlyHome(Skill.EffectValues[2], stageOver);
        }
        finally
        {
            // In a finally, or a stage that throws would block all later storms of this dog.
            IsRunning = false;
        }
    }

    private async Task Leap(IActionActor victim, CancellationToken dead, CancellationToken gone)
    {
        var (speed, longest) = (Skill.EffectValues[0], Skill.EffectValues[1]);
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(dead, gone);
        // The leap hurts only with the module. Its time is the distance over the speed, up to a
        // limit: 12 at a speed of 20 takes 0.6 seconds, but with a limit of 0.5 it takes 0.5.
        var leap = ProjectileFactory.GetBaseProjectileInfo<DogStormProjectile.DogStormProjectileInfo>(dogUnit, victim.Self, Skill.Key) with
        {
            Damage = dogUnit.Has(SquadModuleType.BladeRush) ? dogUnit.Info.Damage * dogUnit.GetFactor(SquadModuleType.BladeRush) : 0f,
            Duration = MathF.Min(dogUnit.Position.GroundDistance(victim.Position) / speed, longest),
            CancellationToken = ended.Token,
        };
        ProjectileFactory.SpawnProjectile("projectile_dogstorm_go", dogUnit.Position, leap);
        // The projectile reports nothing back; this wait keeps step with it by using the same
        // duration and token.
        await Wait.Seconds(leap.Duration, ended.Token).Quietly();
    }

    /// <summary>It ends with its victim, unless it rages against all around him.</summary>
    private async Task Maul(IActionActor victim, CancellationToken stageOver, CancellationToken gone)
    {
        var isRangeAttack = dogUnit.Has(SquadModuleType.DogBooster);
        // With range attack the victim's death must not end the storm, so a token that is never
        // cancelled takes its place.
        var dead = isRangeAttack ? CancellationToken.None : victim.CTSOnDie.Token;
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(dead, stageOver, gone);
        var tracker = dogUnit.ActorSystems.FamilySystem.GetParent();
        var storm = new AoeDogStorm
        {
            AttackerId = dogUnit.Id,
            TargetId = victim.Id,
            Damage = Skill.Damage,
            Stats = InGameStatCalculator.GetCalcActorStatContainer(dogUnit),
            CastFilter = dogUnit.Enemies(victim.Info.Layer),
            IsRangeAttack = isRangeAttack,
            Radius = dogUnit.GetValue(SquadModuleType.DogBooster) / 2f,
            Duration = Skill.EffectValues[3] + tracker.GetValue(WeaponModuleType.HighDensityBulletDurationUp),
            Interval = Skill.EffectValues[4],
            CancellationToken = ended.Token,
        };
        // Holds the victim from the start, before the storm's first bite, for the skill's duration
        // plus the tracker's bonus: 4 and 1 make 5 seconds.
        victim.ActorSystems.BuffSystem.AddBuff(dogUnit.Id, BuffInfoFactory.Bound(storm.Duration));
        var over = AreaFactory.Spawn<AOE_DogStorm>("aoe_dogstorm", victim.MiddlePosition, storm).Over;
        // Ends with the area or with the linked token, whichever comes first.
        await Wait.Until(() => over.IsCancellationRequested, ended.Token).Quietly();
    }
}
