using Zel.Engine;

namespace Zel;

/// <summary>Shows the rows of the list above it through a camera of their own; it waits for the list if need be.</summary>
public sealed class ScrollListCameraController : GuiCameraClipController
{
    public ItemList? list { get; set; }

    public override void UpdateSetting(CenterPosition? centre)
    {
        list ??= Object.Parent?.Get<ItemList>();
        if (list is null || Utility.GetUiCamera() is not { } interfaceCamera) return;
        centerObject = list.Object;
        area = list.ViewSize;
        depth = interfaceCamera.Depth + 1;
        cullingMask = 1 << list.Object.Layer;
        base.UpdateSetting(null);
    }

    protected override void OnFrame()
    {
        if (list is null) UpdateSetting(null);
        else base.OnFrame();
    }
}
