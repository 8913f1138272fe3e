using Zel.Network;

namespace Zel.Server;

/// <summary>
/// A club may enter another one's code once in its life. Both are rewarded, the inviter when his guest is no newcomer any more: else he
/// could found clubs for the rewards alone.
/// </summary>
internal static class Invitations
{
    [Answers(Command.Invite)]
    public static void Invite(Call call)
    {
        var (club, inviter) = (Clubs.Get(call, call.UserId), FindClub(call, call.Body.Get<string>(Key.invitation_id)));
        if (inviter == 0 || inviter == club.id) throw new Refusal(StatusCode.INVITATION_ID_NOT_FOUND);
        if (club.was_invited != 0) throw new Refusal(StatusCode.INVITATION_BONUS_ALREADY_RECEIVED);
        if (InviterOf(call, inviter) == club.id) throw new Refusal(StatusCode.ALREADY_INVITING);
        Enter(call, club.id, inviter);
        call.Answer(Key.user, Clubs.Get(call, club.id));
    }

    /// <summary>The player has posted his code somewhere.</summary>
    [Answers(Command.SpreadResult)]
    public static void Spread(Call call)
    {
        call.Answer(Key.release_time, call.ToText(call.ToTime(Work.StartOf(call.Day + 1))));
        if (!OnceADay.Claim(call, call.UserId, "spread"))
        {
            call.Code = StatusCode.ALREADY_SPREAD;
            return;
        }
        var isPaid = GameConstantDataManager.GetConstantData("VK_ENABLE_INCENTIVIZED_SHARING_ANDROID")?.intValue == 1;
        var points = isPaid ? Work.Constant("SPREAD_BONUS_ITEM_AMOUNT") : 0;
        JsonObject[] bonus = points > 0 ? [new() { [Key.item_id] = FriendPoints.Item, [Key.amount] = points }] : [];
        if (points > 0) InBox.Put(call, call.UserId, InBoxReason.REWARD, FriendPoints.Item, points);
        call.Answer(Key.bonus, bonus.Length);
        call.Answer(Key.bonus_items, bonus);
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
    }

    /// <summary>The code of a computer-run club, so that a player who knows nobody has one to enter.</summary>
    [Fills("guest-code")]
    public static string PrintCode(PageWork work, string argument) =>
        work.Sql.Find<Club>($"select * from clubs where is_computer = 1 order by id limit 1") is { } club
            ? $"{Html.Text(club.club_name)} welcomes every new club. Its invitation code is <b>{club.invitation_id}</b>."
            : "";

    public static void Enter(Work work, int userId, int inviterId)
    {
        work.Sql.Run($"insert into invitations (user_id, inviter_id, is_counted) values ({userId}, {inviterId}, 0)");
        work.Sql.Run($"update clubs set was_invited = 1 where id = {userId}");
        Award(work, userId, InviteAwardDataManager.MakeList(InviteAwardDataManager.ForGuest));
        Activity.Write(work, inviterId, userId, Activity.Invited);
        RewardInviter(work, userId);
    }

    /// <summary>As soon as the guest has come far enough, and once.</summary>
    public static void RewardInviter(Work work, int userId)
    {
        var inviterId = work.Sql.Find<int>($"select inviter_id from invitations where user_id = {userId} and not is_counted");
        if (inviterId == 0 || !Clubs.Get(work, userId).IsEstablished) return;
        work.Sql.Run($"update invitations set is_counted = 1 where user_id = {userId}");
        work.Sql.Run($"update clubs set invitation_point = invitation_point + 1 where id = {inviterId}");
        var count = Count(work, inviterId);
        var awards = InviteAwardDataManager.MakeList(InviteAwardDataManager.ForInviter);
        Award(work, inviterId, awards.Where(award => award.condition_cnt == count));
    }

    /// <summary>The open club that has a code, however it was typed; 0 when there is none.</summary>
    public static int FindClub(Work work, string code) =>
        work.Sql.Find<int>($"select id from open_clubs where invitation_id = {code.Trim().ToUpperInvariant()}");

    /// <summary>The guests for whom a club was rewarded.</summary>
    public static int Count(Work work, int inviterId) =>
        work.Sql.Find<int>($"select count(*) from invitations where inviter_id = {inviterId} and is_counted");

    public static int InviterOf(Work work, int userId) =>
        work.Sql.Find<int>($"select inviter_id from invitations where user_id = {userId}");

    private static void Award(Work work, int userId, IEnumerable<InviteAwardData> awards)
    {
        foreach (var award in awards)
        {
            var (type, id) = award.item_id != 0 ? (ItemType.ITEM, award.item_id) : (ItemType.PC_FOOTBALLER, award.footballer_id);
            InBox.Put(work, userId, InBoxReason.INVITATION, type, id, award.cnt);
        }
    }
}
