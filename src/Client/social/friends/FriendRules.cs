namespace Zel.Social;

/// <summary>Which parts of the friend screens the game's constants allow.</summary>
internal static class FriendRules
{
    public static bool HasCodeSearch => IsForThisClient("NO_INVITATION_IN_FRIEND_VERSION") ?? true;

    public static bool HasPosts => Constant("DISABLE_FACEBOOK_BUTTON") == 0;

    /// <summary>Whether the player has played long and well enough to give and to trade.</summary>
    public static bool IsPastTheGate => PresentRules.IsEstablished(Days, Level);

    private static int Days => GameStateManager.TotalLoginData.Value![0];

    private static int Level => GameStateManager.UserData.Value!.level;

    /// <summary>Puts the gate's days and level into a text.</summary>
    public static string TellGate(string key) => TextDataManager.Format(key, PresentRules.Gate.Days, PresentRules.Gate.Level);

    /// <summary>The same for the player's own club, with what it lacks.</summary>
    public static string TellOwnGate(string key)
    {
        var text = TellGate(key);
        if (Days < PresentRules.Gate.Days) text += " " + TextDataManager.Format("C_PRESENT_GATE_DAY", Days);
        if (Level < PresentRules.Gate.Level) text += " " + TextDataManager.Format("C_PRESENT_GATE_LEVEL", Level);
        return text;
    }

    public static bool OffersPresents(UserData club) =>
        !PresentRules.IsTooNew(club) && !Settings.IsEnableOnGameConstant("VK_DISABLE_GIFT");

    public static int Constant(string name) => GameConstantDataManager.Get(name).intValue;

    /// <summary>Such a constant names the one version that goes without; 0 and less mean all.</summary>
    private static bool? IsForThisClient(string name) =>
        GameConstantDataManager.GetConstantData(name) is { } row ? row.intValue is > 0 and not Settings.CLIENT_VERSION : null;
}
