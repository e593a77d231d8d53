/*
 * Sets up one frozen battle scene from three tables: who stands where in which pose, which effects
 * hang in the air, and whose muzzles flash. Build places the ground and the cast first and
 * collects their views in a list, then mounts the turret and adds it to that list. The effects
 * with fixed places follow, and last the muzzle flashes, which look up their actor in the list and
 * so need it complete. SlowMoment builds on the same template.
 */
using Quarnel.Engine.Animation;

namespace Quarnel.Gallery;

/// <summary>A battle that stands still in its best moment, to judge the look by.</summary>
internal static class StagedFight
{
    /// <summary>
    /// At is the time within the clip at which the pose is taken. The first row has to stay the one
    /// that carries the turret, since Build mounts it on shown[0]. Rows without a clip get the
    /// squad's light whichever way they face: the voidstone faces -1 and is still lit as Squad.
    /// </summary>
    private static readonly (string Model, float X, float Z, float Height, int Facing, string Clip, float At)[] Cast =
    [
        ("rcr", -6.9f, 1.75f, 0f, 1, "idle", 0f),
        ("heavyshielder", -1.75f, -0.25f, 0f, 1, "idle_attack", 0.1f),
        ("rifleman", -3.6f, 1.15f, 0f, 1, "skill_1", 0.08f),
        ("dronepilot", -4.9f, -1.1f, 0f, 1, "idle_attack", 0.3f),
        ("fangtracker", -3.6f, -2.35f, 0f, 1, "idle_attack", 0.4f),
        ("sworduser", -0.35f, -2.3f, 0f, 1, "skill_1", 0.2f),
        ("assaultjumper", -0.9f, 2.1f, 1.25f, 1, "skill_4", 0.4f),
        ("drone", -2.75f, -1.75f, 1.45f, 1, "idle", 0.2f),
        ("drone", -2.55f, 2.2f, 1f, 1, "skill_2", 0.3f),
        ("drone", -6.1f, -1.55f, 1.6f, 1, "idle", 0.7f),
        ("attackdog", 0.95f, -1.15f, 0.12f, 1, "skill_2", 0.3f),
        ("attackdog", -2.2f, -3.2f, 0f, 1, "run", 0.1f),
        ("drifter", 1.15f, -2.75f, 0f, -1, "hit", 0.05f),
        ("drifter", 2.2f, -0.05f, 0f, -1, "skill_1", 0.25f),
        ("drifterbrute", 2.55f, -1.65f, 0f, -1, "skill_1", 0.4f),
        ("drifter", 3.7f, -3.05f, 0f, -1, "run", 0.4f),
        ("driftergunner", 5.9f, -1.55f, 0f, -1, "skill_1", 0.22f),
        ("driftergunner", 6.3f, 0.9f, 0f, -1, "idle_attack", 0.5f),
        ("drifterspitter", 7.3f, -2.9f, 0f, -1, "skill_1", 0.28f),
        ("drifterbrute", 5.2f, -3.3f, 0f, -1, "run", 0.5f),
        ("martyr", 1.5f, 2f, 0f, -1, "idle", 0f),
        ("watcher", 2.15f, 3.4f, 1.5f, -1, "idle_air", 0.1f),
        ("reaper", 4.2f, 2.75f, 0.3f, -1, "run", 0.2f),
        ("pilgrim", 7.2f, 2.4f, 0f, -1, "idle", 0f),
        ("workingmachine", 7.75f, -0.75f, 0f, -1, "idle", 0f),
        ("supplycrate", -7.3f, -2.6f, 0f, 1, "", 0f),
        ("supplycrate", -6.35f, -3.05f, 0f, 1, "", 0f),
        ("voidstone", 8.3f, -3.5f, 0f, -1, "", 0f),
    ];

    /// <summary>
    /// Height stands before Z here, while in Cast it comes after; a row copied from one table to
    /// the other needs the two swapped.
    /// </summary>
    private static readonly (string Effect, float X, float Height, float Z, float Angle, float Size, float At)[] Effects =
    [
        ("effect_explosion_object_1", 4.05f, 0f, 0.35f, 0f, 1f, 0.13f),
        ("effect_line_shot", -1.95f, 1.4f, 1.85f, -4f, 1.9f, 0f),
        ("effect_line_shot", -0.45f, 0.72f, 1.05f, 0f, 1.1f, 0f),
        ("effect_line_shot", 1.65f, 1.65f, 1.85f, -22f, 1.2f, 0f),
        ("effect_line_shot_enemy", 3.9f, 0.65f, -1.5f, 180f, 1.1f, 0f),
        ("effect_areashield_absorb", -0.75f, 0.75f, -0.55f, 0f, 1f, 0.08f),
        ("effect_sworduser_attack_normal", 0.1f, 0.45f, -2.35f, -8f, 1.25f, 0.05f),
        ("effect_hit_1", 1.9f, 1.05f, -0.25f, 0f, 0.8f, 0.05f),
        ("effect_boss_aura", 7.2f, 0f, 2.35f, 0f, 1f, 1.1f),
    ];

    /// <summary>Whose muzzles flash just now.</summary>
    private static readonly (string Actor, string Effect, float Angle, float Size)[] Shots =
    [
        ("parts_kineticcannon", "effect_muzzle", -12f, 1.5f),
        ("rifleman", "effect_muzzle", 0f, 1.1f),
        ("assaultjumper", "effect_muzzle", 0f, 0.9f),
        ("driftergunner", "effect_muzzle_enemy", 180f, 0.8f),
    ];

    [Template("Gallery.Fight")]
    private static void Build(GameObject fight)
    {
        new GameObject("Camera", fight).Add<Camera>().Place(CameraView.Battle);
        new GameObject("Ground", fight).Add(new GroundView("map_oldroad"));
        Tear.AddTo(fight, MapPlan.Load("map_oldroad"));
        var shown = new List<ModelView>();
        foreach (var (model, x, z, height, facing, clip, at) in Cast)
        {
            // The object bears the model's name, and SlowMoment picks the actors to light up by
            // that name.
            var actor = new GameObject(model, fight);
            actor.Transform.LocalPosition = new Vector3(x, height, z);
            // A facing of -1 mirrors the model along x, so one set of clips serves both
            // directions.
            actor.Transform.LocalScale = new Vector3(facing, 1f, 1f);
            var animator = actor.Add(new Animator { Clips = ClipSet.Load(model) });
            animator.Play(clip, at);
            shown.Add(actor.Add(new ModelView(model) { Light = clip.Length == 0 || facing > 0 ? ModelLight.Squad : ModelLight.Enemy }));
        }
        // Joins the list too, because the first row of Shots looks for parts_kineticcannon there.
        shown.Add(Mount("parts_kineticcannon", "Turret", shown[0]));
        foreach (var (address, x, height, z, angle, size, at) in Effects)
            Hold(fight, address, new Vector3(x, height, z), angle, size, at);
        foreach (var (actor, effect, angle, size) in Shots)
        {
            // First takes the earliest match and throws if there is none. Of the two
            // driftergunners the one listed first, at x = 5.9, gets the flash; a model named in
            // Shots must therefore stay in the cast or be mounted.
            var muzzle = shown.First(view => view.Model == actor).Anchor("Projectile");
            Hold(fight, effect, muzzle, angle, size, 0.03f);
        }
    }

    /// <summary>
    /// Stops an effect at one moment of its run, given by at, instead of letting it play; angle and
    /// size apply to the whole effect.
    /// </summary>
    private static void Hold(GameObject fight, string effect, Vector3 place, float angle, float size, float at)
    {
        var stand = new GameObject(effect, fight);
        stand.Transform.LocalPosition = place;
        stand.Transform.LocalScale = new Vector3(size);
        stand.Add(new Repeated(effect, seconds: 1f) { Angle = angle, HeldAt = at });
    }

    private static ModelView Mount(string model, string anchor, ModelView on)
    {
        var part = new GameObject(model, on.Object);
        // Sets Position and not LocalPosition: the part is a child of the model, whose own offset
        // would otherwise count twice.
        part.Transform.Position = on.Anchor(anchor);
        part.Add(new Animator { Clips = ClipSet.Load(model) }).Play("idle_attack");
        return part.Add(new ModelView(model));
    }
}
