using Zel.Network;

namespace Zel.Server;

/// <summary>An entry of an in-box with what only the histories tell of it.</summary>
[JsonSerializable]
internal sealed class BoxEntry : InBoxItemData
{
    [JsonNonSerialized] public int user_id, sold, given;
    [JsonNonSerialized] public int? send_user_id;
    [JsonNonSerialized] public string? received_at;
}
