/*
 * Runs the options: it refreshes the club card and the menu, and answers the buttons by opening
 * windows, web pages or dialogs. Push lets one action through and sets isPushButton; the callback
 * of the closed window clears it and, as a rule, calls UpdateView, so each new window needs such a
 * callback. A change of the club's phrase is shown at once, sent through the guard and taken back
 * if sending fails. The tables are loaded on creation and released on destruction.
 */
using Zel.Engine;
using Zel.Network;
using Zel.Social;

namespace Zel.Home;

/// <summary>The options, in a session or from the title. Nearly every button opens a window, and one is open at a time.</summary>
public sealed class OptionScene : Component
{
    private readonly RequestGuard guard;
    /// <summary>
    /// True from an accepted push until its callback. If a callback is missed, the buttons stay
    /// dead.
    /// </summary>
    private bool isPushButton;

    /// <summary>
    /// The guard needs this instance, so it can't be made in a field initializer. UpdateView also
    /// runs when the guard reports a refresh.
    /// </summary>
    public OptionScene() => guard = new(this) { Refreshed = UpdateView };

    public required ClubCard Card { get; init; }
    public required OptionMenu Menu { get; init; }
    public required OP_OptionSetView optionView { get; init; }
    public required OP_HelpView helpView { get; init; }
    public required OP_CreditView creditView { get; init; }
    public required OP_SerialInputView serialView { get; init; }
    public required OP_DeviceChangeView deviceChangeView { get; init; }
    public required OP_ServerInfoView serverInfoView { get; init; }
    public required OP_HometownSwitcherWindow hometownWindow { get; init; }

    /// <summary>The pages of the web that the buttons lead to.</summary>
    internal OptionLinks Links { get; } = new();

    /// <summary>Null before the sign-in.</summary>
    internal static UserData? Club => GameStateManager.IsInGame ? GameStateManager.UserData.Value : null;

    /// <summary>The server can hide invitations from one version of the game, or from all.</summary>
    public static bool IsEnableInvite() =>
        GameConstantDataManager.GetConstantData("NO_INVITATION_VIEW_VERSION") is { intValue: > 0 and not Settings.CLIENT_VERSION };

    /// <summary>
    /// Nothing clears the flag after this push, so the other buttons stay blocked while the login
    /// scene loads.
    /// </summary>
    public void OnButtonClickBack_Option() => Push(() => GameStateManager.LoadLevelAndEffect(GameStateManager.LOGIN_SCENE));
    public void OnButtonClickHelp() => Open(helpView);
    public void OnButtonClickCredits() => Open(creditView);
    public void OnButtonClickSound() => Open(optionView);
    public void OnButtonClickSerial() => Open(serialView);
    public void OnButtonClickDeviceChange() => Open(deviceChangeView);
    public void OnButtonClickServerInfo() => Open(serverInfoView);
    public void OnButtonClickHometownSwitcher() => Open(hometownWindow);
    public void OnButtonClickInvitation() => Push(() => FD_InviteInputWindow.Open(CallbackCloseWindow));
    public void OnButtonClickSupport() => Visit(UrlWebViewDataManager.GetSupport);
    public void OnButtonClickQuestionnaire() => Visit(UrlWebViewDataManager.GetSurvey);

    /// <summary>
    /// The data is taken as not null because OptionButtons shows this button only while it exists.
    /// </summary>
    public void OnButtonClickClbButton() => Push(() =>
        GameStateManager.StartContinuousLoginBonusDialog(null, GameStateManager.UserContinuousLoginBonusData!, CloseClbWindow));

    public void OnButtonClickClubPhraseChange()
    {
        if (Club is not { } club) return;
        Push(() => TP_ChangeCommentLayout.Create()
            .OpenWindow(CallbackChangeCommentEnd, club.club_phrases_id1, club.club_phrases_id2, club.club_phrases_id3));
    }

    /// <summary>
    /// The flag is cleared and the view refreshed before the dialog with the result appears.
    /// </summary>
    public void CallBackSocial(FacebookHelper.TYPE type, bool success, string? error)
    {
        CallbackCloseWindow(0);
        SocialNews.Tell(type, success, error);
    }

    protected override void OnCreate()
    {
        OptionTables.Load();
        FacebookHelper.SetCallBack(CallBackSocial);
    }

    protected override void OnStart() => UpdateView();

    protected override void OnDestroy()
    {
        // The helper would otherwise go on holding a callback into a destroyed scene.
        FacebookHelper.SetCallBack(null);
        OptionTables.Release();
    }

    private void UpdateView()
    {
        // The campaigns come first, because the list of buttons below reads the captions that this
        // fills in.
        Links.FindCampaigns();
        Card.Show(Club);
        Menu.Show(OptionButtons.Of(this));
        // Only a constant that exists and is 0 starts the network; a missing row leaves it alone.
        if (GameConstantDataManager.GetConstantData("DISABLE_FACEBOOK_BUTTON") is { intValue: 0 }) FacebookHelper.FacebookInit();
    }

    private void Push(Action answer)
    {
        // A request under way blocks a push just as an open window does.
        if (isPushButton || guard.IsBusy) return;
        isPushButton = true;
        answer();
    }

    private void Open(GameWindow window) => Push(() => window.OpendWindow(CallbackCloseWindow));

    /// <summary>
    /// Takes no flag, because the browser reports no closing that could clear it; an open window
    /// still blocks the visit.
    /// </summary>
    private void Visit(Func<bool, string> page)
    {
        if (!isPushButton) OptionLinks.OpenWithCode(page(Settings.Instance.ForDevelopment));
    }

    private void CallbackCloseWindow(int result)
    {
        isPushButton = false;
        UpdateView();
    }

    /// <summary>
    /// Unlike the other callbacks, this one clears the stored dialog and doesn't refresh the view.
    /// </summary>
    private void CloseClbWindow()
    {
        isPushButton = false;
        GameStateManager.ClearContinuousLoginBonusDialog();
    }

    private void CallbackChangeCommentEnd(int result, int id1, int id2, int id3)
    {
        isPushButton = false;
        if (result == TP_ChangeCommentView.Cancelled || Club is not { } club) return;
        // The old ids are copied before the record is changed, so that a failure can restore them.
        // Choosing the same three again sends nothing.
        var (old, chosen) = ((club.club_phrases_id1, club.club_phrases_id2, club.club_phrases_id3), (id1, id2, id3));
        if (old == chosen) return;
        // The request is built from the record itself, so the new ids have to be in it before
        // Send.
        SetPhrases(club, chosen);
        // By the time of the answer the record may be another one: a club in doubt is fetched before anything is saved.
        guard.Send(done => new MessageSaveUser(done, club, null), _ => Settle(Club!, chosen), failed: _ => Settle(club, old));

        // Success writes the chosen ids into the club of that moment; failure writes the old ones
        // into the record changed above.
        void Settle(UserData record, (int, int, int) phrases)
        {
            SetPhrases(record, phrases);
            UpdateView();
        }
    }

    private static void SetPhrases(UserData club, (int, int, int) phrases) =>
        (club.club_phrases_id1, club.club_phrases_id2, club.club_phrases_id3) = phrases;
}
