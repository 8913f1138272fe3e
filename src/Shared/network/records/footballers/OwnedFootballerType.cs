namespace Zel;

public enum OwnedFootballerType
{
    /// <summary>A footballer of the catalogue.</summary>
    Pc = 1,

    /// <summary>A footballer made from a barcode.</summary>
    Barcode = 2,

    /// <summary>A footballer of the catalogue that is kept in the footballer centre.</summary>
    Center = 3,
}
