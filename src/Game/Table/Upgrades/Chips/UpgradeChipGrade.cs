namespace Quarnel;

/// <summary>How good an upgrade chip is.</summary>
public enum UpgradeChipGrade { SemiCommon, Common, SemiAdvanced, Advanced, SemiSuperior, Superior, End }

/// <summary>Whether a chip adds a trick or a number.</summary>
public enum UpgradeChipFuncType { AddModule, AddExternalStat }
