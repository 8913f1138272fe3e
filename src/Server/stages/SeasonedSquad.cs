/*
 * Signs 60 footballers for the seasoned club and notes its formation trainings. Sign goes first
 * and joins the squad in the formation of the training that the club has at that moment; only
 * afterwards does Drill set another one. The same seeded dice shuffle the people and train them,
 * so one throw more or less changes all that follow.
 */
namespace Zel.Server;

/// <summary>The footballers of the seasoned club, and the formations that they have learned.</summary>
internal static class SeasonedSquad
{
    /// <summary>How many there are of each rarity, from the lowest.</summary>
    private static readonly int[] Counts = [8, 12, 16, 12, 7, 3, 2];

    /// <summary>They are signed in this order, again and again.</summary>
    private static readonly FootballerPositionType[] Positions =
    [
        FootballerPositionType.FW, FootballerPositionType.MF, FootballerPositionType.DF, FootballerPositionType.GK,
        FootballerPositionType.MF, FootballerPositionType.DF, FootballerPositionType.FW, FootballerPositionType.MF,
        FootballerPositionType.DF,
    ];

    [Seasoning(Order = -2)]
    private static void Sign(Work work, Club club)
    {
        var (dice, squad) = (new Random(SeasonedClub.Seed), new Squad(club.id));
        var people = PcFootballerDataManager.AllData.Where(person => person.category_id <= PcFootballerData.FOOTBALLER_CATEGORY.AWARD)
            .OrderBy(_ => dice.Next()).ToList();
        // Numbers 0 to 7 get rarity 1, 8 to 19 rarity 2, and so on up to the last two with rarity
        // 7.
        foreach (var (number, rarity) in Counts.SelectMany((count, index) => Enumerable.Repeat(index + 1, count)).Index())
        {
            // True counts as more than false, so this finds the first man in the wanted position,
            // or else the first of that rarity. Number 9, for example, asks for a forward again.
            var person = people.Where(one => one.rarity_id == rarity)
                .MaxBy(one => one.position_id == Positions[number % Positions.Length])!;
            // Nobody is signed twice.
            people.Remove(person);
            squad.Add(Train(person, club, dice));
        }
        squad.Join(work, FormationDataManager.Get(TacticalTrainingDataManager.Get(club.tactical_training_id).formation_id));
    }

    /// <summary>The first rank is mastered, and the next one begun.</summary>
    [Seasoning(Order = -1)]
    private static void Drill(Work work, Club club)
    {
        foreach (var training in TacticalTrainingDataManager.AllData.Where(training => training.rank_id == 1))
            Keep(training, TrainingTeamState.Status.Master, training.target_point);
        var next = TacticalTrainingDataManager.AllData.First(training => training.rank_id == 2);
        // Half of the target leaves this training unfinished.
        Keep(next, TrainingTeamState.Status.Unlock, next.target_point / 2);
        club.tactical_training_id = next.id;

        void Keep(TacticalTrainingData training, TrainingTeamState.Status status, int supporters) => work.Sql.Save(
            "trainings", new TrainingTeamState(training.id) { status = status, supporter_cnt = supporters }, ("user_id", club.id));
    }

    /// <summary>Somewhere on his way, with some points still to be given out.</summary>
    private static OwnedFootballerData Train(PcFootballerData person, Club club, Random dice)
    {
        var footballer = Footballers.Make(person, club.id);
        // The upper end is never thrown: a maximum of 60 gives 0 to 39, and the level he starts
        // with is the least.
        footballer.level = Math.Max(footballer.level, dice.Next(FootballerLevelDataManager.LevelMax[person.rarity_id] * 2 / 3));
        // At most 2 * 5 = 10 points are kept back; the rest of his total goes into abilities.
        footballer.bonus_point = Math.Min(footballer.GetTotalBonus(), dice.Next(3) * dice.Next(6));
        Abilities.Learn(footballer, person, footballer.GetTotalBonus() - footballer.bonus_point, dice);
        return footballer;
    }
}
