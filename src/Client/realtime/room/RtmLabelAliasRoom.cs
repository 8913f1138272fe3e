using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>The room's own sheet. Its hero is the number of a private room, and else the countdown.</summary>
public sealed class RtmLabelAliasRoom
{
    public required SceneObject mRoomKeyObj { get; init; }
    public required Label mLabelRoomKey { get; init; }
    public required LabelButton mCopyButton { get; init; }
    public required RtmLeftTime SmallTime { get; init; }

    public required SceneObject mAutoStartObj { get; init; }
    public required RtmLeftTime LargeTime { get; init; }

    public required Label mLabelRegulation { get; init; }
    public required Label mLabelMatchCostValue { get; init; }
    public required Label mLabelBetItemCap { get; init; }
    public required Label mLabelBetItemValue { get; init; }

    /// <summary>Below the seats: the room's code, and the number of one that is not private.</summary>
    public required Label mLabelRoomHash { get; init; }

    public void Clear()
    {
        SmallTime.Hide();
        LargeTime.Hide();
        (mLabelRoomHash.Text, mCopyButton.textId) = ("", "C_LIVE_COPY");
    }

    public void Show(InfoDescription room)
    {
        (mRoomKeyObj.ActiveSelf, mAutoStartObj.ActiveSelf) = (room.isPrivate, !room.isPrivate);
        (mLabelRoomKey.Text, mLabelRegulation.Text, mLabelMatchCostValue.Text) = (room.roomKey, room.regulationName, $"- {room.matchCost}");
        mLabelBetItemCap.textId =
            room.IsQuickMatch ? "C_REALTIME_MATCH_ROOM_BET_ITEM_CAPTION_QM" : "C_REALTIME_MATCH_ROOM_BET_ITEM_CAPTION";
        mLabelBetItemValue.Text = room.DescribeQuickAward("C_REALTIME_MATCH_ROOM_BET_ITEM_VALUE_QM") ?? $"{room.betItemCount}";
    }

    public void ShowTime(TimeSpan left, ResponseGetRealtimeMatchRoomInfo room, Action timeOut)
    {
        var isPrivate = room.is_private_room != 0;
        var time = isPrivate ? SmallTime : LargeTime;
        time.TimeOut = timeOut;
        time.Startup(left, caption: isPrivate ? "C_LIVE_ROOM_CLOSES_SOON" : "");
        var number = isPrivate || room.room_type == RoomType.QuickMatch
            ? "" : $"{TextDataManager.Change("C_LIVE_ROOM_NUMBER")} {room.room_key:D7}, ";
        mLabelRoomHash.Text = number + TextDataManager.Format("C_LIVE_ROOM_CODE", room.TruncatedRoomHashValue());
    }
}
