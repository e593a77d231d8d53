/*
 * Adds madness to what AOE_TickDamage does. OnAction gives the buff once to each target it meets
 * and notes it in _castedActors; OnEnd takes it back from all of them.
 */
namespace InGame.AOE;

public record AoeExternalArmorToxic : BaseAoeTickDamageInfo;

/// <summary>Exhaust that hurts, and drives mad whoever has breathed it until it has cleared.</summary>
public sealed class AOE_ExternalArmorToxic : AOE_TickDamage
{
    /// <summary>
    /// Long enough never to run out by itself; OnEnd is what lifts the buff, also from those who
    /// have left the cloud.
    /// </summary>
    private const float UntilItClears = 99999f;

    private readonly List<Target> _castedActors = [];

    private string _buffId = "";

    [Template("aoe_external_armor_toxic")]
    private static void Build(GameObject area) => area.Add(new AOE_ExternalArmorToxic { Look = "effect_area_external_armor_toxic" });

    protected override void OnAfterInit()
    {
        // An id for each cloud, so that one that ends doesn't remove the madness of another.
        _buffId = $"{nameof(AOE_ExternalArmorToxic)}_{IdGenerator.GetId()}";
        BattleSound.Play("rifleman_toxicadditives_spawn");
    }

    protected override void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets)
    {
        foreach (var newcomer in targets.ToTargets().Except(_castedActors).ToArray())
        {
            _castedActors.Add(newcomer);
            newcomer.AddBuff(_info.AttackerId, BuffInfoFactory.Madness(UntilItClears, _buffId));
        }
    }

    protected override void OnEnd(bool isKill)
    {
        // GetActor gives null for a target that is gone, which is then skipped.
        foreach (var maddened in _castedActors.ToArray())
            maddened.GetActor()?.ActorSystems.BuffSystem.RemoveAllBuff(_buffId);
        _castedActors.Clear();
    }
}
