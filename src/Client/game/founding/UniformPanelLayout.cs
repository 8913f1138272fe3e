using System.Numerics;
using Zel.Engine;
using static Zel.FoundingFrame;
using static Zel.Piece;

namespace Zel;

/// <summary>The strip of footballers in their kits, on the grass, and the arrows beside them.</summary>
internal static class UniformPanelLayout
{
    private const float UnitsPerMetre = 160, AreaHeight = 430, ArrowX = Theme.Margin + StripArrows.Side / 2, ArrowY = 10;

    /// <param name="lens">The camera that looks at the pitch.</param>
    /// <param name="ground">How far along z the footballers stand.</param>
    public static (Func<CreateClubScene, SceneObject> Panel, CC_UniformViewList Strip) Create(Camera lens, float ground)
    {
        var people = OwnFootballers.Find(isKeeper: false);
        var area = At(0, 20, new Fill { Size = new(Canvas.Everywhere.X, AreaHeight), Tint = Colour.Clear });
        var strip = new CC_UniformViewList
        {
            UnitsPerMetre = UnitsPerMetre,
            Wearer = i => people.Length == 0 ? new() : people[i % people.Length],
            mCamera = lens,
            objArea = area,
        };
        // In its own space the strip stands off its origin: the feet come to the grass.
        _ = new SceneObject("Kits")
        {
            Layer = GameLayers.FieldPlayer,
            LocalPosition = new Vector3(0, -strip.modelY, -strip.modelZ) / UnitsPerMetre + new Vector3(0, 0, ground),
            LocalScale = new(1 / UnitsPerMetre),
            Components = { strip },
        };
        var arrows = new StripArrows(strip.Step) { Place = () => (strip.index, strip.uniformNum) };
        return (scene => FoundingFrame.Create(
            1, "C_CREATECLUB_TITLE_UNIFORM", area,
            Corner(-1, 0, At(ArrowX, ArrowY, arrows.Left)),
            Corner(1, 0, At(-ArrowX, ArrowY, arrows.Right)),
            Corner(0, -1,
                At(0, Foot, 1, new Plate { Size = new(96, 30), IsSlanted = false, Tint = Theme.WellOn3D }),
                At(0, Foot, arrows, arrows.Count)),
            Ways(
                LabelButton.InDialog("C_CREATECLUB_BUTTON_BACK", 118, scene.OnButtonClickPanelUniformBack),
                LabelButton.InDialog("C_CREATECLUB_BUTTON_NEXT", 150, scene.OnButtonClickPanelUniformDecide, ButtonKind.Primary))), strip);
    }
}
