/*
 * Sorts goods and slots of the shop; Power is 7 and stands after End, 6, so a loop that stops at
 * End misses it.
 */
namespace Quarnel;

public enum ShopType { None = -1, Package, SupplyBox, Daily, Premium, Currency, Essence, End, Power }
