using Zel.Engine;

namespace Zel;

/// <summary>Sorts the window by its shape, for layouts that differ.</summary>
public static class VekScreenHelper
{
    public enum SCREEN_RATIO
    {
        W16_H9,
        W3_H2,
        W4_H3,
    }

    public static SCREEN_RATIO GetScreenRatio() => (1 / World.Current.Screen.Aspect) switch
    {
        <= .57f => SCREEN_RATIO.W16_H9,
        >= .74f => SCREEN_RATIO.W4_H3,
        _ => SCREEN_RATIO.W3_H2,
    };
}
