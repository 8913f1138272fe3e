namespace Zel.Server;

/// <summary>A round of a cup. A night cup is a cup of one round.</summary>
internal sealed record CupRound(CupKind Kind, CupScheduleBase Row)
{
    /// <summary>What the table of night cups has no columns for: everybody may come, and nobody borrows.</summary>
    private static readonly CupScheduleData NightRules = new() { phase_number = 1, min_games = 1, japan_cup_flag = NationwideFlag };

    private const int GreatCupFlag = 0, NationwideFlag = 1;

    public CupScheduleData Rules => Row as CupScheduleData ?? NightRules;

    public int Id => Row.id;

    public int Cup => (Row as CupScheduleData)?.cup_number ?? Row.id;

    /// <summary>Its number within the cup, from 1.</summary>
    public int Phase => Rules.phase_number;

    /// <summary>The same for all cups that run side by side for clubs of different levels.</summary>
    public int Family => (Row as CupScheduleData)?.parallel_min ?? Row.id;

    public CupRound Final => Kind.RoundsOf(Cup)[^1];

    public bool IsFinal => Final.Id == Id;

    /// <summary>Whether the whole country meets in it at once.</summary>
    public bool IsNationwide => Rules.japan_cup_flag == NationwideFlag;

    /// <summary>Only the final of the great cup is played for emblems.</summary>
    public bool HasEmblems => Rules.japan_cup_flag == GreatCupFlag && IsFinal;

    public bool NeedsDeck => Rules.registration == 1;

    public int MostHelpers => Rules.max_friends;

    /// <summary>Of one footballer; 0 for no limit.</summary>
    public int MostStars => Rules.max_rarities;

    public DateTime Start => ServerTime.ToDevice(Row.start_at);

    public DateTime End => ServerTime.ToDevice(Row.end_at);

    // Dates of the tables are ordered as their texts are, which spares reading those of three years.
    public bool HasBegun(Work work) => string.CompareOrdinal(work.NowText, Row.start_at) >= 0;

    public bool HasEnded(Work work) => string.CompareOrdinal(work.NowText, Row.end_at) >= 0;

    public bool Runs(Work work) => HasBegun(work) && !HasEnded(work);

    public bool Admits(int level) => Rules.min_level <= level && (Rules.max_level == 0 || level <= Rules.max_level);

    /// <summary>How many matches a club plays that leaves none out. Where there is no limit, it meets each of the others once.</summary>
    public int Matches => Row.max_games > 0 ? Row.max_games : Math.Max(Row.group_user_count - 1, Rules.min_games);

    public bool AllowsMoreThan(int games) => Row.max_games == 0 || games < Row.max_games;

    /// <summary>Where the clubs of a group come from, then the ever wider places around it. The whole country is 0.</summary>
    public int[] PlacesAround(int townId)
    {
        var town = HometownDataManager.Get(townId);
        int[] places = [town.id, town.area_id, town.blockData.id, 0];
        return IsNationwide ? [0] : places[(Phase - 1)..];
    }
}
