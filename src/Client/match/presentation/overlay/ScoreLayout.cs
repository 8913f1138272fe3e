/*
 * Builds the score row, whose emblems and numbers fly in from both sides over a ground that fades
 * in. The local Flight function makes each piece together with its motion path, and ShowingScore
 * receives the flights, the flash and the delay to play them. Texts and emblems are filled in by
 * Fill at the start, once the pieces have their objects. Lengths across the row are multiples of
 * the font size, so another style scales it as a whole.
 */
using System.Globalization;
using System.Numerics;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>The score in one row: the user's club at the left, as in the header.</summary>
internal static class ScoreLayout
{
    // The pieces step back after the flash, and still stand before their ground.
    private const float Z = 100, FlashZ = 50, GroundZ = 210;
    private const float Outside = 1200, EmblemTime = .55f, ScoreTime = .8f, FlashAlpha = .45f;

    /// <param name="style">Of the numbers; all else grows with them.</param>
    /// <param name="delay">Seconds before they take off.</param>
    /// <param name="aside">Room on its plate for what stands beside each emblem.</param>
    public static SceneObject Create(CutScene scene, float y, TextStyle style, float delay, float aside = 0)
    {
        var size = style.Size;
        var (own, other) = (MatchText.Centred(style, size), MatchText.Centred(style, size));
        var (ownEmblem, otherEmblem) = (new ClubEmblem(size * .9f), new ClubEmblem(size * .9f));
        var flash = new ScreenFadeInOut
        {
            fadeInColor = Colour.White with { A = FlashAlpha },
            fadeOutColor = Colour.White with { A = 0 },
            fadeInTime = .05f,
        };
        // At size 100 without aside the plate is 500 wide; emblems 90 wide at 175 reach 220, which
        // leaves 30 at each end.
        var ground = new SceneObject("Ground")
        {
            LocalPosition = new(0, y, GroundZ),
            Children =
            {
                At(0, 0, 2, new Plate { Size = new(size * 5 + 2 * aside, size * 1.3f), Tint = Theme.WellOn3D, Radius = Theme.PanelRadius }),
                At(0, 0, new Plate { Size = new(size * .24f, size * .08f), Tint = Theme.Muted }),
            },
        };
        var paths = new SceneObject("Flights");
        // Emblems take .55 seconds and slow down as they land; numbers take .8 and speed up
        // towards their place.
        ShowingScore.Flight[] flights =
        [
            Flight("Player Emblem", ownEmblem, -1.75f, EmblemTime, EaseType.OutCubic),
            Flight("Opponent Emblem", otherEmblem, 1.75f, EmblemTime, EaseType.OutCubic),
            Flight("Player Score", own, -.68f, ScoreTime, EaseType.InCubic),
            Flight("Opponent Score", other, .68f, ScoreTime, EaseType.InCubic),
        ];
        var display = new ShowingScore { Flights = flights, playerTeamScore = own, flashScreen = flash, Delay = delay };
        return new("Score")
        {
            Components = { display, new AtStart(Fill) },
            Children = { paths, ground, flights.Select(flight => flight.Piece), At(0, 0, FlashZ, flash) },
        };

        // The path's name is the link between a flight and its MotionPath, so both get the same
        // string and it must be unique in the row.
        ShowingScore.Flight Flight(string path, Component piece, float across, float seconds, EaseType ease)
        {
            // The sign of across picks the side to come from: at size 100, 1.75 flies from 1200 to
            // 175 and -.68 from -1200 to -68.
            var (from, to) = (new Vector3(MathF.Sign(across) * Outside, y, Z), new Vector3(across * size, y, Z));
            paths.Add(new MotionPath { PathName = path, Nodes = [from, to] });
            return new(At(from.X, y, Z, piece), path, seconds, ease);
        }

        void Fill()
        {
            own.Text = scene.Score.PlayerTeam.InCutScenes.ToString(CultureInfo.InvariantCulture);
            other.Text = scene.Score.OpposingTeam.InCutScenes.ToString(CultureInfo.InvariantCulture);
            ownEmblem.Show(scene.OwnClub().Emblem);
            otherEmblem.Show(scene.OtherClub().Emblem);
            // Waits for the same delay as the flights and takes as long as the emblems do. The
            // ground draws nothing itself, so the fade has to include its children.
            ground.AlphaFrom(0, EmblemTime, withChildren: true).After(delay);
        }
    }
}
