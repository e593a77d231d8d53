using Quarnel.Engine.Animation;
using Quarnel.Engine.Space;
using Quarnel.Engine.World;

namespace InGame.Actor;

public partial class Unit
{
    /// <summary>Gives it a body, feet and a model. That is all that a template of a plain unit needs.</summary>
    protected void BuildBody(string model, ModelLight light)
    {
        view = Object.Add<ActorView>().Wear(model, light);
        var clips = ClipSet.Load(model)!;
        Object.Tag = "Actor";
        Object.Add<Body>();
        _navMeshAgent = Object.Add(new NavAgent { Radius = clips.Radius });
        _collider = Object.Add(new CapsuleCollider
        {
            Radius = clips.Radius,
            Height = clips.Height,
            Center = new(0f, clips.Height / 2f, 0f),
        });
    }
}
