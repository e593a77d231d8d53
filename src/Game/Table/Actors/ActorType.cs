/*
 * Kind of actor, set by the merge into Actors according to the source table.
 */
namespace Quarnel;

public enum ActorType { None = -1, Unit, Object, RCR, MiningMachine, End }
