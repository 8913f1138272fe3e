using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>Tells the player's social network of a rare or a special footballer.</summary>
internal static class GachaPosts
{
    private const int Legend = 7, Messages = 81, LongestShown = 110;

    /// <param name="then">Called when the player has answered, or was not asked.</param>
    public static void Offer(PcFootballerData man, Action then)
    {
        var special = GameConstantDataManager.Get("SPECIAL_FOOTBALLER_IDS").stringValue?.Split(',') ?? [];
        if (special.Any(id => int.TryParse(id, out var number) && number == man.id)
            && SocialPost.IsOn("ENABLE_SPECIAL_PLAYER_FACEBOOK_SWITCH"))
            FacebookHelper.FacebookPostMessage(TextDataManager.Format("C_FACEBOOK_MESSAGE_SPECIAL_PLAYER", man.name), "", "", "");
        if (man.rarity_id >= Legend && SocialPost.IsOn("ENABLE_SEVEN_STAR_GATCHA_FACEBOOK_SWITCH")) Ask(man, then);
        else then();
    }

    /// <summary>Shows what would be posted about a legend, and posts it if the player says yes.</summary>
    public static void Ask(PcFootballerData man, Action then)
    {
        var fbMessage = TextDataManager.Format(ChooseKey(), man.name);
        var shown = fbMessage.Length > LongestShown ? fbMessage[..(LongestShown - 1)] + "..." : fbMessage;
        var dialogs = DialogManager.Instance;
        dialogs.CallDefaultYesNoDialog(TextDataManager.Format("C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_CONFIRM", shown), (_, answer) =>
        {
            if (answer != (int)SystemDialog.Result.Yes)
            {
                then();
                return;
            }
            dialogs.AddNetworkAccess();
            FacebookHelper.FacebookFeedMessage(fbMessage, CallBackSocial);
        });

        void CallBackSocial(FacebookHelper.TYPE type, bool success, string? error)
        {
            if (dialogs.IsNetworkAccess) dialogs.SubNetworkAccess();
            var failure = error?.Contains("341", StringComparison.Ordinal) == true
                ? "VK_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_FAILED_LATER"
                : "C_FRIEND_MESSAGE_INVITE_FACEBOOK_POST_FAILED";
            if (type != FacebookHelper.TYPE.FB_POST) then();
            else if (success) dialogs.CallDefaulSuccesseDialog(TextDataManager.Change("C_FRIEND_MESSAGE_SCCESS_SPREAD"), (_, _) => then());
            else dialogs.CallDefaultFailureDialog(TextDataManager.Change(failure), (_, _) => then());
        }
    }

    /// <summary>Not every number has a text: then a lower one is tried.</summary>
    private static string ChooseKey(int below = Messages)
    {
        var number = World.Current.Random.Next(below);
        var key = $"VK_FACEBOOK_MESSAGE_SEVEN_STAR_GATCHA_{number + 1}";
        return number == 0 || TextDataManager.ContainsId(key) ? key : ChooseKey(number);
    }
}
