namespace Zel;

/// <summary>What a competition allows in a line-up. 0 and empty set no limit, unless it says otherwise.</summary>
public sealed partial class DeckLimit
{
    /// <summary>The most stars of all starters together, and of one.</summary>
    public int deck_cost, max_rarities;

    /// <summary>The fewest starters made from barcodes.</summary>
    public int min_barcode;

    /// <summary>The most starters with one parent.</summary>
    public int max_duplicated_footballer;

    /// <summary>The most legends among the starters; 0 allows none.</summary>
    public int max_legend;

    /// <summary>The most footballers that other clubs lend, starters and substitutes; 0 allows none.</summary>
    public int limit_friendsPlayer = 5;

    /// <summary>The nation that the starters come from, and how many may come from others.</summary>
    public int nationality, nationality_foreigner;

    /// <summary>The prizes of the competition: whoever owns them stays out.</summary>
    public int award_footballer1, award_footballer2;

    /// <summary>Clubs with so many legends of 7, 6 or 5 stars stay out.</summary>
    public int rare7_legend_num, rare6_legend_num, rare5_legend_num;

    public int[] cup_formation_limit = [];

    /// <summary>How many starters may fulfil each condition of cups.</summary>
    public CupConditionInfo? cupCondition;

    /// <summary>Groups of tiers of the cup's bonus; the side must have reached all of one group.</summary>
    public int[][] cupConditionBonuses = [];

    /// <summary>The texts for a wrong formation, a missing bonus and an unmet condition, where the competition has its own.</summary>
    public string formationKey = "", conditionBonusKey = "", conditionKey = "";

    /// <summary>The tasks of a legend mission that bind the line-up, as its warning lists them.</summary>
    public string[] mission_name = [];
}
