namespace Zel;

/// <summary>The help pages that open by themselves once; each has its bit in <see cref="UserData.help"/>.</summary>
public enum HelpFlag
{
    Top = 0,
    Team = 1,
    TeamTraining = 2,
    SelfTraining = 3,
    League = 4,
    Stats = 5,
    Friends = 6,
    Inventory = 7,
    Shop = 8,
    Config = 9,
    Barcode = 10,
    Gachapon = 11,
    Inbox = 12,
    PrepareGame_RepresentationGame = 13,
    Kind = 14,
}
