/*
 * Lays out two bars from left to right, each as long as its texts turn out. ShowClubs and
 * ShowWhenItHappend place their labels through Write, which returns where a text ends, and the
 * next piece starts from there; the ground comes last because it needs the final edge. Both add
 * pieces and remove none, so a second call would stack another set on the first. ShowScore only
 * sets a text, which is seen once ShowClubs has placed its label.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>Who plays, how it stands, and when and where this is: for the upper left corner of a match.</summary>
internal sealed class MatchHeader : Component
{
    private const float Left = 24, Top = -40, Below = -80, Height = 44, ScoreWidth = 92, EmblemSize = 36, NameWidth = 200, Gap = 12;
    private const float MinuteWidth = 46, LowHeight = 28;

    private readonly Label playerTeamName = MatchText.Left(TextStyles.Button, NameWidth);
    private readonly Label opposingTeamName = MatchText.Left(TextStyles.Button, NameWidth);
    private readonly Label score = MatchText.Centred(TextStyles.ValueLarge with { Colour = Theme.OnAccent }, ScoreWidth - Gap);
    private readonly Label whenItHappend = MatchText.Centred(TextStyles.ValueSmall with { Colour = Theme.OnAccent }, 40);
    private readonly Label half = MatchText.Left(TextStyles.Label with { Colour = Theme.Text }, 120);
    private readonly Label leagueNameLabel = MatchText.Left(TextStyles.Label, 320);

    /// <summary>The bar is as long as the names need it.</summary>
    public void ShowClubs((string Name, int Emblem) own, (string Name, int Emblem) other)
    {
        // Distances from the middle of the score: the emblem's centre is (92 + 36) / 2 + 12 = 76
        // away, so it covers 58 to 94, and the name begins or ends at 46 + 36 + 19.2 = 101.2.
        var (toEmblem, toName) = ((ScoreWidth + EmblemSize) / 2 + Gap, ScoreWidth / 2 + EmblemSize + 1.6f * Gap);
        // The own name fixes the middle, and the middle fixes where the other name starts, so this
        // order matters.
        var middle = Write(playerTeamName, own.Name, Left + Theme.RowPadding, Top) + toName;
        var end = Write(opposingTeamName, other.Name, middle + toName, Top) + Theme.RowPadding;
        var (ownEmblem, otherEmblem) = (new ClubEmblem(EmblemSize), new ClubEmblem(EmblemSize));
        Object.Children.Add(
        [
            Ground(end, Top, Height, Theme.Panel),
            At(middle, Top, 2, new Plate { Size = new(ScoreWidth, Height), Tint = Theme.Text }),
            At(middle, Top, score),
            At(middle - toEmblem, Top, ownEmblem),
            At(middle + toEmblem, Top, otherEmblem),
        ]);
        // Show adds the picture to the emblem's object, so the emblem must have been placed first.
        ownEmblem.Show(own.Emblem);
        otherEmblem.Show(other.Emblem);
    }

    public void ShowWhenItHappend(int minute, bool is2ndHalf, string competition)
    {
        var words = TextDataManager.Change(is2ndHalf ? "C_GAME_LABEL_2ND_HALF" : "C_GAME_LABEL_1ST_HALF");
        var end = Write(half, words, Left + MinuteWidth + Gap, Below) + Gap;
        // Without a competition the bar ends after the half.
        if (competition.Length > 0) end = Write(leagueNameLabel, competition, end, Below) + Gap;
        whenItHappend.Text = $"{minute}'";
        Object.Children.Add(
        [
            Ground(end, Below, LowHeight, Theme.WellOn3D),
            At(Left + MinuteWidth / 2, Below, 2, new Plate { Size = new(MinuteWidth, LowHeight), Tint = Theme.Text, IsSlanted = false }),
            At(Left + MinuteWidth / 2, Below, whenItHappend),
        ]);
    }

    public void ShowScore(int own, int other) => score.Text = $"{own} - {other}";

    /// <summary>
    /// Spans from Left to end: with end at 424 it is 400 wide and centred at 224. Depth 3 keeps it
    /// behind the plates at 2.
    /// </summary>
    private static SceneObject Ground(float end, float y, float height, Colour fill) =>
        At((Left + end) / 2, y, 3, new Panel { Size = new(end - Left, height), Fill = fill, Radius = Theme.ControlRadius });

    /// <returns>Where the text ends.</returns>
    private float Write(Label label, string text, float x, float y)
    {
        // The width is read after the text is set, and rounded up, so that what follows never
        // overlaps a fraction of it.
        Object.Children.Add(At(x, y, label, new Abridged()));
        label.Text = text;
        return MathF.Ceiling(x + label.DrawnWidth);
    }
}
