/*
 * Provides stages that show these windows outside their usual place. Each method marked with Level
 * returns the objects of its stage. Missions and the methods that use Again pass a local Open to
 * StageSquad.Behind, and Open hooks itself to the window's callback so that the window comes back.
 * Social and EarlyMenu build buttons instead, which open windows or pages on a click.
 */
using System.Collections;
using Zel.Club;
using Zel.Engine;

namespace Zel.Home;

/// <summary>The windows that no button leads to, at least with the tables of today.</summary>
internal static class OptionStages
{
    /// <summary>
    /// Hear writes the result of the last callback below the buttons. The sign-in panel is opened
    /// without a callback and so reports nothing there, and of the password only the length is
    /// shown.
    /// </summary>
    [Level("Social windows", IsStage = true)]
    private static IEnumerable<SceneObject> Social()
    {
        StageSquad.SignIn();
        var heard = TextLine.Left("", TextStyles.BodyLarge, 600);
        var page = new PageFrame { Title = "C_OPTION_TITLE_SOCIAL", HasBars = false };
        (string Name, Action Open)[] windows =
        [
            ("Sign-in panel", () => new OP_FacebookSetView().OpendWindow()),
            ("Post", () => new OP_FacebookPostView().OpendWindow(Hear)),
            ("User name",
                () => new OP_TwitterSetView().OpendWindow((result, name, secret) => Hear(result, $"{name}, {secret.Length} signs"))),
            ("PIN", () => new OP_TwitterPinView().OpendWindow(Hear)),
            ("Second post", () => new OP_TwitterPostView().OpendWindow(Hear)),
        ];
        // The buttons stand 60 apart: the fifth is at 36 + 4 * 60 = 276, clear of the text at 350.
        // A sixth, at 336, would be only 14 away from it.
        foreach (var (i, (name, open)) in windows.Index()) page.Body.Put(Edge.TopLeft, 110, 36 + i * 60, Button(name, 200, open));
        page.Body.Put(Edge.TopLeft, 0, 350, heard);
        return [InterfaceCamera.Create(), page.Create(new SocialListener())];

        void Hear(int result, string text) => heard.Text = $"The callback got {result}: {text}";
    }

    [Level("Sound window", IsStage = true)]
    private static IEnumerable<SceneObject> SoundAlone() => Again(() => SettingsLayout.Create(hasFrameRate: false));

    [Level("Automatic play", IsStage = true)]
    private static IEnumerable<SceneObject> AutomaticPlay() => Again(() => new OP_AutomaticPlayView());

    [Level("Scene viewer", IsStage = true)]
    private static IEnumerable<SceneObject> SceneViewer() => Again(() => new OP_SceneViewerWindow());

    [Level("Event missions", IsStage = true)]
    private static IEnumerable<SceneObject> Missions()
    {
        return StageSquad.Behind(Open);

        // OK leads back here and shows the popup anew. AllData needs an entry 0 for this.
        static void Open() => PopupManager.Instance.Show<EventMissionTaskPopup>(PopupManager.POPUP_TYPE.EVENT_MISSION, popup =>
        {
            popup.SetUpImages(EventMissionDataManager.AllData[0]);
            popup.myOKCallBack = _ => Open();
        });
    }

    /// <summary>Its pages need a club and a server. It lies where the game has its menu bar.</summary>
    [Level("Early menu")]
    private static IEnumerable<SceneObject> EarlyMenu()
    {
        const float Z = -310, Pitch = 150;
        // The state starts at -1 because its default of 0 means the top page, and GoTo leaves at
        // once when asked for the page that is already open.
        var (menu, ground) = (new MainMenu { pageState = -1 }, new Panel { Fill = Theme.Well, Radius = 0 });
        (string Name, Func<IEnumerator> Go)[] entries =
        [
            ("Top page", menu.GoToTopPage), ("Team", menu.GoToTeamManager), ("League", menu.GoToLeague),
            ("Friend list", menu.GoToFriendList), ("Shop", menu.GoToShop), ("Config", menu.OpenConfig),
        ];
        var cover = new TouchButton { controlIsEnabled = false };
        // Gives the ground and the cover the width that CanvasFit reports, while the buttons keep
        // their fixed places around the middle.
        var fit = new CanvasFit(width => cover.Size = ground.Size = new(width, Theme.MenuBarHeight));
        var bar = Piece.At(0, (Theme.MenuBarHeight - Canvas.Height) / 2, Z, menu, ground, cover, fit);
        // Centred: six entries run from -2.5 * 150 = -375 to 375, and a width of 134 leaves 16
        // between neighbours. Each click calls go() anew, since the enumerator of an iterator runs
        // through only once.
        foreach (var (i, (name, go)) in entries.Index())
            bar.Children.Add(Piece.Place((i - (entries.Length - 1) / 2f) * Pitch, 0, Button(name, 134, () => menu.Run(go())), -1));
        return [InterfaceCamera.Create(), Logo.Create(200), bar];
    }

    /// <summary>A window that comes again whenever it is closed.</summary>
    private static IEnumerable<SceneObject> Again(Func<GameWindow> create)
    {
        return StageSquad.Behind(Open);

        // The result is ignored, and create makes a new window each time instead of opening the
        // closed one again.
        void Open() => create().OpendWindow(_ => Open());
    }

    private static SceneObject Button(string name, float width, Action click) => new(name)
    {
        Components = { new LabelButton { Text = name, Size = new(width, Theme.ButtonHeight), Clicked = click } },
    };

    /// <summary>
    /// Keeps SocialNews.Tell registered while its object lives. Without the null at the end, the
    /// helper would hold on to it after the stage is gone.
    /// </summary>
    private sealed class SocialListener : Component
    {
        protected override void OnCreate() => FacebookHelper.SetCallBack(SocialNews.Tell);

        protected override void OnDestroy() => FacebookHelper.SetCallBack(null);
    }
}
