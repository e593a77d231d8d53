/*
 * Registers a template for each kind of fighter, by which it can be spawned by name. The builders
 * differ only in the model and in the light, which sets squad and enemy apart; Dress does the work
 * for all of them.
 */
using Quarnel.Engine.World;

namespace Quarnel.Gallery;

public sealed partial class Fighter
{
    [Template("skirmish_RifleMan")]
    private static void BuildRifleMan(GameObject fighter) => Dress(fighter, "rifleman", ModelLight.Squad);

    [Template("skirmish_HeavyShielder")]
    private static void BuildHeavyShielder(GameObject fighter) => Dress(fighter, "heavyshielder", ModelLight.Squad);

    [Template("skirmish_SwordUser")]
    private static void BuildSwordUser(GameObject fighter) => Dress(fighter, "sworduser", ModelLight.Squad);

    [Template("skirmish_Drifter")]
    private static void BuildDrifter(GameObject fighter) => Dress(fighter, "drifter", ModelLight.Enemy);

    [Template("skirmish_DrifterGunner")]
    private static void BuildDrifterGunner(GameObject fighter) => Dress(fighter, "driftergunner", ModelLight.Enemy);

    [Template("skirmish_DrifterBrute")]
    private static void BuildDrifterBrute(GameObject fighter) => Dress(fighter, "drifterbrute", ModelLight.Enemy);

    /// <summary>
    /// The Fighter is added first, because BuildBody is called on the added component.
    /// </summary>
    private static void Dress(GameObject fighter, string model, ModelLight light) => fighter.Add(new Fighter()).BuildBody(model, light);
}
