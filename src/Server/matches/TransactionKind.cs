/*
 * Tells a club's transactions apart: Transactions finds them by user and kind.
 */
namespace Zel.Server;

internal enum TransactionKind
{
    Training = 1,
    TrainingMatch = 2,
    LeagueMatch = 3,
    FriendMatch = 4,
}
