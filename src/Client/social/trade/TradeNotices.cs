using Zel.Network;

namespace Zel.Social;

/// <summary>Tells what has happened to the player's trades, notice by notice. Each is marked as seen before it is shown.</summary>
internal static class TradeNotices
{
    public static void Show(RequestGuard guard, TradeState state)
    {
        if (state.NotifyList is not [var notice, ..]) return;
        var (from, to) = (Payload.ToInt(notice.from_user_id), Payload.ToInt(notice.to_user_id));
        guard.Fetch(
            done => new MessageGetUser(done, from == GameStateManager.UserData.Value!.id ? to : from, null),
            other => Mark(other.UserData!.club_name));

        void Mark(string club) => guard.Fetch(
            done => new MessageTradeNotify(done, Payload.ToInt(notice.id)),
            _ => Tell(club),
            failed: reply =>
            {
                // The server may have marked it all the same, and would never tell it again.
                if (reply.ErrorType == ErrorType.Connect) Tell(club);
            });

        void Tell(string club)
        {
            state.NotifyList.Remove(notice);
            if (state.NotifyList.Count == 0) GameStateManager.SetTradeIcon(state.Trade != null);
            var text = Enum.IsDefined(notice.type) ? TextDataManager.Format(notice.type.GetLabel(), club) : "";
            DialogManager.Instance.CallDefaulSuccesseDialog(text, (_, _) => Show(guard, state));
        }
    }
}
