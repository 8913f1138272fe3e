namespace Zel.Acquisition;

/// <summary>One of the four tabs of the exchange, and the item that pays there.</summary>
/// <param name="Number">From 1. The third and the fourth have no offers.</param>
internal sealed record ExPanel(int Number, int requireItemId)
{
    private const int Count = 4, WithOffers = 2;

    /// <summary>Those that the tables switch on.</summary>
    public static ExPanel[] Present =>
    [
        .. Enumerable.Range(1, Count)
            .Select(number => new ExPanel(number, GameConstantDataManager.GetConstantData($"ENABLE_EXCHANGE_PANEL{number}")?.intValue ?? 0))
            .Where(panel => panel.requireItemId > 0),
    ];

    public ItemData Currency => ItemDataManager.Get(requireItemId);

    public int userExchangeItemCount => GameStateManager.HaveItemStack(requireItemId);

    /// <summary>Its open offers with how often each was taken, the week's guests first.</summary>
    public IEnumerable<(ExchangeSchedulesData Offer, int Taken)> GetItemExchangeStatus(IEnumerable<Network.ExchangeState> states) =>
        from offer in ExchangeSchedulesDataManager.AllData
        where Number <= WithOffers && offer.required_item_id == requireItemId
        join state in states on offer.id equals state.exchange_rate_id
        orderby offer.prize_seq descending
        select (offer, state.exchanged_cnt);

    /// <summary>The key of one of its texts.</summary>
    public string KeyOf(string text) => $"C_EXCHANGE_PANEL{Number}_{text}";
}
