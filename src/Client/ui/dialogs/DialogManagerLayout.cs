using Zel.Engine;

namespace Zel;

internal static class DialogManagerLayout
{
    // In front of everything that a screen holds, with room for the dialogs before it.
    private const float MaskZ = -800;
    private const float NetworkMarkZ = MaskZ - 35;

    [Template("GUI/DialogManager")]
    private static SceneObject Build() => new() { Components = { new DialogManager() } };

    public static SceneObject ScreenMask(string name)
    {
        var mask = ScreenMaskLayout.CreateClear(name);
        mask.Layer = GameLayers.Dialog;
        mask.LocalPosition = new(0, 0, MaskZ);
        return mask;
    }

    /// <summary>What a mask looks like while a dialog is open; it fades when the mask has gone.</summary>
    public static SceneObject Shade(SceneObject mask) => new(mask.Name + ", shade")
    {
        Layer = mask.Layer,
        LocalPosition = mask.LocalPosition,
        Components = { new Shade { IsDark = false } },
    };

    public static SceneObject NetworkMark() => new("Network mark")
    {
        Layer = GameLayers.Dialog,
        LocalPosition = new(0, 0, NetworkMarkZ),
        Components = { new Panel { Size = new(104, 72), Fill = Theme.Well, HasBands = false }, new LateShow() },
        Children =
        {
            new SceneObject("Bars") { Layer = GameLayers.Dialog, LocalPosition = new(0, 0, -1), Components = { new BusyMark() } },
        },
    };
}
