using System.Text.Json;

namespace Quarnel.Game.Tests;

/// <summary>What a squad brings: damage for each second, and the damage that it can take.</summary>
public readonly record struct Squad(float Damage, float Toughness);

/// <summary>How a battle went.</summary>
/// <param name="Done">the part that was cleared, up to 1</param>
/// <param name="Strain">the most that was missing of the squad's hit points; 1 and more: all have fallen</param>
/// <param name="Kills">by actor</param>
public sealed record Battle(float Done, float Strain, float Seconds, IReadOnlyDictionary<int, int> Kills, int StagesWon);

/// <summary>
/// Foresees battles from the stage files, wave by wave: the squad shoots what comes, what comes bites until it is dead.
/// It knows no positions; how well the player drags the squad out of danger is one number.
/// </summary>
public static class Battlefield
{
    private const float ShareOfEnemiesThatReachSomebody = 0.14f;
    private const float SecondsToWalkIn = 5f;
    private const float HealedBetweenStages = 0.35f;
    private const float SecondsBetweenStages = 12f; // choosing modules, walking on
    private const float DamageOfAModule = 0.12f;
    private const float ToughnessOfAModule = 0.07f;
    private const float MeleeSight = 6f; // who sees further shoots, and needn't walk
    private const int MostModules = 25;
    private const float SlowestSpeed = 1.2f;

    private static readonly Dictionary<string, JsonElement> Files = [];
    private static readonly Dictionary<int, float> AttacksPerSecond = [];

    /// <summary>Plays a region to its end, or the squad's.</summary>
    public static Battle Play(string worldData, Squad squad)
    {
        var stages = Read("World/" + worldData).GetProperty("StageGroupDataList").EnumerateArray()
            .Where(group => group.GetProperty("StageType").GetInt32() == 0).ToList();
        return Play(stages.Select(group => (group, Level: Number(group, "Level"), Waves: int.MaxValue)), squad);
    }

    /// <summary>Holds out in the rift; <see cref="Battle.Done"/> counts the stages.</summary>
    public static Battle HoldOut(string riftData, Squad squad)
    {
        var stages = Read("RiftInfiltration/" + riftData).GetProperty("StageGroupDataList").EnumerateArray().ToList();
        var endless = Enumerable.Range(1, 1000)
            .Select(n => (stages[n % stages.Count], Number(stages[n % stages.Count], "Level") + 25 * n * n - 25, n + 2));
        return Play(endless, squad, isEndless: true);
    }

    private static Battle Play(IEnumerable<(JsonElement Group, int Level, int Waves)> stages, Squad squad, bool isEndless = false)
    {
        var kills = new Dictionary<int, int>();
        var (lost, worst, seconds, killPoints, modules) = (0f, 0f, 0f, 0f, 0);
        var (done, all) = (0f, isEndless ? 1 : stages.Count());
        foreach (var (group, baseLevel, mostWaves) in stages)
        {
            var stage = Read("Stage/" + group.GetProperty("StageDataNameList").GetString());
            var bonus = group.GetProperty("LevelList").EnumerateArray().Select(level => level.GetInt32()).ToList();
            var waves = stage.GetProperty("WaveActorGroupDataList").EnumerateArray().Take(mostWaves).ToList();
            var camp = stage.GetProperty("FieldActorGroupDataList")[0];
            if (camp.GetProperty("ActorData").GetArrayLength() > 0)
                waves.Insert(0, camp);
            for (var wave = 0; wave < waves.Count; wave++)
            {
                var now = new Squad(squad.Damage * (1 + DamageOfAModule * modules), squad.Toughness * (1 + ToughnessOfAModule * modules));
                var (hp, bite) = Enemies(waves[wave], baseLevel + bonus[Math.Min(wave + 1, bonus.Count - 1)], kills);
                var fight = hp / now.Damage;
                lost += bite * fight / 2 * ShareOfEnemiesThatReachSomebody / now.Toughness;
                worst = Math.Max(worst, lost);
                seconds += (Math.Max(fight, waves[wave].GetProperty("SpawnTimeSec").GetSingle()) + SecondsToWalkIn) / SlowestSpeed;
                if (lost >= 1)
                    return new Battle((done + (float)wave / waves.Count) / all, worst, seconds, kills, (int)done);

                killPoints += Number(group, "KillPoint") / (float)waves.Count;
                for (float cost; killPoints >= (cost = 40 * (1 + 0.05f * modules)) && modules < MostModules; modules++)
                    killPoints -= cost;
            }
            lost *= 1 - HealedBetweenStages;
            seconds += SecondsBetweenStages;
            done++;
        }
        return new Battle(done / all, worst, seconds, kills, (int)done);
    }

    private static (float Hp, float Bite) Enemies(JsonElement wave, int level, Dictionary<int, int> kills)
    {
        var (hp, bite) = (0f, 0f);
        foreach (var entry in wave.GetProperty("ActorData").EnumerateArray())
        {
            var (id, count) = (Number(entry, "Id"), Number(entry, "Count"));
            var stats = new StatCalculator().GetActorStatContainer(id, level, GradeType.Common);
            hp += count * stats.GetValue(ActorStatType.Hp) * (100 + stats.GetValueOrDefault(ActorStatType.DMGReduction)) / 100;
            bite += count * stats.GetValue(ActorStatType.ATKDamage) * GetAttacksPerSecond(id)
                * (stats.GetValue(ActorStatType.SearchRange) > MeleeSight ? 2 : 1);
            kills[id] = kills.GetValueOrDefault(id) + count;
        }
        return (hp, bite);
    }

    /// <summary>Attacks of 100 %.</summary>
    public static float GetAttacksPerSecond(int actorId)
    {
        if (AttacksPerSecond.TryGetValue(actorId, out var attacks))
            return attacks;

        var skill = Table.Actors.ItemMap[actorId].SkillIds
            .Concat(Table.Weapons.Items.Where(weapon => weapon.CanEquipTroopId == actorId).SelectMany(weapon => weapon.SkillIds))
            .Select(id => Table.UnitSkills.ItemMap[id])
            .FirstOrDefault(skill =>
                skill is { SkillType: SkillType.NormalSkill, SkillCondition: SkillCondition.Auto, PercentDamage: > 0, WaitTime: > 0 });
        return AttacksPerSecond[actorId] = skill == null ? 0.5f : skill.PercentDamage / 100 / skill.WaitTime;
    }

    private static int Number(JsonElement data, string name) => data.TryGetProperty(name, out var value) ? value.GetInt32() : 0;

    public static JsonElement Read(string name)
    {
        if (!Files.TryGetValue(name, out var file))
            Files.Add(name, file = JsonDocument.Parse(TextAssets.Read("ModeDefense/" + name)).RootElement);
        return file;
    }
}
