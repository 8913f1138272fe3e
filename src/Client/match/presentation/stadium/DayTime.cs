namespace Zel;

public enum DayTime
{
    Day,
    Dusk,
    Night,
}
