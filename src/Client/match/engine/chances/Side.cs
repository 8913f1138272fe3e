namespace Zel;

public sealed partial class FinishPattern
{
    public enum Side
    {
        Left,
        Right,
        Center,
    }
}
