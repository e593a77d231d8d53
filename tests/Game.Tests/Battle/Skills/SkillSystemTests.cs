/*
 * Drives the skills of one troop that carries two weapons, and checks when they may be used: by a
 * gauge that shots fill, by a cooldown that stats shorten, and by clocks that a pause or a lock
 * stops. Skills are looked up on the troop by key and read while the battle runs.
 */
using UserData;

namespace Quarnel.Game.Tests;

public sealed class SkillSystemTests : IDisposable
{
    private const string Shot = "rifleman_attack_rifleshot";
    private const string Grenade = "rifleman_auto_grenade";
    private const string Shell = "rifleman_action_gravitygrenade";

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _troop;

    public SkillSystemTests() =>
        _troop = _battle.Troop(4001, 0f, 0f, new WeaponInfo(Weapon.GrenadeGenerator, 0), new WeaponInfo(Weapon.GravityShell, 0));

    public void Dispose() => _battle.Dispose();

    /// <summary>
    /// The gauge starts empty and gains 1 with each shot. Ten shots fill it, the grenade goes
    /// before the eleventh and empties it, and that shot leaves it at 1.
    /// </summary>
    [Fact]
    public void ShotsFillTheGaugeAndAFullOneComesBeforeTheNextShot()
    {
        _battle.Spawn(5013, InGameModeBase.EnemyTeam, x: 4f);
        var grenade = (AutoSkillStatus)_troop.FindSkill(Grenade)!;
        grenade.ResetGearGauge();
        var used = _battle.Record<ActorEventRunSkill>();

        _battle.RunUntil(() => used.Count == 12);

        Assert.Equal([.. Enumerable.Repeat(Shot, 10), Grenade, Shot], used.Select(static use => use.SkillId));
        Assert.Equal(1f, grenade.CurrentGearGauge);
    }

    /// <summary>
    /// The base is 28 seconds, and a stat divides it: 28 / (1 + 100 / 100) = 14 and 28 / (1 + 300 /
    /// 100) = 7.
    /// </summary>
    [Theory]
    [InlineData(ExternalStatType.Cooling, 0f, 28f)]
    [InlineData(ExternalStatType.CoolingActionSkill, 100f, 14f)]
    [InlineData(ExternalStatType.CDReduction, 300f, 7f)]
    public void AnOrderedSkillCoolsDownFromItsShot(ExternalStatType stat, float value, float seconds)
    {
        var shell = _troop.Gain(stat, value).FindSkill(Shell)!;

        _battle.Order(_troop, new SkillCommand(new UserSkillCommandData { SelectedSkillKey = Shell, TouchPosition = Vector3.UnitX }));
        // The cooldown is measured from the use, so the time between order and shot must pass
        // first.
        _battle.RunUntil(() => shell.SkillUseCount == 1);

        Assert.Equal(seconds, _battle.RunUntil(shell.CanUseSkill), tolerance: 0.05f);
    }

    [Fact]
    public void ClocksStandWhileTheBattleDoesOrALockHoldsThem()
    {
        var shell = _troop.FindSkill(Shell)!;
        (shell.ElapsedTimeFromUseSkill, shell.RemainNextWaitTime) = (0f, 2f);

        _battle.Mode.SetState(InGameModeState.Pause);
        _battle.Run(1f);
        _battle.Mode.SetState(InGameModeState.Play);
        shell.IsLockCoolTime = true;
        // A locked cooldown must refuse even a full charge. The wait for the next use ignores the
        // lock and falls from 2 to 1, in the second played and not in the paused one.
        shell.FullChargeCoolTime();
        _battle.Run(1f);

        Assert.Equal(0f, shell.ElapsedTimeFromUseSkill);
        Assert.Equal(1f, shell.RemainNextWaitTime, tolerance: 0.01f);
    }
}
