/*
 * Plays one club through the cup requests, by day or at night as isNight says. TurnUp comes first,
 * since it learns the Round that the other requests send by default. KickOff fetches the opponent,
 * starts the match and builds a report, and Save hands that in; Play does both, and WinRound
 * repeats Play until the round's matches are used up. Start stores the transaction id that KickOff
 * copies into the report, so a report already built keeps its own when another match starts.
 */
using Zel.Network;

namespace Zel.Tests;

/// <summary>A club in the cups or the night cups, request by request.</summary>
public sealed class CupClub(Player player, bool isNight = false)
{
    private string transaction = "";

    public Player Player => player;

    public int Id => player.UserId;

    /// <summary>Whether it starts and saves by the requests that spare the game one for its line-up; else it does so at night.</summary>
    public bool? IsCombined { get; init; }

    /// <summary>The round that ran when it last turned up.</summary>
    public int Round { get; set; }

    private string RoundKey => isNight ? Key.night_cup_schedule_id : Key.cup_schedule_id;

    /// <summary>
    /// Needs a Round from TurnUp, as the row is looked up anew by it.
    /// </summary>
    private CupScheduleBase Row => isNight ? NightCupScheduleDataManager.Get(Round) : CupScheduleDataManager.Get(Round);

    /// <summary>Founds the club of a new device.</summary>
    public static async Task<CupClub> Found(Player player)
    {
        await player.Arrive();
        Assert.Equal(StatusCode.Success, (await player.Ask(Command.ClubSignUp, player.Club("Cup Tied"))).Code);
        return new(player);
    }

    public async Task<Payload> TurnUp()
    {
        var info = (await player.Ask(isNight ? Command.GetNightCupInfo : Command.GetCupInfo)).Data;
        Round = info.Get<int>(isNight ? Key.current_night_cup_schedule_id : Key.current_cup_schedule_id);
        return info;
    }

    /// <summary>
    /// Asking for a result also turns up, so it moves Round on when another round has begun.
    /// </summary>
    public async Task<CupResultInfo> GetResult(string key) => CupResultInfo.From((await TurnUp()).RecordOrNull<ResCupResultInfo>(key));

    /// <summary>
    /// Rows stay in the order in which the server sends them, which the tests compare. Games is the
    /// sum of wins, draws and losses.
    /// </summary>
    public async Task<List<Place>> GetTable(int? round = null) =>
    [
        .. from row in (await Ask(Command.GetCupRankUsers, Command.GetNightCupRankUsers, round)).Data.Objects(Key.ranking)
           let result = row.Object(Key.cup_result)
           select new Place(
               row.Record<UserData>(Key.user).id, row.Get<int>(isNight ? Key.ranking : Key.phase_ranking),
               result.Get<int>(Name("win", round)) + result.Get<int>(Name("draw", round)) + result.Get<int>(Name("lose", round)),
               result.Get<int>(Name("point", round))),
    ];

    public Task<Reply> GetOpponent() => Ask(Command.GetCupMatchOpponent, Command.GetNightCupMatchOpponent);

    /// <summary>
    /// The round is passed in because the one to be viewed has usually ended and is no longer
    /// Round.
    /// </summary>
    public async Task<StatusCode> View(int round) =>
        (await player.Ask(isNight ? Command.SaveNightCupResultViewed : Command.SaveCupResultViewed, new() { [RoundKey] = round })).Code;

    public async Task<StatusCode> Start()
    {
        var begun = await player.Ask(isNight ? Command.BeginNightCupMatchTransaction : Command.BeginCupMatchTransaction);
        transaction = begun.Data.Get<string>(Key.transaction_id);
        var body = new JsonObject { [Key.transaction_id] = transaction, [RoundKey] = Round };
        // Left null, IsCombined follows isNight: the combined request at night, the separate one
        // by day. The same choice is made in Save.
        return (await player.Ask(IsCombined ?? isNight
            ? isNight ? Command.StartAndCheckNightCupMatch : Command.StartAndCheckCupMatch
            : isNight ? Command.StartNightCupMatch : Command.StartCupMatch, body)).Code;
    }

    /// <summary>Kicks off, and says what the game would tell of the match: the club's first man scored first.</summary>
    public async Task<SaveAnyCupMatchParameter> KickOff(int score, int opponentScore = 0)
    {
        var opponent = (await GetOpponent()).Data.Record<OpponentData>(Key.opponent);
        Assert.Equal(StatusCode.Success, await Start());
        SaveAnyCupMatchParameter report = isNight
            ? new SaveNightCupMatchParameter { night_cup_schedule_id = Round }
            : new SaveCupMatchParameter { cup_schedule_id = Round };
        // The first footballer of the club serves as scorer and as the one man to gain experience.
        var man = (await player.GetFootballers())[0].id;
        (report.transaction_id, report.opponent_id) = (transaction, opponent.user!.id);
        (report.user_score, report.opponent_score, report.user_scorer_footballer_id) = (score, opponentScore, man);
        // The experience has to fit the score: 2:1 takes the row's win value, 1:1 the draw and 0:5
        // the loss.
        report.experiences =
            [new(man, score > opponentScore ? Row.award_win_exp : score == opponentScore ? Row.award_draw_exp : Row.award_lose_exp)];
        return report;
    }

    public Task<Reply> Save(SaveAnyCupMatchParameter report) => player.Ask(IsCombined ?? isNight
        ? isNight ? Command.SaveAndCheckNightCupMatch : Command.SaveAndCheckCupMatch
        : isNight ? Command.SaveNightCupMatch : Command.SaveCupMatch, JsonHelper.ToJson(report));

    /// <returns>the opponent</returns>
    public async Task<int> Play(int score, int opponentScore = 0)
    {
        var report = await KickOff(score, opponentScore);
        Assert.Equal(StatusCode.Success, (await Save(report)).Code);
        return report.opponent_id;
    }

    /// <summary>Wins all its matches higher than a computer-run club can.</summary>
    public async Task WinRound()
    {
        var met = new HashSet<int>();
        // Five goals to none each time. Add returns false for an opponent already met, which fails
        // the test; a round with max_games 0 would be over without a match.
        for (var match = 0; match < Row.max_games; match++) Assert.True(met.Add(await Play(5)), "an opponent came twice");
    }

    /// <summary>
    /// By day the fields carry the phase of the round asked for, as in phase_2_win, and not that of
    /// the current Round.
    /// </summary>
    private string Name(string value, int? round) =>
        isNight ? value : $"phase_{CupScheduleDataManager.Get(round ?? Round).phase_number}_{value}";

    /// <summary>
    /// Without a round given, the query names the one from the last TurnUp.
    /// </summary>
    private Task<Reply> Ask(Command byDay, Command atNight, int? round = null) =>
        player.Ask(isNight ? atNight : byDay, query: $"&{RoundKey}={round ?? Round}");

    public sealed record Place(int Club, int Rank, int Games, int Points);
}
