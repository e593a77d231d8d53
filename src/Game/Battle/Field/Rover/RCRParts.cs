/*
 * Shows a rover weapon's model and offers its named points as transforms. Wear has to run first,
 * since it creates the Animator and fills the table that GetRoot reads.
 */
using Quarnel.Engine.Animation;

namespace InGame.RCR;

/// <summary>A weapon's model on the rover.</summary>
public class RCRParts : PoolableGameObject
{
    /// <summary>
    /// Ignores case, so "projectile" and "Projectile" find the same point. An unknown name throws
    /// in GetRoot.
    /// </summary>
    private readonly Dictionary<string, Transform> _roots = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Its clips know their lengths and timing events.</summary>
    public Animator Animator { get; private set; } = null!;

    protected GameObject ModelObject => Animator.Object;

    /// <summary>One of the model's points, such as "Projectile".</summary>
    public Transform GetRoot(string rootName) => _roots[rootName];

    public void SetAnimationSpeed(float speed) => Animator.Speed = speed;

    public RCRParts Wear(string model)
    {
        var shown = new GameObject("Model", Object);
        Animator = shown.Add(new Animator { Clips = ClipSet.Load(model) });
        Animator.Play("idle");
        var view = shown.Add(new ModelView(model));
        foreach (var name in view.Clips!.Anchors.Keys)
        {
            // The points hang on the part and not on the model object, and get their position
            // once, here.
            _roots[name] = new GameObject(name, Object).Transform;
            _roots[name].Position = view.Anchor(name);
        }
        return this;
    }

    [Template("parts_coverdrop")]
    [Template("parts_coverdrop_orbital")]
    [Template("parts_orbitallaserstrike")]
    private static void BuildParts(GameObject made) => made.Add<RCRParts>().Wear(made.Name.ToLowerInvariant());
}
