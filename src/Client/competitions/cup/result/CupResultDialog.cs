/*
 * Runs the window of a result that the player has not seen. OnOpen plays the opening, EndAction
 * then reveals the button, and each press puts the next page on the stage until the queue is empty
 * and the window closes.
 */
using Zel.Engine;

namespace Zel.Competitions;

/// <summary>Tells how a round ended: first the place, then a page a press.</summary>
public sealed class CupResultDialog(CupSeries series, UnseenResult result) : GameWindow
{
    private const int LastRankPosted = 49;
    private const string PrizeSound = "77_notification", PlaceSound = "78_stamp";

    /// <summary>
    /// Filled when the dialog is created; pages are only taken out afterwards.
    /// </summary>
    private readonly Queue<CupResultPage> pages = new(CupResultPage.Of(series, result, GameStateManager.UserData.Value!));
    private StepMachine action = new();

    public required CupResultAction Action { get; init; }

    /// <summary>Holds the place, and then each page.</summary>
    public required SceneObject Stage { get; init; }

    public required SceneObject imgGoNext { get; init; }
    public required LabelButton button { get; init; }

    public bool isResultAction => !action.IsDone;

    public static void StartCupResult(CupSeries series, UnseenResult result, Action ended) =>
        CupResultLayout.Create(series, result).OpendWindow(_ => ended());

    public void OnClickButton() => Push(() =>
    {
        // A press during the opening does nothing, so the place cannot be skipped. This also
        // covers the way through OnBack.
        if (isResultAction) return;
        if (!pages.TryDequeue(out var page))
        {
            CloseWindow();
            return;
        }
        // The first press clears away the place and its banner, later ones the page before.
        foreach (var old in Stage.Children.ToArray()) old.Destroy();
        World.Add(CupResultLayout.Create(page), Stage);
        if (page.Prize is not null) Sound.PlaySe(PrizeSound);
        if (page.Post is var (text, constant)) Post(text, constant);
    });

    /// <summary>
    /// Going back counts as a press, so it too leads through the pages.
    /// </summary>
    protected override void OnBack() => OnClickButton();

    protected override void OnOpen()
    {
        if (series.IsDay) Preferences.Current.SetInt("FacebookFeedCupMatchTurn1", 0);
        // EndAction is joined to the end, so it waits for the flash as well as the landing.
        action = Action.Create(() => Sound.PlaySe(PlaceSound)).Do(EndAction).Play(this);
    }

    private void EndAction()
    {
        imgGoNext.ActiveSelf = result.Round.LetsThrough(result.Rank);
        button.Object.ActiveSelf = true;
        // Ranks up to 49 are posted, 50 and beyond are not. A rank that is not above 0 and not
        // RANK_OUT gets the text of a win by default.
        if (result.Rank is CupStanding.RANK_OUT or > LastRankPosted) return;
        var text = TextDataManager.Change(result.Rank > 0 ? "C_FACEBOOK_MESSAGE_TOP_RANK" : "C_FACEBOOK_MESSAGE_DEFAULT_WIN");
        Post(text, "ENABLE_TOP_RANK_FACEBOOK_SWITCH");
    }

    private void Post(string text, string constant)
    {
        // Only a series with IsDay posts, and only while the switch named by the constant is on.
        if (series.IsDay && SocialPost.IsOn(constant)) FacebookHelper.FacebookPostMessage(text, "", "", "");
    }
}
