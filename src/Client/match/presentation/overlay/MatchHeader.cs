using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>Who plays, how it stands, and when and where this is: for the upper left corner of a match.</summary>
internal sealed class MatchHeader : Component
{
    private const float Left = 24, Top = -40, Below = -80, Height = 44, ScoreWidth = 92, EmblemSize = 36, NameWidth = 168, Gap = 12;

    private readonly Label playerTeamName = MatchText.Right(TextStyles.Button, NameWidth);
    private readonly Label opposingTeamName = MatchText.Left(TextStyles.Button, NameWidth);
    private readonly Label score = MatchText.Centred(TextStyles.ValueLarge with { Colour = Theme.OnAccent }, ScoreWidth - Gap);
    private readonly Label whenItHappend = MatchText.Centred(TextStyles.ValueSmall with { Colour = Theme.OnAccent }, 40);
    private readonly Label half = MatchText.Left(TextStyles.Label with { Colour = Theme.Text }, 120);
    private readonly Label leagueNameLabel = MatchText.Left(TextStyles.Label, 320);

    public void Show((string Name, int Emblem) own, (string Name, int Emblem) other, int minute, bool is2ndHalf, string competition)
    {
        var (ownEmblem, otherEmblem) = (new ClubEmblem(EmblemSize), new ClubEmblem(EmblemSize));
        var panel = new Panel { Fill = Theme.Panel with { A = .94f } };
        SceneObject[] names = [At(0, Top, playerTeamName), At(0, Top, opposingTeamName), At(Left + 56, Below, half), At(0, Below, leagueNameLabel)];
        Object.Children.Add(names);
        (playerTeamName.Text, opposingTeamName.Text, whenItHappend.Text, leagueNameLabel.Text) = (own.Name, other.Name, $"{minute}'", competition);
        half.textId = is2ndHalf ? "C_GAME_LABEL_2ND_HALF" : "C_GAME_LABEL_1ST_HALF";

        // The bar is as long as the names need it.
        var (toEmblem, toName) = ((ScoreWidth + EmblemSize) / 2 + Gap, ScoreWidth / 2 + EmblemSize + 1.6f * Gap);
        var middle = MathF.Ceiling(Left + Theme.RowPadding + playerTeamName.DrawnWidth + toName);
        panel.Size = new(MathF.Ceiling(middle + toName + opposingTeamName.DrawnWidth + Theme.RowPadding - Left), Height);
        var toCompetition = MathF.Ceiling(Left + 56 + half.DrawnWidth + Gap);
        var factsEnd = toCompetition + (competition.Length > 0 ? MathF.Ceiling(leagueNameLabel.DrawnWidth) + Gap : 0);
        Place(middle - toName, Top, names[0]);
        Place(middle + toName, Top, names[1]);
        Place(toCompetition, Below, names[3]);
        Object.Children.Add(
        [
            At(Left + panel.Size.X / 2, Top, 3, panel),
            At(middle, Top, 2, new Plate { Size = new(ScoreWidth, Height), Tint = Theme.Text }),
            At(middle, Top, score),
            At(middle - toEmblem, Top, ownEmblem),
            At(middle + toEmblem, Top, otherEmblem),
            At(Left + 23, Below, 2, new Plate { Size = new(46, 28), Tint = Theme.Text, IsSlanted = false }),
            At(Left + 23, Below, whenItHappend),
            At((Left + factsEnd) / 2, Below, 3, new Panel { Size = new(factsEnd - Left, 28), Fill = Theme.WellOn3D, Radius = Theme.PlateRadius }),
        ]);
        ownEmblem.Show(own.Emblem);
        otherEmblem.Show(other.Emblem);
    }

    public void ShowScore(int own, int other) => score.Text = $"{own} - {other}";
}
