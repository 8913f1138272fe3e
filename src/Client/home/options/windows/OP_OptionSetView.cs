/*
 * Switches music, effects and frame rate from the options. A click handler hands its change to
 * Change, which applies it to the running game and the saved data, writes the save, and redraws
 * the rows. The same redraw fills the window when it opens.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>Music, effects and frame rate. Each change counts at once and is kept on this device.</summary>
public sealed class OP_OptionSetView : GameWindow
{
    public const int FPS_60 = 60, FPS_30 = 30;

    public required Setting buttonBGM { get; init; }
    public required Setting buttonSE { get; init; }

    /// <summary>None in the window for sound alone.</summary>
    public Setting? pFrameButton { get; init; }

    public void OnButtonClickBGM() => Change(saved =>
    {
        // The assignment runs from right to left, so the sound engine and the save get the same
        // flipped value.
        saved.soundBgmEnable = Sound.EnableBgm = !Sound.EnableBgm;
        if (GameStateManager.IsInGame) Sound.PlayBgm(GameStateManager.DEFAULT_BGM_PLAY);
    });

    public void OnButtonClickSE() => Change(saved => saved.soundSeEnable = Sound.EnableSe = !Sound.EnableSe);

    /// <summary>
    /// A rate of 60 becomes 30, and whatever else is set becomes 60.
    /// </summary>
    public void OnButtonClickFrameRate() =>
        Change(saved => saved.frame_rate = World.TargetFrameRate = World.TargetFrameRate == FPS_60 ? FPS_30 : FPS_60);

    protected override void OnOpen() => SetupWindow();

    private void Change(Action<SaveData> change) => Push(() =>
    {
        change(SaveDataManager.Data);
        SaveDataManager.Save();
        // Comes last because the labels are read back from the values just changed.
        SetupWindow();
    });

    private void SetupWindow()
    {
        Show(buttonBGM, "BGM: ", "music", Sound.EnableBgm);
        Show(buttonSE, "SE: ", "volume", Sound.EnableSe);
        // Without a frame button nothing is assigned. A saved rate other than 30 is labelled as
        // 60.
        pFrameButton?.Button.textId = SaveDataManager.Data.frame_rate == FPS_30 ? "C_OPTION_LABEL_30FPS" : "C_OPTION_LABEL_60FPS";
    }

    private static void Show(Setting setting, string name, string symbol, bool isOn) =>
        (setting.Button.Text, setting.Sign.Symbol, setting.Sign.Tint) =
            isOn ? (name + "ON", symbol, Theme.Text) : (name + "OFF", symbol + "-off", Theme.Muted);

    /// <summary>What changes in a row of the window.</summary>
    public sealed record Setting(Icon Sign, LabelButton Button);
}
