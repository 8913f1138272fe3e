/*
 * Shows the club's name, level and missing supporters, taken from the user record once, when the
 * level is built.
 */
using Zel.Engine;

namespace Zel;

/// <summary>The club at a glance. The top page takes its place.</summary>
internal static class TopLayout
{
    [Level("Top")]
    private static IEnumerable<SceneObject> Build()
    {
        GameStateManager.SetUseFullScreen(false);
        var club = GameStateManager.UserData.Value;
        // With supporter_cnt 500 and level_supporter_cnt 420 this gives 80; without a record it is
        // 0.
        var missing = (club?.clubLevelData?.supporter_cnt ?? 0) - (club?.level_supporter_cnt ?? 0);
        return
        [
            InterfaceCamera.Create(),
            Text(40, new() { Style = TextStyles.SubjectName, Text = club?.club_name ?? "", textHeight = 70 }),
            Text(-20, new() { Style = TextStyles.BodyLarge, Text = TextDataManager.Format("C_TOP_LABEL_LEVEL_VALUE", club?.level ?? 0, missing) }),
        ];
    }

    /// <summary>
    /// Sets width and alignment on the label it is handed, so each call needs a new one.
    /// </summary>
    private static SceneObject Text(float y, Label label)
    {
        (label.textWidth, label.drawAlign) = (Canvas.LeastWidth, Label.Align.Center);
        return new("Text") { LocalPosition = new(0, y, 0), Components = { label } };
    }
}
