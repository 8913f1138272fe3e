using Zel.Engine;

namespace Zel;

/// <summary>The player's social network. None is connected: nobody is signed in, and posts go to the game's own log.</summary>
public static class FacebookHelper
{
    private static bool isInit;
    private static Callback? callback;

    public delegate void Callback(TYPE type, bool success, string? error);

    public enum TYPE
    {
        NONE = 0,
        FB_LOGIN = 1,
        FB_LOGOUT = 2,
        FB_POST = 3,
    }

    public static void FacebookInit() => isInit = true;

    public static bool IsFacebookLogin()
    {
        FacebookInit();
        return false;
    }

    /// <summary>Before the first start of the service it only starts it.</summary>
    public static void FacebookLogout()
    {
        if (isInit) callback?.Invoke(TYPE.FB_LOGOUT, true, null);
        FacebookInit();
    }

    public static void FacebookPostMessage(string linkDescription, string link, string linkName, string linkCaption)
    {
        Debug.Log($"post {linkDescription} {link} {linkName} {linkCaption}");
        if (callback is not null) Soon(() => callback?.Invoke(TYPE.FB_POST, false, "no network takes posts"));
    }

    /// <summary>Without a network to post to, it reports a failure on the next frame.</summary>
    public static void FacebookFeedMessage(string message, Callback answer) =>
        Soon(() => answer(TYPE.FB_POST, false, "no network takes posts"));

    /// <summary>Fails in the same way.</summary>
    public static void FacebookLogin() => Soon(() => callback?.Invoke(TYPE.FB_LOGIN, false, "no network to sign in to"));

    public static void SetCallBack(Callback? callback) => FacebookHelper.callback = callback;

    private static void Soon(Action report)
    {
        var errand = new SceneObject("Social network") { KeepAcrossLevels = true };
        errand.Add(new AtStart(() =>
        {
            errand.Destroy();
            report();
        }));
        World.Current.Add(errand);
    }
}
