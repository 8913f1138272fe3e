/*
 * Builds the stage "Strips": two strips of flags, one with names and one without, and below them a
 * ball seen through a small camera. Strip puts the list and GalleryStrip on one object; when the
 * stage starts, GalleryStrip finds the list there, hands it the countries and selects one. Window
 * lays its camera over a panel and moves the ball past it on a separate layer.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.GalleryPage;
using static Zel.Piece;

namespace Zel;

/// <summary>Strips that are swiped, and a view through a camera of its own.</summary>
public static class StripGallery
{
    private static readonly (string Flag, string Name)[] countries =
    [
        ("uy", "Uruguay"), ("fi", "Finland"), ("jp", "Japan"), ("gh", "Ghana"), ("br", "Brazil"), ("th", "Thailand"),
        ("ie", "Ireland"), ("ma", "Morocco"), ("cz", "Czechia"), ("se", "Sweden"), ("ar", "Argentina"),
    ];

    [Level("Strips", IsStage = true)]
    private static IEnumerable<SceneObject> Build() =>
        Create("Strips", Strip(140, 156, hasNames: true), Strip(-76, 50, hasNames: false), Window());

    /// <summary>
    /// The distance is the width given to one item: eleven flags at 156 need 1716, more than the
    /// 912 in view, while at 50 they need 550. With names the strip stands 14 higher.
    /// </summary>
    private static SceneObject Strip(float y, float distance, bool hasNames)
    {
        // The rows stand at the depth of the touch area and behind it, so the ground lies further back.
        var size = new Vector2(912, 200);
        // Drawn in a clear colour, so it is not seen; the strip gets it as its touch area. It must
        // also be among the children to be part of the scene.
        var area = At(0, y, new Fill { Size = size, Tint = Colour.Clear });
        var strip = new CoverFlowList { m_fItemWidth = distance, m_objArea = area };
        return new("Strip")
        {
            Children =
            {
                At(0, y, 5, new Panel { Size = size, Fill = Theme.Surface }),
                area,
                At(0, y + (hasNames ? 14 : 0), strip, new GalleryStrip(countries, hasNames), new ClipArea { Size = size }),
            },
        };
    }

    /// <summary>A ball that runs behind a window: the window's camera alone sees its layer.</summary>
    private static SceneObject Window()
    {
        // Serves as the visible ground and as the centre of the camera's view, whose area repeats
        // the size of 200 by 72, so change both together. The ball starts at x = -320, the panel's
        // left edge. The culling mask has one bit for each layer, hence the shift by the layer's
        // number.
        var ground = At(-220, 0, 5, new Panel { Size = new(200, 72), Fill = Theme.Surface });
        return new("Window")
        {
            LocalPosition = new(0, -244, 0),
            Children =
            {
                Caption(-456, 0, "Behind a window"),
                ground,
                At(-220, 0, new Camera(), new GuiCameraClipController
                {
                    area = new(200, 72), centerObject = ground, depth = InterfaceCamera.Depth + 1, cullingMask = 1 << GameLayers.Hidden,
                }),
                new SceneObject("Ball")
                {
                    Layer = GameLayers.Hidden,
                    LocalPosition = new(-320, 0, 0),
                    Components =
                    {
                        new Icon { Symbol = "ball-football", Size = new(48) },
                        new TweenedParts
                        {
                            myTweenType = TweenedParts.TweenAnimType.pingpongMove,
                            moveToPoint = new(200, 0, 0),
                            myTweenDurate = 2,
                            myTweenEase = EaseType.InOutSine,
                        },
                    },
                },
            },
        };
    }

    /// <summary>Fills the strip beside it when the level starts.</summary>
    private sealed class GalleryStrip((string Flag, string Name)[] countries, bool hasNames) : Component
    {
        protected override void OnStart()
        {
            // Looks on its own object, so this component has to stand beside a CoverFlowList.
            var strip = Get<CoverFlowList>()!;
            // Keys are plain strings and must match what CoverFlowListItem looks up, as the
            // compiler cannot check them. The Id is cast because a boxed int cannot be unboxed as
            // a long.
            strip.SetItem(typeof(CoverFlowListItem), [.. countries.Select((country, i) => new Dictionary<string, object?>
            {
                ["Id"] = (long)i,
                ["Name"] = hasNames ? country.Name : "",
                ["Image"] = "Flags/" + country.Flag,
            })]);
            // Comes after SetItem, since an index means nothing before there are items. It counts
            // from zero, so 4 selects Brazil.
            strip.SelectIndex = 4;
        }
    }
}
