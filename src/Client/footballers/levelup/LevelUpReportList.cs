/*
 * Gathers the news by comparing the records before and after an answer. The AutoAdd methods append
 * an entry where something has changed, so the order in which they are called is the order of the
 * dialogs. StartReport then hands the list to LevelUpReport.
 */
using System.Collections.ObjectModel;
using static Zel.Footballers.LevelUpReportData;

namespace Zel.Footballers;

/// <summary>What has risen between the records before and after an answer of the server, in the order in which it is told.</summary>
public sealed class LevelUpReportList : Collection<LevelUpReportData?>
{
    public void AutoAddClubLevelUp(UserData oldUser, UserData newUser)
    {
        // Several levels at once make one entry: from 3 to 5 is told as a single rise.
        if (newUser.level > oldUser.level) Add(CreateClubLevelUp(oldUser.level, newUser.level, newUser.extra_slot_count));
    }

    public void AutoAddHomeTownStadiumLevelUp(UserData oldUser, UserData newUser)
    {
        var (before, after) = (ClubLevelDataManager.Get(oldUser.level), ClubLevelDataManager.Get(newUser.level));
        // The ids belong to the levels, so a new level with the same clubhouse adds nothing. The
        // pattern also skips the null that stands for no news.
        if (before.background_id != after.background_id && CreateHomeTownLevelUp(after.background_id) is { } town) Add(town);
        if (before.stadium_id != after.stadium_id && CreateStadiumLevelUp(after.stadium_id) is { } stadium) Add(stadium);
    }

    /// <summary>Who has only just come is left out.</summary>
    public void AutoAddFootballerLevelUp(
        IReadOnlyDictionary<long, OwnedFootballerData> oldFootballers, IReadOnlyDictionary<long, OwnedFootballerData> newFootballers)
    {
        // Matches footballers by id and gathers all who rose in one entry, hence one dialog.
        ListItemParam[] rows =
        [
            .. from man in newFootballers.Values
               let before = oldFootballers.GetValueOrDefault(man.id)
               where before is not null && before.level < man.level
               select new ListItemParam(man.GetNameInSafeWay(), man.commonData?.playing_year ?? "", before.level, man.level, man.levelMax),
        ];
        if (rows.Length > 0) Add(CreateFootballerLevelUp(rows));
    }

    public void AutoAddLeagueUp(UserData oldUser, UserData newUser)
    {
        if (oldUser.league_id != newUser.league_id) Add(CreateLeagueUp(oldUser.league_id, newUser.league_id));
    }

    /// <summary>
    /// Also true for a new clubhouse or stadium, since these entries have the same type. Null
    /// entries are passed over.
    /// </summary>
    public bool IsExistLvUpTeam() => this.Any(entry => entry?.type == ReportType.ClubLevelUp);

    /// <inheritdoc cref="LevelUpReport.StartReport"/>
    public void StartReport(Action? callback) => LevelUpReport.StartReport(this, callback);
}
