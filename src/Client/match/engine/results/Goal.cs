namespace Zel.Match;

/// <param name="FootballerId">The scorer's owned id, or his id in the tables when his club is run by the computer.</param>
public sealed record Goal(string Scorer, long FootballerId, int Minute)
{
    public Goal(Player scorer, int minute) : this(scorer.Name, scorer.NumberInTheClub == 0 ? scorer.npcID : scorer.NumberInTheClub, minute)
    {
    }
}
