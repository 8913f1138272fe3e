/*
 * Gives each axis its own bit; masking with VEC3 shows whether any is chosen.
 */
namespace Zel;

/// <summary>A set of axes.</summary>
[Flags]
public enum EUSE_POSITION
{
    NONE = 0,
    POS_X = 2,
    POS_Y = 4,
    POS_Z = 8,
    POS_XY = POS_X | POS_Y,
    POS_XZ = POS_X | POS_Z,
    POS_YZ = POS_Y | POS_Z,
    VEC3 = POS_X | POS_Y | POS_Z,
}
