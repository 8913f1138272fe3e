namespace Zel;

/// <summary>Knows every table and keeps them up to date.</summary>
public class GameTotalDataManager
{
    public static Region Region => Region.JP;
}
