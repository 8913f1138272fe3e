/*
 * Gives each channel a bit of its own for HasFlag tests; all four together are written RGB |
 * ALPHA.
 */
namespace Zel;

/// <summary>A set of colour channels.</summary>
[Flags]
public enum EUSE_COLOR
{
    NONE = 0,
    RED = 2,
    GREEN = 4,
    BLUE = 8,
    ALPHA = 16,
    RG = RED | GREEN,
    RB = RED | BLUE,
    RA = RED | ALPHA,
    GB = GREEN | BLUE,
    GA = GREEN | ALPHA,
    BA = BLUE | ALPHA,
    RGB = RED | GREEN | BLUE,
    RGA = RED | GREEN | ALPHA,
    RBA = RED | BLUE | ALPHA,
    GBA = GREEN | BLUE | ALPHA,
}
