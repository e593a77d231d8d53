namespace Scene;

/// <summary>What a scene is entered with.</summary>
public interface ISceneData;

/// <summary>For scenes that need nothing.</summary>
public class NullSceneData : ISceneData;
