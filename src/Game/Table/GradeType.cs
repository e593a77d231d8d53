namespace Quarnel;

/// <summary>How good a troop, module, weapon or chip is.</summary>
public enum GradeType { None = -1, Common, Advanced, Superior, End }

/// <summary>Grades with half steps, for things that are merged.</summary>
public enum GradeType2 { None = -1, SemiCommon, Common, SemiAdvanced, Advanced, SemiSuperior, Superior, End }
