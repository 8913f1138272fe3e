/*
 * Checks that a device's identifier outlives lost preferences and damaged copies. Each test begins
 * with empty preferences and a DeviceFile in a temporary folder as the keeper. UiidUtility.Get
 * makes or repairs the identifier, while Expect throws as long as there is none.
 */
namespace Zel.Tests;

public sealed class DeviceTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly DeviceFile file;

    public DeviceTests() => (UiidUtility.Keeper, Preferences.Current) = (file = new(home + "/zel/"), new());

    public void Dispose()
    {
        // The keeper is static and would otherwise point into the deleted folder.
        UiidUtility.Keeper = null;
        Directory.Delete(home, recursive: true);
    }

    [Fact]
    public void A_device_keeps_its_identifier_until_it_is_reset()
    {
        Assert.All(file.Paths, path => Assert.Contains(path, Assert.Throws<LostDeviceException>(UiidUtility.Expect).Message));
        var first = UiidUtility.Get();
        UiidUtility.Expect();

        Assert.Matches("^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$", first);
        Assert.Equal(first, UiidUtility.GetHvUuid());
        UiidUtility.Reset();
        // The copy that remains must not bring the old identifier back after a reset.
        File.Delete(file.Paths[0]);
        Assert.NotEqual(first, UiidUtility.Get());
    }

    [Fact]
    public void An_identifier_among_the_preferences_is_taken_over_and_outlives_them()
    {
        // Without a keeper the identifier can only come from the preferences. The first Get with
        // the keeper must write it to the file, or the empty preferences below would lose it.
        UiidUtility.Keeper = null;
        var old = UiidUtility.Get();
        UiidUtility.Keeper = file;
        Assert.Equal(old, UiidUtility.Get());
        Preferences.Current = new();
        Assert.Equal(old, UiidUtility.Get());
    }

    [Fact]
    public void Each_copy_stands_in_for_the_other_and_what_was_damaged_is_set_aside()
    {
        var uuid = UiidUtility.Get();
        // Another valid digit keeps the length and the form, so neither can betray the change.
        var otherDigit = (uuid[0] == '0' ? "1" : "0") + File.ReadAllText(file.Paths[0])[1..];
        string?[] damages = [otherDigit, "", uuid[..20], null];
        foreach (var damage in damages)
            foreach (var path in file.Paths)
            {
                if (damage is null) File.Delete(path);
                else File.WriteAllText(path, damage);
                // Get must also repair the damaged copy, because the next round damages the other
                // one.
                Assert.Equal(uuid, UiidUtility.Get());
            }
        foreach (var path in file.Paths) File.WriteAllText(path, "");
        var told = Assert.Throws<LostDeviceException>(UiidUtility.Get).Message;
        Assert.All(file.Paths, path => Assert.Contains(path, told));
        file.SetAside();
        Assert.NotEqual(uuid, UiidUtility.Get());
        // A deleted copy leaves nothing to set aside, so OfType drops the null. The last empty
        // text belongs to the round that emptied all copies.
        Assert.Equal([.. damages.OfType<string>(), ""], Directory.GetFiles(home, "zel.device.damaged-*").Order().Select(File.ReadAllText));
    }
}
