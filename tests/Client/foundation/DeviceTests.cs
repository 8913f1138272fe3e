namespace Zel.Tests;

public class DeviceTests
{
    [Fact]
    public void A_device_keeps_its_identifier_until_it_is_reset()
    {
        Preferences.Current = new();
        var first = UiidUtility.Get();

        Assert.Matches("^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$", first);
        Assert.Equal(first, UiidUtility.GetHvUuid());
        UiidUtility.Reset();
        Assert.NotEqual(first, UiidUtility.Get());
    }
}
