using InGame.Effect;

namespace InGame.Actor;

/// <summary>While it is in the air it waits where it took off, unseen and out of reach, and an effect stands in for it.</summary>
public partial class DogUnit
{
    private const float FarthestGround = 5f;

    /// <summary>Two flights can overlap: it is down when the last has ended.</summary>
    private readonly ObjectLock _inTheAir = new();

    /// <summary>Where it is while something else shows it flying.</summary>
    public Vector3? OverrideMiddlePosition { get; set; }

    public override Vector3 MiddlePosition => OverrideMiddlePosition ?? base.MiddlePosition;

    /// <summary>Where it is seen.</summary>
    private Vector3 FlightPosition => OverrideMiddlePosition ?? Position;

    /// <summary>On the nearest ground that can be walked on.</summary>
    public void PutDown(Vector3 position) => ActorSystems.PhysicsSystem.Warp(
        FrameLoop.Current.Navigation.TrySample(position.XOZ(), FarthestGround, out var ground) ? ground : Position);

    /// <summary>Holds it in the air during a flight, and lands it afterwards in any case, unless it has left the battle.</summary>
    /// <param name="flight">gets a token that ends when the dog leaves the battle: from then on it mustn't touch it</param>
    public async Task Fly(Func<CancellationToken, Task> flight)
    {
        var (key, gone) = (new object(), CTSOnDestroy.Token);
        if (gone.IsCancellationRequested)
            return;
        SetInTheAir(true, key);
        try
        {
            await flight(gone);
        }
        finally
        {
            if (!gone.IsCancellationRequested)
                Land(key);
        }
    }

    /// <summary>The last leg of a flight: to its tracker's side, or without him down to the ground.</summary>
    /// <param name="cutShort">it drops where it is</param>
    public async Task FlyHome(float seconds, CancellationToken cutShort)
    {
        var from = FlightPosition;
        var tracker = ActorSystems.FamilySystem.GetParent();
        var home = tracker?.ActorSystems.PetSystem.GetPetNearestPosition(this, tracker.Position) ?? from.XOZ();
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(cutShort, CTSOnDestroy.Token);
        var standIn = PoolService.SpawnGameObject<DogStormProjectileEffect>("effect_dogstorm_return", from)!;
        standIn.Transform.LocalScale = new Vector3(home.X < from.X ? -1f : 1f, 1f, 1f);
        standIn.Initialize(this, seconds, home, ended.Token);
        await standIn.Completion;
    }

    private void Land(object key)
    {
        PutDown(FlightPosition);
        OverrideMiddlePosition = null;
        SetInTheAir(false, key);
    }

    private void SetInTheAir(bool isInTheAir, object key)
    {
        _inTheAir.SetLock(key, isInTheAir);
        View.SetHide(_inTheAir.IsLock || IsDie);
        SetCanAct(!isInTheAir, key, immediateCancelBt: false);
        SetInvincible(isInTheAir, key);
        SetCanBeTarget(!isInTheAir, key);
    }
}
