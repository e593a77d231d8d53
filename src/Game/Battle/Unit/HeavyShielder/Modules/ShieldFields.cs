/*
 * Holds a circle of changed stats around its bearer while he has a shield. Each update casts the
 * circle into _hitIds, and Cover compares that with _cachedTargetIds, those held since the last
 * pass. Losing the shield, a pause and the end of the module all go through SwitchOff, which lets
 * everybody go by the same Cover. The sealed runners supply only the effect, the filter and the
 * stats.
 */
namespace InGame;

/// <summary>A field around whoever has a shield, as wide as the module's first value. It changes the stats of those in it.</summary>
public abstract class ShieldFieldRunner(SquadModuleInfo info, string effectName) : BaseSquadModuleRunner(info)
{
    /// <summary>
    /// The width both field effects are drawn at. With a first value of 8 the radius is 4, and Show
    /// scales the effect by 8 / 5 = 1.6.
    /// </summary>
    private const float DrawnDiameter = 5f;

    private readonly List<int> _cachedTargetIds = [];
    private readonly List<int> _hitIds = [];
    private Physics2D.CastFilter _filter = new();
    /// <summary>The fields of two shielders add up.</summary>
    private string _statContainerKey = "";
    private AddressableHolder? _effectHolder;

    private float Radius => EffectValues[0] / 2f;

    protected abstract Physics2D.CastFilter MakeFilter();

    /// <summary>
    /// Called again on each update for those who stay inside, so it must set values and not add to
    /// them.
    /// </summary>
    protected abstract void Affect(StatContainer<ExternalStatType> stats);

    /// <summary>
    /// The actor's id keeps one bearer's Reset from clearing what another gives, and the type name
    /// does so for two different fields of one bearer.
    /// </summary>
    protected override void OnStart() => (_statContainerKey, _filter) = ($"{Actor.Id}_{GetType().Name}", MakeFilter());

    protected override void OnUpdate()
    {
        if (!Actor.HasShield())
        {
            SwitchOff();
            return;
        }

        _effectHolder ??= Show();
        var shape = new Physics2D.CircleShape(Actor.Position.XZO(), Radius);
        Physics2D.Cast(new Physics2D.CastParam<Physics2D.CircleShape>
        {
            Shape = shape,
            Filter = _filter,
            HitIds = _hitIds,
            LimitCount = int.MaxValue,
        });
        Cover();
    }

    /// <summary>
    /// Runs at both ends of a pause; the next OnUpdate builds the field again if the shield still
    /// stands.
    /// </summary>
    protected override void OnPause(bool isPause) => SwitchOff();

    protected override void OnKill() => SwitchOff();

    private AddressableHolder Show() => GameSystem.Instance.EffectService.SpawnWithHolder(
        effectName, Actor, ViewLocation.Bottom, isAttachToUnit: true, it => it.Transform.LocalScale = new(2f * Radius / DrawnDiameter));

    private void SwitchOff()
    {
        _effectHolder?.SmoothKill();
        _effectHolder = null;
        // Must come before Cover: with no hits left, every cached id counts as gone and is reset.
        _hitIds.Clear();
        Cover();
    }

    /// <summary>Lets go of those who have left, and takes hold of those who are in it.</summary>
    private void Cover()
    {
        foreach (var id in _cachedTargetIds)
        {
            if (!_hitIds.Contains(id))
                FindStats(id)?.Reset();
        }
        _cachedTargetIds.Clear();
        foreach (var id in _hitIds)
        {
            _cachedTargetIds.Add(id);
            if (FindStats(id) is { } stats)
                Affect(stats);
        }
    }

    private StatContainer<ExternalStatType>? FindStats(int actorId) =>
        GameSystem.Instance.ActionActorContainer.Get(actorId)?.Info.ExternalStatGroup.GetOrCreateStatContainer(_statContainerKey);
}

/// <summary>Enemies near the shield hit softer and slower.</summary>
[ModuleFor(SquadModuleType.MagneticShield)]
public sealed class MagneticShieldRunner(SquadModuleInfo info) : ShieldFieldRunner(info, "effect_magneticshield")
{
    protected override Physics2D.CastFilter MakeFilter() => Actor.Enemies(Layer.Ground);

    protected override void Affect(StatContainer<ExternalStatType> stats)
    {
        stats.SetValue(ExternalStatType.PerATKDamage, -EffectValues[1]);
        stats.SetValue(ExternalStatType.PerATKSpeed, -EffectValues[2]);
    }
}

/// <summary>The shield covers the friends around it too.</summary>
[ModuleFor(SquadModuleType.AntiDamageField)]
public sealed class AntiDamageFieldRunner(SquadModuleInfo info) : ShieldFieldRunner(info, "effect_antidamagefield")
{
    private float DmgReduction => EffectValues[1];

    protected override Physics2D.CastFilter MakeFilter() => Actor.Allies(Layer.Ground);

    protected override void Affect(StatContainer<ExternalStatType> stats) => stats.SetValue(ExternalStatType.DMGReduction, DmgReduction);
}
