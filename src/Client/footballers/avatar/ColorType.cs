namespace Zel.PlayerAvatar;

/// <summary>Names of some colour ids. Those from 13 to 29 are pairs of the colours before them.</summary>
public enum ColorType
{
    Red = 0,
    Blue = 1,
    Green = 2,
    Yellow = 3,
    White = 4,
    Black = 5,
    Purple = 6,
    Orange = 7,
    Aquamarine = 8,
    Pink = 9,
    NavyBlue = 10,
    Gray = 11,
    Gold = 12,
    EtcStart = 30,
    Kind = 40
}
