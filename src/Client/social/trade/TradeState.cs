using Zel.Network;
using static Zel.Social.TradeScene;

namespace Zel.Social;

/// <summary>What the server has told about the player's trading at one moment.</summary>
internal sealed class TradeState
{
    public List<NotifyData> NotifyList { get; set; } = [];

    /// <summary>The live trade; null without one.</summary>
    public TradesData? Trade { get; set; }

    public TradeData Mine { get; set; } = TradeData.Nothing;
    public TradeData Theirs { get; set; } = TradeData.Nothing;

    /// <summary>All friends, or the partner alone while there is a trade.</summary>
    public List<TradeFriendData> friendDataList { get; set; } = [];

    public bool IsProposer => Trade?.from_user_id == GameStateManager.UserData.Value!.id;

    public int target_user_id => IsProposer ? Trade!.to_user_id : Trade!.from_user_id;

    public CONFIRM_TYPE Situation => Trade?.advance switch
    {
        1 => IsProposer ? CONFIRM_TYPE.REQUEST_CHECK : CONFIRM_TYPE.REPLY,
        2 => IsProposer ? CONFIRM_TYPE.DECI : CONFIRM_TYPE.REPLY_CHECK,
        _ => CONFIRM_TYPE.NON,
    };
}
