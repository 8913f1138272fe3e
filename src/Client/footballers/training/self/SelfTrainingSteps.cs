/*
 * Draws the panel for each step of the self-training page: one page per PANEL_TYPE, and a frame
 * with title, cost and two buttons that the steps after the first share. Build creates them
 * hidden; Show turns a mode, the terms and canGrow into the visible page, the texts and the click
 * targets. No choice is stored here: clicks go to the scene, which calls Show again with its new
 * state. Show needs a finished Build, because the frame is null until then.
 */
using Zel.Engine;
using static Zel.Footballers.SelfTrainingScene;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>The panel beside the footballer: two cards, and in their place the stake, the help and the result.</summary>
public sealed class SelfTrainingSteps(SelfTrainingScene scene) : Composite
{
    public const float Width = 304, Height = 428, Inner = Width - 2 * Padding;

    /// <summary>
    /// Positions count from the panel's centre, with y upwards. Inner is 304 - 32 = 272, so Left is
    /// -136.
    /// </summary>
    private const float Padding = 16, Left = -Inner / 2, TitleY = 184, CostY = -112, ButtonY = -170, BackWidth = 96, GoWidth = 156;

    private readonly GameCard[] cards =
        [new(MINIGAME_TYPE.SHOOTING, scene.OnClickSelectShoot), new(MINIGAME_TYPE.LIFTING, scene.OnClickSelectLifting)];

    private readonly Label title = TextLine.Left("", TextStyles.ValueLarge, 160);
    private readonly Label campaign = TextLine.Right("", TextStyles.ButtonInRow, 100);
    private readonly Label stake = TextLine.Centre("", TextStyles.Rank with { Colour = Theme.Accent }, Inner);
    private readonly Label cantGrow = TextLine.Centre("", TextStyles.Body with { Colour = Theme.Warning }, GoWidth);
    private readonly Label help = new() { Style = TextStyles.Body, textWidth = Inner, textHeight = 100, VerticalAlign = VerticalAlign.Top };
    private readonly HelpPicture picture = new() { Size = new(Inner, 132) };
    private readonly CostLine cost = new();
    private readonly LabelButton change = new()
    {
        textId = "VK_TRAINING_CHANGE_BUTTON", Icon = "refresh", Size = new(160, Theme.ButtonHeightInRow), Clicked = scene.OnClickChange,
    };

    private readonly LabelButton back = new() { Size = new(BackWidth, Theme.ButtonHeightInDialog) };
    private readonly LabelButton go =
        new() { Size = new(GoWidth, Theme.ButtonHeightInDialog), Kind = ButtonKind.Primary, IsWary = true };
    /// <summary>
    /// Ordered by the values of PANEL_TYPE; Show and Build index it by mode.
    /// </summary>
    private SceneObject[] pages = [];
    private SceneObject frame = null!;

    public MinigameResultView Result { get; } = new();

    public void Show(PANEL_TYPE mode, MinigameTerms terms, bool canGrow)
    {
        foreach (var (i, page) in pages.Index()) BringIn(page, i == (int)mode);
        // The two cards take the whole panel during the choice, so the frame is hidden then.
        frame.ActiveSelf = mode != PANEL_TYPE.SELECTTRAINING;
        foreach (var card in cards) card.Show(terms.Row);
        var (isShooting, factor) = (terms.Game == MINIGAME_TYPE.SHOOTING, Growth.ExperienceFactor);
        // Set before the title, which appends this text.
        stake.Text = $"x{terms.Stake}";
        // The title names the stake for shooting, except on the stake page, where it already
        // stands large. Lifting has no stake to choose and shows none.
        title.Text = GameCard.NameOf(terms.Game) + (isShooting && mode != PANEL_TYPE.SELECT ? $" {stake.Text}" : "");
        campaign.Text = TextDataManager.Format("C_SELFTRAINING_LABEL_EXP_FACTOR", factor);
        campaign.textColor = factor > 1 ? Theme.Accent : Theme.Muted;
        picture.Game = terms.Game;
        help.textId = isShooting ? "C_SELFTRAINING_MINIGAME_TEXT_INFO" : "C_SELFTRAINING_MINIGAME_LIFTING_TEXT_INFO";
        cost.Show(terms);
        back.textId = mode == PANEL_TYPE.RESULT ? "C_SELFTRAINING_BUTTON_END" : "C_SELFTRAINING_BUTTON_BACK";
        // From the confirmation the scene decides how far back to go, depending on the game; stake
        // and result lead straight to the choice.
        back.Clicked = mode == PANEL_TYPE.CONFIRM ? scene.OnClickCancelTraining : scene.OnClickEndTraining;
        if (mode == PANEL_TYPE.SELECT) go.Text = TextDataManager.Format("C_TRAINING_LABEL_BUTTON", terms.Stake);
        else go.textId = mode == PANEL_TYPE.RESULT ? "C_SELFTRAINING_BUTTON_RETRY" : "C_SELFTRAINING_BUTTON_START";
        // On the stake page this button only moves on to the confirmation. On the confirmation and
        // the result it starts the game.
        go.Clicked = mode == PANEL_TYPE.SELECT ? scene.OnClickSelectPlayer : scene.GoToMiniGameScene;
        // At the highest level nothing can be started, so button, stake change and cost vanish
        // together and cantGrow says why. The back button stays.
        go.Object.ActiveSelf = change.Object.ActiveSelf = cost.Object.ActiveSelf = canGrow;
        cantGrow.Text = canGrow ? "" : TextDataManager.Change("C_SELFTRAINING_LABEL_LEVEL_MAX");
    }

    protected override IEnumerable<SceneObject> Build()
    {
        // CardY leaves one PanelGap between the cards. GoX is 136 - 78 - 4 = 54, so go reaches
        // from -24 to 132; back, centred on -84, reaches from -132 to -36. That leaves 12 between
        // them.
        const float CardY = (GameCard.Height + Theme.PanelGap) / 2, GoX = Inner / 2 - GoWidth / 2 - 4, ChangeY = -48;
        var usePoint = new LabelButton { Icon = "plus", Size = new(Theme.HitMinimum), Clicked = scene.OnClickUsePoint };
        pages =
        [
            Page("Games", At(0, CardY, cards[0]), At(0, -CardY, cards[1])),
            Page(
                "Stake",
                At(0, 132, Note("C_SELFTRAINING_LABEL_STAKE")),
                At(0, 66, stake),
                At(0, -4, Note("C_SELFTRAINING_LABEL_STAKE_HELP")),
                At(0, ChangeY, change)),
            Page("Help", At(0, 90, picture), At(0, -38, help)),
            Page("Result", At(0, 0, Result)),
        ];
        // The shortcut to spending bonus points joins the stake page only in a development client,
        // at the right edge beside the change button.
        if (ClientState.Current.ForDevelopment)
            pages[(int)PANEL_TYPE.SELECT].Children.Add(At((Inner - Theme.HitMinimum) / 2, ChangeY, usePoint));
        // cantGrow shares the place of go; Show gives it words only when go is hidden.
        frame = Page(
            "Frame",
            At(Left, TitleY, title),
            At(-Left, TitleY, campaign),
            At(GoX, CostY - 8, cost),
            At(Left + BackWidth / 2 + 4, ButtonY, back, new EscapeKey()),
            At(GoX, ButtonY, go, new EnterKey()),
            At(GoX, ButtonY, cantGrow));
        return [.. pages, frame];
    }

    /// <summary>
    /// BringIn fades the Opacity, so a page cannot do without it. Starting inactive makes the first
    /// Show count as a change.
    /// </summary>
    private static SceneObject Page(string name, params SceneObject[] pieces) =>
        new(name) { ActiveSelf = false, Components = { new Opacity() }, Children = { pieces } };

    private static Label Note(string key) => TextLine.Centre(TextDataManager.Change(key), TextStyles.Label, Inner);

    private static void BringIn(SceneObject page, bool isShown)
    {
        // Show runs on each update of the scene, for example when the stake changes. Without this
        // test the visible page would fade in again each time.
        if (page.ActiveSelf == isShown) return;
        page.ActiveSelf = isShown;
        // The old page vanishes at once; only the new one fades, from 0 to 1.
        if (isShown) page.Count(0, 1, Theme.PanelInTime, share => page.Get<Opacity>()!.Value = share, EaseType.OutCubic);
    }
}
