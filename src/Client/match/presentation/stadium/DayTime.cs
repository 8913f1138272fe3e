/*
 * Three hours, one of which MatchStadium hands to StadiumModel.
 */
namespace Zel.Match;

public enum DayTime
{
    Day,
    Dusk,
    Night,
}
