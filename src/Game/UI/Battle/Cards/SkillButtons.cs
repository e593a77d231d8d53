/*
 * Registers a template for each way of aiming, under the name by which a card or button is
 * requested. Each method receives the bare object and passes it to TroopInfoView.Build or
 * TacticalWeaponButtonView.Build, together with a new controller, which decides how the aim works,
 * and the guide type, which picks the hint shown meanwhile. Skills that differ only in the shape
 * of their range share the helper Aimed.
 */
using static View.BulletTimeUsageGuideType;

namespace View;

/// <summary>How each action skill and tactical weapon is aimed. The tables name these templates.</summary>
internal static class SkillButtons
{
    [Template("TroopInfoView_BulletSpree", IsElement = true)]
    private static void Fan(GameObject card) => Aimed(card, nameof(ArcActionSkillRange));

    [Template("TroopInfoView_GravityShell", IsElement = true)]
    private static void Circle(GameObject card) => Aimed(card, nameof(CircleActionSkillRange));

    [Template("TroopInfoView_RoadOfSlash", IsElement = true)]
    private static void Lane(GameObject card) => Aimed(card, nameof(SwordUserActionSkillRange));

    /// <summary>
    /// The click controller is given no range to show, unlike the drag controller below.
    /// </summary>
    [Template("TroopInfoView_ShieldUp", IsElement = true)]
    private static void OnItself(GameObject card) => TroopInfoView.Build(card, new ClickActionSkillController(), Oneself);

    /// <summary>The circle shows whom it reaches at first, but stays where he is.</summary>
    [Template("TroopInfoView_NanoDroneHive", IsElement = true)]
    private static void AroundItself(GameObject card)
        => TroopInfoView.Build(card, new DragActionSkillController { SkillRangePref = nameof(NanoDroneHiveRange) }, Oneself);

    /// <summary>
    /// Built like the card for Oneself; only the hint differs.
    /// </summary>
    [Template("TroopInfoView_ClusterBoom", IsElement = true)]
    private static void OnAll(GameObject card) => TroopInfoView.Build(card, new ClickActionSkillController(), All);

    [Template("TroopInfoView_FlyingArmor", IsElement = true)]
    private static void OnAlly(GameObject card)
        => TroopInfoView.Build(card, new FlyingExplosionArmorSkillController(), BulletTimeUsageGuideType.Target);

    [Template("TroopInfoView_CriticalComb", IsElement = true)]
    private static void OnEnemy(GameObject card)
        => TroopInfoView.Build(card, new HighDensityBulletSkillController(), BulletTimeUsageGuideType.Target);

    [Template("TroopInfoView_ParasiticBurstShot", IsElement = true)]
    private static void OnEnemies(GameObject card)
        => TroopInfoView.Build(card, new ParasiticBurstShotController(), BulletTimeUsageGuideType.Target);

    [Template("TroopInfoView_FlightAssault", IsElement = true)]
    private static void Leap(GameObject card) => TroopInfoView.Build(card, new FlightAssaultActionSkillController(), Move);

    /// <summary>
    /// Tactical weapons go through their own button view and take a controller derived from
    /// BaseTwController instead of a troop's.
    /// </summary>
    [Template("dropcoverInfoView", IsElement = true)]
    private static void Cover(GameObject button)
        => TacticalWeaponButtonView.Build(button, new CoverDropTwController(), BulletTimeUsageGuideType.Range);

    /// <summary>
    /// Two names lead to the same build, so a change here affects both weapons.
    /// </summary>
    [Template("orbitallaserstrikeInfoView", IsElement = true)]
    [Template("areashellingInfoView", IsElement = true)]
    private static void Strike(GameObject button)
        => TacticalWeaponButtonView.Build(button, new AreasHellingTwController(), All);

    /// <summary>
    /// The range travels as a string, the name of its class; nameof at the callers makes the
    /// compiler check it. Each card gets its own controller, so no aim state is shared between
    /// cards.
    /// </summary>
    private static void Aimed(GameObject card, string range)
        => TroopInfoView.Build(card, new DragActionSkillController { SkillRangePref = range }, BulletTimeUsageGuideType.Range);
}
