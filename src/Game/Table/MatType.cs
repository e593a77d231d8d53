/*
 * Names the materials that a DefenseWorlds row lists in MatTypes.
 */
namespace Quarnel;

public enum MatType { None, SolaMetallum, Voidptera }
