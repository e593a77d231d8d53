using Quarnel.Engine.Space;

namespace Quarnel.Gallery;

/// <summary>
/// A battle without stages: the squad's side and the enemies' side on a flat field, each of which gets new fighters for the
/// fallen. To try out and to measure what actors do.
/// </summary>
public sealed class Skirmish : InGameModeBase
{
    public const int SquadTeam = 0;

    private const float Length = 17f;
    private const float Width = 9f;
    private const float SecondsBetweenArrivals = 0.05f;

    /// <summary>Makes the enemies a match for the squad.</summary>
    private const int EnemyLevel = 15;

    private readonly Dictionary<int, int> _losses = [];

    private IDisposable? _ground;
    private float _untilArrival;

    /// <summary>How many fight on each side; 0 leaves the field to whoever is put there.</summary>
    public int FightersPerSide { get; init; }

    /// <summary>How many each team has lost.</summary>
    public IReadOnlyDictionary<int, int> Losses => _losses;

    public override async Task Initialize(params object[] args)
    {
        foreach (var team in new[] { SquadTeam, EnemyTeam })
        {
            PlayerStates.Add(new Side { PlayerId = team, Team = team });
            GameSystem.Alliance.AddTeam(team);
            _losses[team] = 0;
        }
        Map = Field.Make(Object, new Vector3(Length, 1f, Width));
        _ground = FrameLoop.Current.Navigation.AddArea(Vector3.Zero, new Vector3(Length, 1f, Width));
        _currentState = InGameModeState.Play;
        for (var i = 0; i < FightersPerSide; i++)
        {
            Send(SquadTeam, Dice.Range(0.4f, 1f));
            Send(EnemyTeam, Dice.Range(0.4f, 1f));
        }
        await Task.CompletedTask;
    }

    /// <summary>Puts a fighter on the field.</summary>
    public Fighter Spawn(int dataId, int team, Vector3 position, int level = 0, string tree = Fighter.Fights)
    {
        var info = new ActorSpawnInfo(team, dataId, level, team, null);
        var template = GetTemplate(info);
        var fighter = PoolService.SpawnGameObject<Fighter>(template, position)
            ?? throw new InvalidOperationException($"There is no template '{template}'");
        fighter.Tree = tree;
        ActorInitialize(fighter, info, null);
        ActorHelper.Action.LookPosition(fighter, Vector3.Zero);
        return fighter;
    }

    protected override string GetTemplate(ActorSpawnInfo spawnInfo) => "skirmish_" + base.GetTemplate(spawnInfo);

    protected override void SpawnHpBar(IActionActor actor, string template) { }

    protected override void OnUpdate()
    {
        _untilArrival -= Time.Delta;
        if (FightersPerSide == 0 || _untilArrival > 0f)
            return;
        _untilArrival += SecondsBetweenArrivals;
        foreach (var (team, _) in _losses)
        {
            if (Count(team) < FightersPerSide)
                Send(team, 1f);
        }
    }

    protected override void HandleEvent(InGameEventType type, object[] args)
    {
        base.HandleEvent(type, args);
        if (type == InGameEventType.ActorDestroy && args is [InGameEventActorDestroy { ActorId: var id }])
            _losses[GameSystem.ActionActorContainer.Get(id)!.OwnerPlayerId]++;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _ground?.Dispose();
    }

    private int Count(int owner)
    {
        using var all = Candidates.Rent();
        GameSystem.ActionActorContainer.Collect(all);
        return all.Keep(owner, static (actor, owner) => actor.OwnerPlayerId == owner).Count;
    }

    /// <param name="share">of the way from the middle to the edge of its side</param>
    private void Send(int team, float share)
    {
        var kinds = team == SquadTeam ? Fighter.Squad : Fighter.Enemies;
        var side = team == SquadTeam ? -1f : 1f;
        var place = new Vector3(side * share * Length * 0.49f, 0f, Dice.Range(-0.48f, 0.48f) * Width);
        Spawn(kinds[Dice.Range(0, kinds.Count)], team, place, team == EnemyTeam ? EnemyLevel : 0);
    }

    private sealed class Side : BaseModePlayerState;

    private sealed class Field : Map
    {
        public static Field Make(GameObject mode, Vector3 size)
        {
            var field = new Field();
            var ground = new GameObject("Field", mode);
            field._fightAreaCollider = ground.Add(new BoxCollider { Size = size, HasContacts = false });
            field.GroundBoxCollider = field._fightAreaCollider;
            return ground.Add(field);
        }
    }
}
