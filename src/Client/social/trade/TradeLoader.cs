/*
 * Fills one TradeState through a chain of requests and hands it to loaded at the end. Notices come
 * first, then the trades; a live trade adds the partner's team, then follow the player's own team
 * and stacks, and last the friends. Later steps read what earlier ones stored, so the order cannot
 * be changed freely. A request that fails ends the chain through failed, and loaded is not called.
 * TradeScene makes a new loader for each load, because the state is filled in place.
 */
using Zel.Network;

namespace Zel.Social;

/// <summary>
/// Fetches, one after the other, all that the trade screen shows and all that a trade can have changed: club, team and stacks.
/// </summary>
/// <param name="failed">Called when the player has been told that a part did not come.</param>
internal sealed class TradeLoader(RequestGuard guard, Action<TradeState> loaded, Action failed)
{
    private readonly TradeState state = new();
    private MessageGetTrade trades = null!;

    /// <summary>
    /// Sends 0 where TradeNotices sends the id of the notice it wants marked as seen.
    /// </summary>
    public void GetTradeInfo() => Fetch(done => new MessageTradeNotify(done, 0), notices =>
    {
        state.NotifyList = notices.NotifyDataList!;
        GameStateManager.SetTradeIcon(notices.IsTradeIcon);
        Fetch(done => new MessageGetTrade(done, 0), CallGetTradeInfo);
    });

    /// <summary>What he has learned stays behind, so the player sees him as he would arrive.</summary>
    private static OwnedFootballerData Untrained(OwnedFootballerData man, PitchwrightData[] records)
    {
        // Starts again at level 1 with only the skills of his record. SetupOtherTeam has to come
        // before commonData is read, which is taken to be present from then on.
        var newcomer = new OwnedFootballerData(man.id, man.user_id, man.footballer_type, man.footballer_id) { level = 1 };
        newcomer.SetupOtherTeam(records);
        var person = newcomer.commonData!;
        (newcomer.skill_id1, newcomer.skill_id2, newcomer.skill_id3) = (person.skill_id1, person.skill_id2, person.skill_id3);
        return newcomer;
    }

    private void CallGetTradeInfo(MessageGetTrade reply)
    {
        GameStateManager.AdoptUser(reply.MyData);
        (trades, state.Trade) = (reply, reply.GetTradesDataAlive());
        // Without a live trade there is no partner to ask for, so the chain goes straight to the
        // player's own club.
        if (state.Trade == null) GetOwnSide();
        else Fetch(done => new MessageGetUserTeam(done, state.target_user_id, null), CallGetTargetTeam);
    }

    private void CallGetTargetTeam(MessageGetUserTeam team)
    {
        // The partner has the side that the player does not have: if the player proposed, isFrom
        // is false here.
        var side = SideOf(!state.IsProposer, team.OwnedFootballers!);
        ClubBooks.FetchStrangers(guard, side.FootBallerDatas, records =>
        {
            // Only the men are replaced; the items of the side stay as they are.
            state.Theirs = side with { FootBallerDatas = side.FootBallerDatas.ConvertAll(man => Untrained(man, [.. records.Values])) };
            GetOwnSide();
        }, _ => failed());
    }

    private void GetOwnSide() => ClubBooks.FetchTeam(guard, () => Fetch(done => new MessageGetUserItemStacks(done, null), stacks =>
    {
        GameStateManager.ItemStack.UpdateData(stacks.ItemStacks);
        // Cleared only now that user, team and stacks have all arrived. If one of them fails, this
        // line is not reached.
        GameStateManager.IsClubInDoubt = false;
        // Has to wait for FetchTeam, since the squad it picks from is the one just renewed.
        if (state.Trade != null) state.Mine = SideOf(state.IsProposer, GameStateManager.OwnedFootballerData.Value!);
        GetFriendList();
    }), _ => failed());

    private void GetFriendList()
    {
        if (state.Situation == TradeScene.CONFIRM_TYPE.NON)
            Fetch(done => new MessageGetTradeStatusOfFriend(done), all => End(all.Friends!));
        else
        {
            // The partner is asked for as a plain user without a trade status, so NOW_TRADE is
            // filled in by hand to make the single row.
            var trading = new TradeFriendData.TradeStatus { alive = (int)TradeFriendData.STATE.NOW_TRADE };
            Fetch(done => new MessageGetUser(done, state.target_user_id, null), partner => End([new(partner.UserData!, trading, "")]));
        }
    }

    private void End(List<TradeFriendData> friends)
    {
        state.friendDataList = friends;
        loaded(state);
    }

    /// <summary>Men who are no longer found are left out.</summary>
    private TradeData SideOf(bool isFrom, Dictionary<long, OwnedFootballerData> squad) => new(
        [.. state.Trade!.GetFootballers(isFrom).Where(squad.ContainsKey).Select(id => squad[id])],
        trades.GetTradeItemDataList(state.Trade.id, isFrom));

    private void Fetch<T>(Func<Message.Callback, T> make, Action<T> done) where T : Message =>
        guard.Fetch(make, done, failed: _ => failed());
}
