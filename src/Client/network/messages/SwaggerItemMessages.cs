// The first family has requests of the same names and commands.
namespace Zel.Network.Swagger;

/// <summary>Lets a coach teach a footballer, or only asks what he would learn.</summary>
public class MessageUseItemFootballerExperienceUp(
    Message.Callback? callback, long user_footballer_id, int item_id, ItemUtilizationMethod exec)
    : SwaggerBasedMessage<MessageUseItemFootballerExperienceUp.Result, ResponseUseItemFootballerExperienceUp>(
        Command.UseItemFootballerExperienceUp, callback)
{
    /// <summary>
    /// The first four outcomes keep the same names and numbers in both enums here, while refusals
    /// are numbered from 4 in each enum's own order. The numbers therefore do not carry over: 5
    /// means too few items here, but a missing footballer in MessageExtractSkillBall, so compare
    /// members and not numbers.
    /// </summary>
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.USER_FOOTBALLER_NOT_FOUND)] ErrorUserFootballerNotFound = 4,
        [Refusal(StatusCode.ITEM_COUNT_NOT_ENOUGH)] ErrorItemCountNotEnough = 5,
        [Refusal(StatusCode.USE_ITEM_FOOTBALLER_MAX_LEVEL)] ErrorUseItemFootballerMaxLevel = 6,
        [Refusal(StatusCode.USE_ITEM_FOOTBALLER_INCORRECT_COACH)] ErrorUseItemFootballerIncorrectCoach = 7,
    }

    /// <summary>
    /// The method travels as its number, so renumbering ItemUtilizationMethod would change what the
    /// server is asked to do. It is also the one argument that separates teaching from merely
    /// asking; the two ids are sent alike in either case.
    /// </summary>
    protected override JsonObject Arguments =>
        new() { [Key.user_footballer_id] = user_footballer_id, [Key.item_id] = item_id, [Key.exec] = (int)exec };
}

/// <summary>Takes a skill off a footballer and keeps it in a ball.</summary>
public class MessageExtractSkillBall(Message.Callback? callback, long user_footballer_id, int item_id)
    : SwaggerBasedMessage<MessageExtractSkillBall.Result, ResponseExtractSkillBall>(Command.ExtractSkillBall, callback)
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.INVALID_REQUEST_PARAMETER)] ErrorInvalidRequestParameter = 4,
        [Refusal(StatusCode.USER_FOOTBALLER_NOT_FOUND)] ErrorUserFootballerNotFound = 5,
        [Refusal(StatusCode.ITEM_CANNOT_BE_USED)] ErrorItemCannotBeUsed = 6,
        [Refusal(StatusCode.ITEM_COUNT_NOT_ENOUGH)] ErrorItemCountNotEnough = 7,
    }

    protected override JsonObject Arguments => new() { [Key.user_footballer_id] = user_footballer_id, [Key.item_id] = item_id };
}
