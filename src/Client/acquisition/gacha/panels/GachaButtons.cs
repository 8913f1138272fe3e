using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>The two buttons below a draw and below its result, each on an object of its own.</summary>
internal static class GachaButtons
{
    public const float BackWidth = 140, StartWidth = 224;

    public static LabelButton Back(GachaScene scene) =>
        new SceneObject("Back") { Components = { new EscapeKey() } }.Add(
            LabelButton.InDialog("C_GACHA_BUTTON_BACK", BackWidth, scene.onClick_BackFromCand));

    public static LabelButton Start(GachaScene scene, string name)
    {
        var start = LabelButton.InDialog("C_GACHA_BUTTON_DRAW", StartWidth, scene.onClick_GachaStart, ButtonKind.Primary);
        start.IsWary = true;
        return new SceneObject(name) { Components = { new EnterKey() } }.Add(start);
    }
}
