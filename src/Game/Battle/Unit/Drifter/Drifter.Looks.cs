/*
 * Registers one builder for all these templates. The body's key is the object's own name in lower
 * case, so "DrifterBrute" asks for "drifterbrute", and a new kind needs a template name that
 * matches its body.
 */
namespace InGame.Actor;

public sealed partial class Drifter
{
    [Template("Drifter")]
    [Template("DrifterGunner")]
    [Template("DrifterBrute")]
    [Template("DrifterSpitter")]
    [Template("DrifterStalker")]
    [Template("DrifterMauler")]
    [Template("DrifterDrowned")]
    [Template("DrifterEmber")]
    [Template("DrifterRunt")]
    [Template("DrifterSpored")]
    [Template("DrifterSporedBrute")]
    [Template("DrifterGlass")]
    [Template("Weigher")]
    [Template("Conductor")]
    private static void BuildDrifter(GameObject drifter) =>
        drifter.Add(new Drifter()).BuildBody(drifter.Name.ToLowerInvariant(), ModelLight.Enemy);
}
