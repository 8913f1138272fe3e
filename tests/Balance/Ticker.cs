/*
 * Plays one match between two clubs of a league and prints a line for each chance. Print draws the
 * clubs and keeps the score, and Tell puts a chance into words, from an interception over start,
 * pass and shot to its outcome. The numbers in brackets at the end of a line are the chance's
 * degrees of success.
 */
using Zel.Match;
using static Zel.Match.FinishPattern;

namespace Zel.Balance;

/// <summary>A match to read.</summary>
internal static class Ticker
{
    public static void Print(int seed)
    {
        // League, clubs and match all draw from this one, so the order of the draws decides which
        // match belongs to a seed.
        var random = new Random(seed);
        var clubs = LeagueNpcMatchDataManager.MakeList(random.Next(1, Match.Leagues + 1));
        // After shuffling, the first two are a random pairing of different entries.
        random.Shuffle(clubs);
        var match = Match.Play(Squads.GetClub(clubs[0]), Squads.GetClub(clubs[1]), random);
        Console.WriteLine($"Match {seed}: {Describe(match.Home)} against {Describe(match.Away)}\n");
        var (home, away) = (0, 0);
        foreach (var chance in match.Chances)
        {
            // Counted before the line is printed, so a goal's own line shows the new score.
            if (chance.IsGoal() && chance.IsUserAttacking) home++;
            else if (chance.IsGoal()) away++;
            var attack = $"{chance.team.teamName}, {chance.FinishPatternID}";
            Console.WriteLine($"{chance.whenItHappend,2}'  {home}:{away}  {attack}: {Tell(chance)}");
        }
    }

    private static string Describe(Team team) =>
        $"{team.teamName} ({FormationDataManager.Get(team.SelectedFormationID).name}, {team.total_Parameter})";

    private static string Tell(FinishPattern chance)
    {
        var way = new List<string>();
        if (chance.isIntercepted) way.Add($"{chance.interceptor!.Name} intercepts");
        Add(chance.initiator, "starts", chance.initiaterUsedSkill);
        Add(chance.lastPasser, "passes", chance.lastPasserUsedSkill, chance.lastPasserSecondSkill);
        var shot = chance.whichTypeOfShot.ToString();
        Add(chance.shooter, shot, chance.shooterUsedSkill, chance.shooterSecondSkill, chance.shooterThirdSkill);
        // The penalty's result matters only after a foul: fouled and scored is a goal, fouled with
        // any other result is saved. What is neither goal, foul nor save counts as blocked.
        way.Add((chance.LevelOfSuccess, chance.result_PK) switch
        {
            (Result.Goaled, _) => "GOAL!",
            (Result.Fauled, Result.Goaled) => "penalty, GOAL!",
            (Result.Fauled, _) => $"penalty, saved by {chance.TheGoalKeeper!.Name}",
            (Result.ShotSaved, _) => $"saved by {chance.TheGoalKeeper!.Name}{Tell(chance.keeperSkill)}",
            _ => $"blocked by {chance.shooterOpponent!.Name}{Tell(chance.shooterOpponentSkill)}",
        });
        return string.Join(", ", way) + $" [{string.Join(' ', chance.degreesOfSuccess)}]";

        void Add(Player? player, string what, params ReadOnlySpan<UsedSkill> skills)
        {
            // A chance without a passer, for example, just goes from the start to the shot.
            if (player == null) return;
            var text = $"{player.Name} {what}";
            foreach (var skill in skills) text += Tell(skill);
            way.Add(text);
        }
    }

    private static string Tell(UsedSkill skill) => skill.IsUsed ? $" ({skill.Id})" : "";
}
