namespace InGame.Actor;

/// <summary>Does something at even intervals, as often as they fit into its duration, and then ends itself.</summary>
public abstract class TickingBuff(BuffModuleInfo info, float interval) : BuffModule(info)
{
    private readonly float _offset = interval;

    private int _totalCount;
    private int _count;
    private float _elapsedTime;

    protected override void OnStart() => _totalCount = (int)(Info.Buff.Info.Duration / _offset);

    protected override void OnUpdate()
    {
        if (TickInterval.IsOver(ref _elapsedTime, _offset))
        {
            _count++;
            Tick();
        }
        if (_count >= _totalCount)
            Actor.ActorSystems.BuffSystem.RemoveBuff(Info.Buff);
    }

    protected abstract void Tick();
}
