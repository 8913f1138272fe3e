/*
 * Fills the side column of the options with two areas of the same size, one for the club and one
 * for the game's logo, over a shared panel. The constructor places everything once and hides both
 * areas; Show then turns on exactly one of them and writes the club's values into the existing
 * pieces. It can be called again whenever the record changes.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>Whose options they are: emblem, name, phrase and invitation code. Before the sign-in the game's logo stands there.</summary>
public sealed class ClubCard
{
    private const float Inside = PageFrame.Column - 2 * Theme.RowPadding, EmblemSide = 128;

    private readonly NamedPicture emblem = new() { Size = EmblemSide, Sign = "shield" };
    private readonly Label name = Lines(TextStyles.ValueLarge, 72), phrase = Lines(TextStyles.Body with { Colour = Theme.Muted }, 84);
    private readonly Label code = TextLine.Centre("", TextStyles.Value, Inside);
    private readonly Area club = new("Club"), game = new("Game");

    public ClubCard(Area column)
    {
        var panel = new Panel();
        // The column hands its size to this callback, which passes it to the panel and both areas,
        // so the three stay equal.
        column.Fit(size => panel.Size = club.Size = game.Size = size)
            .Put(Edge.Middle, 0, 0, Piece.At(0, 0, 1, panel)).Put(Edge.Middle, 0, 0, club.Root).Put(Edge.Middle, 0, 0, game.Root);
        club.Put(Edge.Top, 0, Theme.PanelPadding + EmblemSide / 2, emblem)
            .Put(Edge.Top, 0, 200, name, new Abridged())
            .Put(Edge.Top, 0, 282, phrase)
            .Put(Edge.Bottom, 0, 68, Caption("C_DEVICE_CHANGE_WINDOW_LABEL_INVITE_ID_FOR_LOGIN", 20))
            .Put(Edge.Bottom, 0, 38, code);
        game.Put(Edge.Middle, 0, 40, Logo.Create(104)).Put(Edge.Middle, 0, -64, Caption("C_OPTION_MESSAGE_NO_CLUB", 60));
        club.Root.ActiveSelf = game.Root.ActiveSelf = false;
    }

    /// <summary>
    /// Without a user only the areas are switched; the hidden club pieces keep their last values
    /// until the next user overwrites them.
    /// </summary>
    public void Show(UserData? user)
    {
        (club.Root.ActiveSelf, game.Root.ActiveSelf) = (user is not null, user is null);
        if (user is null) return;
        // The picture is set even when no emblem is found, so that one from an earlier call
        // doesn't stay.
        emblem.Picture = EmblemDataManager.Find(user.emblem_id)?.Icon ?? new("");
        (name.Text, code.Text) = (user.club_name, user.invitation_id ?? "");
        // A null or empty phrase clears the label, since formatting it would leave quotation marks
        // around nothing.
        phrase.Text = user.CreateClubPhrase() is { Length: > 0 } words ? TextDataManager.Format("C_FRIEND_LABEL_QUOTATION", words) : "";
    }

    private static Label Lines(TextStyle style, float height, string text = "") => new()
    {
        Style = style, textId = text, textWidth = Inside, textHeight = height,
        drawAlign = Label.Align.Center, VerticalAlign = VerticalAlign.Middle,
    };

    private static Label Caption(string text, float height) => Lines(TextStyles.Label, height, text);
}
