/*
 * Builds the parameters of the save request for each kind of match, out of the given TheGame and
 * the static GameResult. MatchSaving calls the one that fits the match type. The public methods
 * set what is special to their kind and hand the object to a chain of fillers: FillFriend and
 * FillCup lead to FillScored, which leads to Fill. Scores, result and formations are read from
 * GameResult, so the second half must have been played before.
 */
using Zel.Network;

namespace Zel.Match;

/// <summary>What the server is told about a match.</summary>
internal sealed class MatchReport(TheGame game)
{
    /// <summary>
    /// Carries no goals, only the outcome. The result is cast by its number, so both enums have to
    /// give win, draw and loss the same values.
    /// </summary>
    public SaveTrainingMatchParameter GetTraining() => new()
    {
        transaction_id = game.transaction_id!,
        tactical_training_id = game.trainingMatch_id,
        experience = game.trainingMatch_exp,
        game_point = game.trainingMatch_gamePoint,
        supporter_cnt = game.trainingMatch_supporters,
        result = (SaveTrainingMatchParameter.Result)GameResult.result,
    };

    public SaveLeagueMatchParameter GetLeague()
    {
        var (first, second) = GetTrainings();
        // FillFriend does not set the trainings, unlike FillCup, so they are set here.
        return FillFriend(new SaveLeagueMatchParameter { tactical_training_id_1st = first, tactical_training_id_2nd = second });
    }

    public SaveFriendMatchParameter GetFriend() => FillFriend(new SaveFriendMatchParameter());

    public SaveCupMatchParameter GetCup() => FillCup(new SaveCupMatchParameter { cup_schedule_id = game.cup_schedule_id });

    /// <summary>
    /// Takes its schedule from the same field as the day cup; the match type decides which of the
    /// two the number belongs to.
    /// </summary>
    public SaveNightCupMatchParameter GetNightCup() =>
        FillCup(new SaveNightCupMatchParameter { night_cup_schedule_id = game.cup_schedule_id });

    public SaveLegendMatchParameter GetLegend()
    {
        // The shared record gets the final score first, before the request below is built from it.
        var record = GameStateManager.LegendInfo.Value!;
        (record.user_score, record.opponent_score) = (GameResult.Score.PlayerTeam.Goals.Count, GameResult.Score.OpposingTeam.Goals.Count);
        // Goes straight to Fill, so neither an opponent nor first scorers are set for a legend
        // match.
        return Fill(new SaveLegendMatchParameter
        {
            legend_schedule_id = record.legend_schedule_id,
            legend_mission_result = record.GetMissionResultHash(),
            formation_id = record.formation_id,
            rarity_sum = record.rarity_sum,
            finish_pattern_ids = [.. record.finish_pattern_ids],
            skill_ids = [.. record.skill_ids],
            legend_level = record.legend_level,
        });
    }

    /// <summary>
    /// Lists the scorer of every goal, while FillScored further down the chain adds just the first
    /// scorer of each side.
    /// </summary>
    public SaveRealtimeMatchParameter GetRealtime() => FillFriend(new SaveRealtimeMatchParameter
    {
        room_session_id = GameStateManager.RealtimeMatchRoomSessionId ?? "",
        user_scorer_footballer_list = [.. GameResult.Score.PlayerTeam.Goals.Select(goal => goal.FootballerId)],
        opponent_scorer_footballer_list = [.. GameResult.Score.OpposingTeam.Goals.Select(goal => goal.FootballerId)],
    });

    /// <summary>
    /// Changes the object it is given and returns it under its own type, which lets the fillers be
    /// chained without casts.
    /// </summary>
    private T Fill<T>(T result) where T : MatchResultParameter
    {
        result.transaction_id = game.transaction_id!;
        result.user_score = GameResult.Score.PlayerTeam.Goals.Count;
        result.opponent_score = GameResult.Score.OpposingTeam.Goals.Count;
        // Anything but a win or a draw is paid as a loss.
        result.experiences = Harvest.GetExperiences(game.playerTeam, GameResult.result switch
        {
            GameResult.Result.WIN => game.award_win_exp,
            GameResult.Result.Draw => game.award_draw_exp,
            _ => game.award_lose_exp,
        });
        return result;
    }

    private T FillScored<T>(T result) where T : ScoredMatchParameter
    {
        // A side without a goal has no first scorer: after a 2:0 the opponent's scorer gets id 0
        // and no name.
        var (own, other) = (GameResult.Score.PlayerTeam.Goals.FirstOrDefault(), GameResult.Score.OpposingTeam.Goals.FirstOrDefault());
        result.opponent_id = game.OpponentId;
        (result.user_scorer_footballer_id, result.user_scorer_footballer_name) = (own?.FootballerId ?? 0, own?.Scorer);
        (result.opponent_scorer_footballer_id, result.opponent_scorer_footballer_name) = (other?.FootballerId ?? 0, other?.Scorer);
        return Fill(result);
    }

    private T FillFriend<T>(T result) where T : SaveFriendMatchParameter
    {
        result.opponent_type = game.opposingTeam.userOrNPC;
        return FillScored(result);
    }

    private T FillCup<T>(T result) where T : SaveAnyCupMatchParameter
    {
        result.user_score_half = GameResult.Score.PlayerTeam.HalfTime;
        result.opponent_score_half = GameResult.Score.OpposingTeam.HalfTime;
        result.helpers = Harvest.GetHelperResults(game.playerTeam);
        (result.tactical_training_id_1st, result.tactical_training_id_2nd) = GetTrainings();
        return FillScored(result);
    }

    /// <summary>The tactical trainings that teach the formations of both halves, 0 for none.</summary>
    private static (int, int) GetTrainings()
    {
        return (Find(GameResult.formationPrize.useFormationId_in1stHalf), Find(GameResult.formationPrize.useFormationId_in2ndHalf));

        // The first row with the formation wins, and no row gives 0. A side that keeps its
        // formation reports the same id for both halves.
        static int Find(int formation) => TacticalTrainingDataManager.AllData.FirstOrDefault(row => row.formation_id == formation)?.id ?? 0;
    }
}
