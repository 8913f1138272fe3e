namespace Zel;

public static partial class GameResult
{
    public enum Result
    {
        NULL,
        WIN,
        Draw,
        Loss,
    }
}
