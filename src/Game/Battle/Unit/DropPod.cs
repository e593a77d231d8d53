using Quarnel.Engine.Animation;

namespace InGame.Effect;

/// <summary>Brings a troop down from the sky. It only shows: who spawns it hides the real troop until the doors are open.</summary>
public sealed class DropPod(Animator animator, ModelView hull, GameObject passenger) : PoolableGameObject, IClipEventReceiver
{
    private const string Prefix = "droppod_";
    private const float SecondsToCrumble = 0.45f;

    /// <summary>So small, even shield and sword fit into the hull.</summary>
    private const float PackedSize = 0.5f;

    /// <summary>Switched on as long as somebody is inside.</summary>
    public Transform TrPassengerRoot => passenger.Parent!.Transform;

    void IClipEventReceiver.OnClipEvent(ClipEvent happened)
    {
        if (happened.Text == "Land")
        {
            GameSystem.EffectService.SpawnWithHolder("effect_dropcover_impact", Transform.Position);
            BattleSound.Play("dropcover_arrive");
            ShakeCamera.Request(ShakeCameraPower.Medium);
        }
        else if (happened.Text == "Open")
        {
            passenger.SetActive(true);
            GameSystem.EffectService.Show("effect_droppod_open", Transform.Position);
        }
    }

    [Template(Prefix + "RifleMan")]
    [Template(Prefix + "HeavyShielder")]
    [Template(Prefix + "DronePilot")]
    [Template(Prefix + "FangTracker")]
    [Template(Prefix + "SwordUser")]
    [Template(Prefix + "AssaultJumper")]
    private static void Build(GameObject pod)
    {
        var animator = pod.Add(new Animator { Clips = ClipSet.Load("droppod") });
        var hull = pod.Add(new ModelView("droppod"));

        var model = pod.Name[Prefix.Length..].ToLowerInvariant();
        var passenger = new GameObject(model, new GameObject("Passenger", pod));
        passenger.Add(new Animator { Clips = ClipSet.Load(model) }).Play("idle");
        passenger.Add(new ModelView(model) { HasShadow = false });
        pod.Add(new DropPod(animator, hull, passenger));
    }

    protected override void OnInitializeInPool()
    {
        passenger.SetActive(false);
        hull.Dissolve = 0f;
        animator.Play("landing");
        BattleSound.Play("droppod_fall");
    }

    /// <summary>The troop stands where the pod does: it falls to pieces as he straightens up.</summary>
    protected override void OnUpdate()
    {
        if (passenger.ActiveSelf)
            hull.Dissolve = Math.Min(1f, hull.Dissolve + (Time.Delta / SecondsToCrumble));
        passenger.Transform.LocalScale = new Vector3(float.Lerp(PackedSize, 1f, hull.Dissolve * hull.Dissolve));
    }
}
