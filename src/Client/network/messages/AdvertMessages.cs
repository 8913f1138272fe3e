/*
 * Handles the two requests around a draw paid for by an advert: one asks whether it is available,
 * the other announces the advert under a reference. Both post the draw's type and id, and keep
 * what a successful reply brings.
 */
namespace Zel.Network;

/// <summary>Asks whether a draw may be paid for by watching an advert.</summary>
public class MessageCheckAdsAvailable(
    Message.Callback? callback, int gachaType, int gachaId, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.CheckAdsAvailable, callback, callbackErrorDialog)
{
    public AdsStatusData? myAdsData { get; private set; }

    protected override JsonObject Body => new() { [Key.gacha_type] = gachaType, [Key.gacha_id] = gachaId };

    /// <summary>
    /// The whole reply is the record; it is not nested under a key.
    /// </summary>
    protected override void Read(Payload reply) => myAdsData = reply.As<AdsStatusData>();
}

/// <summary>Announces that an advert is watched.</summary>
public class MessagePrepareRewardAds(
    int gachaId, int gachaType, string adsReference, Message.Callback? callback, Message.CallbackErrorDialog? callbackErrorDialog)
    : RestMessage(Command.PrepareRewardAds, callback, callbackErrorDialog)
{
    /// <summary>
    /// Empty until a successful reply brings the server's reference, so a refused announcement
    /// leaves it empty.
    /// </summary>
    public string? resultReference { get; private set; } = "";

    protected override JsonObject Body =>
        new() { [Key.gacha_type] = gachaType, [Key.gacha_id] = gachaId, [Key.adsReference] = adsReference };

    protected override void Read(Payload reply) => resultReference = reply.Text(Key.adsReference);
}
