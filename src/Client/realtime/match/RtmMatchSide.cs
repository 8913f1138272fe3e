/*
 * Draws the card of one club before a match. Its labels and icons are created once and placed by
 * Build, while Show only writes new values into them, so the card can change clubs without being
 * built again.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>One of the two clubs before a match: its crest, large, over name, title, level and division.</summary>
public sealed class RtmMatchSide : Composite
{
    public static readonly Vector2 Size = new(340, 400);

    /// <summary>
    /// Leaves 20 free on each side of a card 340 wide.
    /// </summary>
    private const float Inside = 300;

    private readonly NamedPicture crest = new() { Size = 184, Sign = "shield" };
    private readonly Label name = TextLine.Centre("", TextStyles.CardPower, Inside), title = TextLine.Centre("", TextStyles.Body, Inside);
    private readonly Label facts = TextLine.Centre("", TextStyles.Label, Inside);
    private readonly DivisionIcon division = new() { iconSize = DivisionIcon.IconSize.ICON_25 };

    public void Show(RtmTeam team, string? nickname)
    {
        (crest.Picture, name.Text) = (team.Crest, team.Name);
        // Clubs from the table come without a nickname and get the default one.
        title.Text = string.IsNullOrEmpty(nickname) ? LegendTextDataManager.Change("DEFAULT_NICKNAME") : nickname;
        // Without a division the level stands alone, and the icon below is given 0.
        facts.Text = team.Division is { } home ? $"{team.LevelText} · {home.name}" : team.LevelText;
        division.VisibleIcon(team.Division?.id ?? 0);
    }

    protected override IEnumerable<SceneObject> Build() =>
    [
        Piece.At(0, 0, new Panel { Size = Size }), Piece.At(0, 72, -1, crest), Piece.At(0, -58, -1, name, new Abridged()),
        Piece.At(0, -98, -1, title), Piece.At(0, -126, -1, facts), Piece.At(0, -160, -1, division),
    ];
}
