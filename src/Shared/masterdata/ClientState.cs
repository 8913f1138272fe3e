namespace Zel;

/// <summary>What tables and records ask about the club that plays here. The game fills it; on the server it stays empty.</summary>
public class ClientState
{
    public static ClientState Current { get; set; } = new();

    /// <summary>Null until somebody signed in.</summary>
    public virtual UserData? User => null;

    /// <summary>Known a little earlier than the record; 0 before.</summary>
    public virtual int UserId => 0;

    /// <summary>The club's footballers by owned id, null until they were fetched.</summary>
    public virtual IReadOnlyDictionary<long, OwnedFootballerData>? OwnedFootballers => null;

    /// <summary>The club's usual line-up, null until it was fetched.</summary>
    public virtual TeamData? Team => null;

    /// <summary>Who those are that were made from barcodes, null until they were fetched.</summary>
    public virtual IReadOnlyDictionary<int, PitchwrightData>? Pitchwrights => null;

    /// <summary>The club's legend missions, null until they were fetched.</summary>
    public virtual LegendInfo? Legend => null;

    /// <summary>The device's clock, which schedules are compared with.</summary>
    public virtual DateTime Now => DateTime.Now;

    public virtual TimeZoneInfo Zone => TimeZoneInfo.Local;

    /// <summary>How far the device's clock is ahead of the server's, as they lie in different time zones.</summary>
    public virtual TimeSpan TimeDifference => TimeSpan.Zero;

    /// <summary>Whether the build downloads the development files of bundles.</summary>
    public virtual bool ForDevelopment => false;

    /// <summary>How many of an item the club holds.</summary>
    public virtual int HaveItemStack(int itemId) => 0;
}
