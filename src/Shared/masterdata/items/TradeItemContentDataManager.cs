/*
 * Holds the rows of master_trade_item_contents, with the lookups of ManagerBase alone.
 */
namespace Zel;

public class TradeItemContentDataManager()
    : ManagerBase<TradeItemContentDataManager, TradeItemContentData>("master_trade_item_contents");
