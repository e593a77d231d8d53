namespace InGame;

/// <summary>The expansions of one player in the rift.</summary>
public class ExpansionSystem;
