/*
 * Fills a panel with the player's invitation code and a main button for posting it. The bonus line
 * and the two side buttons depend on game constants, so the panel shows between one and three
 * buttons.
 */
namespace Zel.Social;

internal static class PostPanelLayout
{
    private const float TextWidth = 600, ButtonWidth = 200, ButtonStep = 216;

    /// <summary>Networks that have a button where a switch asks for it, but nothing behind it.</summary>
    private static readonly (string Switch, string Text, int Side)[] others =
        [("ENABLE_TWITTER_OPTION", "C_FRIEND_BUTTON_POST_SHORT", -1), ("ENABLE_LINE_OPTION", "C_FRIEND_BUTTON_POST_MESSAGE", 1)];

    public static void PutInto(Area panel)
    {
        var post = new PostPanel();
        var code = TextDataManager.Format("C_FRIEND_LABEL_MY_INVITE_ID", ClientState.Current.User!.invitation_id);
        var button = LabelButton.InDialog("C_FRIEND_BUTTON_POST", ButtonWidth, post.OnButtonClickFacebook, ButtonKind.Primary);
        // The object that handles the click goes into the panel together with its button.
        panel.Put(Edge.Top, 0, 40, TextLine.Centre(code, TextStyles.Heading, TextWidth)).Put(Edge.Top, 0, 140, button, post);
        if (Settings.IsEnableOnGameConstant("VK_ENABLE_INCENTIVIZED_SHARING"))
        {
            var bonus = TextDataManager.Format("C_FRIEND_LABEL_INVITE_2", FriendRules.Constant("SPREAD_BONUS_ITEM_AMOUNT"));
            panel.Put(Edge.Top, 0, 80, TextLine.Centre(bonus, TextStyles.BodyLarge, TextWidth));
        }
        // Side is -1 or 1, so the centres lie at -216, 0 and 216; with a width of 200 that leaves
        // 16 between neighbours.
        foreach (var (_, text, side) in others.Where(other => Settings.IsEnableOnGameConstant(other.Switch)))
            panel.Put(Edge.Top, side * ButtonStep, 140, LabelButton.InDialog(text, ButtonWidth, () => { }));
    }
}
