/*
 * Builds the jumper's body with two jet points and handles the flames at them. LightJets adds to
 * _flames without emptying it, so each call should be paired with CutJets.
 */
namespace InGame.Actor;

public partial class AssaultJumper
{
    private readonly List<AddressableHolder> _flames = [];
    private Transform[] _jets = [];

    public void LightJets()
    {
        foreach (var jet in _jets)
            _flames.Add(GameSystem.EffectService.SpawnWithHolder("effect_jetflame", jet.Position, parent: jet.Object));
    }

    public void CutJets()
    {
        foreach (var flame in _flames)
            flame.SmoothKill();
        // Forgets the dying flames, so that the next cut doesn't kill them again.
        _flames.Clear();
    }

    [Template("AssaultJumper")]
    private static void Build(GameObject body)
    {
        var jumper = body.Add(new AssaultJumper());
        jumper.BuildBody("assaultjumper", ModelLight.Squad);
        jumper._jets = [jumper.View.AddPoint("JetL"), jumper.View.AddPoint("JetR")];
    }
}
