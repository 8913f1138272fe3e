/*
 * Builds the objects of the title and ties them to one LoginScene, which then runs them. The
 * windows, the selector, the start area and the backdrop with its footballer are made first, since
 * LoginScene requires them at its creation; only then can the buttons be given its handlers. The
 * returned list puts the controls into corners of the canvas, while the footballer hangs below the
 * backdrop and so moves and scales with the picture. CreateMenu also hands the logout button to
 * the scene, which shows or hides it in each frame.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Home;
using static Zel.Piece;

namespace Zel;

internal static class LoginSceneLayout
{
    private const float MenuHeight = 44, MenuY = 38, StartWidth = 224, StartHeight = 64, StartY = -148;
    /// <summary>
    /// He starts 240 to the right of his place, at x 418, and LoginAvatarAnimation brings him to
    /// 178.
    /// </summary>
    private const float FootballersWay = 240, FootballersScale = 372, FootballersTurn = 168;

    private static readonly Vector3 footballersPlace = new(178, -500, -300);

    [Level(GameStateManager.LOGIN_SCENE)]
    private static IEnumerable<SceneObject> Build()
    {
        // Before the first download there is only what ships with the game.
        if (TextDataManager.Count == 0) TextDataManager.Instance.LocalSetup();
        // CreateMenu reads a constant while it builds, so the table has to be filled before that.
        if (GameConstantDataManager.Count == 0) GameConstantDataManager.Instance.LocalSetup();
        var (policy, terms) = Login_UserPolicyLayout.Create();
        var deviceChange = Login_DeviceChangeLayout.Create();
        var selector = RegionAndServerLayout.Create();
        var start = new SceneObject("Start");
        var news = World.Current.Catalogue.Template(NewsViewLayout.Template)!;
        // Starts with the focus that LoginScene sets while the selector is closed, so that the
        // picture doesn't glide when the title appears.
        var backdrop = new Backdrop { Picture = "title", Focus = LoginScene.FocusAtRest };
        // Hides the footballer painted in the picture, so it stays off until LoginAvatarHandler
        // has put another one there or moves him aside.
        var place = new SceneObject("Place")
        {
            ActiveSelf = false,
            LocalPosition = new(282, -150, -10),
            Components = { new Picture { Texture = World.Current.Resources.Texture("Backdrops/title_place") } },
        };
        // As a child of the footballer it inherits his turn and scale, and both are undone here:
        // 168 - 168 leaves no turn, and 372 * 1.6 / 372 leaves 1.6. The offset is in his own
        // units: .02 makes 7.44 of the picture's pixels.
        var shadow = new SceneObject("Shadow")
        {
            ActiveSelf = false,
            // At his heels.
            LocalPosition = new(-.03f, .02f, -.15f),
            LocalAngles = new(0, -FootballersTurn, 0),
            LocalScale = new(1.6f / FootballersScale),
            Components = { new GroundShadow() },
        };
        var footballer = new LoginAvatarHandler { Place = place, Shadow = shadow };
        var scene = new LoginScene
        {
            Selector = selector.Get<RegionAndServerSelector>()!,
            loginUserPolicyWindow = policy.Get<Login_UserPolicyWindow>()!,
            loginDeviceChangeView = deviceChange.Get<Login_DeviceChangeView>()!,
            StartArea = start,
            newsView = news.Get<NewsView>()!,
            Backdrop = backdrop,
            Footballer = footballer,
        };
        // Counted from the right edge to the middle of the button, hence half its width; the
        // overhang makes room for the slanted side.
        start.LocalPosition = new(-Theme.Margin - StartWidth / 2 - Slant.Overhang(StartHeight), StartY, 0);
        start.Components.Add(new LabelButton
        {
            Kind = ButtonKind.Primary,
            Size = new(StartWidth, StartHeight),
            Style = TextStyles.Heading,
            textId = "C_LOGIN_BUTTON_START",
            Clicked = scene.OnButtonClickStart,
        });
        start.Components.Add(new EnterKey());
        return
        [
            InterfaceCamera.Create(),
            new("Backdrop")
            {
                LocalPosition = new(0, 0, 300), Components = { backdrop }, Children = { place, CreateFootballer(footballer) },
            },
            new("Upper shade") { LocalPosition = new(0, 0, 20), Components = { new EdgeShade { IsAtTop = true } } },
            new("Lower shade") { LocalPosition = new(0, 0, 20), Components = { new EdgeShade() } },
            Corner(-1, -1, CreateMenu(scene)),
            Corner(1, -1, new SceneObject("Version")
            {
                LocalPosition = new(-Theme.Margin - 100, MenuY, 0),
                Components = { new Label { Style = TextStyles.Label, Text = Version, textHeight = 20, drawAlign = Label.Align.Right } },
            }),
            Corner(1, -1, CreateServerName()),
            Corner(1, 0, start, selector),
            Corner(-1, 1, Settings.Instance.ForDevelopment ? [DevelopmentTools.Create()] : []),
            policy,
            terms,
            deviceChange,
            news,
            new("SceneState") { Components = { scene } },
        ];
    }

    /// <summary>63024 stands for 6.3.024.</summary>
    private static string Version
    {
        get
        {
            const int Number = Settings.CLIENT_VERSION;
            // The middle part has a single digit: 63024 / 1000 is 63, of which % 10 keeps 3. The
            // remainder 24 is padded to 024.
            return TextDataManager.Format("C_LOGIN_LABEL_VERSION", $"{Number / 10000}.{Number / 1000 % 10}.{Number % 1000:000}");
        }
    }

    /// <summary>Above the version. At home there is nothing to tell: the server is the player's own.</summary>
    private static SceneObject[] CreateServerName()
    {
        // An empty array adds nothing to the corner; this also covers a shared server whose name
        // is null.
        if (!InstallationSettings.Current.IsShared || Settings.Instance.Current.GAME_SERVER_NAME is not { } name) return [];
        var text = TextDataManager.Format("C_LOGIN_LABEL_SHARED", name);
        return [At(-Theme.Margin, MenuY + 24, TextLine.Right(text, TextStyles.Label, StartWidth))];
    }

    /// <summary>He comes from the right and stands where the picture has one.</summary>
    private static SceneObject CreateFootballer(LoginAvatarHandler footballer) => new("Footballer")
    {
        LocalPosition = footballersPlace + new Vector3(FootballersWay, 0, 0),
        LocalAngles = new(0, FootballersTurn, 0),
        LocalScale = new(FootballersScale),
        Components = { footballer, new LoginAvatarAnimation { dest = footballersPlace } },
        Children = { footballer.Shadow },
    };

    private static SceneObject CreateMenu(LoginScene scene)
    {
        var hasDeviceChange = Settings.IsEnableOnGameConstant("ENABLE_DEVICE_CHANGE_OPTION");
        (string Icon, string Text, float Width, bool IsThere, Action Click)[] items =
        [
            ("news", "C_LOGIN_BUTTON_NEWS", 98, true, scene.OnButtonClickNews),
            ("settings", "C_LOGIN_BUTTON_OPTION", 118, true, scene.OnButtonClickOption),
            ("device-desktop", "C_LOGIN_BUTTON_DEVICE_CHANGE", 156, hasDeviceChange, scene.OnButtonClickDeviceChange),
            ("logout", "C_LOGIN_BUTTON_LOGOUT", 118, true, scene.OnButtonClickLogout),
        ];
        var menu = new SceneObject("Menu") { LocalPosition = new(Theme.Margin, MenuY, 0) };
        var left = 0f;
        // Items that aren't there are dropped before the places are counted, so they leave no gap.
        foreach (var item in items.Where(item => item.IsThere))
        {
            var button = new LabelButton { Icon = item.Icon, textId = item.Text, Size = new(item.Width, MenuHeight), Clicked = item.Click };
            menu.Children.Add(new SceneObject(item.Text)
            {
                LocalPosition = new(left + item.Width / 2, 0, 0),
                Components = { new TabFace { Rest = Theme.Text }, button },
            });
            // Buttons are placed by their middles: the first, 98 wide, sits at 49, and the next,
            // 118 wide, at 98 + 59 plus one gap.
            left += item.Width + Theme.PanelGap;
        }
        // Takes the last child, so logout has to stay the last item and be there in any case. At
        // the end of the row it can also vanish without leaving a hole.
        scene.LogoutButton = menu.Children[^1];
        return menu;
    }
}
