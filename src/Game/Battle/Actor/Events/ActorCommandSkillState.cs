/*
 * Names the phase of an ordered skill that ActorEventCommandSkill reports.
 */
namespace Quarnel;

public enum ActorCommandSkillState { Start, Cancel, End }
