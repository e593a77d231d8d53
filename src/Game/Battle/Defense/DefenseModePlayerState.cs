/*
 * An empty type, with no state or behaviour of its own.
 */
namespace InGame;

public class DefenseModePlayerState;
