using Quarnel.Engine.Animation;

namespace InGame.Actor;

/// <summary>The gun on a dog's back. It only shows.</summary>
public sealed class DogTurret(ModelView model, Animator animator) : Component
{
    /// <summary>Where bullets leave.</summary>
    public Vector3 ProjectileRoot => model.Anchor(nameof(ViewLocation.Projectile));

    /// <summary>Where missiles leave.</summary>
    public Vector3 MissileRoot => model.Anchor(nameof(ViewLocation.Projectile2));

    /// <summary>Switched off.</summary>
    public static DogTurret MountOn(ModelView dog)
    {
        var mount = new GameObject("Turret", dog.Object);
        mount.Transform.Position = dog.Anchor("Turret");
        var animator = mount.Add(new Animator { Clips = ClipSet.Load("dogturret") });
        var turret = mount.Add(new DogTurret(mount.Add(new ModelView("dogturret") { Light = dog.Light, HasShadow = false }), animator));
        mount.SetActive(false);
        return turret;
    }

    /// <summary>It has a clip for each of the three that its dog plays beneath it.</summary>
    public void Play(AnimationState state, float speed)
    {
        var clip = state switch
        {
            AnimationState.Skill_4 => "skill_4",
            AnimationState.Skill_5 => "skill_5",
            _ => "skill_6",
        };
        animator.Speed = speed;
        animator.Play(clip);
    }

    /// <summary>Swings up or down the field. Left and right are the dog's affair.</summary>
    public void SetRotation(Vector3 target)
    {
        var way = target - Transform.Position;
        model.Yaw = float.RadiansToDegrees(MathF.Atan2(-way.Z, MathF.Abs(way.X)));
    }
}
