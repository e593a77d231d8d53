/*
 * Switches on a named part inside a piece and returns that same piece, so that calls can be
 * chained; all the shorthands go through Showing.
 */
namespace Quarnel.Gallery;

/// <summary>Puts elements into states that otherwise a view decides.</summary>
internal static class SampleStates
{
    public static Piece Chosen(this Piece piece) => piece.Showing("On");

    public static Piece News(this Piece piece) => piece.Showing("RedDot");

    public static Piece Locked(this Piece piece) => piece.Showing("Lock");

    public static Piece Showing(this Piece piece, string part)
    {
        // The piece must contain the part.
        piece.Object.Find(part)!.SetActive(true);
        return piece;
    }
}
