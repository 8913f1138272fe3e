/*
 * Sets up two stages for trying things out, one for building avatars and one for formations. Each
 * signs in, makes its working component and wraps it in a common Page, whose buttons call that
 * component's methods.
 */
using System.Numerics;
using Zel.Club;
using Zel.Engine;
using Zel.Match;

namespace Zel.Development;

/// <summary>Where the building of footballers and their formations are tried out.</summary>
internal static class Benches
{
    private const float MessageTime = 5;

    [Level("Avatar bench", IsStage = true)]
    private static IEnumerable<SceneObject> Avatars()
    {
        StageSquad.SignIn();
        var editor = new TestMirelAvatarEditor();
        // The editor hangs its samples below this object, so the scale of 130 also sets them 130
        // units apart. AtStart brings the first footballer without a click.
        var row = Piece.At(-380, -110, 200, editor, new ReadingCSV(), new AtStart(editor.BuildRandom));
        row.LocalScale = new(130);
        return
        [
            row,
            .. Page("Avatar bench", "Each new footballer stands right of the last.",
                ("Build", editor.Build), ("Random", editor.BuildRandom), ("Next movement", editor.PlayNextAnimation)),
        ];
    }

    [Level("Formation bench", IsStage = true)]
    private static IEnumerable<SceneObject> Formations()
    {
        // Has to precede LineUpClub, which takes the club, team and footballers from
        // GameStateManager as present.
        StageSquad.SignIn();
        var bench = new PlayerGenerator
        {
            Home = LineUpClub(),
            Away = LineUpClub(),
            Anchor = new("Anchor") { LocalPosition = new(80, 10, 700) },
            AwayPitch = new("Away") { LocalPosition = new(120, 30, 700), LocalAngles = new(-90, 0, 0), LocalScale = new(13) },
        };
        return
        [
            bench.Anchor, bench.AwayPitch, Piece.At(0, 0, bench),
            .. Page("Formation bench", "The home side at the left, the away side at the right.",
                ("Home: next", () => Turn(bench.Home, bench.TakeHomeFormation)),
                ("Away: next", () => Turn(bench.Away, bench.TakeAwayFormation))),
        ];

        void Turn(Team team, Action<int> take)
        {
            var ids = FormationDataManager.AllData.Select(formation => formation.id).ToList();
            // A click is ignored while either side still walks. With ids 1, 2 and 5, formation 5
            // is followed by 1; an id that isn't in the list gives index -1 and so leads to the
            // first.
            if (!bench.IsMoving) take(ids[(ids.IndexOf(team.SelectedFormationID) + 1) % ids.Count]);
        }

        // Called once for each side, so both come from the same club but choose their formations
        // apart.
        static Team LineUpClub() => LineUp.Load(
            new(), GameStateManager.UserData.Value!, GameStateManager.TeamData.Value!, GameStateManager.OwnedFootballerData.Value!);
    }

    private static IEnumerable<SceneObject> Page(string title, string message, params (string Name, Action Click)[] buttons)
    {
        var size = new Vector2(160, Theme.ButtonHeight);
        var page = new PageFrame
        {
            HasBars = false,
            Secondary = [.. buttons.Select(one => new LabelButton { Text = one.Name, Size = size, Clicked = one.Click })],
        };
        page.SetTitle(title);
        // Clock writes to the label beside it on the same object, and ShowingMessage removes its
        // own object, so the message goes and the clock stays.
        page.Head.Put(Edge.Right, 0, 0, TextLine.Right("", TextStyles.Value, 140), new Clock())
            .Put(Edge.Right, 160, 0, TextLine.Right(message, TextStyles.Label, 420), new ShowingMessage(MessageTime));
        var camera = InterfaceCamera.Create();
        // Adds the footballers' layer to those that the interface camera draws; without it the
        // figures could be missing from the picture.
        camera.Get<Camera>()!.CullingMask |= GameLayers.Men;
        return [camera, page.Create()];
    }
}
