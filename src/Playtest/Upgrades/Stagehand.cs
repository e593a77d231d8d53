/*
 * Alters a running battle from outside, pass by pass about a second apart: it wounds, torments,
 * rewards, reinforces and revives, as far as the situation asks. Work is the only entry and owns
 * the pass number; the helpers take it modulo their periods, so events fall on fixed beats. Every
 * random pick draws from the one chance handed in, so adding, dropping or reordering a draw shifts
 * those after it.
 */
namespace Quarnel.Playtest;

/// <summary>Brings a situation about, behind the player's back, and the same way in every run.</summary>
public sealed class Stagehand(Situation situation, Chance chance)
{
    private const int SecondsPerWave = 4;
    private const int SecondsPerWound = 11;
    private const int SecondsPerRevival = 9;
    private const int SecondsPerCharge = 15;
    private const int SecondsPerOffer = 10;
    private const int SecondsPerTorment = 7;
    private const float TormentSeconds = 2f;
    private const float TormentHpShare = 0.01f;
    private const float SiegeHpPercent = 10_000f;
    private const float WoundedShare = 0.15f;
    /// <summary>
    /// Has to stay above WoundedShare: a rover worn to less than that would be refilled in the next
    /// pass.
    /// </summary>
    private const float WornShare = 0.25f;

    private readonly List<Table.Actors> _kinds =
        Content.Enemies.FindAll(row => situation.HasAllKinds || row.Tags.Contains(ActorTag.Normal));

    /// <summary>As long as the session lasts.</summary>
    public async Task Work()
    {
        for (var second = 0; ; second++)
        {
            // The pass number stands still while no battle runs, and the mode is read anew
            // afterwards because it may have changed.
            await Wait.Until(static () => GameSystem.Instance.InGameModeBase is { IsPlay: true });
            var mode = GameSystem.Instance.InGameModeBase!;
            // Passes 10, 21, 32 and so on. The lesser of the two values is kept, so a troop
            // already below 15% isn't healed; if the draw hits a fallen one, this wound is
            // skipped.
            if (situation.Wounds && second % SecondsPerWound == SecondsPerWound - 1 && chance.Of(mode.SubUnits) is { IsDie: false } troop)
                troop.Info.Hp = MathF.Min(troop.Info.Hp, troop.Info.MaxHp * WoundedShare);
            if (situation.Torments)
                Torment(mode, second % SecondsPerTorment);
            if (situation.HasOffers && second % SecondsPerOffer == 0 && mode is InGameModeStage { Reward: var rewards })
                rewards.OnGiveReward(new InGameRewardData.Data(EventRewardType.Squadmodule_Choice, Count: 1));
            if (situation.Crowd > 0 && mode is InGameModeStage battle)
                KeepFighting(battle, second);
            await Wait.Seconds(1f);
        }
    }

    private void KeepFighting(InGameModeStage mode, int second)
    {
        if (second % SecondsPerWave == 0)
            SendWave(mode);
        // Works on a copy, since a revival may change the list of the fallen.
        if (second % SecondsPerRevival == 0)
            mode.SubDieUnits.ToList().ForEach(static troop => troop.Revive(1f));
        if (mode is InGameModeDefense region)
            TendRover(region, second);
    }

    /// <summary>
    /// Reached only with a crowd: in a situation that has Wounds but a Crowd of 0, the rover is
    /// never worn.
    /// </summary>
    private void TendRover(InGameModeDefense mode, int second)
    {
        if (second % SecondsPerCharge == 0)
            mode.MyPlayerState.TwRcr?.AddTacticalPoint(float.MaxValue);
        if (mode.MyRcr is not { IsDie: false, Info: var rover })
            return;
        if (rover.Hp < rover.MaxHp * WoundedShare)
            rover.Hp = rover.MaxHp;
        // Passes 5, 16, 27: midway between the troops' wounds.
        if (situation.Wounds && second % SecondsPerWound == SecondsPerWound / 2)
            rover.Hp = MathF.Min(rover.Hp, rover.MaxHp * WornShare);
    }

    /// <summary>The stun and the harmful effects come apart: what answers one may rest when the other comes.</summary>
    private void Torment(InGameModeBase mode, int beat)
    {
        // Drawn even on beats 0, 3 and 6, which bring nothing, and anew in each pass, so two stuns
        // in a row may hit different troops.
        var troop = chance.Of(mode.SubUnits);
        var bite = troop.Info.MaxHp * TormentHpShare;
        BuffInfo[] torments = beat switch
        {
            1 or 2 => [BuffInfoFactory.Stun(TormentSeconds)],
            4 or 5 =>
                [BuffInfoFactory.Bleeding(bite, TormentSeconds), BuffInfoFactory.Burning(bite), BuffInfoFactory.Vulnerable(TormentSeconds)],
            _ => [],
        };
        foreach (var torment in torments)
            troop.Self.AddBuff(casterId: -1, torment);
    }

    private void SendBoss(InGameModeStage mode)
    {
        // One boss at a time; without a dangerous enough row none comes.
        if (GameSystem.Instance.ActionActorContainer.GetAll().Any(static actor => actor.Info.IsBoss)
            || Content.Enemies.Find(static row => row.DangerLevel >= DangerLevel.HighDanger) is not { } boss)
            return;
        mode.SpawnActor(mode.GetSpawnInfo(boss.Id, level: 0, team: 0), chance.Of(mode.SubUnits).Position + (Vector3.UnitX * 2f));
    }

    private void SendWave(InGameModeStage mode)
    {
        if (situation.HasBoss)
            SendBoss(mode);
        // With a crowd of 8 and 5 enemies present, three come; with 8 or more, none.
        for (var count = mode.CurrentEnemyCount; count < situation.Crowd; count++)
        {
            // Of two draws the lesser, or a crowd would soon be nothing but bosses.
            var kind = chance.Some(_kinds, 2).MinBy(static row => row.DangerLevel)!;
            var place = situation.IsBrawl
                ? chance.Of(mode.SubUnits).Position + new Vector3(chance.Around(1.5f), 0f, chance.Around(1f))
                : mode.Map!.GetSubUnitSpawnPos(0) + new Vector3(6f + chance.Around(1.5f), 0f, chance.Around(2.5f));
            var enemy = mode.SpawnActor(mode.GetSpawnInfo(kind.Id, situation.EnemyLevel, team: 0), place);
            if (situation.IsSiege)
                Harden(enemy.Info);
        }
    }

    private static void Harden(ActionActorInfo enemy)
    {
        enemy.ExternalStatGroup.GetOrCreateStatContainer(nameof(Stagehand)).AddValue(ExternalStatType.PerMaxHp, SiegeHpPercent);
        // Must follow the bonus, so that it fills up to the raised maximum.
        enemy.Hp = enemy.MaxHp;
    }
}
