using Quarnel.Engine.Animation;

namespace InGame;

/// <summary>Stands where a troop is to go, and springs up anew with each order.</summary>
[Template("effect_move_flag")]
public class ActorMoveFlagEffect : PoolableGameObject
{
    private const string Open = "Open";

    /// <summary>As near as this the flag begins to sink, or it would stand in its troop's face.</summary>
    private const float ArrivalDistance = 0.9f;

    private GameObject _flag = null!;
    private Animator _anim = null!;
    private Unit? _unit;
    private bool _isSent;

    public void Initialize(Unit? unit)
    {
        (_unit, _isSent) = (unit, false);
        Transform.LocalScale = new Vector3(unit?.View.GetEffectSize() ?? 1f);
        GameSystem.ActorEvent.AddListener(HandleActorEvent);
    }

    protected override void Build()
    {
        Object.Add(new SpriteView(Figure.Ring) { Size = new Vector2(0.9f), Color = AimLook.Lime, IsFlat = true, IsLight = true });
        var flag = new GameObject("Cloth and pole", _flag = new GameObject("Flag", Object));
        AddPart("Pole", Figure.Bar, new Vector3(0f, 0.6f, 0f), new Vector2(0.05f, 0.85f), Color.FromHex(0xEDE3CB), 0);
        AddPart("Cloth", Figure.Chevron, new Vector3(0.2f, 0.98f, 0f), new Vector2(0.36f, 0.3f), AimLook.Lime, 1);
        _anim = Object.Add<Animator>()
            .Add(Open, 0.3f, share => flag.Transform.LocalScale = new Vector3(Ease.OutBack.Apply(share)))
            .On(Open, true, Open);

        void AddPart(string name, Figure figure, Vector3 at, Vector2 size, Color color, int order)
        {
            var part = new GameObject(name, flag);
            part.Transform.LocalPosition = at;
            part.Add(new SpriteView(figure) { Size = size, Color = color, Order = order });
        }
    }

    protected override void OnUpdate()
    {
        // Until the troop sets out it still stands off the field, and the flag stays where it was planted.
        _isSent |= _unit is { NavMeshAgent.HasPath: true };
        if (_isSent)
            Transform.Position = _unit!.NavMeshAgent.Destination.XOZ();
        var distance = _unit == null ? ArrivalDistance : (_unit.Position - Transform.Position).XZO().Length();
        _flag.Transform.LocalScale = new Vector3(Math.Clamp((2f * distance / ArrivalDistance) - 1f, 0f, 1f));
    }

    protected override void OnReleaseInPool()
    {
        (_unit, _isSent) = (null, false);
        if (GameSystem.IsCreated)
            GameSystem.ActorEvent.RemoveListener(HandleActorEvent);
    }

    private void HandleActorEvent(ActorEventParam param, object[] args)
    {
        if (param is ActorEventCommand { Command: MoveCommand } && param.ActorId == _unit?.Id)
            _anim.SetTrigger(Open);
    }
}
