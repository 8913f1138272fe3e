using System.Text.Json;
using Zel.Network;

namespace Zel.Home;

/// <summary>What a page asks the server for. It gets the reply; what that says of money and items holds for the game too.</summary>
internal static class PageRequest
{
    /// <summary>Sends what the page asks for, if it knows the key that belongs to it. Anything else is ignored.</summary>
    public static void Answer(WebView page, string message)
    {
        if (Read(message) is not { } data) return;
        var (type, key) = (new Payload(data).Find("type", ""), new Payload(data).Find("key", ""));
        if (!MessageWebEventApi.IsValidType(type, key)) return;
        new MessageWebEventApi(type, data, reply =>
        {
            var content = Read(reply.ReceivedHtml);
            page.EvaluateJS($"callbackFromHost({Write(data)}, {Write(content)})");
            if (new Payload(content).Find(Network.Key.result_code, -1) == 0) TakeOver(new(content));
            return true;
        }).Send();
    }

    private static void TakeOver(Payload reply)
    {
        if (reply.Has(Network.Key.user) && GameStateManager.UserData.Value is { } club)
        {
            var fresh = reply.Object(Network.Key.user);
            club.Money = fresh.Find(nameof(club.money_android), club.Money);
            club.game_point = fresh.Find(nameof(club.game_point), club.game_point);
            GameStateManager.SetInboxNum(club.user_box_cnt = fresh.Find(nameof(club.user_box_cnt), club.user_box_cnt));
        }
        if (reply.Has(Network.Key.user_item_stacks)) GameStateManager.ItemStack.UpdateData(reply.ItemStacks(Network.Key.user_item_stacks));
    }

    private static JsonObject? Read(string? text)
    {
        try
        {
            return text == null ? null : JsonReader.Read(text) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Written anew, so that nothing but a value can reach the page's script.</summary>
    private static string Write(JsonObject? data) => data == null ? "null" : JsonWriter.Write(data);
}
