/*
 * Plays the machines that draw items and tells how many plays are left. Play checks the machine,
 * narrows its prizes through Rewards, takes the payment, draws one prize by weight, notes the play
 * and sends the items off through Deliver. PlaysLeft counts the noted plays, so it serves as the
 * check before a play and as the answer after it; DrawRequests uses it for its list.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The machines that draw items. All that comes out of them waits in the in-box.</summary>
internal static class MachineRequests
{
    [Answers(Command.PlayItemGacha)]
    public static void Play(Call call)
    {
        var club = Clubs.Get(call, call.UserId);
        var machine = ItemGachaDataManager.Find(call.Body.Get<int>(Key.item_gacha_id)) ?? throw new Refusal(StatusCode.ITEM_GACHA_NO_DATA);
        // PlaysLeft is 0 for a machine without a limit as well, so limit_count has to be tested
        // first.
        if (!machine.isOpening(call.Now) || machine.type == ItemGachaData.ITEMGACHA_TYPE_SINGLE_ADS
            || (machine.limit_count > 0 && PlaysLeft(call, machine) == 0))
            throw new Refusal(StatusCode.ITEM_GACHA_CAMPAIGN_NOT_OPEN);
        // Comes before the payment, so that a club with nothing left to win is turned away without
        // paying.
        if (Rewards(call, machine) is not { Length: > 0 } rewards) throw new Refusal(StatusCode.ITEM_GACHA_CAMPAIGN_NOT_OPEN);
        if (!Items.Take(call, club, machine.payment_item_id, machine.payment_item_count))
            throw new Refusal(StatusCode.ITEM_GACHA_NOT_ENOUGH_POINT);

        var reward = rewards.Draw(row => row.weight, call.Dice) ?? throw new Refusal(StatusCode.ITEM_GACHA_NO_DATA);
        call.Sql.Run($"insert into machine_plays (user_id, item_gacha_id, played_at) values ({club.id}, {machine.id}, {call.Now})");
        // The bonus comes on top of whatever was drawn; its history row has 0 as the reward.
        if (machine.bonus_item_id != 0) Deliver(0, machine.bonus_item_id, machine.bonus_item_count);
        var package = ItemGachaRewardPackageDataManager.GetRewardItemList(reward.id);
        // A package replaces the reward's own item, which is delivered only when the package is
        // empty.
        foreach (var part in package) Deliver(reward.id, part.item_id, part.item_count);
        if (package.Length == 0) Deliver(reward.id, reward.item_id, reward.item_count);

        call.Answer(Key.item_gacha_reward_id, reward.id);
        call.Answer(Key.user, club);
        call.Answer(Key.remain_count, PlaysLeft(call, machine));

        void Deliver(int rewardId, int item, int count)
        {
            InBox.Put(call, club, InBoxReason.GACHA, ItemType.ITEM, item, count);
            call.Sql.Run(
                $"""
                insert into drawn_items (user_id, item_gacha_id, item_gacha_reward_id, item_id, item_count, created_at)
                values ({club.id}, {machine.id}, {rewardId}, {item}, {count}, {call.Now})
                """);
        }
    }

    /// <summary>Within the machine's period; 0 for one without a limit.</summary>
    public static int PlaysLeft(Call call, ItemGachaData machine) => Math.Max(0, machine.limit_count - call.Sql.Find<int>(
        $"""
        select count(*) from machine_plays
        where user_id = {call.UserId} and item_gacha_id = {machine.id} and played_at >= {machine.start_at}
        """));

    /// <summary>No kit comes twice: once the club has them all, a machine that has nothing else is closed to it.</summary>
    private static ItemGachaRewardData[] Rewards(Call call, ItemGachaData machine)
    {
        // Prizes lie in the box until received, so a kit still waiting there must count as had;
        // with the items table alone it could be drawn again.
        var had = call.Sql.All<int>(
            $"""
            select item_id from items where user_id = {call.UserId}
            union select target_id from box where user_id = {call.UserId} and target_type = {ItemType.ITEM} and received_at is null
            """).ToHashSet();
        // Only shirts are dropped; other items that the club has can come again.
        return Array.FindAll(
            ItemGachaRewardDataManager.MakeList(machine.id),
            reward => !had.Contains(reward.item_id) || !IsShirt(ItemDataManager.Get(reward.item_id)));

        static bool IsShirt(ItemData item) => item is { category_id: ItemCategoryId.AVATAR, avatar_part_type: ItemAvatarPartType.SHIRT };
    }
}
