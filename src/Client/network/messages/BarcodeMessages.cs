/*
 * Asks the game server about a scanned barcode and has a footballer made from it. The check comes
 * in two forms, of which the second extends the first with a campaign's code and reads the same
 * answer plus its own. Creation sends either a full footballer or the bare code, and its Read
 * takes one of two paths, depending on whether the barcode had already made one. The results stay
 * unfilled until a reply with content arrives.
 */
namespace Zel.Network;

/// <summary>Asks whether a barcode has made a footballer already.</summary>
public class MessageCheckBarcodeId : RestMessage
{
    public MessageCheckBarcodeId(Callback? callback, string code, int nCheckDigit)
        : this(Command.CheckBarcodeId, callback, code, nCheckDigit)
    {
    }

    /// <summary>
    /// Lets a derived request send the same question under its own command, while query and reading
    /// are shared.
    /// </summary>
    protected MessageCheckBarcodeId(Command command, Callback? callback, string code, int nCheckDigit) : base(command, callback) =>
        (Code, CheckDigit) = (code, nCheckDigit);

    public string Code { get; }
    public int CheckDigit { get; }
    public bool IsExist { get; private set; }
    public bool IsAward { get; private set; }
    public int Award_footballer_id { get; private set; }
    public bool IsInvalidBarcode => StatusCode == StatusCode.INVALID_BARCODE;

    protected override string Query => UrlText.Piece(Key.code, Code) + UrlText.Piece(Key.is_check_digit, CheckDigit);

    /// <summary>
    /// All three keys must be there: a reply that says the footballer does not exist but leaves out
    /// the id makes the request a failure.
    /// </summary>
    protected override void Read(Payload reply)
    {
        IsExist = reply.Get<bool>(Key.exist);
        IsAward = reply.Get<bool>(Key.award);
        Award_footballer_id = reply.Get<int>(Key.footballer_id);
    }
}

/// <summary>The same question, which also redeems a campaign's code.</summary>
public class MessageCheckBarcodeIdWithCampaignSerial(Message.Callback? callback, string code, int nCheckDigit)
    : MessageCheckBarcodeId(Command.CheckBarcodeIdWithCampaignSerial, callback, code, nCheckDigit)
{
    public bool IsCampaignSerial { get; private set; }
    public List<CampaignSerialItemData>? CampaignSerialItemList { get; private set; }
    public UserData? UserData { get; private set; }

    /// <summary>
    /// Like the three tests below, it depends on the reply's status code. The barcode request has
    /// campaign codes of its own, so those that MessageSerial tests don't apply here.
    /// </summary>
    public bool IsOutsidePeriod => StatusCode is StatusCode.BARCODE_CAMPAIGN_ID_IS_NOT_FOUND or StatusCode.BARCODE_CAMPAIGN_EXPIRED;
    public bool IsDifferSerialId => StatusCode
        is StatusCode.BARCODE_CAMPAIGN_ID_AND_SERIAL_NOT_MATCH or StatusCode.BARCODE_CAMPAING_SERIAL_IS_NOT_FOUND;
    public bool IsPerformed => StatusCode
        is StatusCode.BARCODE_CAMPAIGN_ALREADY_USED or StatusCode.BARCODE_CAMPAIGN_SERIAL_ALREADY_USED;
    public bool IsUsed => StatusCode == StatusCode.BARCODE_CAMPAIGN_USER_ALREADY_USED;

    protected override void Read(Payload reply)
    {
        // The shared answer is read first, so IsExist and its companions are filled even when a
        // campaign key is missing and the request fails.
        base.Read(reply);
        IsCampaignSerial = reply.Get<bool>(Key.campaign_serial);
        CampaignSerialItemList = reply.Records<CampaignSerialItemData>(Key.campaign_serial_items);
        UserData = reply.RecordOrNull<UserData>(Key.user);
    }
}

/// <summary>Makes a footballer from a barcode.</summary>
public class MessageCreatePitchwright(
    Message.Callback? callback,
    string barcode,
    bool award,
    PitchwrightData? footballerData,
    Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.CreatePitchwright, callback, callbackErrorDialog)
{
    public string SendBarcode { get; } = barcode;
    public bool SendAward { get; } = award;
    public PitchwrightData? SendPitchwrightData { get; } = footballerData;

    public bool IsCreated { get; private set; }
    public UserData? UserData { get; private set; }
    public TeamData? TeamData { get; private set; }
    public OwnedFootballerData? OwnedFootballer { get; private set; }
    public PitchwrightData? Pitchwright { get; private set; }
    public string? RewardMsg { get; private set; }
    public int RewardId { get; private set; }

    /// <summary>The footballer whom the barcode made before.</summary>
    public long SameFootballerId { get; private set; }

    public bool IsNotEnoughGamePoint => StatusCode == StatusCode.NOT_ENOUGH_GAME_POINT;
    public bool IsNotEnoughMoney => StatusCode == StatusCode.NOT_ENOUGH_MONEY;
    public bool IsTooManyUserFootballers => StatusCode == StatusCode.TOO_MANY_USER_FOOTBALLERS;
    public bool IsHasSamePitchwright => StatusCode == StatusCode.HAS_SAME_PITCHWRIGHT;
    public bool IsNotSupportedCharacter => StatusCode == StatusCode.NOT_SUPPORTED_CHARACTER;

    protected override JsonObject Body
    {
        get
        {
            // A given footballer becomes the body itself, and SendBarcode is then not added to it;
            // only without one is the bare code sent.
            var body = JsonHelper.ToJson(SendPitchwrightData) ?? new JsonObject { [Key.code] = SendBarcode };
            // Add raises for a key that is there already, so the footballer's JSON must not have
            // an award key of its own.
            body.Add(Key.award, SendAward);
            return body;
        }
    }

    /// <summary>
    /// This refusal brings the earlier footballer's id, so its content is read too. It does not
    /// count as good as a success, so the outcome that came in is passed on unchanged.
    /// </summary>
    protected override bool HasContent(StatusCode status) => status is StatusCode.Success or StatusCode.HAS_SAME_PITCHWRIGHT;

    protected override void Read(Payload reply)
    {
        // Needs StatusCode to be set before Read runs. The refusal is read for its one id only;
        // going on would demand keys such as created, and IsCreated stays false.
        if (IsHasSamePitchwright)
        {
            SameFootballerId = reply.Get<long>(Key.user_footballer_id);
            return;
        }
        IsCreated = reply.Get<bool>(Key.created);
        UserData = reply.RecordOrNull<UserData>(Key.user);
        TeamData = reply.RecordOrNull<TeamData>(Key.user_team);
        OwnedFootballer = reply.RecordOrNull<OwnedFootballerData>(Key.user_footballer);
        Pitchwright = reply.RecordOrNull<PitchwrightData>(Key.pitchwright);
        // The reward is optional: Find falls back to null and 0 where Get would make the request a
        // failure.
        RewardMsg = reply.Find<string?>(Key.reward_msg, null);
        RewardId = reply.Find(Key.reward_id, 0);
    }
}
