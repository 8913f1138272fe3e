/*
 * Answers two requests about what a club holds: one lists its item stacks, the other redeems a
 * campaign code. Listing only reads, and adds friend points itself because Items.All leaves
 * balances out. Redeeming goes through its refusals first, then notes the code in used_codes, and
 * then puts the reward into the in-box.
 */
using Zel.Network;

namespace Zel.Server;

internal static class ItemRequests
{
    [Answers(Command.GetUserItemStacks, Reads = true)]
    public static void GetStacks(Call call)
    {
        var stacks = Items.All(call, call.UserId);
        var points = call.Sql.Find<int>($"select greeting_point from clubs where id = {call.UserId}");
        if (points > 0) stacks.Add(new(FriendPoints.Item, points));
        call.Answer(Key.items, stacks);
    }

    /// <summary>Redeems a campaign's code: what it brings waits in the in-box.</summary>
    [Answers(Command.Serial)]
    public static void Redeem(Call call)
    {
        var campaign = CampaignDataManager.AllData.FirstOrDefault(row => row.id == call.Body.Get<string>(Key.campaign_id))
            ?? throw new Refusal(StatusCode.CAMPAIGN_ID_IS_NOT_FOUND);
        if (!CampaignDataManager.checkPeriod(call.Now, campaign)) throw new Refusal(StatusCode.CAMPAIGN_EXPIRED);
        // Trimmed and in upper case before it is compared and stored, so that " ab12 " and "AB12"
        // count as the same code.
        var code = call.Body.Get<string>(Key.serial_id).Trim().ToUpperInvariant();
        if (!campaign.Codes.Contains(code))
        {
            throw new Refusal(CampaignDataManager.AllData.Any(other => other.Codes.Contains(code))
                ? StatusCode.CAMPAIGN_ID_AND_SERIAL_NOT_MATCH
                : StatusCode.CAMPAING_SERIAL_IS_NOT_FOUND);
        }

        // A campaign that comes round again takes its code again.
        var period = campaign.start_at;
        var used = call.Sql.All<string>(
            $"select code from used_codes where user_id = {call.UserId} and campaign = {campaign.id} and period = {period}");
        // With AB12 used in this period, AB12 is refused here; CD34 is refused by the next check,
        // unless is_multiple_serial is other than 0.
        if (used.Contains(code)) throw new Refusal(StatusCode.CAMPAIGN_SERIAL_ALREADY_USED);
        if (used.Count > 0 && campaign.is_multiple_serial == 0) throw new Refusal(StatusCode.CAMPAIGN_USER_ALREADY_USED);
        call.Sql.Run($"insert into used_codes (user_id, campaign, period, code) values ({call.UserId}, {campaign.id}, {period}, {code})");

        // An item_id of 0 means that the campaign brings a footballer.
        var (type, id) = campaign.item_id != 0 ? (ItemType.ITEM, campaign.item_id) : (ItemType.PC_FOOTBALLER, campaign.footballer_id);
        InBox.Put(call, call.UserId, InBoxReason.REWARD, type, id, campaign.cnt);
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
    }
}
