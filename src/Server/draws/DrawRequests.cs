/*
 * Lists the draws and machines open to a club, tells when draws were last played, and plays the
 * draws of footballers. Both play commands go through Play, which picks the draw from OpenTo,
 * checks limit and cost through Plays, takes the payment, lets Lottery choose the men, logs them
 * in DrawHistories and hands each to Signing. The order counts: nobody is drawn before the price
 * is paid, and the remaining plays are counted after the new one is noted.
 */
using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>The draws of footballers.</summary>
internal static class DrawRequests
{
    /// <summary>The answers to a cost that is not the price, and to a club that can't pay it.</summary>
    private static readonly Dictionary<GachaPayment, (StatusCode WrongCost, StatusCode Short)> Refusals = new()
    {
        [GachaPayment.ZelPoints] = (StatusCode.GACHA_NG_DIFF_ZEL_POINT, StatusCode.NOT_ENOUGH_MONEY),
        [GachaPayment.ClubMoney] = (StatusCode.GACHA_NG_DIFF_CLUB_MOMEY, StatusCode.NOT_ENOUGH_GAME_POINT),
        [GachaPayment.FriendPoints] = (StatusCode.GACHA_NG_DIFF_FRIEND_POINT, StatusCode.NOT_ENOUGH_FRIEND_POINT),
        [GachaPayment.Ticket] = (StatusCode.GACHA_NG_DIFF_ZEL_POINT, StatusCode.ITEM_COUNT_NOT_ENOUGH),
    };

    /// <summary>Every draw and machine that is open to the club; the client hides all others.</summary>
    [Answers(Command.GetAvailableGachaList, Reads = true)]
    public static void GetList(Call call)
    {
        var draws = OpenTo(call, Clubs.Get(call, call.UserId))
            .Select(draw => Entry(draw.id, AdsLogData.ADS_CATEGORY_PLAYER_GACHA, new Plays(call, call.UserId, draw).Left));
        var machines = ItemGachaDataManager.GetItemGachaDataList(call.Now)
            .Select(machine => Entry(machine.id, AdsLogData.ADS_CATEGORY_ITEM_GACHA, MachineRequests.PlaysLeft(call, machine)));
        call.Answer(Key.result, draws.Concat(machines));

        static GachaListData Entry(int id, int type, int left) =>
            new() { id = id.ToString(CultureInfo.InvariantCulture), type = type, remain_count = left };
    }

    /// <summary>
    /// Goes through all draws, not just the open ones, and leaves out those without a play in the
    /// period that Plays counts.
    /// </summary>
    [Answers(Command.GetGachaPlayHistories, Reads = true)]
    public static void GetLastPlays(Call call) => call.Answer(
        Key.histories,
        from draw in GachaGroupDataManager.AllData
        let plays = new Plays(call, call.UserId, draw)
        let last = call.Query(Key.is_campaign) == 0 ? plays.Last : plays.LastOfCampaign
        where last != null
        select new GachaPlayHistory { gacha_group_id = draw.id, played_at = last });

    [Answers(Command.PlayGacha)]
    public static void PlayOne(Call call)
    {
        var signed = Play(call, isEleven: false);
        call.AnswerAll(signed[0]);
        // The category picks the command, but gacha_eleven_id decides how many men Lottery draws,
        // so a draw outside the ELEVEN category can bring eleven too.
        if (signed.Length > 1) call.Answer(Key.user_footballers, signed);
    }

    [Answers(Command.PlayGachaEleven)]
    public static void PlayEleven(Call call) => call.Answer(Key.user_footballers, Play(call, isEleven: true));

    private static ElevenData[] Play(Call call, bool isEleven)
    {
        var (club, id, cost) = (Clubs.Get(call, call.UserId), call.Body.Get<int>(Key.gacha_group_id), call.Body.Get<int>(Key.cost));
        // The comparisons chain from the left: whether the category is ELEVEN must equal isEleven.
        // A draw sent with the wrong command is refused like a closed one.
        var draw = OpenTo(call, club).FirstOrDefault(open => open.id == id && open.Category == GachaCategory.ELEVEN == isEleven)
            ?? throw new Refusal(StatusCode.GACHA_NOT_ACTIVE);
        var (price, plays) = (new GachaPrice(draw, call.Now), new Plays(call, club.id, draw));
        if (plays.IsUsedUp || !Refusals.TryGetValue(price.Payment, out var refusal)) throw new Refusal(StatusCode.GACHA_NOT_ACTIVE);
        // Book notes the play as soon as the cost matches a price the club may have now, so
        // plays.Left below already counts it.
        if (!plays.Book(cost)) throw new Refusal(refusal.WrongCost);
        var usesPersonal = draw.Category == GachaCategory.GOLD && call.Body.Find(Key.is_my_ticket, 0) != 0;
        // Personal tickets go first and the draw's own item pays the rest: at a cost of 3 with 2
        // personal tickets, 2 and 1 are taken. A single personal one is enough for all men of this
        // draw to be signed as personal.
        var personal = usesPersonal ? Math.Min(cost, Items.Count(call, club, GachaPrice.PersonalTicket)) : 0;
        if (!Items.Take(call, club, GachaPrice.PersonalTicket, personal) || !Items.Take(call, club, price.Item, cost - personal))
            throw new Refusal(refusal.Short);

        var men = new Lottery(draw, call.Now, call.Dice).Draw();
        var ticket = personal > 0 ? GachaPrice.PersonalTicket : price.Item;
        DrawHistories.Note(call, club, price, price.Payment == GachaPayment.Ticket ? ticket : cost, men);
        var signed = Array.ConvertAll(men, man => Signing.Sign(call, club, man, isPersonal: personal > 0));
        // user_footballer is null when the man went to the in-box or was exchanged for money; then
        // there is nobody to introduce.
        if (draw.id == GachaGroupData.TUTO_GACHA_GROUP_ID && signed[0].user_footballer is { } first) Teams.Introduce(call, first);
        if (draw.Category == GachaCategory.FRIEND) Missions.Clear(call, club, Tutorial2State.MISSION.M1_PLAY_FRIEND_GACHA);

        call.Answer(Key.user_team, Teams.Find(call, club.id));
        call.Answer(Key.user, club);
        call.Answer(Key.remain_count, plays.Left);
        return signed;
    }

    private static IEnumerable<GachaGroupData> OpenTo(Work work, Club club)
    {
        var open = GachaGroupDataManager.MakeList().Where(draw => draw.Category != GachaCategory.NEWBIE || !club.IsEstablished);
        var isFounded =
            club.IsCompletedTutorial() || work.Sql.Find<bool>($"select founded_at is not null from accounts where user_id = {club.id}");
        var first = GachaGroupDataManager.Get(GachaGroupData.TUTO_GACHA_GROUP_ID);
        // The tutorial draw is put in front only until the club is founded or has played it; Plays
        // gives it a limit of 1.
        return isFounded || new Plays(work, club.id, first).IsUsedUp ? open : open.Prepend(first);
    }
}
