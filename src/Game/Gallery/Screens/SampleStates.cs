namespace Quarnel.Gallery;

/// <summary>Puts elements into states that otherwise a view decides.</summary>
internal static class SampleStates
{
    /// <summary>Reacts to the pointer though nothing happens.</summary>
    public static Piece Live(this Piece piece) => piece.OnClick(static () => { });

    public static Piece Chosen(this Piece piece) => piece.Showing("On");

    public static Piece News(this Piece piece) => piece.Showing("RedDot");

    public static Piece Locked(this Piece piece) => piece.Showing("Lock");

    public static Piece Showing(this Piece piece, string part)
    {
        piece.Object.Find(part)!.SetActive(true);
        return piece;
    }
}
