namespace Quarnel;

/// <summary>A level that trees hand each other.</summary>
public class Level(int level = 0)
{
    public int InGameLevel { get; set; } = level;
}
