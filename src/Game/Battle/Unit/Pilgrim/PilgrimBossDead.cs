/*
 * Adds waves of summoned helpers and a slow decay to the ring of the living boss.
 * OnAfterInitialize sets the wave clock and plays the rising through Undeath. OnUpdate runs the
 * inherited ring first, then either calls the next wave when its time has come or, once the list
 * is used up, lets him rot.
 */
namespace InGame.Actor;

/// <summary>The pilgrim risen: he keeps his thorns, calls his flock three times, and then rots.</summary>
public sealed class PilgrimBossDead : PilgrimBoss
{
    private const int Drifter = 5001;
    private const int Gunner = 5002;
    private const int Brute = 5003;
    private const int Spitter = 5004;

    /// <summary>
    /// Called in this order, 7, 3 and 7 heads strong; the length of the list also decides when the
    /// rotting begins.
    /// </summary>
    private static readonly SummonInfoGroup[] _summonWaveList =
    [
        new([new(Drifter, 6), new(Spitter, 1)]),
        new([new(Brute, 2), new(Spitter, 1)]),
        new([new(Drifter, 3), new(Gunner, 2), new(Brute, 1), new(Spitter, 1)]),
    ];

    private Undeath _undeath = null!;
    private int _summonCount;
    /// <summary>
    /// Counts towards the next wave. The base class has a private field of the same name for its
    /// pulses, and the two run apart.
    /// </summary>
    private float _elapsedTime;
    private float _coolTime2;

    public override bool CanKnockBack => false;

    private InGameModeBase InGameMode => GameSystem.InGameModeBase!;

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        _undeath = new Undeath(this);
        await base.OnAfterInitialize(spawnInfo);
        (_coolTime2, _summonCount, _elapsedTime) = (this.FindSkill("pilgrim_wave")!.Data.CoolTime, 0, 0f);
        await _undeath.Rise();
    }

    protected override void OnUpdate()
    {
        // Asked here too, since the same check in the base method ends only that method.
        if (IsDyingOnBt)
            return;
        base.OnUpdate();
        _elapsedTime += Time.Delta;
        // With a cooldown of 10 seconds the waves come at about 10, 20 and 30, and he rots from
        // the update after the third.
        if (_summonCount >= _summonWaveList.Length)
        {
            _undeath.Rot();
        }
        else if (_elapsedTime >= _coolTime2)
        {
            _elapsedTime = 0f;
            SummonWave(_summonWaveList[_summonCount++]);
        }
    }

    [Template("PilgrimDead")]
    private static void Build(GameObject body) => body.Add(new PilgrimBossDead()).BuildBody("pilgrimdead", ModelLight.Enemy);

    private void SummonWave(SummonInfoGroup group)
    {
        GameSystem.EffectService.Show("effect_pilgrim_summon", Position);
        foreach (var (id, count) in group.SummonInfos)
        {
            for (var i = 0; i < count; i++)
                SummonActor(id);
        }
    }

    /// <summary>
    /// Summons on his own spot, for his owner and team and at his level, and makes him their parent
    /// in the family system.
    /// </summary>
    private void SummonActor(int dataId) =>
        InGameMode.SpawnActor(new ActorSpawnInfo(OwnerPlayerId, dataId, Info.Level, Info.Team, null), Position)
            .ActorSystems.FamilySystem.SetParent(this);

    public sealed record SummonInfo(int Id, int Count);

    public sealed record SummonInfoGroup(IReadOnlyList<SummonInfo> SummonInfos);
}
