/*
 * Sides.On adds these numbers to a left pattern, so Left must stay 0 and Right 1.
 */
namespace Zel.Match;

public sealed partial class FinishPattern
{
    public enum Side
    {
        Left,
        Right,
        Center,
    }
}
