namespace Zel;

/// <summary>Whose look it is: field players and the goalkeeper wear different kits.</summary>
public enum PlayerAvatarType
{
    FieldPlayer = 0,
    GoalKeeper = 1,
    Kind = 2,
}
