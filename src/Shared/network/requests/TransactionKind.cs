namespace Zel.Network;

/// <summary>What a club can have under way.</summary>
public enum TransactionKind
{
    Training = 1,
    TrainingMatch = 2,
    LeagueMatch = 3,
    FriendMatch = 4,
    SelfTraining = 5,
    CupMatch = 6,
    NightCupMatch = 7,
    LegendMatch = 8,
    LiveMatch = 9,
}
