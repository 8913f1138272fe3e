namespace Zel.Server;

internal enum TransactionState
{
    Begun = 0,
    Started = 1,
    Booked = 2,
}
