/*
 * Tests how a club moves from one device to another by its invitation id and a password.
 * SetPassword stores the password from the old device, Move claims the club from another, and
 * HasPassword asks whether one is in force. The steps within a test build on each other, since
 * each changes what the server holds. Time passes only by moving the clock of the shared stage.
 */
using System.Text;
using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class DeviceChangeTests(ServerStage stage) : IDisposable
{
    internal const string Password = "Halftime45";

    /// <summary>
    /// xUnit calls this after each test. The stage outlives the test, so a clock left ahead would
    /// shift the time for the tests that follow.
    /// </summary>
    public void Dispose() => stage.Clock.Ahead = TimeSpan.Zero;

    [Fact]
    public async Task A_club_moves_to_whoever_knows_its_password()
    {
        using var old = await stage.NewClub();
        using var device = stage.NewPlayer();
        var code = (await old.GetClub()).invitation_id!;
        Assert.Equal(StatusCode.USER_NOT_FOUND, (await Move(device, "NOBODY", Password)).Code);
        // The right code alone is not enough while no password has been set.
        Assert.Equal(StatusCode.TERMINAL_CHANGE_USER_PASSWORD_NOT_SET, (await Move(device, code, Password)).Code);
        Assert.Equal(StatusCode.USER_PASSWORD_FORMAT_ERROR, await SetPassword(old, "halftime"));
        // The refused password has not been stored.
        Assert.False(await HasPassword(old));
        Assert.Equal(StatusCode.Success, await SetPassword(old, Password));
        Assert.True(await HasPassword(old));
        // It is good for a week, and for another one when it is set again.
        stage.Clock.Ahead = TimeSpan.FromDays(8);
        // Eight days are past the week, so the password has lapsed.
        Assert.False(await HasPassword(old));
        // This code is no failure here: the same password is refused as new but its time is
        // extended, as the next line proves.
        Assert.Equal(StatusCode.USER_PASSWORD_IS_EQUAL, await SetPassword(old, Password));
        Assert.True(await HasPassword(old));
        // The old device still has a club, and such a device cannot take one over.
        Assert.Equal(StatusCode.TERMINAL_CHANGE_UUID_ALREADY_EXIST, (await Move(old, code, Password)).Code);

        var moved = await Move(device, code, Password);
        Assert.Equal(StatusCode.Success, moved.Code);
        Assert.Matches("^[0-9-]{10} [0-9:]{8}$", moved.Data.Get<string>("terminal_changed_at"));
        // The answer may have got lost. Only the device that has the club hears it again.
        var again = await Move(device, code, Password);
        // The repeat returns the time of the first move, so it was not carried out a second time.
        Assert.Equal((StatusCode.Success, moved.Json["terminal_changed_at"]), (again.Code, again.Json["terminal_changed_at"]));
        using var stranger = stage.NewPlayer();
        // The move used the password up. The old device has no club any more, so it now gets the
        // same answer as a stranger.
        foreach (var other in (Player[])[old, stranger])
            Assert.Equal(StatusCode.TERMINAL_CHANGE_USER_PASSWORD_NOT_SET, (await Move(other, code, Password)).Code);
        Assert.Equal(StatusCode.SESSION_ERROR, (await old.Ask(Command.GetUser)).Code);
        Assert.Equal(StatusCode.USER_NOT_FOUND, (await old.SignIn()).Code);
        Assert.False(await HasPassword(device));
        // Move leaves the Player's session and id untouched; only signing in fills them, which the
        // comparison and the next SetPassword need.
        await device.SignIn();
        Assert.Equal(old.UserId, device.UserId);

        await SetPassword(device, Password);
        // Even with a valid password, the device that gave the club away cannot take it back.
        Assert.Equal(StatusCode.TERMINAL_CHANGE_USER_BANNED, (await Move(old, code, Password)).Code);
    }

    [Fact]
    public async Task Guessing_bars_a_device_from_the_club_for_a_day()
    {
        using var old = await stage.NewClub();
        using var device = stage.NewPlayer();
        var code = (await old.GetClub()).invitation_id!;
        await SetPassword(old, Password);
        // All five wrong guesses are still answered as wrong; the bar shows only at the sixth try,
        // which has the right password.
        for (var tries = 0; tries < 5; tries++)
            Assert.Equal(StatusCode.TERMINAL_CHANGE_USER_PASSWORD_IS_NOT_CORRECT, (await Move(device, code, "Halftime46")).Code);
        var barred = await Move(device, code, Password);
        Assert.Equal(StatusCode.TERMINAL_CHANGE_USER_PASSWORD_BANNED, barred.Code);

        // The game reads the day of the message, and adds the pause to it.
        var day = DateTime.UnixEpoch.AddSeconds(long.Parse(barred.Data.Get<string>("message"))).Date;
        // Until is negative for a midnight gone by. If the day is today and it is 15:00, it gives
        // -15 hours, and with the day added the wait is 9 hours. The result can serve as Ahead
        // because the clock has not been moved yet in this test.
        var wait = stage.Clock.Until(day) + TimeSpan.FromDays(1);
        // One minute before the end and one second after it pin the limit down from both sides.
        stage.Clock.Ahead = wait - TimeSpan.FromMinutes(1);
        Assert.Equal(StatusCode.TERMINAL_CHANGE_USER_PASSWORD_BANNED, (await Move(device, code, Password)).Code);
        stage.Clock.Ahead = wait + TimeSpan.FromSeconds(1);
        Assert.Equal(StatusCode.Success, (await Move(device, code, Password)).Code);
    }

    [Fact]
    public async Task A_strangers_guesses_do_not_bar_the_owner()
    {
        using var old = await stage.NewClub();
        using var stranger = stage.NewPlayer();
        using var owner = stage.NewPlayer();
        var code = (await old.GetClub()).invitation_id!;
        await SetPassword(old, Password);
        var guesses = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Move(stranger, code, "Halftime46")));
        // Of eight guesses at once five are judged and three barred, so the count holds under
        // simultaneous requests too.
        Assert.Equal(3, guesses.Count(reply => reply.Code == StatusCode.TERMINAL_CHANGE_USER_PASSWORD_BANNED));
        // The bar belongs to the guessing device, not to the club.
        Assert.Equal(StatusCode.Success, (await Move(owner, code, Password)).Code);
    }

    /// <summary>What a device hears that is about to sign out.</summary>
    private static async Task<bool> HasPassword(Player device) =>
        (await device.Ask("has_user_password", new() { [Key.uuid] = device.Uuid })).Data.Get<int>(Key.exist) != 0;

    /// <summary>
    /// Sends the password as typed, unlike Move, and names no device, so the player needs a
    /// session.
    /// </summary>
    internal static async Task<StatusCode> SetPassword(Player player, string password) =>
        (await player.Ask("save_user_password", new() { ["password"] = password })).Code;

    internal static Task<Reply> Move(Player device, string code, string password)
    {
        // The proof is the hex SHA-256 of the password followed by the installation's salt, in
        // that order. The device is named by its uuid, so it needs no session.
        var salted = Encoding.UTF8.GetBytes(password + device.Installation.PasswordSalt);
        var proof = Utility.BytesToHexString(Utility.CalcSha256(salted));
        return device.Ask("change_user_terminal", new() { [Key.uuid] = device.Uuid, [Key.invitation_id] = code, ["password"] = proof });
    }
}
