using Zel.Network;

namespace Zel;

/// <summary>A prize and what it is exchanged for.</summary>
public class ExchangeSchedulesData : ScheduledData
{
    public int id;
    public int required_item_type;
    public int required_item_id;
    public int required_item_qty;

    /// <summary>Order of the prizes.</summary>
    public int prize_seq;

    /// <summary>1 an item, 2 or 3 a footballer.</summary>
    public int prize_type;
    public int prize_id;
    public string prize_name = "";
    public int prize_qty;

    /// <summary>How often the prize can be taken, 0 for no limit.</summary>
    public int prize_exchangeable_cnt;
    public string prize_image_id = "";

    /// <summary>0 hides the mark of an offer for a limited time.</summary>
    public int period_limit_visible;
    public string notice_text = "";

    /// <summary>1 for an offer without an end.</summary>
    public int permanent_flag;

    /// <summary>Refuses a prize that there is not.</summary>
    public override void AfterSetup()
    {
        base.AfterSetup();
        if ((PrizeType)prize_type == PrizeType.Item) ItemDataManager.Get(prize_id);
        else PcFootballerDataManager.Get(prize_id);
    }

    /// <param name="taken">How often the club has had it.</param>
    public bool IsSoldOut(int taken) => prize_exchangeable_cnt > 0 && taken >= prize_exchangeable_cnt;
}
