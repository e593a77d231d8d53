using Quarnel.Engine.Space;

namespace InGame;

public abstract partial class RuleWave
{
    private const int FieldWave = -1;
    private const int MaxAttempts = 15;

    /// <summary>From this attempt on a point only has to keep clear of the last one.</summary>
    private const int ResetSpawnPos = 10;

    /// <summary>From so many points on they keep the least distance.</summary>
    private const float CrowdSize = 10f;

    /// <summary>The groups that are still appearing, by wave: those of them that have no fixed points.</summary>
    private readonly Dictionary<int, List<ModeDefenseActorData>> _pendingSpawnMonsterData = [];

    private bool _highDangerSpawned;
    private bool _disasterSpawned;

    public virtual float MinMinimumDistance { get; set; } = 1f;

    public virtual float MaxMinimumDistance { get; set; } = 2.2f;

    /// <summary>The groups that are still appearing; each counts whole until its last has come.</summary>
    public int PendingSpawnMonsterCount
    {
        get
        {
            var count = 0;
            foreach (var (_, entries) in _pendingSpawnMonsterData)
            {
                foreach (var entry in entries)
                    count += entry.Count;
            }
            return count;
        }
    }

    /// <summary>Where enemies appear; none on a map without such a place.</summary>
    protected Collider? SpawnArea => InGameModeDefenseBase.Map?.SpawnMonsterRange;

    /// <summary>A point of the spawn area that keeps its distance, if there is one to be found; else its middle.</summary>
    /// <param name="usedPoints">of the same group; it may forget all but the last</param>
    public Vector3 GetRandomSpawnPosition(List<Vector3> usedPoints)
    {
        if (SpawnArea is not { } area)
        {
            Log.Error("BoxCollider is not assigned.");
            return Vector3.Zero;
        }
        for (var attempt = 1; attempt <= MaxAttempts; attempt++)
        {
            var distance = float.Lerp(MaxMinimumDistance, MinMinimumDistance, Math.Min(usedPoints.Count / CrowdSize, 1f));
            var point = GetRandomPositionInBox(area);
            if (usedPoints.TrueForAll(used => Vector3.Distance(used, point) >= distance))
                return point;
            if (attempt >= ResetSpawnPos)
                usedPoints.RemoveRange(0, usedPoints.Count - 1);
        }
        return area.Transform.Position with { Y = 0f };
    }

    protected abstract Vector3 GetRandomPositionInBox(Collider area);

    private async Task OnSpawnWaveActorGroupAsync(ModeDefenseActorGroupData group, int waveIndex)
    {
        var ended = _cts.Token;
        var pause = group.SpawnTimeSec / Math.Max(group.TotalActorCount, 1);
        var waiting = group.ActorData.Where(static entry => entry.SpawnType != ActorSpawnType.Field && entry.Count > 0)
            .OrderBy(static entry => entry.SpawnOrder).ToList();

        // Noted before the first appears: a wave whose first ones die at once isn't over.
        _pendingSpawnMonsterData[waveIndex] = [.. waiting];
        try
        {
            foreach (var (id, position) in GetFieldPlaces(group))
            {
                if (ended.IsCancellationRequested)
                    return;
                if (await SpawnActor(id, Level, position, group.Team, ended) is { } placed)
                    OnPlaced(placed, waveIndex);
                await Wait.Seconds(pause, ended).Quietly();
            }

            var left = waiting.ToDictionary(static entry => entry, static entry => entry.Count);
            var usedPoints = new List<Vector3>();
            while (waiting.Count > 0 && !ended.IsCancellationRequested)
            {
                var entry = waiting[Dice.Range(0, waiting.Count(other => other.SpawnOrder == waiting[0].SpawnOrder))];
                if (--left[entry] == 0)
                    waiting.Remove(entry);
                var actor = await SpawnActor(entry.Id, GetLevel(waveIndex), TakePosition(entry, usedPoints), group.Team, ended);
                if (actor != null)
                    OnSpawned(actor, entry);
                await Wait.Seconds(pause, ended).Quietly();
            }
        }
        finally
        {
            _pendingSpawnMonsterData.Remove(waveIndex);
        }
    }

    private int GetLevel(int waveIndex) =>
        Level + (_waveLevelList.Count == 0 ? 0 : _waveLevelList[Math.Min(waveIndex + 1, _waveLevelList.Count - 1)]);

    /// <summary>A point in the air is used up for the whole battle. Who finds none left comes on foot.</summary>
    private Vector3 TakePosition(ModeDefenseActorData entry, List<Vector3> usedPoints)
    {
        if (entry is { SpawnType: ActorSpawnType.Air, FieldSpawnPoints: { Count: > 0 } points })
        {
            var drawn = Dice.Range(0, points.Count);
            var point = points[drawn];
            points.RemoveAt(drawn);
            return point;
        }
        var position = GetRandomSpawnPosition(usedPoints);
        usedPoints.Add(position);
        return position;
    }

    /// <summary>A camp that didn't wait would walk right through the squad, which may not fight yet: it only watches it.</summary>
    private void OnPlaced(IActionActor actor, int waveIndex)
    {
        if (waveIndex != FieldWave)
        {
            if (!AmbushSign.ShowIfBehind(actor.Position))
                Emergence.Show(actor);
            return;
        }
        ActorHelper.Action.LookDirection(actor, -Vector3.UnitX);
        HoldUntilPlay(actor);
    }

    private void OnSpawned(IActionActor actor, ModeDefenseActorData entry)
    {
        // Big ones would reach into the picture.
        if (entry.SpawnType == ActorSpawnType.Normal && actor is Unit)
            actor.Transform.Position += Vector3.UnitX * actor.SizeRadius;

        var tags = Table.Actors.ItemMap[entry.Id].Tags;
        if (!_highDangerSpawned && tags.Contains(ActorTag.HighDanger))
        {
            _highDangerSpawned = true;
            System.InGameEvent.DispatchEvent(InGameEventType.HighDangerSpawned);
        }
        else if (!_disasterSpawned && tags.Contains(ActorTag.Disaster))
        {
            _disasterSpawned = true;
            System.InGameEvent.DispatchEvent(InGameEventType.DisasterSpawned);
        }
    }
}
