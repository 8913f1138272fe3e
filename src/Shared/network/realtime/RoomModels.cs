namespace Zel.Network;

/// <summary>A room in the list of rooms.</summary>
[JsonSerializable]
public class BrowsableRoom
{
    /// <summary>The number that players type to enter.</summary>
    public int room_key;
    public string tournament_name = "";
    public int regulation_type;

    /// <summary>Clubs entered, and places.</summary>
    public int entry, capacity;

    /// <summary>Items that each club stakes.</summary>
    public int bet_count;

    /// <summary>When the room ends, by the server's clock.</summary>
    public string room_lifetime = "";
}

/// <summary>The eight seats of a room, null for an empty one.</summary>
[JsonSerializable]
public class RoomEntries
{
    public RoomEntry? position_1, position_2, position_3, position_4, position_5, position_6, position_7, position_8;

    public static RoomEntries Of(IEnumerable<RoomEntry> entries)
    {
        var all = new RoomEntries();
        foreach (var (field, entry) in FieldSet.Of(typeof(RoomEntries)).Zip(entries)) field.SetValue(all, entry);
        return all;
    }

    public RoomEntry?[] ToArray() => [position_1, position_2, position_3, position_4, position_5, position_6, position_7, position_8];
}

[JsonSerializable]
public class RoomEntry
{
    public UserData user = new();
    public RegulationState regulation_state;
}

/// <summary>The rules that the creator of a room chose; null for a rule that does not apply.</summary>
[JsonSerializable]
public class RegulationInfo
{
    public int bet_item_cnt;
    public int? min_level, max_level, max_rarities, deck_cost, barcode_enable, legend_enable, barcode_only, limit_time;
}
