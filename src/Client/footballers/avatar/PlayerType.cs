namespace Zel.PlayerAvatar;

/// <summary>Selects the body and the clothes. The numbers are those of <see cref="PlayerAvatarType"/>.</summary>
public enum PlayerType
{
    FieldPlayer,
    GoalKeeper,
    Kind
}
