/*
 * Requests around gachas: which are open, when each group was last played, and the draws
 * themselves, for footballers or for items. Footballer draws share a base that holds the group,
 * the price and the refusal checks, and that turns the list of drawn footballers into records.
 * Each draw fills its result properties from the reply, so until then they hold null, 0 or an
 * empty value. The item draw stands apart from that base, because it has its own reward fields and
 * lets some refusals count as success.
 */
namespace Zel.Network;

/// <summary>Asks which gachas are open to the club and how many draws remain.</summary>
public class MessageGetAvailableGachaList(Message.Callback? callback) : RestMessage(Command.GetAvailableGachaList, callback)
{
    public StatusCode myStatusCode => StatusCode;
    public List<GachaListData> myGachaDataList { get; private set; } = [];

    protected override void Read(Payload reply) => myGachaDataList = reply.Records<GachaListData>(Key.result);
}

/// <summary>Asks when the club last played each group of gachas.</summary>
public class MessageGetGachaPlayHistories(Message.Callback? callback) : RestMessage(Command.GetGachaPlayHistories, callback)
{
    public Dictionary<int, GachaPlayHistory>? GachaHistories { get; private set; }

    /// <summary>
    /// Keyed by group so that a screen can look up one group directly. ToDictionary throws when two
    /// histories carry the same group id, so the reply must hold at most one for each.
    /// </summary>
    protected override void Read(Payload reply) =>
        GachaHistories = reply.Records<GachaPlayHistory>(Key.histories).ToDictionary(history => history.gacha_group_id);
}

/// <summary>The same for the groups of campaigns.</summary>
public class MessageGetCampaignGachaPlayHistories(Message.Callback? callback) : MessageGetGachaPlayHistories(callback)
{
    /// <summary>
    /// Only the query differs; the command, the reading of the reply and the result property are
    /// inherited, so a change to the base class reaches campaigns too.
    /// </summary>
    protected override string Query => UrlText.Piece(Key.is_campaign, 1);
}

/// <summary>Draws one footballer.</summary>
/// <param name="cost">What the screen showed as the price; the server only compares it.</param>
public class MessagePlayGacha(Message.Callback? callback, int gachaGroupId, int myTicket, int cost, string? reference)
    : GachaMessage(Command.PlayGacha, callback, gachaGroupId, cost, reference)
{
    /// <summary>1 when a ticket pays.</summary>
    public int MyTicket { get; } = myTicket;
    public int GachaPcFootballerId { get; private set; }
    public GachaStatus GachaPcFootballerStatus { get; private set; }
    public OwnedFootballerData? OwnedFootballer { get; private set; }
    public string CampaignMsgs { get; private set; } = "";
    public bool IsOutOfPeriod => StatusCode == StatusCode.GACHA_NOT_ACTIVE;

    /// <summary>The one draw brought several footballers.</summary>
    public bool IsGachaEleven => ElevenDataList is { Count: > 1 };

    protected override JsonObject Body => new()
    {
        [Key.gacha_group_id] = GachaGroupId,
        [Key.is_my_ticket] = MyTicket,
        [Key.cost] = Cost,
        [Key.reference] = myReference,
    };

    /// <summary>
    /// The footballer's id and the result are read without a fallback, whereas the draws, records,
    /// messages and count each have a substitute for when they are absent. A new optional field
    /// belongs with the latter, as the draw has already been paid for.
    /// </summary>
    protected override void Read(Payload reply)
    {
        GachaPcFootballerId = reply.Get<int>(Key.pc_footballer_id);
        GachaPcFootballerStatus = (GachaStatus)reply.Get<int>(Key.gacha_result);
        ElevenDataList = FindDraws(reply);
        TeamData = reply.RecordOrNull<TeamData>(Key.user_team);
        OwnedFootballer = reply.RecordOrNull<OwnedFootballerData>(Key.user_footballer);
        MyData = reply.RecordOrNull<UserData>(Key.user);
        CampaignMsgs = reply.Find(Key.campaign_msgs, "");
        myRemain_Count = reply.Find(Key.remain_count, 0);
    }

    /// <summary>The draw is paid: a list that is missing or unreadable must not cost the player the sight of his footballer.</summary>
    private static List<ElevenData>? FindDraws(Payload reply)
    {
        // ReadDraws builds its whole list before returning, so a bad entry throws inside this try
        // and not later when the list is used. The null returned makes IsGachaEleven false, and
        // Read goes on to the team, the footballer and the rest.
        try
        {
            return ReadDraws(reply);
        }
        catch (Exception error)
        {
            Debug.LogWarning($"the draws can't be read e={error.Message}");
            return null;
        }
    }
}

/// <summary>Draws eleven footballers at once.</summary>
public class MessagePlayGachaEleven(Message.Callback? callback, int gachaGroupId, int cost, string? reference)
    : GachaMessage(Command.PlayGachaEleven, callback, gachaGroupId, cost, reference)
{
    protected override JsonObject Body =>
        new() { [Key.gacha_group_id] = GachaGroupId, [Key.cost] = Cost, [Key.reference] = myReference };

    protected override void Read(Payload reply)
    {
        // There is no fallback here as there is for the single draw: an exception from the list
        // ends Read before the team, the user and the remaining count are set.
        ElevenDataList = ReadDraws(reply);
        TeamData = reply.RecordOrNull<TeamData>(Key.user_team);
        MyData = reply.RecordOrNull<UserData>(Key.user);
        myRemain_Count = reply.Find(Key.remain_count, 0);
    }
}

/// <summary>A draw of footballers. The server draws; it refuses when the price has changed meanwhile.</summary>
public abstract class GachaMessage(Command command, Message.Callback? callback, int gachaGroupId, int cost, string? reference)
    : RestMessage(command, callback)
{
    public int GachaGroupId { get; } = gachaGroupId;
    public int Cost { get; } = cost;

    /// <summary>The advert that pays.</summary>
    public string? myReference { get; } = reference;
    public TeamData? TeamData { get; protected set; }
    /// <summary>
    /// Filled by both kinds of draw. It is null before a reply is read, and also after a single
    /// draw whose list could not be read.
    /// </summary>
    public List<ElevenData>? ElevenDataList { get; protected set; }
    public UserData? MyData { get; protected set; }

    /// <summary>Draws that a limited gacha still has.</summary>
    public int myRemain_Count { get; protected set; }

    public bool IsInvalidPaymentMethod => StatusCode == StatusCode.INVALID_PAYMENT_METHOD;
    public bool IsNotEnoughMoney => StatusCode == StatusCode.NOT_ENOUGH_MONEY;
    public bool IsNotEnoughGamePoint => StatusCode == StatusCode.NOT_ENOUGH_GAME_POINT;
    /// <summary>
    /// Folds three codes into one answer, for callers that only need to know that the price
    /// differed. Which of the three it was can still be seen in StatusCode.
    /// </summary>
    public bool IsNgDiffPoint => StatusCode
        is StatusCode.GACHA_NG_DIFF_ZEL_POINT or StatusCode.GACHA_NG_DIFF_CLUB_MOMEY or StatusCode.GACHA_NG_DIFF_FRIEND_POINT;

    /// <summary>
    /// The cast to GachaStatus checks nothing, so a number that the enum does not define is kept as
    /// it is and a switch over the result needs a default case.
    /// </summary>
    protected static List<ElevenData> ReadDraws(Payload reply) => [.. reply.Objects(Key.user_footballers).Select(draw => new ElevenData
    {
        user_footballer = draw.RecordOrNull<OwnedFootballerData>(Key.user_footballer),
        pc_footballer_id = draw.OrZero(Key.pc_footballer_id),
        gacha_result = (GachaStatus)draw.OrZero(Key.gacha_result),
    })];
}

/// <summary>Draws items.</summary>
public class MessagePlayItemGacha(
    Message.Callback? callback, int item_gacha_id, string? reference, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.PlayItemGacha, callback, callbackErrorDialog)
{
    public int item_gacha_id { get; } = item_gacha_id;
    public string? myReference { get; } = reference;
    public StatusCode _StatusCode => StatusCode;

    /// <summary>The one reward, or 0 and several.</summary>
    public int item_gacha_reward_id { get; private set; }
    public int[] item_gacha_reward_ids { get; private set; } = [];
    public UserData? userData { get; private set; }
    public int myRemain_Count { get; private set; }

    protected override JsonObject Body => new() { [Key.item_gacha_id] = item_gacha_id, [Key.reference] = myReference };

    /// <summary>The screen tells these refusals apart by their code.</summary>
    protected override bool IsAsGoodAsSuccess(StatusCode status) => status
        is StatusCode.ITEM_GACHA_NO_DATA or StatusCode.ITEM_GACHA_NOT_ENOUGH_POINT or StatusCode.ITEM_GACHA_CAMPAIGN_NOT_OPEN;

    protected override void Read(Payload reply)
    {
        // IsAsGoodAsSuccess accepts three refusals, so a reply without a reward may come this far.
        // Returning here leaves the rewards at 0 and empty, the user null and the count 0.
        if (StatusCode != StatusCode.Success) return;
        item_gacha_reward_id = reply.Find(Key.item_gacha_reward_id, 0);
        // Exactly one of the two forms is filled. A reward id of 7 gives 7 and an empty array,
        // even if the reply also has a list; an id of 0 or none makes the list be read.
        item_gacha_reward_ids = item_gacha_reward_id != 0 ? [] : [.. reply.Ints(Key.item_gacha_reward_ids)];
        userData = reply.RecordOrNull<UserData>(Key.user);
        myRemain_Count = reply.Find(Key.remain_count, 0);
    }
}
