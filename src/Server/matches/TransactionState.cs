namespace Zel.Server;

internal enum TransactionState
{
    Begun = 0,
    Started = 1,
    Booked = 2,

    /// <summary>Its session ended before it was booked. Only what it cost is still of interest.</summary>
    Left = 3,

    /// <summary>A match whose competition closed before its end. It has no result, and its player knows that.</summary>
    Late = 4,
}
