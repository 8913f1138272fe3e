namespace Zel;

/// <summary>How a footballer becomes his next form.</summary>
public class VekPcFootballerLimitBreakData : DataBasis
{
    public int id;
    public int footballer_id;
    public int next_footballer_id;
    public int cost_item_id;

    /// <summary>The word in the text keys of the dialogs: C_LIMIT_BREAK_ENOUGH_ITEM ...</summary>
    public string cost_item_type = "LIMIT_BREAK";
    public int cost_item_cnt;
    public int cost_game_point;

    /// <summary>An item handed back, below 1 for none.</summary>
    public int return_item_id, return_item_cnt, return_item_reason;

    /// <summary>1 when the footballer loses his level, otherwise he loses his bonus points.</summary>
    public int is_reset_lv;
}
