namespace Zel;

/// <param name="IsNewbie">2 for an established club.</param>
/// <param name="Money">The club's ZEL points.</param>
public record PlayingClub(int Level, int HometownId, int IsNewbie, int Money)
{
    public bool IsEstablished => IsNewbie == 2;
}
