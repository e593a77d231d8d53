namespace InGame.Actor.FieldItem;

/// <summary>Falls, lies a while, rises and offers itself; the mode decides who takes it in.</summary>
[Template("field_item_voidfactor")]
public class FieldItemVoidfactor : FieldItem
{
    private const float FloatingHeight = 0.8f;
    private const float ActiveDelay = 3f;
    private const float ColliderDelay = 0.8f;

    private static readonly Color ThreadColor = Color.FromHex(EffectKit.Violet);

    private SpriteView _thread = null!;

    public override bool IsAcquireItem => true;

    public void OnAbsorb(IActionActor actor) => Follow(actor.View.GetRoot(ViewLocation.Middle), () => OnAcquireItemInField(actor));

    /// <summary>Swept home: what hasn't woken by then pays nothing.</summary>
    public override void OnActionDestroy()
    {
        if (FindSuctionPoint() is { } point)
            Follow(point, FieldItemDestroy);
        else if (!IsFollowing)
            PushToPool();
    }

    protected override void Build()
    {
        BuildItem("voidfactor", scale: 1.3f, tumbles: false);
        _thread = new GameObject("Thread", Object).Add(new SpriteView(Figure.Beam) { IsLight = true });
        _thread.Transform.LocalRotation = Rotations.AboutZ(90f);
        var middle = new Vector3(0f, 0.4f, 0f);
        AddParticles(
            new Emitter(Figure.Glow)
            {
                Colors = [0x6A2BD0],
                Size = 1.5f,
                Offset = middle,
                Life = 0.8f,
                Every = 0.4f,
                FadeIn = 0.5f,
                FadeOut = 0.5f,
                Opacity = 0.35f,
                IsLight = true,
                IsCarried = true,
            },
            new Emitter(Figure.Shard)
            {
                Count = 0,
                Rate = 7f,
                Colors = [0xF6E9FF, 0xB96BFF],
                Size = (0.07f, 0.14f),
                Offset = middle,
                Flight = Flight.Up,
                Radius = (0.1f, 0.35f),
                Speed = (0.4f, 0.9f),
                Spin = (-200f, 200f),
                Life = (0.5f, 0.9f),
            });
    }

    /// <summary>What floats is tied to the ground by light, or nobody sees where it is.</summary>
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        var height = IsFollowing ? 0f : Position.Y;
        _thread.Size = new Vector2(Math.Max(0.01f, height * 1.7f), 0.5f);
        _thread.Transform.Position = Position with { Y = height / 2f };
        _thread.Color = ThreadColor.WithAlpha(Math.Clamp((height - 0.2f) * 1.6f, 0f, 0.8f) * Opacity * (1f - DissolveAmount));
    }

    protected override void OnInitializeInPool()
    {
        Rigidbody.SetFloating(FloatingHeight);
        base.OnInitializeInPool();
        Rigidbody.SetFloating(0f);
        DissolveAmount = 1f;
        Dissolve(0f);
        Awaken(UseToken).Forget();
    }

    private async Task Awaken(CancellationToken gone)
    {
        await Wait.Seconds(ActiveDelay, gone);
        Rigidbody.SetFloating(FloatingHeight);
        await Wait.Seconds(ColliderDelay, gone);

        // Time only eases to a stop, and in a pause nobody would hear of it.
        await Wait.Until(() => GameSystem.InGameModeBase is { IsPlay: true }, gone);

        // On its way to the rover already, it would be promised to a troop that never gets it.
        if (IsFollowing)
            return;
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.VoidFactorActive, Position, this);
    }

    private void Follow(Transform point, Action arrived)
    {
        if (!IsFollowing)
            StartRoutine(CoFollow(point, () => Dissolve(1f).OnComplete(arrived)));
    }
}
