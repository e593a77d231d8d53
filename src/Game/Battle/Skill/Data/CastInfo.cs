namespace Quarnel;

/// <summary>An area and who stood in it.</summary>
/// <param name="HitIds">the list of the task that looked: it holds until that one looks again</param>
public readonly record struct CastInfo(Physics2D.IShape Shape, List<int> HitIds);
