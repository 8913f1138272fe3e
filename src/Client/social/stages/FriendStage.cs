/*
 * Builds two levels from invented data: one lists friend rows in several states, the other shows
 * the post panel together with the sentences it can produce. Both call ShippedTables.Load before
 * they make anything, so that text and club look-ups come after it, and both return a camera and
 * one page.
 */
using Zel.Engine;
using static Zel.FriendData;

namespace Zel.Social;

/// <summary>What the game's constants keep from players: the plain rows, and the panel for posts with its answers.</summary>
internal static class FriendStage
{
    private const string Moment = "2031-05-17 04:00:00";
    private const float AnswerWidth = 620, AnswerStep = 30;

    [Level("Plain friend rows", IsStage = true)]
    private static IEnumerable<SceneObject> Rows()
    {
        ShippedTables.Load();
        var (page, list) = (new PageFrame { Title = "C_MENUBAR_LABEL_FRIENDS", HasBars = false }, new ListPane());
        // Enum.GetValues sorts by unsigned value, and [1..5] takes the second to the fifth, so
        // STATE needs at least five members or the slice throws. Each state's number also serves
        // as the id of the club in its row.
        var entries = Enum.GetValues<STATE>()[1..5].Select(state => new FriendData(NpcClubDataManager.Get((int)state), state, Moment, false)
        {
            MacthState = new() { [1] = new(1) { win_cnt = 700, draw_cnt = 4 }, [2] = new(2) { win_cnt = 600, lose_cnt = 9 } },
        }).ToArray();
        var news = new ActivityData { from_user_club_name = "Merrow Bay", from_user_emblem_id = 4, message_id = "2", created_at = Moment };
        // Six rows in all: the four entries, the last of them again in its match form, and one
        // piece of news.
        SceneObject[] rows =
        [
            .. entries.Select(entry => FD_FriendView.Create(entry, _ => { })),
            FD_FriendView.Create(entries[^1], _ => { }, isForMatch: true), FD_FriendView.Create(news),
        ];
        page.Body.Fill(list);
        return [InterfaceCamera.Create(), page.Create(new AtStart(() => list.Show(rows, row => row)))];
    }

    [Level("Post panel", IsStage = true)]
    private static IEnumerable<SceneObject> Post()
    {
        ShippedTables.Load();
        var page = new PageFrame { Title = "C_FRIEND_BUTTON_SHARE", HasBars = false };
        PostPanelLayout.PutInto(page.Body);
        var bonus = new LoginBonus { isBonus = true, item_id = [FriendRules.Constant("FRIEND_POINT_ITEM_ID")], item_amount = [50] };
        // Two endings times three subjects, an empty bonus, a filled one and a date, give six
        // answers. The first three have the empty ending.
        var answers = new[] { "", PostPanel.Messenger }.SelectMany(ending =>
            new[] { PostPanel.Describe(new LoginBonus(), ending), PostPanel.Describe(bonus, ending), PostPanel.Describe(Moment, ending) });
        // The offsets run from 0 to -150 in steps of 30.
        foreach (var (line, answer) in answers.Index())
            page.Body.Put(Edge.Middle, 0, -line * AnswerStep, TextLine.Centre(answer, TextStyles.Label, AnswerWidth));
        return [InterfaceCamera.Create(), page.Create()];
    }
}
