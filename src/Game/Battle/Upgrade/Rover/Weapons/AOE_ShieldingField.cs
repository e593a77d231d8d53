/*
 * Keeps a round field standing that drives enemies outwards. Before it starts, OnBeforeInit turns
 * the effect values into radius and duration and reads the owner's damage once. The start action
 * throws back whoever stands inside; each later action stores its targets in _castedActors, which
 * OnUpdate then pushes frame by frame until the next action replaces them. ThrowBack is static, so
 * that a blast can be made without a field.
 */
namespace InGame.AOE;

public record AoeShieldingField : BaseAOECastInfo
{
    public int OwnerId { get; set; }

    /// <summary>Diameter, force, seconds.</summary>
    public required IReadOnlyList<float> ShieldingFieldPushEffectValues { get; set; }

    /// <summary>For each action: percent of the rover's damage, chance to stagger.</summary>
    public IReadOnlyList<float>? ShieldingFieldContinuousDamageEffectValues { get; set; }
}

/// <summary>Throws enemies back as it rises, and then keeps pushing those whom its last action found.</summary>
public sealed class AOE_ShieldingField : AOE_CastTargets<AoeShieldingField>
{
    /// <summary>
    /// Shown while the info carries damage values; a field that just pushes hides it.
    /// </summary>
    private Effect.Effect _spaceCrackEffect = null!;
    private Target _ownerTarget = Target.Empty;
    private Target[] _castedActors = [];
    private float _damage;

    private float PushForce => _info.ShieldingFieldPushEffectValues[1];

    /// <returns>all who stood in the circle</returns>
    public static Target[] ThrowBack(Vector3 middle, float radius, Physics2D.CastFilter filter, float force, int ownerId)
    {
        // The search is flat: height is dropped from the middle here and in the blast below. Units
        // alone are knocked back, but the result also holds struck targets that are no units, so a
        // caller can still damage those.
        var circle = new Physics2D.CircleShape(middle.XZO(), radius);
        var struck = Physics2D.FindTargets(circle, filter);
        var blast = new KnockBackInfo(circle, middle with { Y = 0f }, force);
        if (struck.Length > 0)
            ActorHelper.Behaviour.KnockBack(blast, ownerId, sendEvent: true, [.. struck.GetAll<Unit>()]);
        return struck;
    }

    [Template("aoe_shieldingfield_antigravityfield")]
    private static void Build(GameObject area) => area.Add(new AOE_ShieldingField { Look = "effect_area_shieldingfield_antigravityfield" });

    protected override void OnCreate()
    {
        base.OnCreate();
        _spaceCrackEffect = AddInnerEffect("effect_area_shieldingfield_cracks");
    }

    protected override void OnBeforeInit(ref AoeShieldingField info)
    {
        // The first value is a diameter: 6 gives a radius of 3. Both results must be in the info
        // before the field starts, as OnStartAction reads the radius from it.
        info = info with { Radius = info.ShieldingFieldPushEffectValues[0] / 2f, Duration = info.ShieldingFieldPushEffectValues[2] };
        (_ownerTarget, _castedActors) = (new Target(info.OwnerId), []);
        // An owner that can't be found gives 0, and a later change of its damage doesn't reach
        // this field.
        _damage = _ownerTarget.GetActor()?.Info.Damage ?? 0f;
        _spaceCrackEffect.Object.SetActive(info.ShieldingFieldContinuousDamageEffectValues != null);
    }

    protected override void OnStartAction() => ThrowBack(Position, _info.Radius, _info.CastFilter, PushForce, _info.OwnerId);

    protected override void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets)
    {
        // Stored before the check for damage values, since a field without them must still push.
        _castedActors = targets.ToTargets();
        if (_info.ShieldingFieldContinuousDamageEffectValues is not [var damagePercent, var staggerChance, ..])
            return;
        foreach (var victim in _castedActors)
        {
            if (Utility.IsPassProbability(staggerChance))
                victim.AddBuff(_info.OwnerId, BuffInfoFactory.Stagger());
            ActorHelper.Behaviour.DoDamage(_damage * damagePercent / 100f, _ownerTarget, _info.CastFilter.MyTeam, null, victim);
        }
    }

    protected override void OnUpdate()
    {
        foreach (var pushed in _castedActors)
        {
            if (pushed.GetActor() is not Unit unit)
                continue; // crates and stones stay where they stand
            var away = ((unit.Position - Position) with { Y = 0f }).Normalized();
            // Scaled by the frame time, so a second of pushing adds up to PushForce at any frame
            // rate.
            ActorHelper.Behaviour.Pull(unit, unit.Position + away, PushForce * Time.Delta);
        }
    }
}
