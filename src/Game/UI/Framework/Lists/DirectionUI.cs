/*
 * Tells a list along which axis its rows follow each other.
 */
namespace Quarnel;

public enum DirectionUI
{
    Vertical,
    Horizontal,
}
