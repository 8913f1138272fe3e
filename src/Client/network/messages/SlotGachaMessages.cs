/*
 * Sends a gacha group id to the server as its sole argument, and uses its own result enum to tell
 * too few medals and a missing slot apart from network and server failures.
 */
namespace Zel.Network;

/// <summary>Spins the slots of a gacha for medals.</summary>
public class MessagePlaySlotGacha(Message.Callback? callback, int gacha_group_id)
    : SwaggerBasedMessage<MessagePlaySlotGacha.Result, ResponsePlaySlotGacha>(Command.PlaySlotGacha, callback)
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.SLOT_MEDAL_NOT_ENOUGH)] ErrorSlotMedalNotEnough = 4,
        [Refusal(StatusCode.GACHA_SLOT_NOT_FOUND)] ErrorGachaSlotNotFound = 5,
    }

    protected override JsonObject Arguments => new() { [Key.gacha_group_id] = gacha_group_id };
}
