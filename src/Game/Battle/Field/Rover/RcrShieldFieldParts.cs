using Quarnel.Engine.Animation;

namespace InGame.RCR;

/// <summary>The shield before the rover. Its animator's flag "Active" opens it.</summary>
public class RcrShieldFieldParts : RCRParts
{
    private ParticleView _destroyEffect = null!;

    /// <summary>It bursts, and is seen no more.</summary>
    public void SetDestroy()
    {
        ModelObject.SetActive(false);
        _destroyEffect.Play();
    }

    public RcrShieldFieldParts Assemble()
    {
        Wear("parts_shieldingfield");
        Animator.On("Active", true, "active", 0.3f).On("Active", false, "idle", 0.3f);
        var shards = new Emitter(Figure.Hexagon)
        {
            Count = 14,
            Colors = [0xFFFFFF, 0xB8F4FF, 0x59D7FF],
            Size = (0.2f, 0.45f),
            Speed = (1.5f, 3.5f),
            Drag = 3f,
            Life = (0.3f, 0.6f),
        };
        _destroyEffect = GetRoot("Middle").Object.Add(new ParticleView(shards) { PlaysOnAwake = false });
        return this;
    }
}
