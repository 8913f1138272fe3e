using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

internal static class LoginBonusStage
{
    [Level("Login bonus", IsStage = true)]
    private static IEnumerable<SceneObject> Build() => GalleryPage.Create("Login bonus", At(0, 0, new AtStart(Open)));

    /// <summary>A card that was left on its fourth day, and the one after it.</summary>
    private static void Open() => GameStateManager.StartContinuousLoginBonusDialog(
        new() { level_id = 1, day_num = 4 }, new() { level_id = 4, day_num = 1, status = 1 },
        GameStateManager.ClearContinuousLoginBonusDialog);
}
