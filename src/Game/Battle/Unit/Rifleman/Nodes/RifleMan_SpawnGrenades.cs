namespace Quarnel;

/// <summary>
/// Throws his grenades onto a ring that lies a little behind the target. A single one lands on the ring's near side, which
/// is about where the target stands; more spread around it, wider for a far throw.
/// </summary>
public sealed class RifleMan_SpawnGrenades : UnitNode_Base<Rifleman>
{
    private const float DegreesApart = 120f;

    /// <summary>A target nearer than this is aimed at as if it stood here.</summary>
    private const float ShortestThrow = 0.5f;

    protected override NodeStatus OnUpdate()
    {
        var from = Actor.Position.XOZ();
        var way = Actor.Target.Position.XOZ() - from;
        var (direction, distance, blastDiameter) = (way.Normalized(), way.Length(), Skill.Extent[0]);

        var centre = from + (direction * (MathF.Max(distance, ShortestThrow) + (blastDiameter / 3f)));
        var farness = distance < ShortestThrow ? 0f : Math.Clamp(distance / Skill.ATKRange, 0f, 1f);
        var nearSide = -direction * float.Lerp(blastDiameter / 4f, blastDiameter / 2f, farness);

        var count = 1 + (int)Actor.GetValue(SquadModuleType.GrenadeSpree);
        for (var i = 0; i < count; i++)
            Actor.SpawnGrenade(centre + nearSide.TurnedOnGround((i - ((count - 1) / 2f)) * DegreesApart));
        return NodeStatus.Success;
    }
}
