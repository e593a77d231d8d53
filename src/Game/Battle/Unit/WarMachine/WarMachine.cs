namespace InGame.Actor;

/// <summary>Sweeps the ground before it, rains missiles on those behind, and takes along whoever stands by its wreck.</summary>
public sealed class WarMachine : Unit
{
    [Template("WarMachine")]
    private static void Build(GameObject body) => body.Add(new WarMachine()).BuildBody("warmachine", ModelLight.Enemy);
}
