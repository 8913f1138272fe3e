using Zel.Engine;
using Zel.Home;
using Zel.Network;
using static Zel.Piece;

namespace Zel;

/// <summary>What the title has for those who work on the game: versions, the device, and ways to tools.</summary>
internal static class DevelopmentTools
{
    private const string DEBUG_BUILD_VERSION = "20130411a";
    private const float Width = 168, LineStep = 20;

    /// <summary>The identifier is the key to the club, and screens get shown around: only so much of its end is seen.</summary>
    private const int ShownSigns = 4;

    private static string Device => $"UIID[****{NetworkManager.Instance.Uiid[^ShownSigns..]}]";

    /// <summary>From the upper left corner of the canvas.</summary>
    public static SceneObject Create()
    {
        var device = TextLine.Left(Device, TextStyles.Label, Width);
        Label[] lines =
        [
            TextLine.Left(DEBUG_BUILD_VERSION, TextStyles.Label, Width),
            TextLine.Left($"DataVer:{TextDataManager.Instance.MasterVersion}", TextStyles.Label, Width),
            device,
        ];
        (string Text, Action Click)[] buttons =
        [
            ("Reset UIID", () => OnButtonClickResetUiid(device)),
            ("CharaMake", () => GameStateManager.LoadLevelAndEffect("CharaMake")),
            ("Test", OnButtonClickTest),
        ];
        return new("Development")
        {
            LocalPosition = new(Theme.Margin, -Theme.Margin, 0),
            Children =
            {
                lines.Select((line, i) => At(0, -i * LineStep, line)),
                At(0, -lines.Length * LineStep, TextLine.Left("", TextStyles.Label, Width), new VekBuildTimestampLabel()),
                buttons.Select((button, i) => At((i + 1.5f) * (Width + Theme.PanelGap), -LineStep, new LabelButton
                {
                    Size = new(Width, Theme.ButtonHeight), Text = button.Text, Clicked = button.Click,
                })),
            },
        };
    }

    private static void OnButtonClickTest() =>
        World.Current.Add(OverlayLayout.CreateFinish()).Get<ImageScreenForTutorialFinish>()!.SetStart(screen => screen.Object.Destroy());

    private static void OnButtonClickResetUiid(Label device) =>
        DialogManager.Instance.CallDefaultYesNoDialog($"{Device}。\n削除しますか？", (_, result) =>
        {
            if (result != (int)SystemDialog.Result.Yes) return;
            Logout.ForgetDevice();
            device.Text = Device;
            DialogManager.Instance.CallDefaulSuccesseDialog($"リセットしました。\n{Device}。");
        }).SetDangerous();
}
