/*
 * Reads the owner's upgrades once at launch and flies to its target. On arrival it deals damage,
 * adds marks and, if a hit was critical, a WPA or a kill, spawns a ricochet. That order matters,
 * as the number of bounces depends on the marks just added. The ricochet's info is built at launch
 * too and also supplies the damage that this bullet starts from.
 */
namespace InGame;

/// <summary>Hurts and marks its target. With upgrades a good hit goes on as a ricochet, the farther the more marks there are.</summary>
public sealed class MarkingShotBullet : BaseProjectile<MarkingShotBullet.ProjectileInfo, ProgressMove>
{
    private IReadOnlyList<float>? _splitRicochetBullet;
    private IReadOnlyList<float>? _splitRicochetMarker;
    private float _markingForKillPercent;
    private float _bonusMarkingChance;
    private int _bonusMarkingCount;
    /// <summary>
    /// Damage with the percent bonuses included, used for the arrival hit and as the base of the
    /// ricochet.
    /// </summary>
    private float _skillDamage;
    private FangTrackerSplitRicochetBullet.ProjectileInfo ricochetInfo = null!;

    [Template("projectile_markingshot")]
    private static void Build(GameObject bullet) => bullet.Add(new MarkingShotBullet
    {
        Look = "effect_projectile_markingshot",
        DestroyEffect = "effect_hit_2",
        DestroySound = "fangtracker_projectile_hit",
        ProjectileMove = { Speed = 32f },
    });

    protected override void OnAfterInitialize()
    {
        // Without an owner there are no upgrades or damage to read, so the bullet ends before it
        // moves.
        if (Owner is not { } owner)
        {
            Kill();
            return;
        }
        ricochetInfo = ProjectileFactory.GetBaseProjectileInfo<FangTrackerSplitRicochetBullet.ProjectileInfo>(
            owner, null, CachedInfo.SkillId);
        // The percentages are added, not multiplied: 20 and 10 turn 100 damage into 130.
        var bonusPercent = owner.GetValue(SquadModuleType.SharpenMarker) + owner.GetValue(SquadModuleType.PrecisionSight);
        _skillDamage = ricochetInfo.Damage * (1f + (bonusPercent / 100f));
        if (owner.FindValues(SquadModuleType.PrecisionSight) is [_, var criticalChance, ..])
        {
            // The stats are copied first, so the extra critical chance stays with this bullet and
            // doesn't reach others that use the same stats object.
            CachedInfo = CachedInfo with { Stats = CachedInfo.Stats.Copy() };
            CachedInfo.Stats.AddValue(ActorStatType.CriticalChance, criticalChance);
        }
        _splitRicochetBullet = owner.FindValues(SquadModuleType.SplitRicochetBullet);
        _splitRicochetMarker = owner.FindValues(SquadModuleType.SplitRicochetMarker);
        _markingForKillPercent = owner.GetValue(SquadModuleType.MarkingForKill);
        _bonusMarkingChance = owner.GetValue(WeaponModuleType.WhistleRifleBonusMarkingChance);
        _bonusMarkingCount = (int)owner.GetValue(WeaponModuleType.WhistleRifleBonusMarkingChance, 1);
        ProjectileMove.StartMove();
    }

    /// <summary>
    /// A touch on the way only hurts; marks and ricochet come from arrival alone.
    /// </summary>
    protected override void OnTriggerActor(IActionActor actor)
    {
        DoDamage(actor.Self);
        Kill();
    }

    protected override void OnArrive()
    {
        var victim = CachedInfo.Target;
        if (victim.HasActor)
        {
            var hits = DoDamage(_skillDamage, ricochetInfo.DamageFrom, victim);
            // One mark is certain, and luck adds the bonus count on top: a count of 2 gives 3
            // marks.
            Mark(CachedInfo.OwnerActor, victim, Utility.IsPassProbability(_bonusMarkingChance) ? 1 + _bonusMarkingCount : 1);
            if (hits.Any(static hit => hit.IsCritical || hit.IsWPA || hit.IsDie))
                Split(victim);
        }
        Kill();
    }

    private static void Mark(Target owner, Target victim, int marks) =>
        (owner.GetActor() as FangTracker)?.AddMarkingBuff(victim.Id, marks);

    private void Split(Target victim)
    {
        // Without the ricochet upgrade, or with fewer than three values, the bullet doesn't split.
        if (_splitRicochetBullet is not [var damagePercent, var bouncesPerMark, var diameter, ..])
            return;
        // With 3 marks and 2 bounces per mark this is 5. A fraction in the value per mark is cut
        // off before multiplying.
        var bounces = (FangTracker.CountMarks(victim.GetActor()) * (int)bouncesPerMark) - 1;
        Log.Info($"ChainCount : {bounces}");
        // The marker upgrade costs damage: 30 for the kill upgrade less 10 for the marker leaves
        // 20, so 100 damage at 50 percent becomes 60.
        var bonusPercent = _markingForKillPercent - (_splitRicochetMarker?[0] ?? 0f);
        var owner = CachedInfo.OwnerActor;
        // The callback holds the owner and the mark count, not this bullet, which is killed right
        // after. The victim is excluded, as the ricochet starts inside it.
        ProjectileFactory.SpawnProjectile("projectile_splitricochetbullet", victim.MiddlePosition, ricochetInfo with
        {
            OnDoDamage = _splitRicochetMarker is [_, var marks, ..] ? struck => Mark(owner, struck[0], (int)marks) : null,
            Layer = Layer.All,
            SearchRadius = diameter / 2f,
            Damage = _skillDamage * damagePercent / 100f * (1f + (bonusPercent / 100f)),
            MaxChainCount = bounces,
            ExceptTargetId = victim.Id,
        });
    }

    public record ProjectileInfo : InGame.ProjectileInfo
    {
        public string SkillId { get; set; } = "";
    }
}
