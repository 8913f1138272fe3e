using Zel.Footballers;

namespace Zel.Social;

/// <summary>One side of a trade.</summary>
internal sealed record TradeData(List<OwnedFootballerData> FootBallerDatas, List<TradeItemData> ItemDatas)
{
    public static TradeData Nothing => new([], []);

    public int TotalCount => FootBallerDatas.Count + ItemDatas.Count;

    /// <summary>The player's own side with his men as the club holds them now.</summary>
    public TradeData Renewed() => this with { FootBallerDatas = FootBallerDatas.ConvertAll(man => ProfileSubject.Find(man.id) ?? man) };
}
