namespace Zel;

public enum OwnedFootballerType
{
    /// <summary>A footballer of the catalogue.</summary>
    Pc = 1,

    /// <summary>One made from a barcode.</summary>
    Barcode = 2,

    /// <summary>One of the catalogue who is kept in the footballer centre.</summary>
    Center = 3,
}
