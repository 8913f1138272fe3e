/*
 * Fills the invitation panel: a head with the club's code and the buttons, and below it a grid of
 * awards for inviting. PutInto lays everything out once, and the tiles are placed again by their
 * Fit callbacks when the size is known. Only the button for entering a code changes later, through
 * Offer.
 */
using Zel.Engine;

namespace Zel.Social;

/// <summary>The club's own code, what inviting others brings, and the way to enter another club's.</summary>
internal static class InvitationPanel
{
    /// <summary>
    /// The cap holds for the text alone: 1200 invited clubs read as 999, while the tiles compare
    /// the full count.
    /// </summary>
    private const int INVITED_MAX = 999, Columns = 4, Rows = 2;
    private const float HeadHeight = 140, Inset = Theme.PanelPadding, ButtonWidth = 212, Gap = 8;

    private static UserData Club => ClientState.Current.User!;

    public static void PutInto(Area panel, Action openPost)
    {
        var head = new Panel();
        var code = TextLine.Left(Club.invitation_id ?? "", TextStyles.SubjectName with { Colour = Theme.Accent }, 380);
        panel.Put(Edge.Top, 0, HeadHeight / 2, Piece.At(0, 0, head)).Fit(size => head.Size = new(size.X, HeadHeight))
            .Put(Edge.TopLeft, Inset, 26, TextLine.Left(TextDataManager.Format("FRIEND_INVITE_CODE", ""), TextStyles.Label, 380))
            .Put(Edge.TopLeft, Inset, 70, code);
        PutButtons(panel, openPost);
        // Without invitations the panel ends here, with the code and the buttons but no count or
        // awards.
        if (!Home.OptionScene.IsEnableInvite()) return;
        var (gate, invited) = (PresentRules.Gate, Math.Min(Club.invitation_count, INVITED_MAX));
        var count = TextLine.Left(TextDataManager.Format("FRIEND_INVITE_COUNT", invited, gate.Days, gate.Level), TextStyles.Body, 0);
        panel.Put(Edge.TopLeft, Inset, 116, count).Fit(size => count.textWidth = MathF.Max(size.X - 2 * Inset, 1));
        var awards = InviteAwardDataManager.MakeList(InviteAwardDataManager.ForInviter);
        // The grid has room for eight; further awards aren't shown.
        foreach (var (i, award) in awards.Take(Columns * Rows).Index())
        {
            var tile = FD_InvitePresentPanel.Create(award, isReached: Club.invitation_count >= award.condition_cnt);
            panel.Put(Edge.Middle, 0, 0, tile.Root).Fit(size =>
            {
                // One gap is added because the last column needs none behind it. At a width of
                // 992, across is 250 and a tile 242 wide; the columns centre on -375, -125, 125
                // and 375, so the outer tiles end exactly at the panel's edges.
                var (across, down) = ((size.X + Gap) / Columns, (size.Y - HeadHeight - Theme.PanelGap) / Rows);
                tile.Size = new(MathF.Max(across - Gap, 0), MathF.Max(down - Gap, 0));
                tile.Root.LocalPosition = new(
                    (i % Columns - (Columns - 1) / 2f) * across, size.Y / 2 - HeadHeight - Gap / 2 - (i / Columns + .5f) * down, 0);
            });
        }
    }

    private static void PutButtons(Area panel, Action openPost)
    {
        const float X = Inset + ButtonWidth / 2 + 6, Apart = 32;
        // With posts allowed the two buttons sit 32 above and below the middle of the head; alone,
        // the first sits in the middle.
        var shift = FriendRules.HasPosts ? Apart : 0;
        var enter = LabelButton.InDialog("C_FRIEND_BUTTON_ENTER_CODE", ButtonWidth, () => { }, ButtonKind.Primary);
        panel.Put(Edge.TopRight, X, HeadHeight / 2 - shift, enter, new EnterKey());
        // Set after the button exists, since Offer uses the button.
        enter.Clicked = () => FD_InviteInputWindow.Open(_ => Offer());
        Offer();
        if (FriendRules.HasPosts)
            panel.Put(Edge.TopRight, X, HeadHeight / 2 + shift, LabelButton.InDialog("C_FRIEND_BUTTON_SHARE", ButtonWidth, openPost));

        // Runs again when the code window closes, because a successful code replaces the user's
        // data; the button then goes once was_invited is no longer 0.
        void Offer() => enter.Object.ActiveSelf = Club.was_invited == 0;
    }
}
