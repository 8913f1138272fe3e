namespace Zel;

/// <summary>The hour at which a match is played.</summary>
public enum Daylight
{
    Day,
    Dusk,
    Night,
}
