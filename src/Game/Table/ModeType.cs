/*
 * Tells kinds of region apart; DefenseWorlds marks its own as Defense.
 */
namespace Quarnel;

public enum ModeType { Defense, Rift }
