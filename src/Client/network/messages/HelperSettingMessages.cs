/*
 * Loads and saves the settings for borrowing helpers, and saves which footballer the club lends,
 * in a cup and a legend variant of each. The two loading requests share a base, so a caller can
 * read either result through Setting. The saving requests do not override Read; what they expose
 * of the outcome is the status code.
 */
namespace Zel.Network;

/// <summary>Fetches whose footballers the club borrows.</summary>
public abstract class HelperSettingMessage(Command command, Message.Callback? callback) : RestMessage(command, callback)
{
    /// <summary>
    /// Gives both variants one type to the caller. It returns whatever the subclass has read, and
    /// so is null until a reply has been read.
    /// </summary>
    public abstract IHelperSetting? Setting { get; }
}

public class MessageGetUserCupHelperSetting(Message.Callback? callback) : HelperSettingMessage(Command.GetUserCupHelperSetting, callback)
{
    public CupHelperSettingData? cupHelperSettingData { get; private set; }
    public override IHelperSetting? Setting => cupHelperSettingData;

    /// <summary>
    /// Setting returns this same property, so assigning it here is all that is needed to update
    /// both views.
    /// </summary>
    protected override void Read(Payload reply) =>
        cupHelperSettingData = reply.Record<CupHelperSettingData>(Key.user_cup_helper_setting);
}

public class MessageGetUserLegendHelperSetting(Message.Callback? callback)
    : HelperSettingMessage(Command.GetUserLegendHelperSetting, callback)
{
    public LegendHelperSettingData? legendHelperSettingData { get; private set; }
    public override IHelperSetting? Setting => legendHelperSettingData;

    protected override void Read(Payload reply) =>
        legendHelperSettingData = reply.Record<LegendHelperSettingData>(Key.user_legend_helper_setting);
}

public class MessageSaveCupHelperSetting(SaveCupHelperSettingData _data, Message.Callback? callback)
    : RestMessage(Command.SaveCupHelperSetting, callback)
{
    public SaveCupHelperSettingData saveHelperSettingData { get; } = _data;
    public StatusCode status_Code => StatusCode;

    /// <summary>
    /// The whole data object is serialised each time Body is read, so its own members decide which
    /// fields are sent.
    /// </summary>
    protected override JsonObject? Body => JsonHelper.ToJson(saveHelperSettingData);
}

public class MessageSaveLegendHelperSetting(SaveLegendHelperSettingData _data, Message.Callback? callback)
    : RestMessage(Command.SaveUserLegendHelperSetting, callback)
{
    public SaveLegendHelperSettingData saveHelperSettingData { get; } = _data;
    public StatusCode status_Code => StatusCode;

    protected override JsonObject? Body => JsonHelper.ToJson(saveHelperSettingData);
}

/// <summary>Chooses whom the club lends for cups.</summary>
public class MessageUserSaveCupHelperFootballer(long _cup_helper_user_footballer_id, Message.Callback? callback)
    : RestMessage(Command.SaveUserCupHelperFootballer, callback)
{
    public StatusCode status_Code => StatusCode;

    /// <summary>
    /// Cup and legend use different keys as well as different commands, so the two requests cannot
    /// share this body.
    /// </summary>
    protected override JsonObject Body => new() { [Key.cup_helper_user_footballer_id] = _cup_helper_user_footballer_id };
}

public class MessageUserSaveLegendHelperFootballer(long _legend_helper_user_footballer_id, Message.Callback? callback)
    : RestMessage(Command.SaveUserLegendHelperFootballer, callback)
{
    public StatusCode status_Code => StatusCode;

    protected override JsonObject Body => new() { [Key.legend_helper_user_footballer_id] = _legend_helper_user_footballer_id };
}
