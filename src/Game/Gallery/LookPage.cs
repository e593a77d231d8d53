/*
 * Sets twelve looks side by side on two figures, so that each can be compared with the untouched
 * one called "plain". Build walks through the list of looks twice, first for a squad member and
 * then for an enemy, and applies each change to a newly made ModelView. Being a template under the
 * gallery's prefix, it becomes a page without being listed anywhere.
 */
using Quarnel.Engine.Animation;

namespace Quarnel.Gallery;

/// <summary>What can be done to a figure's look: struck, frozen, pointed out, fading, falling to ashes.</summary>
internal static class LookPage
{
    private const int Columns = 6;

    /// <summary>
    /// A new look needs only a line here. Twelve fill two rows of six, so the enemies begin on a
    /// row of their own; another number would break that.
    /// </summary>
    private static readonly (string Name, Action<ModelView> Change)[] Looks =
    [
        ("plain", static _ => { }),
        ("flash", static it => it.Flash = new Color(0.6f, 0.6f, 0.6f)),
        ("flash of heat", static it => it.Flash = new Color(0.5f, 0.12f, 0f)),
        ("tint", static it => it.Tint = Color.FromHex(0x7FB8FF)),
        ("greyscale", static it => it.Greyscale = 1f),
        ("outline", static it => it.Outline = Color.FromHex(0x96FF1E)),
        ("opacity 0.5", static it => it.Opacity = 0.5f),
        ("opacity 0.2", static it => it.Opacity = 0.2f),
        ("dissolve 0.15", static it => it.Dissolve = 0.15f),
        ("dissolve 0.4", static it => it.Dissolve = 0.4f),
        ("dissolve 0.7", static it => it.Dissolve = 0.7f),
        ("other lamps", static it => it.Lamps = Color.FromHex(0x6FE0FF)),
    ];

    [Template("Gallery.Looks")]
    private static void Build(GameObject page)
    {
        var canvas = Plain.Build(page);
        for (var i = 0; i < Looks.Length * 2; i++)
        {
            var (name, change) = Looks[i % Looks.Length];
            var isEnemy = i >= Looks.Length;
            var model = isEnemy ? "drifter" : "rifleman";
            // For i = 13 the look is "flash" on an enemy in column 1 of row 2: x = -4.35 and z =
            // -1.9.
            var place = new Vector3(((i % Columns) - 2.5f) * 2.9f, 0f, 3.3f - (i / Columns * 2.6f));
            var unit = new GameObject(model, page);
            unit.Transform.LocalPosition = place;
            // A negative width mirrors the enemy, so that it faces the squad's side.
            unit.Transform.LocalScale = new Vector3(isEnemy ? -1f : 1f, 1f, 1f);
            unit.Add(new Animator { Clips = ClipSet.Load(model) }).Play("idle");
            change(unit.Add(new ModelView(model) { Light = isEnemy ? ModelLight.Enemy : ModelLight.Squad }));
            Caption.Add(canvas, name, place - new Vector3(0f, 0f, 0.5f));
        }
    }
}
