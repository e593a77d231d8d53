namespace InGame;

/// <summary>The ring of what a troop's weapon reaches.</summary>
public class NormalAttackRange : Component
{
    private GroundCircle? _ring;

    protected GroundCircle Ring => _ring ??= GroundCircle.AddTo(Object, AimLook.Reach);

    public virtual void SetRange(float attackRange) => Ring.SetRadius(attackRange);

    public virtual void Play() => Object.SetActive(true);
}

/// <summary>Drones hunt in the band between two rings.</summary>
public class DronePilotAttackRange : NormalAttackRange
{
    private GroundCircle? _inner;

    public void SetRange(float min, float max)
    {
        Ring.SetRadius(max, hole: min);
        (_inner ??= GroundCircle.AddTo(Object, AimLook.Reach with { Fill = 0f })).SetRadius(min);
    }
}
