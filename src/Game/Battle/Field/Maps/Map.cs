using Quarnel.Engine.Space;

namespace InGame;

/// <summary>The field of a battle and the places on it.</summary>
public partial class Map : PoolableGameObject
{
    /// <summary>From the left and the right edge of the fight area: nearer to them no troop stands.</summary>
    public const float TroopPadding = 0.5f;

    /// <summary>Beyond the edge, so that who stands on it can be fought.</summary>
    private const float FightAreaMargin = 0.1f;

    private static readonly Dictionary<float, Quaternion> _quaternionMap = [];

    protected BoxCollider _fightAreaCollider = null!;

    /// <summary>Where the rover or the mining machine stands.</summary>
    public Transform SpawnRcrPoint { get; private set; } = null!;

    /// <summary>Where the troops stand, by their place in the squad.</summary>
    public List<Transform> SpawnSubUnitPoint { get; } = [];

    /// <summary>Off the field on the left: the troops march in from there.</summary>
    public Transform StartUnitPoint { get; private set; } = null!;

    /// <summary>Off the field on the left: the rover comes from there, and flees there.</summary>
    public Transform StartRcrPoint { get; private set; } = null!;

    /// <summary>Off the field on the right: the rover drives there after a stage.</summary>
    public Transform EndRcrPoint { get; private set; } = null!;

    /// <summary>Where enemies appear: a box, or in the rift a capsule.</summary>
    public Collider SpawnMonsterRange { get; private set; } = null!;

    public GameObject? Ground => GroundBoxCollider?.Object;

    public GameObject FightArea => FightAreaCollider.Object;

    public BoxCollider FightAreaCollider => _fightAreaCollider;

    public BoxCollider? GroundBoxCollider { get; protected set; }

    /// <summary>In the rift: where the enemies come from.</summary>
    public CapsuleCollider? RiftSpawnMonsterRange { get; set; }

    /// <summary>Where enemies begin to count as being there.</summary>
    public float FightAreaRight { get; set; }

    /// <summary>A squad larger than the map expects begins again at the first place.</summary>
    public Vector3 GetSubUnitSpawnPos(int index) => SpawnSubUnitPoint[index % SpawnSubUnitPoint.Count].Position;

    /// <summary>The nearest point of the fight area, so far from its left and its right edge.</summary>
    public Vector3 ClampPositionToFightArea(Vector3 fieldPos, float padding = 0f) =>
        ClampPositionToFightArea(fieldPos, Vector2.Zero, padding, padding);

    public Vector3 ClampPositionToFightArea(Vector3 fieldPos, Vector2 offset, float paddingLeft, float paddingRight) =>
        ClampPositionToField(fieldPos, FightAreaCollider, offset, paddingLeft, paddingRight);

    /// <summary>The nearest point within a box of the ground; the height stays.</summary>
    /// <param name="offset">by how much the box is wider on both sides, along x and z</param>
    public static Vector3 ClampPositionToField(Vector3 fieldPos, BoxCollider boxCol, Vector2 offset, float paddingLeft, float paddingRight)
    {
        var center = boxCol.Transform.Position;
        if (boxCol.Transform.Euler.Z is var angle and not 0f)
        {
            if (!_quaternionMap.TryGetValue(angle, out var turn))
                _quaternionMap[angle] = turn = Rotations.AboutZ(-angle);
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
        base.OnCreate();
        var fightArea = FightAreaCollider.Transform;
        FightAreaRight = fightArea.Position.X + (FightAreaCollider.Size.X * 0.5f * fightArea.LocalScale.X) + FightAreaMargin;
        RiftSpawnMonsterRange = SpawnMonsterRange as CapsuleCollider;
        Log.Info($"Map : {SpawnSubUnitPoint.Count}");
    }

    private static float Clamp(float value, float low, float high) => value > high ? high : value < low ? low : value;
}
