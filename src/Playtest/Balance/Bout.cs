namespace Quarnel.Playtest;

/// <summary>What is measured of a battle.</summary>
/// <param name="Stage">the last that was begun</param>
/// <param name="Seconds">on the player's clock, with his choices</param>
/// <param name="Squad">each troop's share of the damage that the squad dealt, with its dog or drone</param>
public sealed record Score(string Region, bool IsWon, int Stage, float Seconds, Dictionary<string, double> Squad)
{
    /// <summary>The modules of the first stages, which hardly anybody loses. Later ones are held by winners because they have won.</summary>
    public List<string> Picks { get; init; } = [];

    /// <summary>The modules that were held from the start, with what they need.</summary>
    public List<string> Gifts { get; init; } = [];

    /// <summary>Troops that stood in the end. In a defeat, the enemy got past them to the rover.</summary>
    public int Survivors { get; init; }

    /// <summary>Without choices and preparations.</summary>
    public float FightSeconds { get; init; }

    /// <summary>The real second at which each screen with a choice opened, the second of fighting, and which it was.</summary>
    public List<Choice> Choices { get; init; } = [];

    /// <summary>What it brought, by currency. A defeat in a region is left before it pays.</summary>
    public Dictionary<string, double> Pay { get; init; } = [];

    public readonly record struct Choice(float At, float FightAt, int Stage, string Popup);
}

/// <summary>One battle of the squad that is due, without revival. It ends as soon as it is decided.</summary>
public sealed class Bout(Due place, Due due, int seed)
{
    private const int LeastOwned = 3;
    private const int StagesOfPicks = 3;

    private readonly Dictionary<string, double> _dealt = [];

    public bool IsRift { get; init; }

    public required Manner Manner { get; init; }

    /// <summary>He draws from all troops, also those that he wouldn't own yet.</summary>
    public bool OwnsAll { get; init; }

    /// <summary>Held from the start at its highest level, with what it needs.</summary>
    public Table.SquadModules? Module { get; init; }

    /// <summary>So many modules are held from the start at their highest levels, drawn from those that are meant for his squad.</summary>
    public int GiftCount { get; init; }

    /// <summary>A real player, in place of what is due. It is played on a copy.</summary>
    public Profile? Kept { get; init; }

    private static GameSystem Game => GameSystem.Instance;

    public Score Play(List<string> faults)
    {
        var (chance, region) = (new Chance(seed), place.Region);
        var setup = IsRift
            ? new TestSetup()
            : new TestSetup { World = region.TableDataId, Region = region.RegionIndex, Squad = DrawSquad(chance) };
        Score? score = null;
        using var profile = new Profile();
        Kept?.CopyTo(profile.Folder);
        using var session = new Session(profile, seed, faults);
        session.Play(async () =>
        {
            await Battle.Enter(IsRift, setup with { Outfit = player => Outfit(player, chance) });
            var mode = (InGameModeStage)Game.InGameModeBase!;
            Game.ActorEvent.AddListener(Count);
            new ScriptedPlayer(Manner, chance).PlayBattle().Forget();
            bool IsOver() => mode.IsEnd || mode.IsContinue || Time.RealNow > Referee.LongestBattle;
            var (gifts, held, choices) = (ListModules(mode), ListPossessions(), new List<Score.Choice>());
            NoteChoices(mode, choices).Forget();
            await Wait.Until(() => IsOver() || mode.CurrentStageNum > StagesOfPicks);
            var picks = ListModules(mode);
            await Wait.Until(IsOver);
            if (!mode.IsEnd && !mode.IsContinue)
                Log.Error($"It doesn't end: {Referee.Describe()}");
            var troops = mode.SubUnits.Select(static troop => troop.Info.TableData.NameKey).Distinct().ToList();
            var all = Math.Max(troops.Sum(_dealt.GetValueOrDefault), 1d);
            score = new Score(IsRift ? "rift" : region.WorldDataKey, mode.State == InGameModeState.GameClear, mode.CurrentStageNum,
                (float)Time.RealNow, troops.ToDictionary(static it => it, it => _dealt.GetValueOrDefault(it) / all))
            {
                Gifts = gifts,
                Picks = [.. picks.Except(gifts)],
                Survivors = mode.SubAliveUnits.Count(),
                FightSeconds = mode.InGameModePlayTime,
                Choices = choices,
                Pay = ListPossessions().Where(it => it.Value > held[it.Key]).ToDictionary(static it => it.Key, it => it.Value - held[it.Key]),
            };
        });
        return score ?? throw new InvalidOperationException(string.Join('\n', faults));
    }

    private static List<string> ListModules(InGameModeStage mode) =>
        mode.MySquadModuleSystem!.EquippedSquadModuleInfos.Keys.Select(static it => it.ToString()).ToList();

    private static Dictionary<string, double> ListPossessions()
    {
        var held = Enum.GetValues<Currency>().Where(static it => Table.Items.GetItem(it) != null)
            .ToDictionary(static it => it.ToString(), static it => (double)Standing.Count(it));
        held["Experience"] = Game.UserData.Troops.TroopDataList.Sum(static troop => troop.Exp);
        return held;
    }

    /// <summary>As long as the session lasts.</summary>
    private static async Task NoteChoices(InGameModeStage mode, List<Score.Choice> choices)
    {
        for (object? last = null; ; await Wait.NextFrame())
        {
            object? open = Game.Popup.Get<PopupTroopDropSelection>();
            open ??= Game.Popup.Get<PopupSquadmodSelection>();
            open ??= Game.Popup.Get<PopupExpansionSelection>();
            open ??= Game.Popup.Get<PopupMutationSelection>();
            if (open != null && open != last)
                choices.Add(new((float)Time.RealNow, mode.InGameModePlayTime, mode.CurrentStageNum, open.GetType().Name));
            last = open;
        }
    }

    private List<string> DrawSquad(Chance chance)
    {
        if (place == Due.All[0])
            return [.. due.Troops.Take(1)];
        var owned = OwnsAll ? Content.Troops.Select(static row => row.NameKey) : due.Troops;
        if (Kept != null)
            owned = owned.Take(LeastOwned); // whoever is named is given to him; he picks later
        string[] bearer = Module == null ? [] : [chance.Of(Content.GetBearers(Module)).NameKey];
        var size = ModeDataHelper.GetDefenseWorldMemberCount(place.Region.WorldDataKey);
        return [.. bearer.Union(chance.Some(owned, int.MaxValue)).Take(size)];
    }

    private void Outfit(BaseModePlayerState player, Chance chance)
    {
        if (Kept == null)
            new Endowment(due, chance).Give();
        else
            player.Troops = PickSquad(player.Troops, chance);
        Endowment.SendOut(player);
        if (Module != null)
            player.TryGive(Module.Id, Module.LevelMax);
        var squad = player.Troops.ConvertAll(static troop => Table.Actors.ItemMap[troop.DataId]);
        foreach (var gift in chance.Some(Content.GetModules(squad), GiftCount))
            player.TryGive(gift.Id, gift.LevelMax);
    }

    /// <summary>
    /// As the lobby asks him: one of two, each time. He takes the higher. Whoever bears the module goes in any case, and with
    /// gifts anybody goes, or nothing would be learned of the recruits' modules.
    /// </summary>
    private List<TroopSettings> PickSquad(List<TroopSettings> drawn, Chance chance)
    {
        List<TroopSettings> squad = [.. drawn.Take(Module == null ? 0 : 1)];
        while (squad.Count < drawn.Count)
        {
            var two = chance.Some(Game.UserData.Troops.GetTroopDataList(squad.Select(static troop => troop.DataId)), GiftCount > 0 ? 1 : 2);
            squad.Add(new TroopSettings { DataId = two.MaxBy(static troop => troop.Level)!.TroopId });
        }
        return squad;
    }

    private void Count(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventBeHit { Info: var hit } || hit.Attacker.GetActor() is not { } attacker)
            return;
        var name = attacker.Info.TableData.NameKey switch { "Drone" => "DronePilot", "AttackDog" => "FangTracker", var own => own };
        _dealt[name] = _dealt.GetValueOrDefault(name) + Math.Min(hit.Damage, hit.BeforeHp);
    }
}
