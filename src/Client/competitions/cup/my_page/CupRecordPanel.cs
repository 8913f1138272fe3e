/*
 * Turns a round's ranking into list rows. Fill makes the rows, puts in a line for the border and
 * selects the player's club; Create builds a club's row with the help of PutRank and, for a club
 * that is neither the player's nor a friend's, PutInvitingButton. TellOrigin is shared with the
 * rows of the helpers.
 */
using Zel.Engine;
using Zel.Social;
using static Zel.Social.FD_FriendDataManager;

namespace Zel.Competitions;

/// <summary>The rows of a round's ranking.</summary>
internal static class CupRecordPanel
{
    private const float MedalX = 40, HeadLeft = 80, RecordRight = 132, PointsRight = 68, Line = 12, BorderHeight = 28;

    private static readonly string[] medals = ["Gold", "Silver", "Bronze", "Normal"];

    /// <summary>Also selects the player's club, and brings it into view.</summary>
    /// <param name="border">How many rows stand above the border; 0 for none.</param>
    public static void Fill(ListPane list, CupRound round, List<CupPlace> ranking, RepresentationGameScene scene, int border = 0)
    {
        // A copy, so that the border's row does not get into the caller's ranking, which is kept
        // and read again.
        List<CupPlace?> rows = [.. ranking];
        // A null stands for the border. With a border of 3 it goes to index 3, right below the
        // third club. The number must not exceed that of the rows, or Insert throws.
        if (border > 0) rows.Insert(border, null);
        list.Show(rows, place => place is null ? CreateBorder() : Create(place, round, scene));
        // Turned off before the selection below, which is made by the code and not by a press.
        list.List.isPlaySeSelect = false;
        // Searched in the list that already holds the border, so that the index fits the rows
        // shown. The border's null never matches, and a club that is missing gives -1.
        list.List.SetSelectedItem(rows.FindIndex(place => place?.Club.id == GameStateManager.UserId));
        list.List.SetPositionToSelectedItem(smooth: false);
    }

    /// <summary>The home town of a club, and its place in the league there.</summary>
    public static string TellOrigin(UserData club, int leagueRank) =>
        $"{HometownDataManager.Get(club.hometown_id).name} {CupStanding.Tell(Math.Max(leagueRank, CupStanding.RANK_OUT))}";

    private static SceneObject Create(CupPlace place, CupRound round, RepresentationGameScene scene) => ListRow.Create(
        row =>
        {
            // The own club is read while the row is built, so a friendship made later shows only
            // after the next Fill.
            var (club, standing, own) = (place.Club, place.Standing, GameStateManager.UserData.Value!);
            var head = new ClubRowHead { Side = 44, NameWidth = 200 };
            head.Show(club, TellOrigin(club, place.LeagueRank));
            var record = TextDataManager.Format(
                "C_FRIEND_LABEL_FRIENDPANEL_RECORD2", standing.Won, standing.Lost, standing.Drawn, standing.GoalDifference);
            // Both texts take the level; a wild card only changes the words around it.
            var level = TextDataManager.Format(round.IsWildCard(club) ? "C_CUP_LABEL_WILD_CARD" : "C_COMMON_LABEL_LEVEL", club.level);
            row.Put(Edge.Left, HeadLeft, 0, head, new Abridged())
                .Put(Edge.Right, RecordRight, Line, TextLine.Right(record, TextStyles.Label with { Colour = Theme.Text }, 146))
                .Put(Edge.Right, RecordRight, -Line, TextLine.Right(level, TextStyles.Label, 146))
                .Put(Edge.Right, PointsRight + 20, 8, TextLine.Centre($"{standing.Points}", TextStyles.ValueLarge, 48))
                .Put(Edge.Right, PointsRight + 20, -19, TextLine.Centre(TextDataManager.Change("C_CUP_LABEL_POINTS"), TextStyles.Time, 48));
            PutRank(row, standing);
            // The player's own row is marked by a narrow bar at its left edge and gets no button.
            if (club.id == own.id) row.Put(Edge.Left, 2, 0, new Plate { IsSlanted = false, Size = new(4, Theme.RowHeight), Radius = 2 });
            else if (!own.IsFriend(club.id)) PutInvitingButton(row, club, scene);
        },
        isTouchable: false);

    private static void PutRank(Area row, CupStanding standing)
    {
        // A walkover or a rank below 1 has no number to put on a medal, so words take its place.
        // This also keeps the index below from falling under 0.
        if (standing.IsWalkover || standing.Rank < 1)
        {
            var words = CupStanding.Tell(standing.IsWalkover ? CupStanding.RANK_WIN_BY_DEFAULT : CupStanding.RANK_OUT);
            row.Put(Edge.Left, MedalX + 2, 0, TextLine.Centre(words, TextStyles.Time, 68));
            return;
        }
        // Ranks 1 to 3 take the first three names, and from 4 on the last one serves: rank 3 gives
        // index 2, Bronze, and rank 57 is cut to 4 and gives index 3, Normal.
        var medal = "RepresentationGame/uiRepresentationGameRankMedal" + medals[Math.Min(standing.Rank, medals.Length) - 1];
        // The first three ranks have digits in the colour for coloured ground, the others in that
        // of plain text.
        var digits = TextStyles.ValueSmall with { Colour = standing.Rank < medals.Length ? Theme.OnAccent : Theme.Text };
        // The digits lie at a depth of -2, so that they stand in front of the medal.
        row.Put(Edge.Left, MedalX, 0, new Picture { Size = new(56), Texture = Pictures.Load(new(medal)) })
            .Put(Edge.Left, MedalX, -4, Piece.At(0, 0, -2, TextLine.Centre($"{standing.Rank}", digits, 28)));
    }

    private static void PutInvitingButton(Area row, UserData club, RepresentationGameScene scene)
    {
        var button = new LabelButton { Icon = "user-plus", Size = new(Theme.HitMinimum), IsWary = true };
        button.Clicked = () => scene.Push(() => FriendAction.Propose.Send(club.id, club.club_name, result =>
        {
            // In these four cases there is nothing left to propose, so the button goes. After any
            // other result it stays for another try.
            if (result is RESULT.SUCCESS or RESULT.ALREADY_FRIEND or RESULT.ALREADY_INVITING or RESULT.ALREADY_INVITED)
                button.Object.Destroy();
        }));
        // Face and button sit on one object and share a size, so destroying the button's object
        // removes both.
        row.Put(Edge.Right, 32, 0, new SceneObject("Invite")
        {
            LocalPosition = new(0, 0, -1), Components = { new IconButtonFace { Kind = IconButtonKind.InRow, Size = button.Size }, button },
        });
    }

    /// <summary>
    /// The line between the clubs above and below the border: words in the middle, and a rule on
    /// either side.
    /// </summary>
    private static SceneObject CreateBorder() => ListRow.CreateLine(
        BorderHeight,
        row =>
        {
            const float WordsWidth = 250;
            var (left, right) = (Rule(), Rule());
            var words = TextDataManager.Change("C_CUP_LABEL_BORDER_LINE");
            // The rules share what the words leave free: a row 650 wide gives each (650 - 250) / 2
            // = 200, and one narrower than 250 gives them no length. Their pivots lie on the outer
            // ends, so they grow inwards from the edges.
            row.Put(Edge.Middle, 0, 0, TextLine.Centre(words, TextStyles.ButtonInRow with { Colour = Theme.Accent }, WordsWidth))
                .Put(Edge.Left, 0, 0, left).Put(Edge.Right, 0, 0, right)
                .Fit(size => left.Size = right.Size = new(MathF.Max(size.X - WordsWidth, 0) / 2, Theme.LineWidth));
            (left.Pivot, right.Pivot) = (new(0, .5f), new(1, .5f));

            // Called twice, because each side needs a picture of its own.
            static Picture Rule() => new() { Texture = Shade.White, Tint = Theme.Accent };
        },
        hasLine: false);
}
