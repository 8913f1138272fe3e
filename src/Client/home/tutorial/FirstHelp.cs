namespace Zel.Home;

/// <summary>The help of a screen, which opens by itself once in a club's life.</summary>
internal static class FirstHelp
{
    /// <param name="once">What the server remembers it by; null when the player has asked for it.</param>
    public static void Show(string text, HelpFlag? once)
    {
        if (ClientState.Current.User is not { } user) return;
        if (once is { } flag)
        {
            if (user.IsHelp(flag)) return;
            user.SetHelp(flag, true);
        }
        DialogManager.Instance.CallAppliDialog(
            TextDataManager.Change(text), SystemDialog.AppearanceType.Tutorial, SystemDialog.ButtonType.Ok, (_, _) =>
            {
                if (once != null) TutorialManager.SaveUserData();
            });
    }
}
