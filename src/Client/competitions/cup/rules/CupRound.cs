namespace Zel.Competitions;

/// <summary>One round of a cup. A night cup is a cup of one round, without helpers and with nothing to qualify for.</summary>
/// <param name="Cup">The number of the cup that it belongs to.</param>
public sealed record CupRound(CupScheduleBase Row, int Cup, int Phase)
{
    public const int Final = 4;

    private const int PlayedAnywhere = 1;

    public int Id => Row.id;

    /// <summary>A cup that is played anywhere has only this round.</summary>
    public bool IsFinal => Day is null or { phase_number: Final } or { japan_cup_flag: PlayedAnywhere };

    /// <summary>The ranking tells who goes through.</summary>
    public bool HasBorder => Day is { phase_number: < Final, japan_cup_flag: 0 };

    public int LastToQualify => Day?.next_phase_ranking ?? 0;

    public int LeastGames => Day?.min_games ?? 0;

    public DateTime Start => ServerTime.ToDevice(Row.start_at);

    public DateTime End => ServerTime.ToDevice(Row.end_at);

    /// <summary>A night cup keeps its number wherever it is named.</summary>
    public string ShortName => Row.GetCupName(Day is not null);

    public string Name => Row.GetCupName(false);

    /// <summary>Null for a night cup.</summary>
    public CupScheduleData? Day => Row as CupScheduleData;

    public static CupRound? Of(CupScheduleBase? row) => row switch
    {
        null => null,
        CupScheduleData day => new(day, day.cup_number, day.phase_number),
        _ => new(row, row.id, 1),
    };

    /// <summary>Clubs below a cup's lowest level are called up to fill its groups.</summary>
    public bool IsWildCard(UserData club) => club.level < Day?.min_level;

    public bool LetsThrough(int rank) => !IsFinal && rank != CupStanding.RANK_OUT && rank <= LastToQualify;
}
