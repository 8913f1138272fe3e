using Zel.Network;

namespace Zel.Home;

/// <summary>A picture on the top page that leads somewhere, for a while.</summary>
[JsonSerializable]
public sealed class BannerData
{
    public string action_type = "";

    /// <summary>An address, or the name of a scene.</summary>
    public string action_value = "";
    public string start_at = "";
    public string end_at = "";

    /// <summary>A PNG or JPEG file in Base64.</summary>
    public string image = "";

    public enum ACTION_TYPE
    {
        [Label("URL")] URL,
        [Label("REDIRECT")] REDIRECT,
    }

    public ACTION_TYPE ActionType => action_type == ACTION_TYPE.REDIRECT.GetLabel() ? ACTION_TYPE.REDIRECT : ACTION_TYPE.URL;

    /// <summary>Reads a list of banners; one that can't be read makes the whole list null.</summary>
    public static List<BannerData>? ParseList(string json)
    {
        try
        {
            var list = (JsonArray)JsonReader.Read(json)!;
            return [.. list.Select(banner => new Payload((JsonObject)banner!).As<BannerData>())];
        }
        catch (Exception error)
        {
            Debug.LogWarning($"the list of banners can't be read e={error.Message}");
            return null;
        }
    }

    /// <summary>Leads where the banner says: to a scene, or to a page in the system's browser.</summary>
    public void Follow()
    {
        if (ActionType == ACTION_TYPE.URL) WebPage.Open(action_value);
        else if (GameConstantDataManager.GetConstantData("BANNER_REDIRECT_SCENE_" + action_value) is { intValue: var scene }
            && Enum.IsDefined((GameScene)scene)) GameStateManager.GotoSceneFromMenuBar((GameScene)scene);
    }
}
