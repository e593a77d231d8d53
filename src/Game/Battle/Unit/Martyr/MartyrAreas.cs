namespace InGame.AOE;

internal static class MartyrAreas
{
    /// <summary>What is left of him hurts whoever stands in it.</summary>
    [Template("aoe_martyr_remnantofsacrifice")]
    private static void BuildRemnant(GameObject area) => area.Add(new AOE_TickDamage { Look = "effect_area_martyr_remnantofsacrifice" });
}
