using System.Globalization;
using Zel.Engine;

namespace Zel.Home;

/// <summary>
/// The strip at the top of most screens: the club's money and its three staminas. There is one for the whole game; it follows the
/// club's record by itself.
/// </summary>
public sealed class GameStatusBar : Component
{
    /// <summary>What the shop is told to open on its ZEL points.</summary>
    private const int BuyZelPoints = -1;

    /// <summary>What the options are told when they are opened from here.</summary>
    private const int FromStatusBar = 1;

    private const float MoneyAddX = 232, MoneyAddGap = 18;

    private const string Help = "C_OPTION_BUTTON_LABEL_HELP";

    private bool myIsButtonEnabled = true;

    public static GameStatusBar? Instance => Singleton<GameStatusBar>.Instance;

    public required CountingNumber gamePointValue { get; init; }
    public required CountingNumber moneyValue { get; init; }

    /// <summary>Stands behind the points, and makes room for a long number.</summary>
    public required SceneObject MoneyAdd { get; init; }
    public required StaminaGauge Training { get; init; }
    public required StaminaGauge Match { get; init; }
    public required StaminaGauge Legend { get; init; }

    public bool IsButtonEnabled => myIsButtonEnabled && !PopupManager.Instance.isPopUpExist();

    /// <summary>Switches all buttons of the bar on or off.</summary>
    public void SetButtonEnable(bool enable) => myIsButtonEnabled = enable;

    /// <summary>Shows the club's record as it is now.</summary>
    public void UpdateView()
    {
        if (GameStateManager.UserData.Value is not { } club) return;
        gamePointValue.Value = club.game_point;
        moneyValue.Value = club.Money;
        var pointsEnd = moneyValue.Object.LocalPosition.X + moneyValue.Get<TextDrawing>()!.Size.X;
        MoneyAdd.LocalPosition = new(MathF.Max(MoneyAddX, pointsEnd + MoneyAddGap), 0, 0);
        Training.Show(club.training_point, club.max_training_point, club.seconds_to_recover_training_point);
        Match.Show(club.match_point, club.max_match_point, club.seconds_to_recover_match_point);
        Legend.Show(club.legend_point, club.max_legend_point, club.seconds_to_recover_legend_point);
    }

    public void OnButtonClickMoneyAdd() => Goto(GameScene.Shop, BuyZelPoints);

    public void OnButtonClickChangeDivision() => Goto(GameScene.Config, FromStatusBar);

    public void OnButtonClickDescriptionGamePoint()
    {
        if (GameStateManager.UserData.Value is not { } club) return;
        Explain(string.Join('\n',
            Line("C_DEVICE_CHANGE_WINDOW_LABEL_INVITE_ID_FOR_LOGIN", club.invitation_id),
            Line("C_STATUSBAR_LABEL_GAMEPOINT_TITLE", club.game_point.ToString("N0", CultureInfo.InvariantCulture)),
            Line("C_STATUSBAR_LABEL_MONEY_TITLE", club.Money.ToString("N0", CultureInfo.InvariantCulture))));

        static string Line(string title, string? value) => $"{TextDataManager.Change(title)}： {value}";
    }

    public void OnButtonClickDescriptionTraining() => Explain(TextDataManager.Change("C_STATUSBAR_MESSAGE_DESCRIPTION_TRAINING_COST"));

    public void OnButtonClickDescriptionMatch() => Explain(TextDataManager.Change("C_STATUSBAR_MESSAGE_DESCRIPTION_MATCH_COST"));

    public void OnButtonClickDescriptionLegend() => Explain(TextDataManager.Change("C_STATUSBAR_MESSAGE_DESCRIPTION_LEGEND_COST"));

    protected override void OnCreate() => Singleton<GameStatusBar>.Claim(this);

    /// <summary>The bar is older than the first texts.</summary>
    protected override void OnStart()
    {
        foreach (var label in Object.GetAllInChildren<Label>()) label.UpdateView();
    }

    protected override void OnFrame()
    {
        if (GameStateManager.IsInGame) UpdateView();
    }

    private void Goto(GameScene scene, int delivery)
    {
        if (IsButtonEnabled) GameStateManager.GotoSceneFromMenuBar(scene, delivery);
    }

    private void Explain(string text)
    {
        if (IsButtonEnabled) PopupManager.Instance.ShowMessage(MessagePopup.POPUP_TYPE.OK, TextDataManager.Change(Help), text);
    }
}
