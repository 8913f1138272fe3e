using Zel.Engine;

namespace Zel.Social;

/// <summary>The plain rows that show a club with its league record. The screens have <see cref="ClubRows"/> in their place.</summary>
public static class FD_FriendView
{
    private const int MAX_VALUE = 999;
    private const float FactsLeft = 330, FactsWidth = 300, Line = 12, ButtonWidth = 116, ButtonStep = 128;

    /// <summary>The buttons of a row.</summary>
    public enum SHORTCUT_TYPE
    {
        NONE,
        GREETING,
        FRIEND_CANCEL,
        INVITING,
        INVITING_CANCEL,
        INVITED_ACCEPT,
        INVITED_CANCEL,

        /// <summary>Opens the club's window, or among the friendlies the match against it.</summary>
        VISIT,

        /// <summary>Greets without asking for a comment.</summary>
        GREETING_SKIP,
    }

    /// <param name="report">Without it the row has no buttons.</param>
    /// <param name="isForMatch">Its one button leads to a friendly.</param>
    public static SceneObject Create(FriendData entry, Action<SHORTCUT_TYPE>? report, bool isForMatch = false)
    {
        var (club, records) = (entry.userData, entry.MacthState?.Values.ToArray() ?? []);
        var mark = entry.friendState != FriendData.STATE.STATUS_FRIEND && ClubRows.MarkOf(entry) is var (key, _) ? key : null;
        var time = mark is null || isForMatch ? entry.lastLogin : $"{entry.lastLogin}  {TextDataManager.Change(mark)}";
        var buttons = isForMatch ? [SHORTCUT_TYPE.VISIT] : ClubRows.Offers(entry.friendState)
            .Where(type => type != SHORTCUT_TYPE.GREETING_SKIP && !(type == SHORTCUT_TYPE.GREETING && entry.isGreeting));
        var record = Record(Sum(one => one.win_cnt), Sum(one => one.lose_cnt), Sum(one => one.draw_cnt));
        return Create(club.emblem_id, club.club_name, club.level, record, time, row =>
        {
            foreach (var (place, type) in report is null ? [] : buttons.Reverse().Index())
            {
                row.Put(Edge.Right, ButtonStep * (place + .6f), 0, new LabelButton
                {
                    Size = new(ButtonWidth, Theme.ButtonHeightInRow), textId = ClubRows.Captions[type], Clicked = () => report!(type),
                });
            }
        });

        int Sum(Func<LeagueMatchState, int> count) => Math.Min(records.Sum(count), MAX_VALUE);
    }

    /// <summary>The same for an entry of the activity.</summary>
    public static SceneObject Create(ActivityData news) => Create(
        news.from_user_emblem_id, news.from_user_club_name ?? "", news.from_user_level,
        Record(news.from_user_win, news.from_user_lose, news.from_user_draw), news.created_at,
        row => row.Put(Edge.Right, Theme.RowPadding, 0, TextLine.Right(ClubRows.MessageOf(news), TextStyles.Body, FactsWidth)));

    private static string Record(int won, int lost, int drawn) =>
        TextDataManager.Format("C_FRIEND_LABEL_FRIENDPANEL_RECORD", won, lost, drawn);

    private static SceneObject Create(int emblem, string name, int level, string record, string? time, Action<Area> end) => ListRow.Create(
        row =>
        {
            var head = new ClubRowHead();
            head.Show(emblem, name, TextDataManager.Format("C_FRIEND_LABEL_FRIENDPANEL_LEVEL", level));
            end(row.Put(Edge.Left, Theme.RowPadding, 0, head)
                .Put(Edge.Left, FactsLeft, Line, TextLine.Left(record, TextStyles.Body, FactsWidth))
                .Put(Edge.Left, FactsLeft, -Line, TextLine.Left(time ?? "", TextStyles.Time, FactsWidth)));
        },
        isTouchable: false);
}
