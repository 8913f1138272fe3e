namespace Zel.Match;

/// <summary>What a match needs of the team screen, from which both halves are started.</summary>
public interface ITeamScreen
{
    /// <summary>Lets nobody be dragged while a half is about to start.</summary>
    void HoldFootballers();

    /// <summary>The line is broken: leaves the player only the start and the way back.</summary>
    void LimitToStart();

    /// <summary>Gives the match up and goes back to its competition.</summary>
    void Return();

    /// <summary>Makes both sides ready and leaves for the cut scenes of a half.</summary>
    /// <param name="first">What the first of them shows.</param>
    void ShowHalf(Formation.FinishPattern first);
}
