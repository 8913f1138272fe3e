/*
 * Builds the level of the options: camera, page frame, one object for each window, and an object
 * that carries OptionScene. The frame's side holds the club card and its body the menu. In a
 * session the frame has bars and no back action; from the title it's the other way round.
 */
using Zel.Engine;

namespace Zel.Home;

internal static class OptionSceneLayout
{
    [Level("Option")]
    private static IEnumerable<SceneObject> Build()
    {
        // Page and scene need each other, so the variable is declared first. The back action is a
        // lambda that reads it when pressed; a direct method reference would bind the null.
        OptionScene scene = null!;
        var isInGame = GameStateManager.IsInGame;
        var page = new PageFrame
        {
            Title = "C_MENUBAR_LABEL_CONFIG",
            SideWidth = PageFrame.Column,
            HasBars = isInGame,
            Back = isInGame ? null : () => scene.OnButtonClickBack_Option(),
            EscapeGoesBack = false,
        };
        scene = new()
        {
            Card = new(page.Side),
            Menu = new(page.Body),
            optionView = SettingsLayout.Create(),
            helpView = HelpLayout.CreateHelp(),
            creditView = HelpLayout.CreateCredits(),
            serialView = OptionForms.CreateSerial(),
            deviceChangeView = OptionForms.CreatePassword(),
            serverInfoView = OptionForms.CreateServer(),
            hometownWindow = OptionForms.CreateHometown(),
        };
        // A window has to be in this list as well as in the scene, or its object isn't part of the
        // level.
        GameWindow[] windows =
        [
            scene.optionView, scene.helpView, scene.creditView, scene.serialView, scene.deviceChangeView, scene.serverInfoView,
            scene.hometownWindow,
        ];
        return
        [
            InterfaceCamera.Create(), page.Create(scene.Menu), .. windows.Select(window => window.Object),
            new("SceneState") { Components = { scene } },
        ];
    }
}
