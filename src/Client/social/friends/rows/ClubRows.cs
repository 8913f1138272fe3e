/*
 * Builds the list rows for friends, found clubs, opponents, partners and activity entries. Friend,
 * Found and Opponent go through Create, which puts in the club, its mark and its buttons; Partner
 * and History assemble their rows from the same helpers. A press is only reported through the
 * caller's delegate, and nothing here sends a request. FD_FriendView takes its captions, offers,
 * marks and messages from here as well, so a change to those shows in its rows too.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.FriendData;
using static Zel.Social.FD_FriendView;

namespace Zel.Social;

/// <summary>The rows of all lists of clubs. Each reports the kind of button that was pressed, and a visit for the row itself.</summary>
internal static class ClubRows
{
    private const float NameWidth = 236, MessageWidth = 336, FactsLeft = 320, FactsWidth = 96, Gap = 10, Line = 12;
    private const float ButtonWidth = 116, GreetWidth = 82, QuickWidth = 146;

    /// <summary>The words on the buttons.</summary>
    public static readonly Dictionary<SHORTCUT_TYPE, string> Captions = new()
    {
        [SHORTCUT_TYPE.GREETING] = "C_FRIEND_LABEL_BUTTON_GREETING",
        [SHORTCUT_TYPE.INVITING] = "C_FRIEND_LABEL_BUTTON_PROPOSE",
        [SHORTCUT_TYPE.INVITING_CANCEL] = "C_FRIEND_LABEL_BUTTON_INVITING_CANCEL",
        [SHORTCUT_TYPE.INVITED_ACCEPT] = "C_FRIEND_LABEL_BUTTON_INVITED_ACCEPT",
        [SHORTCUT_TYPE.INVITED_CANCEL] = "C_FRIEND_LABEL_BUTTON_INVITED_CANCEL",
        [SHORTCUT_TYPE.VISIT] = "C_FRIEND_LABEL_BUTTON_INVITED_COMPETITION",
    };

    /// <summary>
    /// Offers hands this array out without a copy, so whoever receives it must not change its
    /// content.
    /// </summary>
    private static readonly SHORTCUT_TYPE[] greetings = [SHORTCUT_TYPE.GREETING_SKIP, SHORTCUT_TYPE.GREETING];

    public static SceneObject Friend(FriendData entry, Action<SHORTCUT_TYPE> report) => Create(entry, report, Offers(entry.friendState));

    /// <summary>
    /// An open invitation is not answered from here: a club in STATUS_INVITED gets the greeting
    /// button, not the pair that Offers would give it.
    /// </summary>
    public static SceneObject Found(FriendData entry, Action<SHORTCUT_TYPE> report) =>
        Create(entry, report, [entry.friendState == STATE.STATUS_INITIAL ? SHORTCUT_TYPE.INVITING : SHORTCUT_TYPE.GREETING]);

    /// <summary>Any club can be played against, however it stands to the player's.</summary>
    public static SceneObject Opponent(FriendData entry, Action play) => Create(entry, _ => play(), [SHORTCUT_TYPE.VISIT]);

    /// <summary>For presents and trades.</summary>
    /// <param name="end">Puts what can be done with the club into the row.</param>
    public static SceneObject Partner(UserData club, Action<Area> end) => ListRow.Create(isTouchable: false, fill: row =>
    {
        PutClub(row, club);
        end(row);
    });

    /// <summary>
    /// The message takes the place of the club's name, with more width, and the name moves to the
    /// second line beside the time.
    /// </summary>
    public static SceneObject History(ActivityData news, Action<SHORTCUT_TYPE> report) => ListRow.Create(
        row =>
        {
            var head = new ClubRowHead { NameWidth = MessageWidth };
            head.Show(news.from_user_emblem_id, MessageOf(news), Join(news.from_user_club_name, Write(news.created_at, ServerTime.Format)));
            PutButtons(row.Put(Edge.Left, Theme.RowPadding, 0, head, new Abridged()), news.from_user_id, greetings, report);
        },
        () => report(SHORTCUT_TYPE.VISIT));

    /// <summary>From left to right.</summary>
    public static SHORTCUT_TYPE[] Offers(STATE state) => state switch
    {
        STATE.STATUS_INITIAL => [SHORTCUT_TYPE.INVITING],
        STATE.STATUS_INVITING => [SHORTCUT_TYPE.INVITING_CANCEL],
        STATE.STATUS_INVITED => [SHORTCUT_TYPE.INVITED_CANCEL, SHORTCUT_TYPE.INVITED_ACCEPT],
        STATE.STATUS_FRIEND => greetings,
        _ => [],
    };

    /// <summary>
    /// A text resource is looked up by its key and a greeting by its number; other types show the
    /// message as it came. An empty key, an id that does not parse or a comment that is not found
    /// gives an empty string.
    /// </summary>
    public static string MessageOf(ActivityData news) => news.message_type switch
    {
        ActivityDataMessageType.TEXT_RESOURCE => news.message_id is { Length: > 0 } key ? TextDataManager.Change(key) : "",
        ActivityDataMessageType.GREETING_COMMENT =>
            int.TryParse(news.message_id, out var id) ? GreetingCommentDataManager.Find(id)?.comment ?? "" : "",
        _ => news.message ?? "",
    };

    /// <summary>The word that says how a club stands, and its colour.</summary>
    public static (string Key, Colour Colour)? MarkOf(FriendData entry) => entry.friendState switch
    {
        STATE.STATUS_INVITING => ("C_FRIEND_LABEL_STATE_INVITING", Theme.Info),
        STATE.STATUS_INVITED => ("C_FRIEND_LABEL_STATE_INVITED", Theme.Warning),
        STATE.STATUS_FRIEND when entry.lastLogin is { Length: > 0 } time
            && (World.Current.LocalNow - ServerTime.ToDevice(time)).TotalDays < 1 => ("C_FRIEND_LABEL_STATE_ACTIVE", Theme.Success),
        _ => null,
    };

    private static SceneObject Create(FriendData entry, Action<SHORTCUT_TYPE> report, SHORTCUT_TYPE[] buttons) => ListRow.Create(
        row =>
        {
            PutClub(row, entry.userData);
            PutMark(row, entry);
            PutButtons(row, entry.userData.id, buttons, report);
        },
        () => report(SHORTCUT_TYPE.VISIT));

    private static void PutClub(Area row, UserData club)
    {
        // Without a time of play this stays null, and Join then leaves out the caption along with
        // the day.
        var played = Write(club.played_at, "yyyy-MM-dd") is { } day
            ? TextDataManager.Change("C_FRIEND_LABEL_TIME_LASTPLAY") + day
            : null;
        var head = new ClubRowHead { NameWidth = NameWidth };
        head.Show(club, Join(TextDataManager.Format("C_FRIEND_LABEL_FRIENDPANEL_LEVEL", club.level), played));
        // The slots share a column with the mark, each 12 to one side of the row's middle.
        var slots = TextDataManager.Format("C_FRIEND_LABEL_FRIEND_NUM", club.TakenFriendSlots, club.FriendSlots);
        row.Put(Edge.Left, Theme.RowPadding, 0, head, new Abridged())
            .Put(Edge.Left, FactsLeft, -Line, TextLine.Left(slots, TextStyles.Time, FactsWidth));
    }

    private static void PutMark(Area row, FriendData entry)
    {
        if (MarkOf(entry) is not var (key, colour)) return;
        var style = TextStyles.Time with { Colour = colour, Bold = true };
        row.Put(Edge.Left, FactsLeft, Line, TextLine.Left(TextDataManager.Change(key), style, FactsWidth));
        // For friends MarkOf knows only the active mark, so whoever passes this line has a last
        // login less than a day old.
        if (entry.friendState != STATE.STATUS_FRIEND) return;
        var bar = new Plate { Size = new(FactsWidth - Gap, 20), Tint = colour with { A = 0 } };
        // The place is the bar's centre: 320 + 48 - 10 = 358. With a width of 86 it runs from 315
        // to 401, starting a little before the word it lights up.
        row.Put(Edge.Left, FactsLeft + FactsWidth / 2 - Gap, Line, Piece.At(0, 0, -.5f, bar, new BarFlash(bar)));
    }

    private static void PutButtons(Area row, int userId, SHORTCUT_TYPE[] buttons, Action<SHORTCUT_TYPE> report)
    {
        var x = Theme.RowPadding;
        // A club that was greeted already loses the whole set, GREETING_SKIP included, and gets a
        // check and a word instead.
        if (buttons.Contains(SHORTCUT_TYPE.GREETING) && ClientState.Current.User!.IsGreeting(userId))
        {
            var greeted = TextLine.Right(TextDataManager.Change("C_FRIEND_LABEL_GREETED"), TextStyles.Label, ButtonWidth);
            row.Put(Edge.Right, x + 12, 0, new Icon { Symbol = "check", Tint = Theme.Success }).Put(Edge.Right, x + 32, 0, greeted);
            return;
        }
        // Works inwards from the right edge, so the last type is placed first. For the greetings,
        // with p as the row's padding, GREETING is centred at p + 41, x grows by 82 + 10, and
        // GREETING_SKIP is centred at p + 92 + 73 = p + 165.
        foreach (var type in buttons.Reverse())
        {
            var button = CreateButton(type, () => report(type));
            row.Put(Edge.Right, x + button.Size.X / 2, 0,
                new SceneObject($"{type}") { LocalPosition = new(0, 0, -1), Components = { button } });
            x += button.Size.X + Gap;
        }
    }

    /// <summary>
    /// GREETING_SKIP shows the quick comment itself and has no entry in Captions. A new type for
    /// the other branch needs one, because the lookup throws on a missing key.
    /// </summary>
    private static LabelButton CreateButton(SHORTCUT_TYPE type, Action click) => type == SHORTCUT_TYPE.GREETING_SKIP
        ? new()
        {
            Style = TextStyles.Time with { Colour = Theme.Text, LineHeight = 1.1f },
            Size = new(QuickWidth, Theme.ButtonHeightInRow),
            Text = Greeting.Quick.comment,
            Clicked = click,
        }
        : new()
        {
            Kind = type == SHORTCUT_TYPE.INVITED_ACCEPT ? ButtonKind.Primary : ButtonKind.Secondary,
            Size = new(type == SHORTCUT_TYPE.GREETING ? GreetWidth : ButtonWidth, Theme.ButtonHeightInRow),
            textId = Captions[type],
            Clicked = click,
            IsWary = true,
        };

    /// <summary>
    /// An absent time gives null rather than an empty string, which is what lets Join skip it. The
    /// invariant culture keeps the calendar and separators independent of the device's language.
    /// </summary>
    private static string? Write(string? moment, string format) =>
        string.IsNullOrEmpty(moment) ? null : ServerTime.ToDevice(moment).ToString(format, CultureInfo.InvariantCulture);

    /// <summary>
    /// OfType drops the nulls, so no stray separator remains; an empty string would still count as
    /// a fact.
    /// </summary>
    private static string Join(params string?[] facts) => string.Join(" · ", facts.OfType<string>());

    /// <summary>Glows behind the mark of a friend who has played within a day.</summary>
    private sealed class BarFlash(Plate bar) : Component
    {
        private const float Speed = 5, Strength = .2f;

        /// <summary>
        /// The negative half of the sine is cut to 0, so the bar glows for half of each cycle and
        /// is dark for the other. A cycle lasts 2π / 5, about 1.26 in World.Time, and since that
        /// clock is shared, the bars of all rows flash in step.
        /// </summary>
        protected override void OnFrame() => bar.Tint = bar.Tint with { A = MathF.Max(MathF.Sin(Speed * (float)World.Time) * Strength, 0) };
    }
}
