/*
 * Checks that commands turn into request paths, two of them taking theirs from the
 * InstallationSettings, and that numbers from the server turn into status codes.
 */
using Zel.Network;

namespace Zel.Tests;

public class CommandTests
{
    [Theory]
    [InlineData(Command.GetURLRedirect, "get_url_redirect")]
    [InlineData(Command.SignUpDummy, "create_dummy_user")]
    [InlineData(Command.SaveLegendUserTeam, "save_Legend_user_team")]
    [InlineData(Command.DeviceLogin, "secret1")]
    [InlineData(Command.ClubSignUp, "secret2")]
    public void A_command_knows_its_path(Command command, string path) =>
        Assert.Equal(path, command.GetUrl(new InstallationSettings { DeviceLogin = "secret1", ClubSignUp = "secret2" }));

    /// <summary>
    /// Called without settings, so the two commands with a configurable path must have one even
    /// then.
    /// </summary>
    [Fact]
    public void Every_command_has_a_path() => Assert.All(Enum.GetValues<Command>(), command => Assert.NotEmpty(command.GetUrl()));

    /// <summary>
    /// 18 has no code of its own and must not pass through as an undefined enum value.
    /// </summary>
    [Theory]
    [InlineData(0, StatusCode.Success)]
    [InlineData(-1, StatusCode.API_ERROR)]
    [InlineData(7, StatusCode.USER_ALREADY_EXISTS)]
    [InlineData(18, StatusCode.UNKNOWN_ERROR)]
    public void Unknown_codes_count_as_unknown_errors(int data, StatusCode code) => Assert.Equal(code, StatusCodeUtil.Change(data));
}
