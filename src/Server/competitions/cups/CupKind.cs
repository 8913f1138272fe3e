using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>The cups of the week and the weekend, or the night cups: played alike, but written in other tables and words.</summary>
/// <param name="number">what rows know it by</param>
/// <param name="roundKey">what requests name a round by</param>
internal abstract class CupKind(int number, string roundKey)
{
    public static readonly CupKind Day = new DayCups(), Night = new NightCups();

    public int Number => number;

    public string RoundKey => roundKey;

    public IEnumerable<CupRound> Rounds => Rows.Select(row => new CupRound(this, row));

    protected abstract IEnumerable<CupScheduleBase> Rows { get; }

    public static CupKind Of(int number) => number == Day.Number ? Day : Night;

    public CupRound? Find(int id) => FindRow(id) is { } row ? new(this, row) : null;

    public CupRound Get(int id) => Find(id) ?? throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);

    /// <summary>From the first to the final; none for an unknown cup.</summary>
    public CupRound[] RoundsOf(int cup) => [.. Rounds.Where(round => round.Cup == cup).OrderBy(round => round.Phase)];

    /// <summary>A club's result in a cup as it stands now; that of a club which took no part has no round in it.</summary>
    public JsonObject Describe(Work work, int userId, int cup) => Describe(userId, cup, Seats.InCup(work, userId, this, cup));

    /// <param name="seats">the club's in that cup, the first round first</param>
    public abstract JsonObject Describe(int userId, int cup, IReadOnlyList<Seat> seats);

    public abstract IEnumerable<CupAwardBase> AwardsOf(int round);

    protected abstract CupScheduleBase? FindRow(int id);

    private sealed class DayCups() : CupKind(0, Key.cup_schedule_id)
    {
        protected override IEnumerable<CupScheduleBase> Rows => CupScheduleDataManager.AllData;

        public override JsonObject Describe(int userId, int cup, IReadOnlyList<Seat> seats)
        {
            var town = seats is [var first, ..] ? HometownDataManager.Get(first.hometown_id) : null;
            var result = JsonHelper.ToJson(new ResCupResultInfo
            {
                cup_number = cup,
                user_id = userId,
                region_id = (int?)town?.region_id,
                block_id = town?.blockData.id,
                area_id = town?.area_id,
                hometown_id = town?.id,
            })!;
            foreach (var seat in seats) seat.Tell(result, string.Create(CultureInfo.InvariantCulture, $"phase_{seat.phase}_"), "group");
            return result;
        }

        public override IEnumerable<CupAwardBase> AwardsOf(int round) =>
            CupAwardDataManager.AllData.Where(award => award.cup_schedule_id == round);

        protected override CupScheduleBase? FindRow(int id) => CupScheduleDataManager.Find(id);
    }

    private sealed class NightCups() : CupKind(1, Key.night_cup_schedule_id)
    {
        protected override IEnumerable<CupScheduleBase> Rows => NightCupScheduleDataManager.AllData;

        public override JsonObject Describe(int userId, int cup, IReadOnlyList<Seat> seats)
        {
            var result = JsonHelper.ToJson(new ResNightCupResultInfo { night_cup_schedule_id = cup, user_id = userId })!;
            foreach (var seat in seats) seat.Tell(result, "", nameof(ResNightCupResultInfo.group_no));
            return result;
        }

        public override IEnumerable<CupAwardBase> AwardsOf(int round) =>
            NightCupAwardDataManager.AllData.Where(award => award.night_cup_schedule_id == round);

        protected override CupScheduleBase? FindRow(int id) => NightCupScheduleDataManager.Find(id);
    }
}
