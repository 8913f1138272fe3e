/*
 * Handles the steps of a friendship: propose, withdraw, accept, decline and cancel. Each goes
 * through Change, which compares the present state with the one the step needs, runs the step and
 * answers with the caller's club. Relations does the writing. States are seen from the caller's
 * side: a proposal he made is INVITING, one he received is INVITED.
 */
using Zel.Network;
using static Zel.FriendData;

namespace Zel.Server;

/// <summary>Begins and ends friendships.</summary>
internal static class FriendshipRequests
{
    /// <summary>What a request is told that needs the clubs to stand otherwise.</summary>
    private static readonly Dictionary<STATE, StatusCode> Objections = new()
    {
        [STATE.NONE] = StatusCode.NOT_FRIEND,
        [STATE.STATUS_INITIAL] = StatusCode.NOT_FRIEND,
        [STATE.STATUS_INVITING] = StatusCode.ALREADY_INVITING,
        [STATE.STATUS_INVITED] = StatusCode.ALREADY_INVITED,
        [STATE.STATUS_FRIEND] = StatusCode.ALREADY_FRIEND,
    };

    [Answers(Command.ProposeFriendships)]
    public static void Propose(Call call)
    {
        var id = call.Body.Get<int>(Key.user_id);
        if (id == call.UserId || !Clubs.IsOpen(call, id)) throw new Refusal(StatusCode.INVALID_FRIEND_STATE);
        // The lambda ignores its arguments, as the ids are at hand already. Change runs it only
        // after it has found no relation between the two clubs, so the insert in Relations.Propose
        // can't double one.
        Change(call, STATE.STATUS_INITIAL, (_, _, _) =>
        {
            if (!Relations.HasRoom(call, call.UserId)) throw new Refusal(StatusCode.INVITER_REACHED_MAX_NUM_FRIEND);
            // Whoever was declined hears no more than that he may try another day.
            if (!Relations.HasRoom(call, id) || Relations.HasDeclinedToday(call, id, call.UserId)
                || !Relations.Propose(call, call.UserId, id))
                throw new Refusal(StatusCode.TARGET_REACHED_MAX_NUM_FRIEND);
            Neighbours.HearProposal(call, id, call.UserId);
        });
    }

    /// <summary>
    /// Deletes the proposal without a note of the day, so unlike after a decline the club can be
    /// asked again at once.
    /// </summary>
    [Answers(Command.WithdrawFriendshipProposals)]
    public static void Withdraw(Call call) => Change(call, STATE.STATUS_INVITING, Relations.End);

    [Answers(Command.AcceptFriendshipProposals)]
    public static void Accept(Call call) => Change(call, STATE.STATUS_INVITED, (_, _, id) =>
    {
        // Only the accepting club needs a free slot now. The proposer's was taken when he asked,
        // since HasRoom counts the clubs that one has asked but not those that ask.
        if (!Relations.HasRoom(call, call.UserId)) throw new Refusal(StatusCode.INVITER_REACHED_MAX_NUM_FRIEND);
        Relations.Accept(call, call.UserId, id);
    });

    /// <summary>
    /// Relations.Decline also notes the day, which Propose looks up to turn the same club away
    /// until the next one.
    /// </summary>
    [Answers(Command.DeclineFriendshipProposals)]
    public static void Decline(Call call) => Change(call, STATE.STATUS_INVITED, Relations.Decline);

    [Answers(Command.CancelFriendships)]
    public static void Cancel(Call call)
    {
        // Without this check an open proposal would be refused by Change as ALREADY_INVITING or
        // ALREADY_INVITED, which makes no sense to someone ending a friendship.
        if (Relations.Between(call, call.UserId, call.Body.Get<int>(Key.user_id)) is STATE.STATUS_INVITING or STATE.STATUS_INVITED)
            throw new Refusal(StatusCode.INVALID_FRIEND_STATE);
        Change(call, STATE.STATUS_FRIEND, Relations.End);
    }

    private static void Change(Call call, STATE needed, Action<Work, int, int> change)
    {
        var id = call.Body.Get<int>(Key.user_id);
        var state = Relations.Between(call, call.UserId, id);
        // Objections has an entry for each state Relations.Between can return, so the lookup finds
        // one. A new state needs an entry there too.
        if (state != needed) throw new Refusal(Objections[state]);
        change(call, call.UserId, id);
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
    }
}
