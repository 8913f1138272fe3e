using Zel.Network;

namespace Zel.Tests;

/// <summary>A league match against a computer-run club of the lowest league, request by request.</summary>
/// <param name="isCombined">by the requests that spare the game one for its line-up</param>
public sealed class PlayedMatch(Player player, bool isCombined = false)
{
    public string Id { get; private set; } = "";

    public async Task<StatusCode> Begin()
    {
        var reply = await player.Ask(Command.BeginLeagueMatchTransaction);
        Id = reply.Data.Get<string>(Key.transaction_id);
        return reply.Code;
    }

    public async Task<StatusCode> Start() => (await player.Ask(
        isCombined ? Command.StartAndCheckLeagueMatch : Command.StartLeagueMatch,
        JsonHelper.ToJson(new StartMatchParameter { transaction_id = Id }))).Code;

    public Task<Reply> Save(SaveLeagueMatchParameter result)
    {
        result.transaction_id = Id;
        return player.Ask(isCombined ? Command.SaveAndCheckLeagueMatch : Command.SaveLeagueMatch, JsonHelper.ToJson(result));
    }

    /// <summary>What the game would say about it: the first man of the line-up scored, and everybody won a duel.</summary>
    public async Task<SaveLeagueMatchParameter> Report(int score = 2, int opponentScore = 1)
    {
        var league = LeagueDataManager.Get((await player.GetClub()).league_id);
        var opponent = LeagueNpcMatchDataManager.MakeList(league.id)[0].npc_club_id;
        var footballers = await player.GetFootballers();
        var experience = league.award_finish_exp + (score - opponentScore) switch
        {
            > 0 => league.award_win_exp,
            0 => league.award_draw_exp,
            < 0 => league.award_lose_exp,
        };
        return new()
        {
            opponent_type = OpponentType.NpcTeam,
            opponent_id = opponent,
            user_score = score,
            opponent_score = opponentScore,
            user_scorer_footballer_id = score == 0 ? 0 : footballers[0].id,
            opponent_scorer_footballer_id = opponentScore == 0 ? 0 : NpcClubDataManager.Get(opponent).npc_footballer_id10,
            experiences = [.. footballers.Take(16).Select(footballer => new OwnedFootballerExperienceData(footballer.id, experience))],
        };
    }

    /// <summary>Plays it from beginning to end.</summary>
    public async Task<Reply> Play(int score, int opponentScore)
    {
        Assert.Equal((StatusCode.Success, StatusCode.Success), (await Begin(), await Start()));
        return await Save(await Report(score, opponentScore));
    }
}
