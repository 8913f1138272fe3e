using System.Numerics;
using Zel.Engine;
using Zel.Match;
using Zel.Match.Directing;

namespace Zel.Workbench;

/// <summary>Plays a scene and writes down what is really there in each frame.</summary>
public static class FilmCrew
{
    private const float Patience = 20;

    /// <summary>Plays a scene alone, in a world of its own and always the same way.</summary>
    /// <param name="look">is called at each frame of the film, with its number</param>
    public static Film Shoot(Venue venue, string scene, Take take, Action<World, int>? look = null)
    {
        BundleStore.Server = venue.Bundles;
        var world = new World(new()
        {
            Catalogue = Venue.Catalogue,
            Resources = venue.Resources,
            Random = new(0),
            Screen = new(venue.Size.Width, venue.Size.Height),
        });
        GameLayers.SetUp(world.Layers);
        world.Failed += (path, error) =>
            throw new JourneyFailure(error is JourneyFailure or StoryboardException ? error.Message : $"{path}: {error}");
        try
        {
            take.Open(world, scene);
            world.Step(Film.Step);
            return Shoot(world, frame =>
            {
                venue.BeforeStep();
                look?.Invoke(world, frame);
            });
        }
        finally
        {
            world.Quit();
        }
    }

    /// <summary>Steps through the scene that a world has just loaded, until it is left.</summary>
    public static Film Shoot(World world, Action<int>? look = null)
    {
        var (scene, end) = (world.Find<CutScene>()!, world.Time + Patience);
        while (!(scene.IsPlaced && scene.blackScreen.Alpha < 1) && world.Time < end) world.Step(Film.Step);
        var cast = scene.Cast.Select(part => (part.Role, part.Man, Figure: part.Man.Object.GetInChildren<Animation>()!)).ToArray();
        var film = new Film
        {
            Scene = scene.Script.Scene,
            Cast = [.. cast.Select(part => new Film.Man($"{part.Role.Letter()}", part.Man.hisTeam == scene.team, part.Man is GoalKeeper))],
            HasBall = scene.theBall is { IsActive: true } && scene.Script.Kind is SceneKind.Attack or SceneKind.SetPiece,
            // A foul carries the outcome of its free kick.
            IsGoal = scene.Script.FreeKick is null && scene.levelOfSuccess == FinishPattern.Result.Goaled,
            IsSaved = scene.Script.FreeKick is null && scene.levelOfSuccess == FinishPattern.Result.ShotSaved,
            AttacksToTheRight = (scene.team == scene.playerTeam) != scene.is2ndHalf,
        };
        var camera = scene.SceneCamera;
        // All else that covers a picture stands in its corners: commentary and counter, the score, and the ways to skip.
        var corners = film.HasBall ? world.FindAll<CanvasAnchor>().ToArray() : [];
        while (!(film.HasEnded = SceneSkipButton.pushed) && world.Time < end)
        {
            film.Stills.Add(new(
                scene.theBall?.Position ?? default, new(camera.Position, camera.Rotation, camera.Get<Camera>()!.FieldOfView),
                [.. cast.Select(part => new Pose(part.Man.Object, part.Figure))],
                [.. world.FindAll<Board>().Select(Measure), .. corners.SelectMany(MeasureAll)], scene.commentary.Text));
            look?.Invoke(film.Count - 1);
            world.Step(Film.Step);
        }
        return film;

        // A board is as large as the largest thing on it: its plate.
        Still.Board Measure(Board board)
        {
            var (canvas, whose) = (Canvas.Size(world.Screen), Array.FindIndex(cast, part => part.Man.Object == board.player));
            var plate = board.Object.GetAllInChildren<FlatRenderer>().MaxBy(piece => piece.Size.X * piece.Size.Y)!;
            return new(whose, plate.Object.FromLocal(plate.Bounds.Centre).AsVector2() / canvas * 2, default, plate.Size / canvas.Y,
                (board as ShowingParameter)?.paramType.Text);
        }

        // Of a text only what its letters take: a line is seldom as long as it may be.
        IEnumerable<Still.Board> MeasureAll(CanvasAnchor corner)
        {
            var screen = new Vector2(world.Screen.Width, world.Screen.Height);
            var (place, eye) = ((corner.Corner + Vector2.One) / 2 * screen, world.Cameras.First(each => each.Sees(corner.Object.Layer)));
            return from piece in corner.Object.GetAllInChildren<FlatRenderer>()
                   where piece is not TextDrawing { Text: "" }
                   let area = new Seen(piece, eye).Area
                   let away = new Vector2(area.MidX, area.MidY) - place
                   select new Still.Board(-1, corner.Corner, away / screen.Y * 2, new Vector2(area.Width, area.Height) / screen.Y);
        }
    }
}
