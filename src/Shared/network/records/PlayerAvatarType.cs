/*
 * Tells whose kit it is; UniformItemSet.SetupUniform uses the value as array index.
 */
namespace Zel;

public enum PlayerAvatarType
{
    FieldPlayer = 0,
    GoalKeeper = 1,
    Kind = 2,
}
