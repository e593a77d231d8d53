/*
 * Deals tick damage from an area that rides on one victim and shows a dog there. OnUpdate moves
 * the area to the victim and the attacking dog's middle position with it. At each tick GetTargets
 * picks either the circle or the victim alone, and OnDoDamage holds whoever was hit. The dog model
 * is made once in OnCreate, then switched on at each start and off at each end.
 */
namespace InGame.AOE;

public record AoeDogStorm : BaseAoeTickDamageInfo
{
    /// <summary>It hurts all in its circle, not only its victim.</summary>
    public bool IsRangeAttack { get; set; }

    /// <summary>Whom it sits on.</summary>
    public int TargetId { get; set; }
}

/// <summary>A dog that hangs on an enemy. Whomever it bites it holds, for as long as it still rages.</summary>
public sealed class AOE_DogStorm : AOE_TickDamage
{
    private const float SmallestLook = 1.8f;

    /// <summary>
    /// Those this storm already holds. It is emptied at each start, or somebody bitten by an
    /// earlier storm would not be held again.
    /// </summary>
    private readonly HashSet<int> _buffTargetIds = [];
    private GameObject _dog = null!;

    public AoeDogStorm Info => (AoeDogStorm)_info;

    /// <summary>Ends with it.</summary>
    public CancellationToken Over => EndToken;

    /// <summary>
    /// Only raises small values: 1 becomes 1.8, while 3 stays 3.
    /// </summary>
    protected override float Diameter => MathF.Max(base.Diameter, SmallestLook);

    /// <summary>
    /// Looked up anew at each use. Once it is null the area stays at its last place, and a storm
    /// without range attack hits nobody.
    /// </summary>
    private IActionActor? Victim => GameSystem.ActionActorContainer.Get(Info.TargetId);

    [Template("aoe_dogstorm")]
    private static void Build(GameObject area) => area.Add(new AOE_DogStorm { Look = "effect_area_dogstorm" });

    protected override void OnCreate()
    {
        base.OnCreate();
        _dog = new GameObject("Dog", Object);
        _dog.Transform.LocalPosition = new Vector3(-0.5f, -0.35f, -0.3f);
        EffectKit.ShowModel(_dog, "attackdog", "skill_3");
    }

    protected override void OnAfterInit()
    {
        _buffTargetIds.Clear();
        _dog.SetActive(true);
    }

    protected override void OnStartAction() => PlayLoop("dog_dogstorm");

    protected override void OnUpdate()
    {
        if (Victim is { } victim)
            Transform.Position = victim.MiddlePosition;
        (Attacker as DogUnit)?.OverrideMiddlePosition = Position;
    }

    protected override (List<IActionActor> Targets, Physics2D.IShape Shape) GetTargets() =>
        Info.IsRangeAttack ? base.GetTargets() : (Victim is { } victim ? [victim] : [], default(Physics2D.EmptyShape));

    protected override void OnDoDamage(IActionActor target)
    {
        GameSystem.EffectService.SpawnWithHolder("effect_hit_2", target.MiddlePosition);
        // Add is true only for the first bite, so later ticks don't renew the hold. It lasts for
        // the rest of the storm: bitten after 1.5 of 5 seconds, the target is held for 3.5.
        if (_buffTargetIds.Add(target.Id))
            target.ActorSystems.BuffSystem.AddBuff(_info.AttackerId, BuffInfoFactory.Bound(_info.Duration - _elapsedTime));
    }

    protected override void OnEnd(bool isKill) => _dog.SetActive(false);
}
