using Quarnel.Engine.Animation;
using Quarnel.Engine.Space;

namespace InGame.Actor;

public partial class Unit
{
    /// <summary>Enemies are dark and come in crowds: closer together they would be one dark mass.</summary>
    private const float EnemySpread = 1.35f;

    /// <summary>Gives it a body, feet and a model. That is all that a template of a plain unit needs.</summary>
    /// <param name="name">of a model, or of somebody who wears another's: see <see cref="Kin"/></param>
    public void BuildBody(string name, ModelLight light)
    {
        view = Object.Add<ActorView>().Wear(name, light);
        var kin = Kin.Of(name);
        var clips = ClipSet.Load(kin.Model)!;
        var (radius, height) = (clips.Radius * kin.Size, clips.Height * kin.Size);
        Object.Tag = "Actor";
        Object.Add<Body>();
        _navMeshAgent = Object.Add(new NavAgent { Radius = radius, Spread = light == ModelLight.Enemy ? EnemySpread : 1f });
        _collider = Object.Add(new CapsuleCollider
        {
            Radius = radius,
            Height = height,
            Center = new(0f, height / 2f, 0f),
        });
    }

    /// <summary>The ring that tells when a troop may be moved again. It stays with the object through its lives.</summary>
    private void AddTroopShadow()
    {
        if (Object.GetInChildren<ShadowTroop>(includeInactive: true) == null)
            Templates.Make(nameof(ShadowTroop), View.ViewRoot.Position, parent: View.ViewRoot.Object);
    }
}
