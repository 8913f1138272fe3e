/*
 * Lays out the window before a friendly: the own club at the left, the opponent at the right, a
 * sign between them and the cost below. Create places everything relative to the window's middle
 * and hands it to WindowLayout, while CreateClub builds either side from the same code, mirrored
 * by the sign of its side.
 */
using Zel.Competitions;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Social;

internal static class CompetitionLayout
{
    private const float Width = 720, Height = 492, EmblemSide = 128, ClubX = 170, EmblemY = 100, NameWidth = 300;
    private const float Slide = 110, SlideTime = .4f;
    private const float BillY = -100, BillHeight = 76, BillLeft = -176, BillScale = 1.15f;

    public static void Create(FM_CompetitionView window, bool hasTitles)
    {
        // The cost is read once here, so the line keeps the value from when the window was built.
        var bill = At(BillLeft, BillY, -2, new MatchCostLine { Cost = window.Cost });
        bill.LocalScale = new(BillScale, BillScale, 1);
        var dark = TextStyles.Value with { Colour = Theme.OnAccent };
        var versus = TextLine.Centre(TextDataManager.Change("C_LEAGUE_LABEL_VERSUS"), dark, 40);
        WindowLayout.Create(window, Width, Height, "C_FRIEND_MATCH_TITLE", "",
            [
                LabelButton.InDialog("C_LOGIN_BUTTON_CANCEL", 150, window.Cancel),
                LabelButton.InDialog("C_FRIEND_BUTTON_KICK_OFF", 196, window.GoToLockerRoom, ButtonKind.Primary),
            ],
            CreateClub(ClientState.Current.User!, -1, hasTitles), CreateClub(window.opposingUser, 1, hasTitles),
            At(0, EmblemY, -1, new Plate { Size = new(48, 40), Tint = Theme.Text }), At(0, EmblemY, -2, versus),
            At(0, BillY, -1, new Panel { Size = new(Width - 2 * WindowLayout.Margin, BillHeight), Fill = Theme.Well }), bill);
    }

    /// <param name="side">-1 at the left, 1 at the right.</param>
    private static SceneObject CreateClub(UserData club, int side, bool hasTitle)
    {
        var picture = new NamedPicture { Picture = EmblemDataManager.Get(club.emblem_id).Icon, Size = EmblemSide };
        // The emblem starts 110 outside its club's middle and slides in within .4 seconds. For the
        // left club, which stands at -170, that is from -280 to -170.
        var emblem = At(side * Slide, EmblemY, picture);
        emblem.Add(new AtStart(() => emblem.MoveTo(new(0, EmblemY, 0), SlideTime, EaseType.OutCubic)));
        // A club without a nickname gets the default one, so the line does not end in a bare
        // separator.
        var title = club.nickname.Length > 0 ? club.nickname : LegendTextDataManager.Change("DEFAULT_NICKNAME");
        var facts = TextDataManager.Format("C_COMMON_LABEL_LEVEL", club.level) + (hasTitle ? $" · {title}" : "");
        return new("Club")
        {
            LocalPosition = new(side * ClubX, 0, -1),
            Children =
            {
                emblem,
                At(0, 6, TextLine.Centre(club.club_name, TextStyles.ValueLarge, NameWidth), new Abridged()),
                At(0, -28, TextLine.Centre(facts, TextStyles.Label, NameWidth)),
            },
        };
    }
}
