/*
 * Fetches the banner list from the shared server stage over plain HTTP and checks each entry's
 * fields, picture, target scene and period.
 */
namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class BannerTests(ServerStage stage)
{
    [Fact]
    public async Task The_list_names_this_weeks_banners_with_pictures_that_can_be_read()
    {
        using var http = new HttpClient();
        var list = (JsonArray)JsonReader.Read(await http.GetByteArrayAsync(stage.Address + "pages/banners.json"))!;
        // Assert.All passes on an empty list, so the count is checked first; three banners are the
        // fewest that pass.
        Assert.True(list.Count > 2);
        Assert.All(list.Cast<JsonObject>(), banner =>
        {
            Assert.Equal(["action_type", "action_value", "start_at", "end_at", "image"], banner.Keys);
            Assert.StartsWith("/9j/", (string)banner["image"]!);
            Assert.True(GameConstantDataManager.ContainsId("BANNER_REDIRECT_SCENE_" + banner["action_value"]));
            Assert.True(ServerTime.ToDevice((string)banner["start_at"]!) < ServerTime.ToDevice((string)banner["end_at"]!));
        });
    }
}
