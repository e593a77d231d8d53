/*
 * Numbers the troops from 0 in the order declared; a tutorial step names its speaker by one of
 * them.
 */
namespace Quarnel;

public enum TroopItem { RifleMan, HeavyShielder, DronePilot, FangTracker, SwordUser, AssaultJumper }
