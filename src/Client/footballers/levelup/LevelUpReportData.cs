/*
 * Describes one entry of the level-up report and makes it from levels or ids. The Create methods
 * look up the game's data, put the finished text into the message and add rows for footballers or
 * awards. The type decides which dialog LevelUpReport opens. LevelUpReportList calls most of them
 * after it has compared the old and new records.
 */
using Zel.Home;

namespace Zel.Footballers;

/// <summary>One piece of good news: the text of its dialog, and the rows below that.</summary>
public sealed record LevelUpReportData(
    LevelUpReportData.ReportType type, string message, IReadOnlyList<LevelUpReportData.ListItemParam>? itemParams = null)
{
    private const string Key = "C_LEVELUP_MESSAGE_";
    /// <summary>
    /// The highest ids that Growth reports. A clubhouse or stadium beyond them gives no entry until
    /// these are raised.
    /// </summary>
    private const int BestHomeTown = 4, BestStadium = 5;

    public enum ReportType
    {
        FootballerLevelUp,
        ClubLevelUp,
        FormationGet,
        LeagueUp,
    }

    public static LevelUpReportData CreateFootballerLevelUp(IReadOnlyList<ListItemParam> rows) =>
        new(ReportType.FootballerLevelUp, TextDataManager.Change(Key + "LEVELUP_PLAYER"), rows);

    /// <summary>
    /// For a single footballer: wraps him in a list of one row.
    /// </summary>
    public static LevelUpReportData CreateFootballerLevelUp(string name, string playingYear, int oldLevel, int newLevel, int maxLevel) =>
        CreateFootballerLevelUp([new(name, playingYear, oldLevel, newLevel, maxLevel)]);

    /// <param name="extraFootballers">Places in the squad that the club has beyond those of its level.</param>
    public static LevelUpReportData CreateClubLevelUp(int oldLevel, int newLevel, int extraFootballers)
    {
        // Each cap pairs a text with the way to read its value, so that one comparison below
        // serves them all. The extra places are added on both sides: they do not affect whether a
        // line appears, only its numbers. With 3 extra, a rise from 20 to 22 reads 25 and 23.
        var (before, after) = (ClubLevelDataManager.Get(oldLevel), ClubLevelDataManager.Get(newLevel));
        (string Text, Func<ClubLevelData, int> Of)[] caps =
        [
            ("C_LEVELUP_MESSAGE_CLUB_PARAMUP_TRAINING_COST", level => level.max_training_point),
            ("C_LEVELUP_MESSAGE_CLUB_PARAMUP_MATCH_COST", level => level.max_match_point),
            ("C_LEVELUP_MESSAGE_CLUB_PARAMUP_LEGEND_COST", level => level.max_legend_point),
            ("C_LEVELUP_MESSAGE_CLUB_PARAMUP_FOOTBALLER", level => level.max_footballer_cnt + extraFootballers),
        ];
        // Caps that stay the same get no line. The new value is passed before the old one, and the
        // headline does likewise, so the texts must number their places in that order.
        var lines = caps.Where(cap => cap.Of(after) != cap.Of(before))
            .Select(cap => TextDataManager.Format(cap.Text, cap.Of(after), cap.Of(before)));
        var news = TextDataManager.Format(Key + "LEVELUP_CLUB", newLevel, oldLevel);
        // The headline comes first, then one line for each changed cap; without changes it stands
        // alone.
        return new(ReportType.ClubLevelUp, string.Join('\n', lines.Prepend(news)));
    }

    /// <summary>
    /// While the tutorial runs, the same news has a different text.
    /// </summary>
    public static LevelUpReportData CreateFormationGet(int formationId) => new(ReportType.FormationGet, TextDataManager.Format(
        TutorialManager.IsExec() ? "C_TUTORIAL_MESSAGE_MASTERED_FORMATION" : Key + "MASTERED_FORMATION",
        FormationDataManager.Get(formationId).name));

    /// <summary>The awards are those of the league that was left.</summary>
    public static LevelUpReportData CreateLeagueUp(int oldLeagueId, int newLeagueId)
    {
        // The name of the new league is passed before that of the old one, while the rows come
        // from the old league's award id.
        var (left, entered) = (LeagueDataManager.Get(oldLeagueId), LeagueDataManager.Get(newLeagueId));
        return new(
            ReportType.LeagueUp,
            TextDataManager.Format(Key + "RANKUP_LEAGUE", entered.name, left.name),
            [
                .. LeagueAwardDataManager.MakeList(left.award_id)
                    .Select(award => new ListItemParam(award.item_id, award.cnt, award.footballer_id)),
            ]);
    }

    /// <summary>Null for a clubhouse that is not worth a word.</summary>
    public static LevelUpReportData? CreateHomeTownLevelUp(int backgroundId) => Growth("HOMETOWN", backgroundId, BestHomeTown);

    public static LevelUpReportData? CreateStadiumLevelUp(int stadiumId) => Growth("STADIUM", stadiumId, BestStadium);

    /// <summary>
    /// Gives null for an id below 2 or above the best, and also when the text is empty. The id is
    /// part of the text's key: clubhouse 3 reads C_LEVELUP_MESSAGE_LEVELUP_HOMETOWN_3. The entry
    /// counts as ClubLevelUp, so it also sets off the full-screen celebration.
    /// </summary>
    private static LevelUpReportData? Growth(string what, int id, int best) =>
        id >= 2 && id <= best && TextDataManager.Format($"{Key}LEVELUP_{what}_{id}") is { Length: > 0 } text
            ? new(ReportType.ClubLevelUp, text)
            : null;

    /// <summary>A footballer who rose, or an award.</summary>
    public sealed record ListItemParam(string name, string playingYear, int oldLevel, int newLevel, int maxLevel)
    {
        /// <param name="footballerId">Not 0: a footballer in place of the item.</param>
        public ListItemParam(int itemId, int itemCount, int footballerId = 0) : this("", "", 0, 0, 0) =>
            (this.itemId, this.itemCount, this.footballerId) = (itemId, itemCount, footballerId);

        /// <summary>
        /// Set for awards only and 0 for a footballer who rose. An award in turn has 0 for all its
        /// levels, so check the entry's type before comparing them.
        /// </summary>
        public int itemId { get; }
        public int itemCount { get; }
        public int footballerId { get; }
    }
}
