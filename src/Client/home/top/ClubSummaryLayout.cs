/*
 * Lays out the club's emblem, name, league, level, team power and three facts, and hands the
 * changeable pieces to a ClubSummary component. Create builds them without values;
 * ClubSummary.UpdateView fills them, except for the two league places, which come through
 * ShowPlaces. Fit adapts the result to the room and relies on the child names and on the order in
 * which Create lists the facts.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Home.TopPiece;

namespace Zel.Home;

internal static class ClubSummaryLayout
{
    private const float EmblemWidth = 102, EmblemHeight = 112, TextX = 142, TextWidth = 330;
    /// <summary>
    /// With a pitch of 124 the fact columns start at 0, 124 and 248 and their labels are 112 wide;
    /// the narrow pitch of 94 gives 0, 94 and 188, with labels of 82.
    /// </summary>
    private const float HeroSize = 120, HeroY = 217, FactsY = 312, FactPitch = 124, FactGap = 12;
    private const float SmallHero = 104, SmallFactPitch = 94;

    private static readonly TextStyle fact = TextStyles.Value;

    public static SceneObject Create()
    {
        var name = Number(TextStyles.SubjectName);
        var rookie = At(18, 26, new Icon { Symbol = "star-filled", Size = new(30), Tint = Theme.Success });
        var emblem = new Picture { Size = new(EmblemWidth, EmblemHeight) };
        var (level, league, next) = (Number(TextStyles.Value), Text(TextStyles.Label, TextWidth), Text(TextStyles.Label, TextWidth));
        var meter = new Meter();
        var power = new CountingNumber { Write = Grouped, StartsAtZero = true };
        var supporters = new CountingNumber { Write = Grouped };
        var (town, country) = (Text(TextStyles.Label, FactPitch - FactGap), Text(TextStyles.Label, FactPitch - FactGap));
        var (townRank, countryRank) = (Number(fact), Number(fact));
        return new("Summary")
        {
            Components =
            {
                new ClubSummary
                {
                    clubNameView = name, myRookieIcon = rookie, LeagueName = league, clubLevelView = level, clubLevelView_NextLv = next,
                    clubExpMeterProgress = meter, imageLeagueRankingEmblem = emblem, teamPowerValue = power, supporterValue = supporters,
                    labelLeagueRankingArea = town, labelLeagueRankingCountry = country,
                    valueLeagueRankingArea = townRank, valueLeagueRankingCountry = countryRank,
                },
            },
            Children =
            {
                new SceneObject("Emblem")
                {
                    // This is the emblem's middle: 10 + 51 = 61 across and 2 + 56 = 58 down.
                    // LocalPosition counts Y upwards, hence the minus.
                    LocalPosition = new(10 + EmblemWidth / 2, -2 - EmblemHeight / 2, 0),
                    Components = { new EmblemFace(), new LabelButton { Size = new(EmblemWidth, EmblemHeight) }, emblem },
                },
                new SceneObject("Name") { LocalPosition = new(TextX, 0, 0), Children = { At(0, 24, name), rookie } },
                At(TextX, 66, league),
                At(TextX, 91, level),
                At(TextX + 162, 91, new MeterFace { Size = new(180, Theme.MeterHeightOfLevel) }, meter),
                At(TextX, 114, next),
                At(2, 147, Text(TextStyles.Body with { Colour = Theme.Muted }, 200, "C_TOP_LABEL_TEAM_POWER")),
                new SceneObject("Power") { LocalPosition = new(0, -HeroY, 0), Components = { Number(TextStyles.Hero), power } },
                new SceneObject("Facts")
                {
                    LocalPosition = new(2, -FactsY, 0),
                    Children =
                    {
                        At(0, 0, Text(TextStyles.Label, FactPitch - FactGap, "C_TOP_LABEL_SUPPORTERS")),
                        At(0, 24, Number(fact), supporters),
                        At(FactPitch, 0, town), At(FactPitch, 24, townRank),
                        At(2 * FactPitch, 0, country), At(2 * FactPitch, 24, countryRank),
                    },
                },
            },
        };
    }

    /// <summary>On a narrow canvas the big number becomes smaller.</summary>
    public static void Fit(SceneObject summary, float room)
    {
        // Setting NameWidth refits the name at once. A room of 600 leaves 446 for it, less the
        // shift of 45 while the rookie icon shows.
        summary.Get<ClubSummary>()!.NameWidth = room - TextX - 12;
        var isNarrow = room < TopPiece.RoomForAll;
        // Either size is set explicitly, so a canvas that widens again gets the big number back.
        summary.Child("Power")!.Get<TextDrawing>()!.Style = TextStyles.Hero with { Size = isNarrow ? SmallHero : HeroSize };
        var (facts, pitch) = (summary.Child("Facts")!.Children, isNarrow ? SmallFactPitch : FactPitch);
        // The facts come in pairs, label then value, so i / 2 is the column: 0, 0, 1, 1, 2, 2. A
        // single piece inserted among them would push later ones into the wrong column.
        foreach (var (i, piece) in facts.Index())
        {
            piece.LocalPosition = piece.LocalPosition with { X = i / 2 * pitch };
            // Values have no Label and are passed over.
            piece.Get<Label>()?.textWidth = pitch - FactGap;
        }
    }

    private static string Grouped(long number) => number.ToString("N0", CultureInfo.InvariantCulture);
}
