namespace Quarnel.Playtest;

/// <summary>One thing that happened. Actors are named by their rows: their ids differ from run to run.</summary>
public readonly record struct Happening(int Frame, string What, string ToWhom, float Amount)
{
    public override string ToString() => $"{ToWhom}: {What} {Amount:0.###}";
}

/// <summary>What happens in a battle and comes out of it, as a player could tell it: never what somebody merely has.</summary>
public sealed class Chronicle
{
    private const int FramesPerLook = 30;

    private int _firstFrame;
    private bool _isClosed;

    public List<Happening> Happenings { get; } = [];

    /// <summary>The last one that it has seen.</summary>
    public int Frame { get; private set; }

    public int HitCount { get; private set; }

    /// <summary>By the player's side, shields included.</summary>
    public double DamageTaken { get; private set; }

    public double DamageDealt { get; private set; }

    public int Stage { get; private set; }

    public float PlaySeconds { get; private set; }

    /// <summary>Won or lost; a revival takes that back.</summary>
    public bool IsDecided { get; private set; }

    public bool IsWon { get; private set; }

    /// <summary>How often a revival was offered.</summary>
    public int DefeatCount { get; private set; }

    private static GameSystem Game => GameSystem.Instance;

    /// <summary>As long as the session lasts.</summary>
    public async Task Follow()
    {
        _firstFrame = Time.FrameCount;
        for (InGameModeBase? heard = null; ; await Wait.NextFrame())
        {
            Frame = Time.FrameCount - _firstFrame;
            if (Game.InGameModeBase is not InGameModeStage mode || Game.Scene.IsChanging)
                continue;
            if (mode != heard)
                Game.ActorEvent.AddListener(Hear); // a bus forgets its listeners with the scene
            if (mode.IsContinue && !IsDecided)
                DefeatCount++;
            (heard, Stage, PlaySeconds) = (mode, mode.CurrentStageNum, mode.InGameModePlayTime);
            (IsDecided, IsWon) = (mode.IsEnd || mode.IsContinue, mode.State == InGameModeState.GameClear);
            if (Frame % FramesPerLook == 0)
                Look(mode);
        }
    }

    public void Note(string what, string toWhom, float amount)
    {
        if (!_isClosed)
            Happenings.Add(new Happening(Frame, what, toWhom, amount));
    }

    /// <summary>Nothing more is written into it.</summary>
    public void Close() => _isClosed = true;

    /// <returns>where the two part, in words; none as long as this one has told nothing that the other doesn't</returns>
    public string? FindDifference(Chronicle other, int from = 0)
    {
        for (var i = from; i < Happenings.Count; i++)
        {
            if (i >= other.Happenings.Count)
                return $"at frame {Happenings[i].Frame} '{Happenings[i]}' "
                    + $"in place of nothing";
            if (Happenings[i] != other.Happenings[i])
                return $"at frame {Happenings[i].Frame} '{Happenings[i]}' "
                    + $"in place of '{other.Happenings[i]}' at {other.Happenings[i].Frame}";
        }
        return null;
    }

    private void Look(InGameModeStage mode)
    {
        var places = 0f;
        foreach (var actor in Game.ActionActorContainer.GetAll())
            places += actor.Position.X + (actor.Position.Z * 3f);
        Note("places", "everybody", places);
        Note("collected", "the squad", mode.Currency.DropItems.Values.Sum());
        if (mode is not InGameModeRiftInfiltration rift)
            return;
        Note("stones", "the machine", rift.RiftStoneCount);
        Note("jackpot", "the machine", rift.JackpotBonusPer);
    }

    private void Hear(ActorEventParam param, object[] args)
    {
        if (Game.ActionActorContainer.Get(param.ActorId) is not { } actor)
            return;
        var name = actor.Info.TableData.NameKey;
        switch (param)
        {
            case ActorEventBeHit { Info: var hit }:
                HitCount++;
                if (actor.Info.OriginTeam == Game.InGameModeBase?.MyTeam)
                    DamageTaken += hit.Damage;
                else
                    DamageDealt += hit.Damage;
                Note(hit.IsBlock ? "avoids" : "hit for", name, hit.Damage);
                Note("left with", name, actor.Info.Hp);
                break;
            case ActorEventGetHeal heal:
                Note("healed by", name, heal.HealAmount);
                break;
            case ActorEventGetBuffType buff:
                Note(buff.BuffTypeName, name, 1f);
                break;
            case ActorEventBePushed push:
                Note("pushed by", name, push.Force);
                break;
            case ActorEventDie:
                Note("dies", name, 1f);
                break;
        }
    }
}
