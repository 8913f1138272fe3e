namespace Zel;

/// <summary>The way to the players' community app. Desktops have no such app, so it leads nowhere.</summary>
public static class LobiCommunityBridge
{
    public static void officialCommunityHandler() => Debug.Log("the community app is asked for");
}
