namespace Zel;

/// <summary>A footballer of a computer-run club.</summary>
public class NpcFootballerData : TableFootballerData
{
    public int level;
}
