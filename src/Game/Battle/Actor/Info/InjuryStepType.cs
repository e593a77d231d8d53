namespace Quarnel;

/// <summary>How badly an actor is hurt.</summary>
public enum InjuryStepType { NoInjury, MinorInjury, SeriousInjury, FatalInjury }
