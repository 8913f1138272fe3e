/*
 * Collects what rose through the match into a list and starts it with a closing step that calls
 * the callback.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;

namespace Zel.Match;

public static partial class GameResult
{
    /// <summary>Tells what the match has brought: a formation, a league, and the levels of club and footballers.</summary>
    public static void ReportLevelUp(Action? callback)
    {
        var list = new LevelUpReportList();
        // A cup that was not open adds no rises, but the empty list is still started, since its
        // closing step carries the caller on.
        if (!isCupNotOpen) AddRises(list);
        list.StartReport(() =>
        {
            callback?.Invoke();
            if (World.Current.Level == GameScene.Training.GetLabel())
                TutorialManager.EndTutorialStateEasy(TutorialState.TRAINING_MATCH_PUSH_BUTTON_START);
        });
    }

    private static void AddRises(LevelUpReportList list)
    {
        // An id of 0 means no formation was won.
        if (newFormationId != 0) list.Add(LevelUpReportData.CreateFormationGet(newFormationId));
        // The rises of the club need both snapshots to compare.
        if (oldUserData is { } before && newUserData is { } after)
        {
            list.AutoAddLeagueUp(before, after);
            list.AutoAddClubLevelUp(before, after);
            list.AutoAddHomeTownStadiumLevelUp(before, after);
        }
        list.AutoAddFootballerLevelUp(oldOwnedFootballerData, newOwnedFootballerData);
    }
}
