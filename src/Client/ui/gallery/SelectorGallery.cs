/*
 * Builds a stage page of drop-downs, progress meters and pictures that change, move or stretch.
 * Build passes three groups to Create from GalleryPage, which also supplies Caption, Place and At,
 * and each group sets its parts at fixed coordinates. Where a component is to get its value only
 * once the stage runs, an AtStart on the same object sets it.
 */
using SkiaSharp;
using Zel.Engine;
using static Zel.GalleryPage;

namespace Zel;

/// <summary>What one chooses from and what fills up.</summary>
public static class SelectorGallery
{
    private const float Width = 260;

    /// <summary>
    /// Choices shows all of these in one drop-down and only the first in another, to compare a list
    /// with a single entry.
    /// </summary>
    private static readonly string[] regions = ["Northern Europe", "Southern Isles", "Far Coast"];
    private static readonly string[] counts = [.. Enumerable.Range(1, 12).Select(n => $"{n}")];

    [Level("Selectors", IsStage = true)]
    private static IEnumerable<SceneObject> Build() => Create("Selectors", Choices(), Meters(), Frames());

    /// <summary>
    /// The third drop-down gets a GalleryWords without words, to show the empty case. The three
    /// numbers stand 96 apart, at x = -456, -360 and -264, and each is written by an AtStart that
    /// finds the NumberRenderer on its own object.
    /// </summary>
    private static SceneObject Choices()
    {
        // Half the width is added to reach the middle: -456 + 130 = -326, so a box centred there
        // has its left edge in line with the captions.
        const float X = -456 + Width / 2;
        return new("Choices")
        {
            Children =
            {
                Caption(-456, 236, "One of several"),
                Place(X, 204, DropDownLayout.Create(new Choice(), new GalleryWords { Words = regions }, Width, regions.Length)),
                Caption(-456, 158, "Only one"),
                Place(X, 126, DropDownLayout.Create(new Choice(), new GalleryWords { Words = regions[..1] }, Width)),
                Caption(-456, 80, "None yet"),
                Place(X, 48, DropDownLayout.Create(new ChoiceForRegionAndServer { methodToInvokeOnChoice = "OnChoicePanelNameRegion" }, new GalleryWords(), Width)),
                Caption(-456, 2, "A number"),
                Place(X, -30, DropDownLayout.Create(new NumSelector { m_strList = counts }, Width)),
                Caption(-456, -92, "Numbers up to four digits, and longer ones"),
                new[] { 9999, 12345, 1234567 }.Select((number, i) => At(-456 + i * 96, -128, new Label { Style = TextStyles.ValueLarge, textWidth = 84, Pivot = new(0, .5f) },
                    new NumberRenderer(), new AtStart(o => o.Get<NumberRenderer>()!.UpdateTheNumber(number)))),
            },
        };
    }

    /// <summary>
    /// The four progress values step down by 32, from y = 204 for 0 to y = 108 for 1, so both ends
    /// of the range are seen. The last meter receives its .8 at the start and not while it is
    /// built.
    /// </summary>
    private static SceneObject Meters() => new("Meters")
    {
        Children =
        {
            Caption(-140, 236, "Progress"),
            new[] { 0, .08f, .456f, 1 }.SelectMany((progress, i) =>
            {
                // One label has two roles: the meter holds it as labelValue, and it stands in the
                // scene on an object of its own at x = 100. Both must be the same instance, or the
                // meter would refer to a label that is not on the page.
                var value = new Label { Style = TextStyles.ValueSmall, textWidth = 60, drawAlign = Label.Align.Right };
                return new[] { At(-40, 204 - i * 32, new ProgressMeter { Progress = progress, labelValue = value }), At(100, 204 - i * 32, value) };
            }),
            Caption(-140, 72, "In a frame"),
            At(-40, 36, new ProgressMeter
            {
                Progress = .456f,
                frameHeight = 40,
                marginX = 4,
                marginY = 4,
                FrameTemplate = () => new Plate { Tint = Theme.Well },
                MeterTemplate = () => new Plate { Tint = Theme.Control },
                LabelTemplate = () => new Label { Style = TextStyles.ValueSmall },
            }),
            Caption(-140, -20, "Glides to its value"),
            At(-10, -46, new MeterFace { Size = new(260, Theme.MeterHeight), Fill = Theme.TrainingStamina }, new Meter(), new AtStart(o => o.Get<Meter>()!.Value = .8f)),
        },
    };

    /// <summary>
    /// Each Rank object has the same four icons as children and differs in SelectImage, 0 to 3, so
    /// the order of the symbols matters. The tint follows the object and not the symbol: all four
    /// icons of one object share Rarity(frame + 4).
    /// </summary>
    private static SceneObject Frames() => new("Frames")
    {
        Children =
        {
            Caption(190, 236, "Frames of one picture"),
            Enumerable.Range(0, 4).Select(frame => Place(210 + frame * 56, 196, new("Rank")
            {
                Components = { new ImageSelectSprite { SelectImage = frame } },
                Children = { new[] { "medal", "trophy", "crown", "star" }.Select(symbol => At(0, 0, new Icon { Symbol = symbol, Size = new(40), Tint = Theme.Rarity(frame + 4) })) },
            })),
            Caption(190, 140, "Moves by itself"),
            Moving(210, TweenedParts.TweenAnimType.pingpongMove),
            Moving(290, TweenedParts.TweenAnimType.loopRotate),
            Moving(370, TweenedParts.TweenAnimType.lightOnOffLoop),
            Caption(190, 48, "Stretched between its borders"),
            Stretched(215, 50, 40),
            Stretched(350, 180, 40),
            Stretched(310, 240, 90, -62),
            Caption(190, -132, "Domain"),
            new[] { 1, 2, 3 }.Select(id => Domain(210 + id * 60 - 60, -170, id)),
        },
    };

    private static SceneObject Stretched(float x, float width, float height, float y = 14)
    {
        // Wider than the corner radius of 12 in PaintFrame, so the rounded corners lie wholly
        // within the borders. Of the 48 pixels, 48 - 2 * 14 = 20 are left between them to stretch.
        const int Border = 14;
        var frame = new Material("Frame") { Texture = PaintFrame(), Shader = Shader.Unlit, IsTransparent = true };
        var piece = At(x, y, new MeshRenderer { Materials = [frame] }, new Sprite9_ { LeftWidth = Border, RightWidth = Border, TopHeight = Border, BottomHeight = Border });
        // The scale carries the size of the piece, while the borders are set apart from it above.
        piece.LocalScale = new(width, height, 1);
        return piece;
    }

    private static Texture PaintFrame()
    {
        var picture = new SKBitmap(48, 48, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        // Leaves the area outside the rounded corners transparent, which the material's
        // IsTransparent then lets through.
        canvas.Clear();
        new Panel { Size = new(48), Fill = Theme.Control, Radius = 12, HasBands = false }.Paint(canvas);
        return Texture.From("Frame", picture);
    }

    private static SceneObject Domain(float x, float y, int id)
    {
        // Made into an array because the signs are used twice, as the icon's domains and as
        // children. A lazy query would make new objects each time it is read, and the icon would
        // then hold others than those on the page.
        var signs = new[] { ("domain_coast", "anchor"), ("domain_hills", "sun"), ("domain_isles", "building-stadium") }.Select(sign => new SceneObject(sign.Item1)
        {
            Components = { new Icon { Symbol = sign.Item2, Size = new(40), Tint = Theme.Muted } },
        }).ToArray();
        var icon = new DomainIcon { domains = signs };
        // The deed ignores its argument and uses the captured icon, so SetIcon runs at the start,
        // when the signs are already children.
        return Place(x, y, new("Domain") { Components = { icon, new AtStart(_ => icon.SetIcon(id)) }, Children = { signs } });
    }

    private static SceneObject Moving(float x, TweenedParts.TweenAnimType type) => At(
        x, 98, new Icon { Symbol = "ball-football", Size = new(40) }, new TweenedParts { myTweenType = type, moveToPoint = new(24, 0, 0), myTweenEase = EaseType.InOutSine });

    /// <summary>Does something once, when the level starts.</summary>
    private sealed class AtStart(Action<SceneObject> deed) : Component
    {
        /// <summary>
        /// Hands over the object it sits on, so that a deed can look up the components beside it.
        /// </summary>
        protected override void OnStart() => deed(Object);
    }
}
