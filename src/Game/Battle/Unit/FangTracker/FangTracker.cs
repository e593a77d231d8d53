namespace Quarnel;

/// <summary>Marks enemies and hunts them with a dog.</summary>
public class FangTracker : Unit;
