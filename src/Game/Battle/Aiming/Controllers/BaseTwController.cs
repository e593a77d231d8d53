/*
 * Binds a rover's tactical weapon to the shared aiming of BaseUsingSkillController. Initialize
 * must come first: it stores the rover and the player's state and sees to the range view, without
 * which TwRange throws. While bullet time runs, OnAiming casts the range in each frame and tells
 * AimSignals who would be struck; the release or click ends in RunSkillInternal, which launches.
 * The subclasses differ in how they place or size the view, and in whether its position goes along
 * with the launch.
 */
namespace InGame;

/// <summary>Aims the rover's tactical weapon and launches it. Whether it is ready is for its button to say.</summary>
public abstract class BaseTwController : BaseUsingSkillController
{
    private BaseTwRange? _twRange;

    public Rcr Rcr { get; private set; } = null!;

    public DefenseModePlayerState PlayerState { get; private set; } = null!;

    /// <summary>The template of its range view.</summary>
    protected abstract string TwRangePref { get; }

    protected BaseTwRange TwRange => _twRange ?? throw new InvalidOperationException("The controller serves no rover");

    public virtual void Initialize(Rcr rcr, DefenseModePlayerState playerState)
    {
        (Rcr, PlayerState) = (rcr, playerState);
        // A living view serves the next rover too; it is made only when there is none or it has
        // been destroyed.
        if (!_twRange.IsAlive())
            _twRange = BaseUsingSkillRange.Make<BaseTwRange>(TwRangePref);
        TwRange.Initialize(this);
        // Last, because the override in CoverDropTwController reads both Rcr and TwRange even when
        // it hides the view.
        ActiveRange(false);
    }

    protected override void RunSkillInternal()
    {
        // The aim ends before the launch, so GetTWRunnerParam is asked when the view is already
        // hidden and may rest only on what outlasts that. RunSkill's own SetBulletTime(false) then
        // finds nothing left to do.
        SetBulletTime(false);
        PlayerState.TwRcr!.LaunchTacticalWeapon(GetTWRunnerParam());
    }

    /// <summary>What the weapon is told of the aim.</summary>
    protected virtual object? GetTWRunnerParam() => null;

    protected virtual IReadOnlyList<IActionActor> GetTargetActors() => TwRange.Cast();

    protected virtual void RefreshTargetActors() => AimSignals.Targets(GetTargetActors());

    /// <summary>
    /// Takes the field, since the TwRange property would throw where there is no view.
    /// </summary>
    protected virtual void ActiveRange(bool isActive) => Utility.SetActive(_twRange, isActive);

    protected override void OnAiming() => RefreshTargetActors();

    protected override void OnBulletTimeStart()
    {
        AimSignals.Start(SkillUsingType.TacticalWeapon, Rcr);
        ActiveRange(true);
    }

    protected override void OnBulletTimeEnd()
    {
        AimSignals.End();
        ActiveRange(false);
    }
}

/// <summary>Covers the whole field.</summary>
public class AreasHellingTwController : BaseTwController
{
    protected override string TwRangePref => nameof(RectangleTwRange);

    protected override void ActiveRange(bool isActive)
    {
        if (isActive) // the map may be another than in the last stage
            ((RectangleTwRange)TwRange).SetSize(GameSystem.InGameModeBase!.Map!.FightAreaCollider.WorldSize.XZO());
        base.ActiveRange(isActive);
    }
}

/// <summary>Places the covers where the pointer is.</summary>
public class CoverDropTwController : BaseTwController
{
    protected override string TwRangePref => nameof(CoverDropTwRange);

    /// <summary>
    /// The launch goes wherever MoveTo last put the view.
    /// </summary>
    protected override object? GetTWRunnerParam() => TwRange.Transform.Position;

    /// <summary>
    /// A click on the button points at no place on the field, so the covers begin at the view's
    /// base centre until the pointer has moved far enough.
    /// </summary>
    protected override void OnClicked() => MoveTo(TwRange.GetBaseCenterPos());

    protected override void OnLeaveOrReturn(bool isOutside, Vector2 screenPoint) => AimAt(screenPoint);

    protected override void AimAt(Vector2 screenPoint)
    {
        var aimed = ScreenSpace.ToGround(screenPoint).XOZ();
        // A pointer beyond the fight area leaves the covers at a place within it.
        MoveTo(GameSystem.InGameModeBase!.Map!.ClampPositionToFightArea(aimed));
    }

    protected override void ActiveRange(bool isActive)
    {
        base.ActiveRange(isActive);
        var covers = (CoverDropTwRange)TwRange;
        // Asked anew at each showing and hiding, so a module that came or went between two aims is
        // taken into account.
        if (Rcr.ActorSystems.RcrWeaponSystem.ModuleContainer.TryGet(RcrWeaponModuleType.GirlsFromOrbit, out var module))
            covers.OnGirlsFromOrbit(module);
        else
            covers.OffGirlsFromOrbit();
    }

    private void MoveTo(Vector3 place)
    {
        TwRange.Transform.Position = place;
        TwRange.SetView();
    }
}
