/*
 * Opens the campaign dialog when the gallery page starts; the callback given to StartScene makes
 * the dialog leave the screen.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

internal static class CampaignStage
{
    private const int All = 63;

    [Level("Campaign notices", IsStage = true)]
    private static IEnumerable<SceneObject> Build() => GalleryPage.Create("Campaign notices", At(0, 0, new AtStart(Open)));

    private static void Open()
    {
        var dialog = World.Current.Create(CampaignInfoLayout.Template).Get<CampaignInfoDialog>()!;
        dialog.StartScene(All, _ => WindowMotion.Leave(dialog.Object));
    }
}
