/*
 * Shells the fight area at random points. OnInitialize fixes the damage and the number of shells
 * and mines; OnLaunch then plays the request, waits for its FIRE event and spreads the drops over
 * the action length. Each turn of the loop drops a shell or a fire bomb, and a mine as well while
 * any remain. Smoke and the falling sound run beside the loop on a token of their own, which OnEnd
 * cancels.
 */
using InGame.AOE;
using InGame.RCR;

namespace InGame;

/// <summary>Calls the guns: shells fall all over the field, one after another; with its upgrades fire bombs and mines among them.</summary>
public sealed class AreaShellingMainModule(RcrWeaponMainModuleInfo info) : RcrTwMainModule(info)
{
    private const string RequestClip = "tw_areashelling_request";
    /// <summary>
    /// Start delay of shells and fire bombs alike, so either does its harm half a second after it
    /// is spawned.
    /// </summary>
    private const float FallSeconds = 0.5f;

    /// <summary>
    /// Linked to the stage's token, so the smoke and its sound stop at the end of the stage or at
    /// OnEnd, whichever comes first.
    /// </summary>
    private CancellationTokenSource? _firing;
    private float _damage;
    private int _bombCount;

    /// <summary>For the whole battle, not for each launch.</summary>
    private int _remainMineBombAddCount;

    private RcrAreaShellingParts? Parts => RcrView.CurrentParts as RcrAreaShellingParts;

    protected override void OnInitialize()
    {
        (_damage, _bombCount) = (Skill.Damage, (int)Skill.EffectValues[0]);
        // Must come before the mines are counted, for they are a share of the raised number. With
        // 10 shells, 50 percent more gives 15, and 20 percent of those gives 3 mines. Fractions
        // are cut off.
        _bombCount += (int)(GetValue(RcrWeaponModuleType.ALotMorePresent) * _bombCount / 100f);
        _remainMineBombAddCount = (int)(GetValue(RcrWeaponModuleType.SurprisePresent) * _bombCount / 100f);
    }

    protected override async Task OnLaunch(object? arg, CancellationToken stageOver)
    {
        Parts?.PlayEffect();
        RcrView.PlayAnimation(RequestClip, 0.2f);
        var firing = (_firing = CancellationTokenSource.CreateLinkedTokenSource(stageOver)).Token;
        SmokeAfterRequest(firing).Forget();

        await Wait.Seconds(RcrView.GetTimingEventTime(RequestClip, "FIRE"), stageOver);
        for (var i = 0; i < _bombCount; i++)
        {
            // The wait comes before each drop: 15 shells in 6 seconds fall 0.4 seconds apart, the
            // last one at the end of the action. With no shells the loop is skipped and nothing is
            // divided by zero.
            await Wait.Seconds(Skill.Data.ActionLength / _bombCount, stageOver);
            DropShell(stageOver);
            DropMine(stageOver);
        }
    }

    protected override void OnEnd()
    {
        // Cancelled before it is disposed, and then cleared, so a second call finds nothing to do.
        _firing?.Cancel();
        _firing?.Dispose();
        _firing = null;
        Parts?.StopEffect(isForce: IsPause);
    }

    [Template("aoe_areshelling")]
    private static void BuildShell(GameObject area) => area.Add(new AOE_TickDamage
    {
        Look = "effect_area_areshelling",
        AddStartDelay = FallSeconds,
        ActionEffectName = AOE_Mine.ExplosionEffectName,
        ActionSoundName = "areashelling_explosion",
    });

    [Template("aoe_firebomb")]
    private static void BuildFireBomb(GameObject area) =>
        area.Add(new AOE_TickDamage { Look = "effect_area_firebomb", AddStartDelay = FallSeconds });

    private static Vector3 PickPoint()
    {
        var field = GameSystem.Instance.InGameModeBase!.Map!.FightAreaCollider;
        var (middle, half) = (field.WorldCenter, field.WorldSize / 2f);
        // X and Z are drawn separately over the area's full width and depth, with no regard to
        // where enemies stand.
        return new Vector3(middle.X + Dice.Range(-half.X, half.X), 0f, middle.Z + Dice.Range(-half.Z, half.Z));
    }

    private async Task SmokeAfterRequest(CancellationToken ceased)
    {
        await Wait.Seconds(RcrView.GetAnimationLength(RequestClip), ceased);
        RcrView.PlayAnimation("tw_areashelling_smoking", 0.2f);
        SoundPlayerManger.Instance.GetLoopSFXPlayer("areashelling_drop", ceased);
    }

    private void DropShell(CancellationToken stageOver)
    {
        var shell = new BaseAoeTickDamageInfo { CancellationToken = stageOver, CastFilter = Actor.Enemies(Layer.Ground) };
        // The chance is rolled anew for each shell. A fire bomb takes the place of the shell, and
        // its damage is a percentage of the shell's.
        if (FindValues(RcrWeaponModuleType.SuperHotPresent) is [var chance, var diameter, var seconds, var interval, var percent, ..]
            && Utility.IsPassProbability(chance))
        {
            (shell.Damage, shell.Radius, shell.Duration, shell.Interval) = (_damage * percent / 100f, diameter / 2f, seconds, interval);
            AreaFactory.Spawn("aoe_firebomb", PickPoint(), shell);
            return;
        }
        (shell.Damage, shell.Radius, shell.KnockBackDistance) = (_damage, Skill.Extent[0], Skill.EffectValues[1]);
        AreaFactory.Spawn("aoe_areshelling", PickPoint(), shell);
    }

    private void DropMine(CancellationToken stageOver)
    {
        // Both conditions are checked before the count goes down, so a mine is used up just when
        // one is laid. At one mine a turn, 3 mines go with the first 3 shells, and whatever a
        // launch leaves over stays for the next.
        if (_remainMineBombAddCount <= 0
            || FindValues(RcrWeaponModuleType.SurprisePresent) is not [_, var trigger, var blast, var percent, ..])
            return;
        _remainMineBombAddCount--;
        // The duration is so long that time doesn't end the mine; the stage's token does.
        AreaFactory.Spawn("aoe_mine", PickPoint(), new MineInfo
        {
            CancellationToken = stageOver,
            Damage = _damage * percent / 100f,
            Radius = blast / 2f,
            DetectRadius = trigger / 2f,
            Team = Actor.Info.Team,
            Duration = float.MaxValue,
        });
    }
}
