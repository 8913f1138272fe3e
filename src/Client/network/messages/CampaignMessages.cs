namespace Zel.Network;

/// <summary>Asks how often the club has used each campaign.</summary>
public class MessageGetCampaignActivities(Message.Callback? callback)
    : PlainSwaggerMessage<ResponseGetCampaignActivities>(Command.GetCampaignActivities, callback);
