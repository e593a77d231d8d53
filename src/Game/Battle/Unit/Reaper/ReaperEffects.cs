/*
 * Builds the whirl from two flat crescents that differ in nothing but their starting angle, 0 and
 * 180, so that they show as opposite blades of one turning scythe.
 */
using static Quarnel.EffectKit;

namespace Quarnel;

internal static class ReaperEffects
{
    /// <summary>One turn of the scythe.</summary>
    [Template("effect_reaper_whirl")]
    private static void BuildWhirl(GameObject effect) => Show(effect, Blade(0f), Blade(180f));

    private static Emitter Blade(float degrees) => new(Figure.Crescent)
    {
        Colors = [0xFFD0D0, Danger, Danger],
        Size = 2.9f,
        Line = 0.13f,
        Angle = degrees,
        Spin = 900f,
        Life = 0.24f,
        IsFlat = true,
        Offset = new Vector3(0f, 0.25f, 0f),
        FadeOut = 0.5f,
    };
}
