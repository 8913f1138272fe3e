/*
 * Builds the panel that shows a download: caption and share in one row, the meter beneath. The
 * share label is handed to the meter as its labelValue and also hangs in the panel, so both must
 * stay the same object. AssetBundleLoader receives panel and meter through its view.
 */
using Zel.Engine;

namespace Zel;

internal static class AssetBundleLoaderLayout
{
    private const float Width = 336, Height = 96, Inside = Width - 2 * Theme.PanelPadding, ValueWidth = 60;

    [Template("Game/AssetBundleLoader")]
    private static SceneObject Build()
    {
        var value = new Label { Style = TextStyles.ValueSmall, drawAlign = Label.Align.Right, textWidth = ValueWidth };
        var caption = new Label { Style = TextStyles.RowName, textId = "C_ASSETBUNDLE_DOWNLOAD", textWidth = Inside - ValueWidth };
        var meter = new ProgressMeter
        {
            frameWidth = (int)Inside,
            labelValue = value,
            MeterTemplate = () => new Plate { Radius = 0, Tint = Theme.Accent },
        };
        // X is the centre: half the width plus the margin to the left, so the right edge ends one
        // margin short of the corner's origin.
        var panel = new SceneObject("Panel")
        {
            LocalPosition = new(-Theme.Margin - Width / 2, -152, -100),
            Components = { new Panel { Size = new(Width, Height) } },
            Children =
            {
                new SceneObject("Caption") { LocalPosition = new(-ValueWidth / 2, 14, -1), Components = { caption } },
                new SceneObject("Share") { LocalPosition = new((Inside - ValueWidth) / 2, 14, -1), Components = { value } },
                new SceneObject("Meter") { LocalPosition = new(0, -20, -1), Components = { meter } },
            },
        };
        return new()
        {
            Components = { new AssetBundleLoader(new(panel, meter)) },
            Children = { Piece.Corner(1, 0, panel) },
        };
    }
}
