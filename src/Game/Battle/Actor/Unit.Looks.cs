using Quarnel.Engine.Animation;
using Quarnel.Engine.Space;
using Quarnel.Engine.World;

namespace InGame.Actor;

public partial class Unit
{
    /// <summary>Enemies are dark and come in crowds: closer together they would be one dark mass.</summary>
    private const float EnemySpread = 1.35f;

    /// <summary>Gives it a body, feet and a model. That is all that a template of a plain unit needs.</summary>
    public void BuildBody(string model, ModelLight light)
    {
        view = Object.Add<ActorView>().Wear(model, light);
        var clips = ClipSet.Load(model)!;
        Object.Tag = "Actor";
        Object.Add<Body>();
        _navMeshAgent = Object.Add(new NavAgent { Radius = clips.Radius, Spread = light == ModelLight.Enemy ? EnemySpread : 1f });
        _collider = Object.Add(new CapsuleCollider
        {
            Radius = clips.Radius,
            Height = clips.Height,
            Center = new(0f, clips.Height / 2f, 0f),
        });
    }

    /// <summary>The ring that tells when a troop may be moved again. It stays with the object through its lives.</summary>
    private void AddTroopShadow()
    {
        if (Object.GetInChildren<ShadowTroop>(includeInactive: true) == null)
            Templates.Make(nameof(ShadowTroop), View.ViewRoot.Position, parent: View.ViewRoot.Object);
    }
}
