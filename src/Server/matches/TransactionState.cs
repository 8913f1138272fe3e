namespace Zel.Server;

internal enum TransactionState
{
    Begun = 0,
    Started = 1,
    Booked = 2,

    /// <summary>Its session ended before it was booked. Only what it cost is still of interest.</summary>
    Left = 3,
}
