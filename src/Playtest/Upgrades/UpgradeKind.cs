/*
 * Sorts upgrades; None is the default value and must stay first, since the survey's help skips it
 * by position.
 */
namespace Quarnel.Playtest;

public enum UpgradeKind { None, SquadModule, WeaponModule, Chip, Mutation, Rover, Expansion }
