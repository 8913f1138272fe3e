namespace Zel;

/// <summary>A footballer whom another club lends.</summary>
[JsonSerializable]
public class HelperFootballer
{
    /// <summary>The club that lends.</summary>
    public UserData? user;
    public OwnedFootballerData? user_footballer;
    public OwnedFootballerType footballer_type;
    public int footballer_id;

    /// <summary>Who he is when he was made from a barcode.</summary>
    public PitchwrightData? footballer;

    public void Setup() => user_footballer?.SetupHelper(footballer);
}
