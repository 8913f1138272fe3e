/*
 * Stamps the player's newest card once a day and answers with it, along with the card it replaces,
 * if any. Stamp counts the days since the last stamp, closes a card that is full or has a gap,
 * begins another, and lets Keep store it and pay the award of the day reached.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The cards that fill with a stamp a day, as long as the player misses none.</summary>
internal static class StampCards
{
    private const int Missed = 0, Stamped = 1, Full = 2;

    [Answers(Command.GetContinuousLoginBonuses)]
    public static void Stamp(Call call)
    {
        var card = call.Sql.Find<UserContinuousLoginBonusData>(
            $"select * from stamp_cards where user_id = {call.UserId} order by id desc");
        // Last stamped on day 100, a card has 0 on day 100, 1 on day 101 and goes on, and 3 on day
        // 103, which ends it. A negative number means that the clock went back.
        var missing = card == null ? 1 : call.Day - Work.DayOf(ServerTime.ToDevice(card.last_login_at));
        UserContinuousLoginBonusData? old = null;
        var isNew = OnceADay.Claim(call, call.UserId, "stamp") && missing > 0;
        if (isNew)
        {
            // Close gets the old card before Begin's result replaces it. Its changes are for the
            // answer; only the current card goes to Keep.
            if (card == null || missing > 1 || IsFull(card)) (old, card) = (Close(card), Begin(call));
            card.day_num++;
            card.last_login_at = call.NowText;
            Keep(call, card);
        }
        else if (card != null && missing != 0)
        {
            // The clock was turned: the card goes on from today, without a stamp.
            card.last_login_at = call.NowText;
            call.Sql.Save("stamp_cards", card);
        }
        call.Answer(Key.user_continuous_login_bonus, card);
        call.Answer(Key.previous_user_continuous_login_bonus, old);
        call.Answer(Key.is_new_stamp, isNew);
        if (isNew) call.Answer(Key.user, Clubs.Get(call, call.UserId));
    }

    /// <summary>
    /// The last day with an award is the card's length. A level without awards gives 0, so its card
    /// counts as full at once.
    /// </summary>
    private static bool IsFull(UserContinuousLoginBonusData card) =>
        card.day_num >= ContinuousLoginBonusAwardDataManager.GetDataByLevelID(card.level_id).Keys.DefaultIfEmpty().Max();

    /// <summary>How the old card is shown before the new one: full, or with the day that the player missed.</summary>
    private static UserContinuousLoginBonusData? Close(UserContinuousLoginBonusData? card)
    {
        // A card broken after day 3 is shown as Missed at day 4.
        if (card == null) return null;
        if (IsFull(card)) card.status = Full;
        else (card.status, card.day_num) = (Missed, card.day_num + 1);
        return card;
    }

    /// <summary>
    /// The card starts at day 0, and Stamp raises it to 1. Its level is fixed here by the club's
    /// level at the time.
    /// </summary>
    private static UserContinuousLoginBonusData Begin(Call call)
    {
        var schedule = ContinuousLoginBonusScheduleDataManager.AllData.FirstOrDefault(row => row.isOpening(call.Now))
            ?? throw new Refusal(StatusCode.CLB_SCHEDULE_NOT_FOUND);
        var level = Clubs.Get(call, call.UserId).level;
        var kind = ContinuousLoginBonusLevelDataManager.AllData
            .FirstOrDefault(row => row.schedule_id == schedule.id && row.level_from <= level && level <= row.level_to)
            ?? throw new Refusal(StatusCode.CLB_LEVEL_NOT_FOUND);
        return new() { user_id = call.UserId, schedule_id = schedule.id, level_id = kind.id, status = Stamped };
    }

    private static void Keep(Call call, UserContinuousLoginBonusData card)
    {
        // An id of 0 marks a card that isn't stored yet.
        if (card.id == 0) card.id = (int)call.Sql.Insert("stamp_cards", card);
        else call.Sql.Save("stamp_cards", card);
        if (ContinuousLoginBonusAwardDataManager.GetDataByLevelID(card.level_id).TryGetValue(card.day_num, out var award))
            InBox.Put(call, call.UserId, (InBoxReason)award.reason_id, award.item_id, award.item_cnt);
    }
}
