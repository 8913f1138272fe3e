namespace Zel;

/// <summary>A tier of a cup's bonus for sides with enough footballers who fulfil its conditions.</summary>
public class CupConditionBonusData : AbilityRatesData
{
    public int id;
    public int cup_number;

    /// <summary>Of the tiers of one group only one applies.</summary>
    public int group_id;
    public string group_label = "";

    /// <summary>The conditions, 0 for none, and how many footballers must fulfil each.</summary>
    public int condition_id1, condition_cnt1;
    public int condition_id2, condition_cnt2;
    public int condition_id3, condition_cnt3;

    /// <summary>Weight of the bonus by position.</summary>
    public float fw_ratio, mf_ratio, df_ratio;

    /// <summary>Whether a side qualifies, given how many of its footballers fulfil each condition.</summary>
    public bool IsMetBy(IReadOnlyDictionary<int, int> countPerCupConditionId)
    {
        return Has(condition_id1, condition_cnt1) &&
            (condition_id2 == 0 || Has(condition_id2, condition_cnt2)) &&
            (condition_id3 == 0 || Has(condition_id3, condition_cnt3));

        bool Has(int condition, int count) => countPerCupConditionId.TryGetValue(condition, out var held) && held >= count;
    }
}
