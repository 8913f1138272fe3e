namespace Zel.Network;

/// <summary>Exchanges items for a prize.</summary>
public class MessageExchangeItem(Message.Callback? callback, int exchange_rate_id)
    : SwaggerBasedMessage<MessageExchangeItem.Result, ResponseExchangeItem>(Command.ExchangeItem, callback)
{
    public enum Result
    {
        Non = 0,
        Success = 1,
        ErrorNetwork = 2,
        ErrorServer = 3,
        [Refusal(StatusCode.EXCHANGEABLE_COUNT_REACHED_UPPER_LIMIT)] ErrorExchangeableCountReachedUpperLimit = 4,
        [Refusal(StatusCode.OUT_OF_EXCHANGEABLE_PERIOD)] ErrorOutOfExchangeablePeriod = 5,
        [Refusal(StatusCode.NOT_ENOUGH_ITEMS_TO_EXCHANGE)] ErrorNotEnoughItemsToExchange = 6,
    }

    protected override JsonObject Arguments => new() { [Key.exchange_rate_id] = exchange_rate_id };
}

/// <summary>Fetches one page of the club's exchanges.</summary>
public class MessageGetExchangeHistories(Message.Callback? callback, int page)
    : PlainSwaggerMessage<ResponseGetExchangeHistories>(Command.GetExchangeHistories, callback)
{
    protected override JsonObject Arguments => new() { [Key.page] = page };
}

/// <summary>Fetches how often the club has used each rate.</summary>
public class MessageGetExchangeStatus(Message.Callback? callback)
    : PlainSwaggerMessage<ResponseGetExchangeStatus>(Command.GetExchangeStatus, callback);
