namespace View;

public readonly record struct FloatingDamageViewInfo(IActionActor TargetActor, int Damage, bool IsCritical, bool IsWPA);

public readonly record struct FloatingHealViewInfo(IActionActor TargetActor, int HealAmount);

public readonly record struct FloatingTextViewInfo(IActionActor TargetActor, DamageBlockType DamageBlockType);

public static class FloatingHeadViewSpawner
{
    public static void SpawnFloatingDamageView(FloatingDamageViewInfo info) => throw new NotImplementedException();
    public static void SpawnFloatingHealView(FloatingHealViewInfo info) => throw new NotImplementedException();
    public static void SpawnFloatingBlockView(FloatingTextViewInfo info) => throw new NotImplementedException();
}
