/*
 * Nests the kinds of match in TheGame; inserting one shifts the numbers of those after it.
 */
namespace Zel.Match;

public partial class TheGame
{
    public enum MatchType
    {
        TrainingMatch,
        OfficialLeague,
        FriendlyMatch,
        SelectedMatch,

        /// <summary>A cup.</summary>
        RepresentationGame,

        /// <summary>A night cup.</summary>
        NightRepresentationGame,
        LegendMission,
        RealtimeMatch,
    }
}
