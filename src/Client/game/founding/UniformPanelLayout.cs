using System.Numerics;
using Zel.Engine;
using static Zel.FoundingFrame;
using static Zel.Piece;

namespace Zel;

/// <summary>The strip of footballers in their kits, on the grass, and the arrows beside them.</summary>
internal static class UniformPanelLayout
{
    private const float UnitsPerMetre = 160, AreaHeight = 430, ArrowSide = 56, ArrowY = 10;

    /// <param name="lens">The camera that looks at the pitch.</param>
    /// <param name="ground">How far along z the footballers stand.</param>
    public static (Func<CreateClubScene, SceneObject> Panel, CC_UniformViewList Strip) Create(Camera lens, float ground)
    {
        var people = OwnFootballers.Find(isKeeper: false);
        var area = At(0, 20, new Fill { Size = new(Canvas.Everywhere.X, AreaHeight), Tint = Colour.Clear });
        SceneObject left = new("Left"), right = new("Right");
        var strip = new CC_UniformViewList
        {
            UnitsPerMetre = UnitsPerMetre,
            Wearer = i => people.Length == 0 ? new() : people[i % people.Length],
            mCamera = lens,
            objArea = area,
            objectArrowL = left,
            objectArrowR = right,
        };
        // In its own space the strip stands off its origin: the feet come to the grass.
        _ = new SceneObject("Kits")
        {
            Layer = GameLayers.FieldPlayer,
            LocalPosition = new Vector3(0, -strip.modelY, -strip.modelZ) / UnitsPerMetre + new Vector3(0, 0, ground),
            LocalScale = new(1 / UnitsPerMetre),
            Components = { strip },
        };
        left.Components.Add(Arrow("chevron-left", () => strip.Step(-1)));
        right.Components.Add(Arrow("chevron-right", () => strip.Step(1)));
        left.LocalPosition = new(Theme.Margin + ArrowSide / 2, ArrowY, 0);
        right.LocalPosition = new(-Theme.Margin - ArrowSide / 2, ArrowY, 0);
        return (scene => FoundingFrame.Create(
            1, "C_CREATECLUB_TITLE_UNIFORM", area, Corner(-1, 0, left), Corner(1, 0, right),
            Ways(
                LabelButton.InDialog("C_CREATECLUB_BUTTON_BACK", 118, scene.OnButtonClickPanelUniformBack),
                LabelButton.InDialog("C_CREATECLUB_BUTTON_NEXT", 150, scene.OnButtonClickPanelUniformDecide, ButtonKind.Primary))), strip);
    }

    private static LabelButton Arrow(string sign, Action click) => new() { Icon = sign, Size = new(ArrowSide), Clicked = click };
}
