/*
 * Body sizes whose names end setting keys such as EffectSize_XL, so both must match.
 */
namespace Quarnel;

public enum Size { XS, S, M, L, XL }
