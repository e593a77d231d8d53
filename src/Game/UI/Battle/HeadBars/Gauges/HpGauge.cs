/*
 * Shows an actor's health as a trailing fill, with a shield, a number and, on bars from MakeOurs,
 * a danger mark. Initialize binds the actor and has to come before OnUpdate, which reads it. Each
 * update sets the team's sprite, lets GetFills divide the bar between health and shield, and then
 * sets the mark and the text. The sprite and the text are written only when the remembered team
 * type or numbers change.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>
/// The order matters: the value is the index into _teamHpBarSprites, which lists the colours for
/// ally, enemy and neutral in turn.
/// </summary>
public enum TeamType { Ally, Enemy, Neutral }

/// <summary>Health and shield, in the colour of the side that the actor is on at present.</summary>
public sealed class HpGauge : HeadBarGaugeBase
{
    private const float DangerShare = 0.3f;

    private TrailingFill _hp = null!;
    private Image _imgShield = null!;
    private Label? _txtHp;
    private GameObject? _goDanger;
    private string[] _teamHpBarSprites = [];
    private TeamType? _currentHpTeamType;
    private (int Hp, int Max) _shown;

    /// <summary>Outside a battle the first team counts as ours.</summary>
    public static int MyTeam => GameSystem.Instance.InGameModeBase?.MyTeam ?? 0;

    private bool CanShowHpText
        => Actor.Info.IsPlayable || Actor is Rcr or MiningMachineBarrier || (Actor is FieldObject && Actor.Info.Hp < Actor.Info.MaxHp);

    public static bool IsInDanger(IActionActor actor) => actor.Info.Hp < actor.Info.MaxHp * DangerShare;

    /// <param name="allyColor">A colour of the kit's gauges.</param>
    public static Piece Make(string allyColor = "green", int steps = 0, Piece? text = null)
    {
        var gauge = Empty().Named(nameof(HpGauge));
        var view = gauge.Object.Add(new HpGauge { _teamHpBarSprites = ["kit_gauge_" + allyColor, "kit_gauge_red", "kit_gauge_amber"] });
        Fill("shield").As(out view._imgShield).Hidden().AddTo(gauge.Object);
        view._hp = new TrailingFill(gauge.Object, allyColor);
        // Counting from 1 keeps lines off the edge: 4 steps give lines at 0.25, 0.5 and 0.75,
        // while 0 or 1 gives none.
        for (var i = 1; i < steps; i++)
            Divider((float)i / steps).AddTo(gauge.Object);
        (text ?? Number(18f).Outlined(3f).ToTheRight().Size(90f, 24f).At(Pin.TopRight, 2f, 27f)).As(out view._txtHp).Hidden()
            .AddTo(gauge.Object);
        return gauge;
    }

    /// <summary>For those whom the player must keep alive: it sounds the alarm when little is left.</summary>
    public static Piece MakeOurs(string color, int steps)
    {
        var gauge = Make(color, steps);
        return gauge.Pinned(Diamond("red", "!", 38f).Springing(0.3f).As(out gauge.Object.Get<HpGauge>()!._goDanger)
            .On(Pin.Left, -22f, -3f).Hidden());
    }

    /// <summary>A shield lengthens the health where there is room for it. Else both share the bar, each from its own end.</summary>
    public static (float Hp, float Shield, bool IsShieldFromFarEnd) GetFills(float hp, float shield, float max)
        => shield > 0f && hp + shield > max
            ? (ShareOf(hp, hp + shield), ShareOf(shield, hp + shield), true)
            : (ShareOf(hp, max), ShareOf(hp + shield, max), false);

    public override void Initialize(IActionActor actor)
    {
        base.Initialize(actor);
        // Health does not round to this pair, so the first ShowText for a new actor writes even if
        // its numbers equal the last one's.
        _shown = (-1, -1);
        _hp.Reset(ShareOf(actor.Info.Hp, actor.Info.MaxHp));
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        ShowTeam();
        var (hp, max, shield) = (Actor.Info.Hp, Actor.Info.MaxHp, InGameStatCalculator.GetShield(Actor));
        // With 80 health, 40 shield and a maximum of 100, the sum of 120 is too long: health gets
        // 80/120 = 0.67 and the shield 0.33 from the far end. With 50 and 20 both fit: health gets
        // 0.5 and the shield 0.7 from the near end, where only the part from 0.5 to 0.7 shows
        // beside the health.
        var fills = GetFills(hp, shield, max);
        _imgShield.Object.SetActive(shield > 0f);
        if (shield > 0f)
        {
            (_imgShield.FillAmount, _imgShield.FillOrigin) = (fills.Shield, fills.IsShieldFromFarEnd ? 1 : 0);
            _hp.Reset(fills.Hp); // a shadow would hide the shield
        }
        else
        {
            _hp.Follow(fills.Hp);
        }

        _goDanger?.SetActive(hp < max * DangerShare);
        // Rounded up, so that 0.2 health still reads 1 and not 0.
        ShowText((int)MathF.Ceiling(hp), (int)MathF.Ceiling(max));
    }

    private void ShowTeam()
    {
        var team = Actor.Info.Team;
        // Neutral and rival teams are tested first, so they stay neutral whatever MyTeam is.
        var type = team is InGameModeBase.NeutralityTeam or InGameModeBase.RivalTeam ? TeamType.Neutral : team == MyTeam ? TeamType.Ally : TeamType.Enemy;
        if (type != _currentHpTeamType)
            (_currentHpTeamType, _hp.Fill.Sprite) = (type, Sprite.Find(_teamHpBarSprites[(int)type]));
    }

    private void ShowText(int hp, int max)
    {
        if (_txtHp == null || _shown == (hp, max))
            return;

        _shown = (hp, max);
        _txtHp.SetTextOrHide(CanShowHpText ? GetHpText(hp, max) : null);
    }

    private string GetHpText(int hp, int max)
        => Actor is not MiningMachineBarrier ? $"{hp}" : hp == 0 && max >= 1 ? LocalizationManager.L("barrier_destroyed") : $"{hp}/{max}";
}
