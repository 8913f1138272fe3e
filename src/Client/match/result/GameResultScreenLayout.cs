/*
 * Builds the whole result page as one tree of scene objects, from the static results in GameResult
 * and the signed-in club. Create places the heading, the band with the score, the list, the
 * closing button, the men and the bonus, and leaves the helpers to fill their own parts. Widths
 * are not fixed here: Arrange sets the size of the page, and the Fit callbacks derive the list,
 * the band and the names from it. Depth matters as much as position, because the men stand behind
 * a ground that hides them below the band.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.PlayerAvatar;
using static Zel.PlayerAvatar.AnimationId;

namespace Zel.Match;

/// <summary>The score on a band across the screen: behind it the best of the club's men, below it the details.</summary>
internal static class GameResultScreenLayout
{
    // From the top of the screen.
    private const float BandTop = 222, BandHeight = 96, ListTop = 324, MenFeet = 484, FootLine = 588;
    /// <summary>Where the clubs' names begin, from the edges of the page. Their scorers stand below.</summary>
    public const float NameLeft = 104, ListRight = 16;

    /// <summary>
    /// ListBottom is measured from the bottom of the canvas, unlike the heights above. MenZ must
    /// stay beyond the depth of 2 given to the ground, or the men's legs would show over the list.
    /// </summary>
    private const float MenHeight = 410, MenZ = 200, ListBottom = 104, ButtonWidth = 220, FigureStep = 140;

    /// <summary>
    /// Four clips for each outcome, as many as Men shows at most. An outcome without an entry gets
    /// neither a word nor men.
    /// </summary>
    private static readonly Dictionary<GameResult.Result, Mood> moods = new()
    {
        [GameResult.Result.WIN] = new("C_GAME_LABEL_WIN", Theme.Accent, [C_TrophyHurrayA, C_TrophyHurrayB, C_TrophyOnehand, F_Applause]),
        [GameResult.Result.Draw] = new("C_GAME_LABEL_DRAW", Theme.Text, [F_StandB, F_Applause, F_Stand, F_StandB]),
        [GameResult.Result.Loss] = new("C_GAME_LABEL_LOSS", Theme.Text, [F_Decline, F_StandB, F_Decline, F_Decline]),
    };

    public static SceneObject Create(GameResultScreen screen, ResultKind kind)
    {
        // Without a signed-in user an empty club stands in, so the page can still be built.
        var (page, club) = (new Area("Score Frame"), ClientState.Current.User ?? new());
        var close = LabelButton.InDialog(kind.Button, ButtonWidth, screen.HideIt, ButtonKind.Primary);
        var list = new ListPane();
        new Area(screen.listInfo).Put(Edge.Middle, 0, 0, list);
        page.Put(Edge.TopLeft, 0, 180, TextLine.Left(ResultRows.Formations, TextStyles.BodyLarge with { Colour = Theme.Muted }, 400))
            .Put(Edge.Top, 0, BandTop + BandHeight / 2, Band(page, club))
            .Put(Edge.Top, -ListRight / 2, (ListTop + Canvas.Height - ListBottom) / 2, screen.listInfo)
            .Put(Edge.TopRight, ButtonWidth / 2 + 6, FootLine, close, new EnterKey(), new EscapeKey())
            .Fit(size => list.Size = new(MathF.Max(size.X - ListRight, 0), Canvas.Height - ListBottom - ListTop));
        // The word and the men depend on the same entry, so they appear together or not at all.
        if (moods.TryGetValue(GameResult.result, out var mood))
        {
            var word = TextLine.Left(TextDataManager.Change(mood.Word), TextStyles.Outcome with { Colour = mood.Colour }, 320);
            page.Put(Edge.TopLeft, 0, 90, word)
                .Put(Edge.TopRight, 300, MenFeet, Piece.At(0, 0, MenZ, Men(club).Play(mood.Clips)));
        }
        if (kind.HasFormationBonus) PutBonus(page, GameResult.formationPrize);

        // The ground's upper edge lies at the middle of the band, 222 + 48 = 270. At depth 2 it is
        // behind the band's panel at 1 and before the men at 200, so they seem to rise from behind
        // the band.
        var ground = new Picture { Texture = Shade.White, Tint = Theme.Background, Size = Canvas.Everywhere };
        page.Put(Edge.Top, 0, BandTop + BandHeight / 2 + ground.Size.Y / 2, Piece.At(0, 0, 2, ground));
        // Arranged once for the present screen, then handed to CanvasFit.
        Arrange(Canvas.Size(World.Current.Screen).X);
        page.Root.Add(new CanvasFit(Arrange));
        // The rows are put in by an AtStart step and not while the page is being built.
        page.Root.Add(new AtStart(() => list.Show(ResultRows.Of(kind), row => row)));
        return page.Root;

        // Takes the margin off both sides; the height is that of the canvas, whatever the width.
        void Arrange(float width) => page.Size = new(width - 2 * Canvas.MarginOf(width), Canvas.Height);
    }

    /// <summary>
    /// The names begin with a width of 0 and get their real one in Fit. On a page 1000 wide that is
    /// 500 - 228 = 272, so a name from 104 ends at 376, 14 short of the plate, whose half width is
    /// 110.
    /// </summary>
    private static SceneObject Band(Area page, UserData club)
    {
        var (band, panel) = (new Area("Score"), new Panel());
        var (own, other) = (GameResult.Score.PlayerTeam.Goals.Count, GameResult.Score.OpposingTeam.Goals.Count);
        var names = TextStyles.Heading;
        var (left, right) = (TextLine.Left(club.club_name, names, 0), TextLine.Right(GameResult.opponentName, names, 0));
        band.Put(Edge.Middle, 0, 0, Piece.At(0, 0, 1, panel))
            .Put(Edge.Middle, 0, 0, Piece.At(0, 0, new Plate { Size = new(220, BandHeight), Tint = Theme.Text, Radius = 0 }))
            .Put(Edge.Middle, 0, 0, TextLine.Centre($"{own} - {other}", TextStyles.Score with { Colour = Theme.OnAccent }, 196))
            .Put(Edge.Left, 56, 0, Emblem(club.emblem_id)).Put(Edge.Left, NameLeft, 0, left, new Abridged())
            .Put(Edge.Right, 56, 0, Emblem(GameResult.opponentEmblemID)).Put(Edge.Right, NameLeft, 0, right, new Abridged())
            .Fit(size => left.textWidth = right.textWidth = size.X / 2 - 228);
        // The panel and the band share one size, so the band spans the page.
        page.Fit(size => panel.Size = band.Size = new(size.X, BandHeight));
        return band.Root;
    }

    /// <summary>
    /// An id that is not in the table yields an empty picture name instead of a failure.
    /// </summary>
    private static NamedPicture Emblem(int id) =>
        new() { Picture = EmblemDataManager.Find(id)?.Icon ?? new(""), Size = 68, Sign = "shield" };

    /// <summary>The best of the match, as far as they are the club's own.</summary>
    private static FootballerPreview Men(UserData club)
    {
        // Ratings know the men only by name. A name missing from the lookup gives an empty group,
        // so that man drops out; of several men with one name the first is taken. Equal ratings
        // keep the order of the line-up. A keeper is passed 0, the man at index 3 is passed 4.
        var squad = (ClientState.Current.OwnedFootballers?.Values ?? []).ToLookup(man => man.GetName());
        // The ratings are in the order of the line-up, which gives the shirts their numbers; the bench wears the last of them.
        var best = from rated in GameResult.playerTeamRatings.Index()
                   orderby rated.Item.Rating descending
                   from man in squad[rated.Item.Name].Take(1)
                   select FootballerLook.Of(man, club, man.IsGk() ? 0 : Math.Min(rated.Index, Team.FIELD_PLAYER_NUM) + 1);
        // The four are counted after strangers have dropped out, so the next best own man moves
        // up.
        return new FootballerPreview { Height = MenHeight, Spacing = .34f, HasShadow = false }.Show(best.Take(4));
    }

    private static void PutBonus(Area page, FormationPrize prize)
    {
        const float Left = 228;
        (string Caption, int Value)[] figures =
        [
            ("C_RESULT_LABEL_EXPERIENCE", prize.exp),
            ("C_RESULT_LABEL_SUPPORTERS", prize.supporters),
            ("C_RESULT_LABEL_MONEY", prize.money),
        ];
        // Figures of zero or less are left out before the columns are numbered, so no gap remains.
        // With nothing earned even the caption is missing.
        var earned = Array.FindAll(figures, figure => figure.Value > 0);
        if (earned.Length == 0) return;
        page.Put(Edge.TopLeft, 0, FootLine, TextLine.Left(TextDataManager.Change("C_RESULT_LABEL_BONUS"), TextStyles.RowName, Left));
        foreach (var (i, (caption, value)) in earned.Index())
        {
            // The first column starts at 228, the second at 368.
            var x = Left + i * FigureStep;
            var number = new TextDrawing { Style = TextStyles.Title, Pivot = new(0, .5f) };
            // Placed together with the text it writes to; the caption sits 32 above the number.
            var counting = new CountingNumber { StartsAtZero = true, Write = shown => $"+{shown:N0}", Value = value };
            page.Put(Edge.TopLeft, x, FootLine - 20, TextLine.Left(TextDataManager.Change(caption), TextStyles.Label, FigureStep))
                .Put(Edge.TopLeft, x, FootLine + 12, number, counting);
        }
    }

    /// <param name="Word">The key of the outcome.</param>
    private sealed record Mood(string Word, Colour Colour, AnimationId[] Clips);
}
