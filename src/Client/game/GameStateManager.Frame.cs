using Zel.Engine;

namespace Zel;

/// <summary>The bars and the picture that all screens share.</summary>
public sealed partial class GameStateManager
{
    private static SharedFrame? frame;

    /// <summary>Hides the bars and the picture, or shows them.</summary>
    public static void SetUseFullScreen(bool use) => Frame.SetVisible(!use, !use);

    /// <summary>The same for screens that never have the menu bar.</summary>
    public static void SetScreenForRepresentationGame(bool use) => Frame.SetVisible(!use, false);

    public static void SetBackgroundVisible(bool visible) => Frame.SetBackgroundVisible(visible);

    /// <summary>Shows a picture by its number in the table of club levels; 0 is plain grass.</summary>
    public static void SetBackgroundImage(int idnt) => Frame.SetBackgroundImage(idnt);

    /// <summary>Shows the picture that the club has reached.</summary>
    public static void SetBackgroundImageUser() => SetBackgroundImage(UserData.Value?.clubLevelData?.background_id ?? 0);

    public static void SetBackgroundImageGrid() => SetBackgroundImage(0);

    public static void UpdateNowScene() => Frame.ShowScene(Scene);

    public static void SetEnableScrollMenuBar(bool enable) => Frame.MenuBar?.SetEnableTouchScroll(enable);

    public static void SetInvitedNum(int num) => Frame.MenuBar?.SetInvitedNum(num);

    public static void SetInboxNum(int num) => Frame.MenuBar?.SetInboxNum(num);

    public static void SetTradeIcon(bool show) => Frame.MenuBar?.SetTradeIcon(show);

    /// <summary>The menu's item for legends, or for the night cup, asks to be looked at.</summary>
    public static void SetBlinkLegendMission(bool enable) => Frame.MenuBar?.SetBlinkLegendMissionFlg(enable);

    public static void SetBlinkNightCupFlg(bool enable) => Frame.MenuBar?.SetBlinkNightCupFlg(enable);

    public static void DeactivateChildren(SceneObject g, bool a) => g.SetActiveRecursively(a);

    private static SharedFrame Frame
    {
        get
        {
            _ = Instance;
            return frame!;
        }
    }
}
