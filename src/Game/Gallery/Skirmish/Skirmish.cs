using UserData;

namespace Quarnel.Gallery;

/// <summary>
/// A battle without stages: the squad's side against the drifters on a real map, and each side gets new fighters for the
/// fallen. To try out and to measure what actors do.
/// </summary>
public sealed class Skirmish : InGameModeBase
{
    public const int SquadTeam = 0;

    private const string MapName = "Map_OldRoad";
    private const float SecondsBetweenArrivals = 0.05f;

    /// <summary>Makes the enemies a match for the squad.</summary>
    private const int EnemyLevel = 60;

    /// <summary>The dice and the fight decide who is on the field: at times one kind is there twice as often as its share.</summary>
    private const int Spread = 2;

    private static readonly int[] Squad = [4001];
    private static readonly int[] Enemies = [5001, 5001, 5001, 5001, 5002, 5002, 5003, 5003, 5004, 5004, 5011, 5013];

    private readonly Dictionary<int, int> _losses = new() { [SquadTeam] = 0, [EnemyTeam] = 0 };

    private float _untilArrival;

    /// <summary>How many fight on each side; 0 leaves the field to whoever is put there.</summary>
    public int FightersPerSide { get; init; }

    /// <summary>For those who come from now on.</summary>
    public bool HasHeadBars { get; set; }

    /// <summary>How many each team has lost.</summary>
    public IReadOnlyDictionary<int, int> Losses => _losses;

    public override Task Initialize(params object[] args)
    {
        var squad = new DefenseModePlayerState { PlayerId = SquadTeam, Team = SquadTeam };
        squad.SquadModuleSystem = new SquadModuleSystem(squad);
        InitPlayerInfos(squad);
        RefreshMap(MapName);
        SetState(InGameModeState.Play);
        BuildAhead();
        for (var i = 0; i < FightersPerSide; i++)
        {
            Send(SquadTeam, Dice.Range(0.4f, 1f));
            Send(EnemyTeam, Dice.Range(0.4f, 1f));
        }
        return Task.CompletedTask;
    }

    /// <summary>Puts anybody on the field, facing its middle.</summary>
    /// <param name="weapons">beside a troop's first one, or in its place</param>
    public IActionActor Spawn(int dataId, int team, Vector3 position, int level = 0, params WeaponInfo[] weapons)
    {
        var info = team == SquadTeam && Table.Actors.ItemMap[dataId] is { isPlayable: true } row
            ? Enlist(row, level, weapons)
            : new ActorSpawnInfo(team, dataId, level, team, null);
        var actor = SpawnActor(info, position);
        (actor as Unit)?.FinishSettings();
        ActorHelper.Action.LookPosition(actor, Vector3.Zero);
        return actor;
    }

    protected override void SpawnHpBar(IActionActor actor, string template)
    {
        if (!HasHeadBars)
            return;
        base.SpawnHpBar(actor, template);
        if (actor.Info.IsPlayable) // a pet has the bar of a troop, but no class and no number
            (actor.HeadBarView as TroopHeadBarView)?.SetClassIcon();
    }

    protected override void OnUpdate()
    {
        _untilArrival -= Time.Delta;
        if (FightersPerSide == 0 || _untilArrival > 0f)
            return;
        _untilArrival += SecondsBetweenArrivals;
        if (SubUnits.Count < FightersPerSide)
            Send(SquadTeam, 1f);
        if (CurrentEnemyCount < FightersPerSide)
            Send(EnemyTeam, 1f);
    }

    protected override void OnDestroyActionActor(IActionActor actor)
    {
        _losses[actor.OwnerPlayerId] = _losses.GetValueOrDefault(actor.OwnerPlayerId) + 1;
        if (MyPlayerState.GetTroopSettings(actor.Id) is { } troop)
            MyPlayerState.Troops.Remove(troop);
    }

    private void BuildAhead()
    {
        var stock = new BattleStock(Object);
        stock.AddGunfire(FightersPerSide);
        stock.AddEnemyFire(FightersPerSide);
        foreach (var kind in Squad)
            stock.AddActors(kind, FightersPerSide / Squad.Length);
        foreach (var kind in Enemies)
            stock.AddActors(kind, FightersPerSide * Spread / Enemies.Length);
    }

    private ActorSpawnInfo Enlist(Table.Actors row, int level, WeaponInfo[] weapons)
    {
        var troop = new TroopSettings { DataId = row.Id, Level = level, ActorId = IdGenerator.GetId(), SpawnIndex = SubUnits.Count };
        troop.Weapons.AddRange(weapons.Prepend(new WeaponInfo(row.DefaultWeaponId, 0)).Where(static it => it.Id != Weapon.None));
        MyPlayerState.Troops.Add(troop);
        return new ActorSpawnInfo(SquadTeam, troop, SquadTeam);
    }

    /// <param name="share">of the way from the middle to the edge of its side</param>
    private void Send(int team, float share)
    {
        var (kinds, side, level) = team == SquadTeam ? (Squad, -1f, 0) : (Enemies, 1f, EnemyLevel);
        var place = new Vector3(side * share, 0f, Dice.Range(-1f, 1f)) * Map!.FightAreaCollider.Size / 2f;
        Spawn(kinds[Dice.Range(0, kinds.Length)], team, place, level).IsSelfDestroy = false; // nobody revives anybody here
    }
}
