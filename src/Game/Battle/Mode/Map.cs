using Quarnel.Engine.Space;

namespace InGame;

/// <summary>The field of a battle and the places on it.</summary>
public class Map : Component
{
    /// <summary>Beyond the edge, so that who stands on it can be fought.</summary>
    private const float FightAreaMargin = 0.1f;

    protected BoxCollider _fightAreaCollider = null!;

    public BoxCollider FightAreaCollider => _fightAreaCollider;

    public BoxCollider? GroundBoxCollider { get; protected set; }

    public Collider? SpawnMonsterRange { get; protected set; }

    /// <summary>In the rift: where the enemies come from.</summary>
    public CapsuleCollider? RiftSpawnMonsterRange { get; set; }

    /// <summary>Where enemies begin to count as being there.</summary>
    public float FightAreaRight { get; set; }

    public Vector3 ClampPositionToFightArea(Vector3 fieldPos, Vector2 offset, float paddingLeft, float paddingRight) =>
        ClampPositionToField(fieldPos, FightAreaCollider, offset, paddingLeft, paddingRight);

    /// <summary>The nearest point within a box of the ground; the height stays.</summary>
    /// <param name="offset">by how much the box is wider on both sides, along x and z</param>
    public static Vector3 ClampPositionToField(Vector3 fieldPos, BoxCollider boxCol, Vector2 offset, float paddingLeft, float paddingRight)
    {
        var center = boxCol.Transform.Position;
        if (boxCol.Transform.Euler.Z is var angle and not 0f)
        {
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(-angle));
            fieldPos = center + Vector3.Transform(fieldPos - center, turn);
        }
        var half = boxCol.Size * boxCol.Transform.LocalScale * 0.5f;
        return new Vector3(
            Clamp(fieldPos.X, center.X - half.X - offset.X + paddingLeft, center.X + half.X + offset.X - paddingRight),
            fieldPos.Y,
            Clamp(fieldPos.Z, center.Z - half.Z - offset.Y, center.Z + half.Z + offset.Y));
    }

    protected override void OnCreate()
    {
        var fightArea = FightAreaCollider.Transform;
        FightAreaRight = fightArea.Position.X + (FightAreaCollider.Size.X * 0.5f * fightArea.LocalScale.X) + FightAreaMargin;
    }

    private static float Clamp(float value, float low, float high) => value > high ? high : value < low ? low : value;
}
