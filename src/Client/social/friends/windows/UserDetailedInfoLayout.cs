/*
 * Builds the scene of the club window: a strip of the clubhouse with emblem, name and level, then
 * the facts and the club's phrase, and the buttons at the bottom. Create has each part put into
 * one Area, and PutButtons chooses by the friend state which of the window's click methods get a
 * button. A club with STATUS_NPC gets a fixed background, a dash for each fact and no phrase. The
 * object starts inactive, and the window is opened by the caller afterwards.
 */
using Zel.Engine;
using Zel.Match;
using static Zel.FriendData;

namespace Zel.Social;

internal static class UserDetailedInfoLayout
{
    private const float Width = 760, Height = 476, Rim = 12, Margin = 32, ViewHeight = 236, BandHeight = 76, EmblemSide = 104;
    /// <summary>
    /// The name begins 20 to the right of the emblem, at 32 + 104 + 20 = 156.
    /// </summary>
    private const float NameLeft = Margin + EmblemSide + 20, FactsLine = 286, PhraseLine = 340, ButtonLine = 54, Gap = 16;
    private const float MainWidth = 176, ButtonWidth = 164;
    private const string Unknown = "−";

    public static void Create(FD_UserDetailedInfoView window)
    {
        var (club, isOfTables) = (window.friendData.userData, window.friendData.friendState == STATE.STATUS_NPC);
        var area = new Area(new SceneObject(nameof(FD_UserDetailedInfoView))
        {
            ActiveSelf = false,
            IsSwitchedAlone = true,
            Components = { window, new WindowMotion() },
            Children = { new SceneObject("Window") { Components = { new WindowFace { Size = new(Width, Height) } } } },
        });
        // The same size as the window's face, set before the first Put so that the edges used
        // there are those of the face.
        area.Size = new(Width, Height);
        PutView(area, club, isOfTables);
        PutFacts(area, club, isOfTables);
        PutButtons(area, window);
        var close = new LabelButton { Icon = "x", Size = new(Theme.HitMinimum), Clicked = window.Cancel };
        area.Put(Edge.TopRight, 2 * Rim + 20, 2 * Rim + 20,
            new SceneObject("Close") { LocalPosition = new(0, 0, -3), Components = { close } });
    }

    private static void PutView(Area area, UserData club, bool isOfTables)
    {
        // The band covers the bottom of the view: its centre is 12 + 236 - 38 = 210, so it runs
        // from 172 to 248, where the view ends.
        const float ViewWidth = Width - 2 * Rim, BandLine = Rim + ViewHeight - BandHeight / 2;
        var colour = KitColours.Of(club.field_uniform.shirt_color_id).First;
        // When there is no view to show, the strip goes without its picture, and the band and
        // texts still appear.
        if (ClubhouseView.Create(isOfTables ? 1 : ClubLevelDataManager.Get(club.level).background_id, colour) is { } view)
        {
            // The part of the texture's height that fills the strip undistorted, cut equally at
            // top and bottom. A texture twice as wide as high gives 236 / 736 * 2 = 0.64, so 18%
            // goes at either end. One wider than about 3.1 times its height would push the share
            // past 1.
            var share = ViewHeight / ViewWidth * view.Width / view.Height;
            area.Put(Edge.Top, 0, Rim + ViewHeight / 2,
                new Picture { Texture = view, Size = new(ViewWidth, ViewHeight), Part = new(0, (1 - share) / 2, 1, share) });
        }
        var band = new Picture { Texture = Shade.White, Size = new(ViewWidth, BandHeight), Tint = Theme.WellOn3D };
        // Leaves 760 - 156 - 32 - 100 = 472, where the 100 makes room for the level, which is 96
        // wide.
        var name = TextLine.Left(club.club_name, TextStyles.SubjectNameInWindow, Width - NameLeft - Margin - 100);
        var level = TextLine.Right(TextDataManager.Format("C_COMMON_LABEL_LEVEL", club.level), TextStyles.ValueLarge, 96);
        area.Put(Edge.Top, 0, BandLine, Piece.At(0, 0, -2, band))
            .Put(Edge.TopLeft, NameLeft, BandLine, Piece.At(0, 0, -3, name, new Abridged()))
            .Put(Edge.TopRight, Margin, BandLine, Piece.At(0, 0, -3, level));
        // Leaves the method when the emblem is unknown, so anything that does not depend on it
        // belongs above.
        if (EmblemDataManager.Find(club.emblem_id) is not { } emblem) return;
        // The centre is at 210 - 26 = 184, so the emblem runs from 132 to 236 and rises 40 above
        // the band.
        area.Put(Edge.TopLeft, Margin + EmblemSide / 2, BandLine - 26,
            Piece.At(0, 0, -3, new NamedPicture { Picture = emblem.Icon, Size = EmblemSide }));
    }

    private static void PutFacts(Area area, UserData club, bool isOfTables)
    {
        (string Caption, string? Value, float Left, float Width)[] facts =
        [
            ("C_FRIEND_LABEL_LEAGUE", LeagueDataManager.Find(club.league_id)?.name, 0, 260),
            ("C_FRIEND_LABEL_TOWN", HometownDataManager.Find(club.hometown_id)?.name, 272, 230),
            ("C_TOP_LABEL_SUPPORTERS", TextDataManager.Format("C_TOP_LABEL_SUPPORTER_VALUE", club.supporter_cnt), 514, 182),
        ];
        // The columns stand 12 apart, and the last ends at 514 + 182 = 696, the full width between
        // the margins. A league or town that is not found shows the dash as well.
        foreach (var (caption, value, left, width) in facts)
        {
            area.Put(Edge.TopLeft, Margin + left, FactsLine - 12, TextLine.Left(TextDataManager.Change(caption), TextStyles.Label, width))
                .Put(Edge.TopLeft, Margin + left, FactsLine + 12,
                    TextLine.Left(isOfTables ? Unknown : value ?? Unknown, TextStyles.RowName, width));
        }
        if (isOfTables || club.CreateClubPhrase() is not { Length: > 0 } phrase) return;
        area.Put(Edge.Top, 0, PhraseLine + 10, new Label
        {
            Style = TextStyles.BodyLarge,
            Text = TextDataManager.Format("C_FRIEND_LABEL_QUOTATION", phrase),
            VerticalAlign = VerticalAlign.Middle,
            textWidth = Width - 2 * Margin,
            textHeight = 48,
        });
    }

    private static void PutButtons(Area area, FD_UserDetailedInfoView window)
    {
        var (own, state, x) = (ClientState.Current.User!, window.friendData.friendState, Margin + 6);
        switch (state)
        {
            case STATE.NONE or STATE.STATUS_INITIAL:
                Put("C_FRIEND_LABEL_BUTTON_PROPOSE", window.OnClickFriendProposeButton, isMain: true);
                PutGreeting(isMain: false);
                break;
            case STATE.STATUS_INVITING:
                PutGreeting(isMain: true);
                Put("C_FRIEND_LABEL_BUTTON_INVITING_CANCEL", window.OnClickFriendProposeCancelButton);
                break;
            case STATE.STATUS_INVITED:
                Put("C_FRIEND_LABEL_BUTTON_INVITED_ACCEPT", window.OnClickFriendProposeAcceptButton, isMain: true);
                Put("C_FRIEND_LABEL_BUTTON_INVITED_CANCEL", window.OnClickFriendProposeDeclineButton);
                break;
            case STATE.STATUS_FRIEND:
                PutGreeting(isMain: true);
                if (FriendRules.OffersPresents(own)) Put("C_FRIEND_BUTTON_PRESENT", window.OnClickPresentButton);
                // Stands alone at the left edge and outside the run of x, so its place does not
                // depend on how many buttons the right side has.
                area.Put(Edge.BottomLeft, Margin + 6 + ButtonWidth / 2, ButtonLine,
                    LabelButton.InDialog("C_FRIEND_BUTTON_REMOVE", ButtonWidth, window.OnClickFriendCancelButton, ButtonKind.Danger));
                break;
            default:
                // Takes the states not named above, such as STATUS_CUP for the player's own club,
                // and has to undo the wariness that Put sets.
                Put("C_COMMON_BUTTON_CLOSE", window.Cancel, isMain: true).IsWary = false;
                break;
        }

        // From the right to the left.
        LabelButton Put(string text, Action click, bool isMain = false)
        {
            var button = LabelButton.InDialog(text, isMain ? MainWidth : ButtonWidth, click, isMain ? ButtonKind.Primary : default);
            button.IsWary = true;
            // x is where the next button begins, measured from the right. A main button is centred
            // at 38 + 88 = 126 and moves x to 38 + 176 + 16 = 230, so a plain one after it is
            // centred at 230 + 82 = 312. Each state has a single main button, so the enter key has
            // one target.
            area.Put(Edge.BottomRight, x + button.Size.X / 2, ButtonLine, isMain ? [button, new EnterKey()] : [button]);
            x += button.Size.X + Gap;
            return button;
        }

        void PutGreeting(bool isMain)
        {
            var button = Put("C_FRIEND_LABEL_BUTTON_GREETING", window.OnClickGreetingButton, isMain);
            var mark = TextLine.Centre("", TextStyles.RowName with { Colour = Theme.Success }, ButtonWidth);
            // Put has already moved x on; taking off the gap and half the width leads back to the
            // button's centre, for a main one 230 - 16 - 88 = 126.
            area.Put(Edge.BottomRight, x - Gap - button.Size.X / 2, ButtonLine, mark);
            // The mark stays empty until this runs, either at once for a club greeted before or
            // later from the window's greeting callback. States without a greeting button leave
            // ShowGreeted null.
            window.ShowGreeted = () => (button.Object.ActiveSelf, mark.textId) = (false, "C_FRIEND_LABEL_GREETED");
            if (own.IsGreeting(window.friendData.userData.id)) window.ShowGreeted();
        }
    }
}
