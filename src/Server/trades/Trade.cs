/*
 * Adds to the trade's row the fields that are kept out of its JSON, and gives access to its two
 * sides.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>A trade with what only the server keeps of it.</summary>
[JsonSerializable]
internal sealed class Trade : TradesData
{
    [JsonNonSerialized] public int from_game_point;
    [JsonNonSerialized] public int? done_on, called_off_by;
    [JsonNonSerialized] public string created_at = "";

    /// <summary>
    /// Propose brings advance to 1 and Answer to 2, after which the proposer has the last word.
    /// </summary>
    public bool IsAnswered => advance == 2;

    public TradeSide Proposer => new(this, IsProposer: true);

    public TradeSide Partner => new(this, IsProposer: false);

    public TradeSide OtherThan(int clubId) => clubId == from_user_id ? Partner : Proposer;
}
