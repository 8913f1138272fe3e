/*
 * Builds the right-hand group of the selectors page: frames of a picture, icons that move, a frame
 * stretched to several sizes, and domain and division icons. Create sets the captions down one
 * column and calls a small builder for each sample. It reads the division table, so the tables
 * must be loaded before it runs. Domain and Division pass their id on through AtStart, after the
 * object has been put together.
 */
using SkiaSharp;
using Zel.Engine;
using static Zel.GalleryPage;
using static Zel.Piece;

namespace Zel;

/// <summary>Pictures that change, move and stretch; a part of the page of selectors.</summary>
internal static class SpriteGallery
{
    private const float Left = 190;

    private static readonly string[] ranks = ["medal", "trophy", "crown", "star"];
    private static readonly (string Name, string Icon)[] domains =
        [("domain_coast", "anchor"), ("domain_hills", "sun"), ("domain_isles", "building-stadium")];

    public static SceneObject Create() => new("Sprites")
    {
        Children =
        {
            Caption(Left, 236, "Frames of one picture"),
            ranks.Select((_, frame) => Rank(Left + 20 + frame * 56, frame)),
            Caption(Left, 140, "Moves by itself"),
            Moving(Left + 20, TweenedParts.TweenAnimType.pingpongMove),
            Moving(Left + 100, TweenedParts.TweenAnimType.loopRotate),
            Moving(Left + 180, TweenedParts.TweenAnimType.lightOnOffLoop),
            Caption(Left, 48, "Stretched between its borders"),
            Stretched(Left + 25, 14, 50, 40),
            Stretched(Left + 160, 14, 180, 40),
            Stretched(Left + 125, -62, 250, 90),
            Caption(Left, -132, "Domain"),
            domains.Select((_, i) => Domain(Left + 20 + i * 60, i + 1)),
            Caption(Left, -212, "Division"),
            Enum.GetValues<DivisionIcon.IconSize>().SelectMany(size => DivisionDataManager.AllData.Select(row => Division(size, row.id))),
        },
    };

    /// <summary>
    /// Every rank object holds all four icons on the same spot, and SelectImage gives the index of
    /// the one to show: frame 2 stands for the crown, at x = 322. The children must therefore keep
    /// the order of ranks. Their tints use rarities 4 to 7.
    /// </summary>
    private static SceneObject Rank(float x, int frame) => new("Rank")
    {
        LocalPosition = new(x, 196, 0),
        Components = { new ImageSelectSprite { SelectImage = frame } },
        Children = { ranks.Select((symbol, i) => At(0, 0, new Icon { Symbol = symbol, Size = new(40), Tint = Theme.Rarity(i + 4) })) },
    };

    private static SceneObject Moving(float x, TweenedParts.TweenAnimType type) =>
        At(x, 98,
            new Icon { Symbol = "ball-football", Size = new(40) },
            new TweenedParts { myTweenType = type, moveToPoint = new(24, 0, 0), myTweenEase = EaseType.InOutSine });

    /// <summary>
    /// Width and height become the scale of the piece, while the borders keep their 14 on each
    /// side. A piece of 50 by 40 leaves 22 by 12 for the stretched middle, so neither side should
    /// go below 28.
    /// </summary>
    private static SceneObject Stretched(float x, float y, float width, float height)
    {
        // Must be at least the corner radius of 12 used in PaintFrame, or the round corners would
        // be stretched too. Of the 48 pixels, 20 remain for the middle.
        const int Border = 14;
        var frame = new Material("Frame") { Texture = PaintFrame(), Shader = Shader.Unlit, IsTransparent = true };
        var sprite = new Sprite9_ { LeftWidth = Border, RightWidth = Border, TopHeight = Border, BottomHeight = Border };
        var piece = At(x, y, new MeshRenderer { Materials = [frame] }, sprite);
        piece.LocalScale = new(width, height, 1);
        return piece;
    }

    private static Texture PaintFrame()
    {
        var picture = new SKBitmap(48, 48, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        // Makes every pixel transparent first, so that nothing shows outside the rounded corners.
        // This is also why the material is marked as transparent.
        canvas.Clear();
        new Panel { Size = new(48), Fill = Theme.Control, Radius = 12, HasBands = false }.Paint(canvas);
        return Texture.From("Frame", picture);
    }

    private static SceneObject Division(DivisionIcon.IconSize size, int id)
    {
        var icon = new DivisionIcon { iconSize = size };
        // The place follows the id and not the position in the table, so a missing id leaves a
        // gap: id 1 stands at x = 202 and id 2 at 238. Each icon size gets its own line, 27 lower
        // than the one before.
        return At(Left - 24 + id * 36, -238 - (int)size * 27, icon, new AtStart(() => icon.VisibleIcon(id)));
    }

    private static SceneObject Domain(float x, int id)
    {
        // The same objects go to the icon and into Children, so what the icon switches is what the
        // scene draws. Ids count from 1 here, as Create passes i + 1.
        SceneObject[] signs =
        [
            .. domains.Select(domain => new SceneObject(domain.Name)
            {
                Components = { new Icon { Symbol = domain.Icon, Size = new(40), Tint = Theme.Muted } },
            }),
        ];
        var icon = new DomainIcon { domains = signs };
        return new("Domain")
        {
            LocalPosition = new(x, -170, 0),
            Components = { icon, new AtStart(() => icon.SetIcon(id)) },
            Children = { signs },
        };
    }
}
