using Quarnel.Engine.Animation;

namespace View;

/// <summary>A unit as screens show it: turned to the player, breathing also while the game stands still.</summary>
public class LobbyActor : PoolableGameObject
{
    private const float Yaw = 56f;

    // Weapons, shields and mounted parts reach far beyond the body.
    private const float WidthPerRadius = 5.2f;

    /// <summary>The room it needs in a picture, in world units.</summary>
    public Vector2 Size { get; protected set; }

    /// <summary>Plays a clip once, if it has it, and stands at ease again.</summary>
    public void Perform(string clip)
    {
        if (Object.GetInChildren<Animator>(includeInactive: true) is not { } figure || !figure.HasState(clip))
            return;
        Tween.KillAll(figure);
        figure.Play(clip);
        Tween.Run(figure.Length, static _ => { }, figure).InRealTime().OnComplete(() => figure.CrossFade("idle", 0.1f));
    }

    protected static Vector2 SizeOf(ClipSet clips) => new(clips.Radius * WidthPerRadius, clips.Height);

    /// <summary>Adds a figure; the largest decides the size.</summary>
    protected GameObject Wear(string model)
    {
        var clips = ClipSet.Load(model) ?? throw new InvalidOperationException($"There is no model '{model}'");
        var figure = new GameObject(model, Object);
        figure.Add(new Animator { Clips = clips, IsRealTime = true }).Play("idle");
        figure.Add(new ModelView(model) { Yaw = Yaw, Lean = 0f, HasShadow = false });
        Size = Vector2.Max(Size, SizeOf(clips));
        return figure;
    }

    [Template("lobby_RifleMan")]
    [Template("lobby_HeavyShielder")]
    [Template("lobby_DronePilot")]
    [Template("lobby_SwordUser")]
    [Template("lobby_AssaultJumper")]
    private static void BuildTroop(GameObject troop) => troop.Add<LobbyActor>().Wear(troop.Name["lobby_".Length..].ToLowerInvariant());
}
