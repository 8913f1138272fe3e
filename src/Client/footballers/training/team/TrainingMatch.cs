using Zel.Home;
using Zel.Match;

namespace Zel.Footballers;

/// <summary>The match that masters a training: at home, against a club that plays its formation.</summary>
internal static class TrainingMatch
{
    private const int StadiumOfTheLesson = 4;

    public static int CostOf(TacticalTrainingData training) => MatchKind.CostOf(TheGame.MatchType.TrainingMatch, training.training_point);

    /// <summary>Leaves the match and its opponent for the team screen to find.</summary>
    public static void Prepare(TacticalTrainingData training, TrainingStep gains, Random random)
    {
        var isLesson = TutorialManager.IsExec();
        var opponent = NpcClubDataManager.Get(TrainingNpcMatchDataManager.GetRandom(training.id, random)!.npc_club_id);
        TheGame.Instantiate(new()
        {
            matchType = TheGame.MatchType.TrainingMatch,
            gameCost = CostOf(training),
            trainingMatch_id = training.id,
            trainingMatch_exp = gains.Experience,
            trainingMatch_gamePoint = gains.Money,
            trainingMatch_supporters = gains.Supporters,
            stadiumID = isLesson ? StadiumOfTheLesson : ClubLevelDataManager.Get(GameStateManager.UserData.Value!.level).stadium_id,
            isHomeGame = true,
            isYaocho = isLesson,
        });
        GameResult.opponentEmblemID = opponent.emblem_id;
        OpposingTeamManager.InstantiateNPCTeam(opponent, training.formation_id);
    }
}
