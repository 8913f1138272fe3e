/*
 * Lists the buttons of the options in the order in which they appear, and drops those whose
 * conditions fail. OptionScene asks for the list at each update of its view and hands it to
 * OptionMenu, which groups it by heading. Conditions come from the signed-in club, the feature
 * switches and the table of game constants. A button that doesn't apply is either left out through
 * IsShown or kept but greyed through IsEnabled.
 */
namespace Zel.Home;

/// <summary>Which buttons the options have, by the game's constants and by whether a club is signed in.</summary>
internal static class OptionButtons
{
    private const string Game = "C_OPTION_GROUP_GAME", Club = "C_OPTION_GROUP_CLUB", Account = "C_OPTION_GROUP_ACCOUNT";

    /// <summary>
    /// The captions of the campaign slots are read here, so OptionLinks.FindCampaigns has to run
    /// first.
    /// </summary>
    public static IEnumerable<OptionButton> Of(OptionScene scene)
    {
        var club = OptionScene.Club;
        var hasQuestions = IsOn("ENABLE_QUESTIONAIRE_OPTION") && IsSet("OPTION_QUESTIONNAIRE_BUTTON_ENABLE");
        // This also guards the click: the handler passes the bonus data on as not null.
        var hasStamps = club is not null && GameStateManager.UserContinuousLoginBonusData is not null && !IsSet("DISABLE_CLB_SYSTEM");
        var canMove = IsOn("ENABLE_DEVICE_CHANGE_OPTION") && IsSet("TERMINAL_CHANGE_ENABLE");
        // A club that was already invited keeps the button, but with other words and disabled.
        // With no club this is false, and the button is hidden anyway.
        var isInvited = club is { was_invited: not 0 };
        OptionButton[] all =
        [
            new(Game, "volume", "C_OPTION_BUTTON_SOUND", scene.OnButtonClickSound),
            new(Game, "help-circle", "C_OPTION_BUTTON_LABEL_HELP", scene.OnButtonClickHelp),
            new(Game, "external-link", "C_OPTION_BUTTON_SUPPORT", scene.OnButtonClickSupport),
            new(Game, "info-circle", "C_OPTION_BUTTON_ABOUT", scene.OnButtonClickCredits),
            new(Game, "list-check", "C_OPTION_BUTTON_QUESTIONNAIRE", scene.OnButtonClickQuestionnaire, hasQuestions),
            .. scene.Links.extraUrlText.Select((caption, slot) => new OptionButton(
                Game, "speakerphone", $"Campaign page {slot + 1}", () => scene.Links.OpenCampaigns(slot), (club, caption) is ({ }, { }))
            {
                // The server's caption is what the player reads; the numbered text then only names
                // the object. Slot 0 belongs to target_id 1.
                Caption = caption,
            }),
            new(Club, "message", "C_OPTION_BUTTON_PHRASE", scene.OnButtonClickClubPhraseChange) { IsEnabled = club is not null },
            new(Club, "home", "C_OPTION_BUTTON_HOMETOWN", scene.OnButtonClickHometownSwitcher, IsOn("ENABLE_SWITCH_HOMETOWN")),
            new(Club, "calendar", "C_OPTION_BUTTON_STAMPS", scene.OnButtonClickClbButton, hasStamps),
            new(Club, "gift", "C_OPTION_BUTTON_SERIAL", scene.OnButtonClickSerial, IsOn("ENABLE_CAMPAIGN_SERIAL_OPTION")),
            new(Club, "user-plus", isInvited ? "C_OPTION_BUTTON_INVITED" : "C_OPTION_BUTTON_INVITATION", scene.OnButtonClickInvitation,
                club is not null && OptionScene.IsEnableInvite()) { IsEnabled = !isInvited },
            new(Account, "lock", "C_OPTION_BUTTON_PASSWORD", scene.OnButtonClickDeviceChange, canMove),
            new(Account, "world", "C_LOGIN_LABEL_SERVER", scene.OnButtonClickServerInfo),

            // No second network is connected, so these lead nowhere.
            new(Account, "login", "C_OPTION_BUTTON_SOCIAL_LOGIN", null, IsOn("ENABLE_TWITTER_OPTION")),
            new(Account, "logout", "C_OPTION_BUTTON_SOCIAL_LOGOUT", null, IsOn("ENABLE_TWITTER_OPTION")),
        ];
        // The conditions were settled when the array was built; only the filtering waits until the
        // result is read.
        return all.Where(button => button.IsShown);

        // Before the sign-in a feature counts as off, whatever its constant says.
        bool IsOn(string feature) => club is not null && Settings.IsEnableOnGameConstant(feature);
    }

    /// <summary>
    /// A constant without a row counts as not set, just like one with the value 0.
    /// </summary>
    private static bool IsSet(string constant) => GameConstantDataManager.GetConstantData(constant) is { intValue: not 0 };
}
