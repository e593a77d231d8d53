namespace Quarnel;

/// <summary>How a modifier is applied to a value; <c>StatCalculator</c> holds the formulas.</summary>
public enum CalcType { ADD, PER, PER_ADD, MUL, PER_MINUS }
