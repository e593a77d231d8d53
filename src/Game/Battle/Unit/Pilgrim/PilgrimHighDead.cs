using Quarnel.Engine.World;

namespace InGame.Actor;

/// <summary>Quick and hard-hitting, but he rots from his first moment: who keeps out of his way outlasts him.</summary>
public sealed class PilgrimHighDead : Unit
{
    private Undeath _undeath = null!;

    public override bool CanKnockBack => false;

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        _undeath = new Undeath(this);
        await base.OnAfterInitialize(spawnInfo);
        await _undeath.Rise();
    }

    protected override void OnUpdate() => _undeath.Rot();

    [Template("PilgrimHighDead")]
    private static void Build(GameObject body) => body.Add(new PilgrimHighDead()).BuildBody("pilgrimhighdead", ModelLight.Enemy);
}
