/*
 * Builds the objects of the club founding scene and ties them together. Pieces and scene need each
 * other: CreateClubScene takes the fields and lists of the panels, while the buttons of the panels
 * call the scene. So Build first makes the pieces, then the scene, and only then the panels, by
 * handing the scene to each Create and to the function kits.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;

namespace Zel;

internal static class CreateClubSceneLayout
{
    /// <summary>
    /// How far along z both the kit strip and the team stand; they can share the spot, as the scene
    /// hides the strip on the last panel.
    /// </summary>
    private const float Ground = 22;

    /// <summary>
    /// Between the first camera place at z 14 and the footballers at 22: 3.6 beyond the one, 4.4
    /// short of the other.
    /// </summary>
    private static readonly Vector3 ballPlace = new(.42f, .11f, 17.6f);

    [Level("CreateClub")]
    private static IEnumerable<SceneObject> Build()
    {
        // The strip turns the pointer into its own space through this same camera, which
        // FoundingGround moves.
        var lens = new Camera { CullingMask = GameLayers.Match, FieldOfView = 30, Near = .25f, Far = 900 };
        var camera = new SceneObject("Camera") { Components = { lens } };
        var stadium = new MatchStadium();
        var photo = new TeamPhoto();
        var ground = new FoundingGround { Camera = camera, Stadium = stadium };
        var (kits, strip) = UniformPanelLayout.Create(lens, Ground);
        var name = new NamePanelLayout();
        var emblem = new EmblemPanelLayout();
        var confirm = new ConfirmPanelLayout();
        var panels = new PanelManager();
        var scene = new CreateClubScene
        {
            panelManager = panels,
            Ground = ground,
            Photo = photo,
            uniformviewList = strip,
            nameInputField = name.Field,
            areaChoice = name.Area,
            townChoice = name.Town,
            Towns = name.Towns,
            NameOk = name.Next,
            Banner = name.Banner,
            emblemCoverFlowList = emblem.Emblems,
            confirmTeamView = confirm.Team,
            confirmAreaView = confirm.Area,
            confirmTownView = confirm.Town,
            confirmEmblem = confirm.Emblem,
            pConfirmOkIcon = confirm.Buttons,
        };
        return
        [
            InterfaceCamera.Create(),
            camera,
            new("Stadium") { Components = { stadium, ground } },
            Ball(),
            strip.Object,
            new("Team") { Layer = GameLayers.FieldPlayer, LocalPosition = new(0, 0, Ground), Components = { photo } },
            new("Upper shade") { LocalPosition = new(0, 0, 200), Components = { new EdgeShade { IsAtTop = true } } },
            new("Lower shade") { LocalPosition = new(0, 0, 200), Components = { new EdgeShade() } },
            new("Panels")
            {
                Components = { panels },
                Children = { name.Create(scene), kits(scene), emblem.Create(scene), confirm.Create(scene) },
            },
            new("SceneState") { Components = { scene } },
        ];
    }

    /// <summary>The same without signing in.</summary>
    [Level("Founding", IsStage = true)]
    private static IEnumerable<SceneObject> Stage()
    {
        // Comes before Build, since that already looks up footballers for the kit strip.
        ShippedTables.Load();
        return Build();
    }

    private static SceneObject Ball()
    {
        var ball = new SceneObject("Ball") { Layer = GameLayers.Ball, LocalPosition = ballPlace, LocalAngles = new(20, 35, 10) };
        // Without a model the ball object stays, but empty.
        if (BallModel.Create() is { } look) ball.Components.Add(look);
        return ball;
    }
}
