namespace Zel;

/// <summary>Who may give and trade, and what it costs.</summary>
public static class PresentRules
{
    /// <summary>Presents and trades open on this day of play, at this club level.</summary>
    public static (int Days, int Level) Gate => (Constant("PRESENT_LIMIT_LOGIN_DAY"), Constant("PRESENT_LIMIT_CLUB_LEVEL"));

    /// <summary>The most footballers on one side of a trade.</summary>
    public static int MostInTrade => Constant("MAX_TRADE_FOOTBALLER");

    public static bool IsEstablished(int days, int level) => days >= Gate.Days && level >= Gate.Level;

    /// <summary>Whether a club is kept from presents altogether for being new.</summary>
    public static bool IsTooNew(UserData club) => Constant("NEWBIE_ENALBE") == 1 && !club.IsEstablished;

    public static int SendCostOf(OwnedFootballerData footballer) =>
        FootballersPresentCostDataManager.Get(footballer.footballer_type, footballer.GetRarity()).send_cost;

    public static int SendCostOf(IEnumerable<OwnedFootballerData> footballers) => footballers.Sum(SendCostOf);

    /// <summary>In a trade the side whose footballers cost more to send pays the difference.</summary>
    public static int TradeFee(IEnumerable<OwnedFootballerData> given, IEnumerable<OwnedFootballerData> got) =>
        Math.Max(SendCostOf(given) - SendCostOf(got), 0);

    private static int Constant(string name) => GameConstantDataManager.Get(name).intValue;
}
