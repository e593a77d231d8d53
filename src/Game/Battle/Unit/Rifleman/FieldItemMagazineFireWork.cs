/*
 * A pooled magazine that waits for its body to touch the ground, then fires its ring, destroys
 * itself and plays a sound. Initialize has to be called after each release to the pool, because
 * the release clears the rifleman; without one it still lands and sounds but fires nothing.
 */
namespace InGame.Actor.FieldItem;

/// <summary>A magazine that wasn't quite empty: it goes off in a ring of bullets when it lands.</summary>
[Template("field_item_magazinefirework")]
public class FieldItemMagazineFireWork : FieldItemMagazine
{
    private const float RingRadius = 1.5f;
    private const float BulletHeight = 1f;

    private Target _rifleman = Target.Empty;

    public void Initialize(Rifleman rifleman) => _rifleman = rifleman.Self;

    protected override void Build()
    {
        base.Build();
        AddParticles(new Emitter(Figure.Needle)
        {
            Count = 0,
            Rate = 45f,
            Colors = [0xFFFFFF, 0xFFD65C, 0xFFB23E],
            PicksColor = true,
            Size = (0.22f, 0.42f),
            Thickness = 0.16f,
            Offset = new Vector3(0f, 0.3f, 0f),
            Speed = (1.2f, 2.6f),
            Life = 0.25f,
            FollowsFlight = true,
        });
    }

    protected override void OnReleaseInPool()
    {
        base.OnReleaseInPool();
        _rifleman = Target.Empty;
    }

    /// <summary>Asked in each step of the body: it may bounce off again before the frame is over.</summary>
    protected override void OnFixedUpdate()
    {
        if (!Rigidbody.IsOnGround)
            return;
        if (_rifleman.TryGetActor<Rifleman>(out var rifleman))
            Fire(rifleman);
        OnActionDestroy();
        BattleSound.Play("rifleman_fireworks_explosion");
    }

    private void Fire(Rifleman rifleman)
    {
        // The second value of the module is the number of bullets. At zero the loop doesn't run,
        // so the division by count isn't reached.
        var count = (int)rifleman.GetValue(SquadModuleType.Fireworks, 1);
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / count);
            // With four bullets, i = 1 gives sin 1 and cos 0: a goal 1.5 towards negative Z, at
            // the fixed height.
            var goal = new Vector3(Position.X + (cos * RingRadius), BulletHeight, Position.Z - (sin * RingRadius));
            rifleman.SpawnSmartBullet(new Target(goal), rifleman.GetRifleShotDamage(), false, 0f, 0f, Position, usePositionTarget: true);
        }
    }
}
