/*
 * Tests the windows of the option scene and the small pieces of logic behind them. The constructor
 * opens the invented club's top page before each case, and the windows test then loads the option
 * scene over it. The other tests call functions for passwords, addresses, tasks and files directly
 * and compare what they return. What they change in static state has to be put back, in Dispose or
 * in the test itself.
 */
using Zel.Development;
using Zel.Engine;
using Zel.Home;

namespace Zel.Tests;

public sealed class OptionTests : IDisposable
{
    private readonly GameStage stage = new();

    public OptionTests() => InventedClub.OpenTopPage(stage.World);

    /// <summary>
    /// GameStateManager is static and outlives the stage, so the login bonus that the windows test
    /// sets is cleared here for whatever runs next.
    /// </summary>
    public void Dispose()
    {
        GameStateManager.ExitGame(force: true);
        GameStateManager.UserContinuousLoginBonusData = null;
        OptionTables.Load();
    }

    [Fact]
    public void Windows_leave_nothing_behind()
    {
        stage.World.LoadLevel("Option");
        stage.Wait(.1f);
        var scene = stage.World.Find<OptionScene>()!;
        GameStateManager.UserContinuousLoginBonusData = new() { level_id = 1, day_num = 0, status = 1 };
        Action[] buttons =
        [
            scene.OnButtonClickSound, scene.OnButtonClickHelp, scene.OnButtonClickCredits, scene.OnButtonClickSerial,
            scene.OnButtonClickDeviceChange, scene.OnButtonClickServerInfo, scene.OnButtonClickHometownSwitcher,
            scene.OnButtonClickInvitation, scene.OnButtonClickClbButton,
            () => TP_ChangeCommentLayout.Create().OpenWindow((_, _, _, _) => { }, 0, 0, 0),
            () => PopupManager.Instance.Show<EventMissionTaskPopup>(PopupManager.POPUP_TYPE.EVENT_MISSION, popup => popup.Open()),
        ];
        // The first round may create things that are meant to stay, so the count after one round
        // is the measure. A hundred more rounds press 11 * 100 = 1100 buttons, and even one
        // component left behind per window would show.
        Assert.Equal(OpenAndClose(times: 1), OpenAndClose(times: 100));
        Assert.Empty(stage.Errors);

        int OpenAndClose(int times)
        {
            foreach (var press in Enumerable.Repeat(buttons, times).SelectMany(all => all))
            {
                press();
                stage.Wait();
                // Each window has to register with the handler when it opens, and a single Escape
                // has to remove it again.
                Assert.False(EscapeHandler.Instance.IsEmpty(), press.Method.Name);
                stage.Press(Key.Escape);
                Assert.True(EscapeHandler.Instance.IsEmpty(), press.Method.Name);
            }
            // Gives closing windows a second to go before everything, inactive components
            // included, is counted.
            stage.Wait(1);
            return stage.World.FindAll<Component>(includeInactive: true).Count();
        }
    }

    /// <summary>
    /// The order of the checks shows in the cases: 7 and 17 characters fail on length while 8 pass.
    /// "café 12345" lacks a capital and also has characters that are not allowed, yet the shortage
    /// is told first; "Café12345" lacks nothing and so gets as far as the invalid letter.
    /// </summary>
    [Theory]
    [InlineData("", "NO_INPUT")]
    [InlineData("aB12345", "LENGTH")]
    [InlineData("aB123456789012345", "LENGTH")]
    [InlineData("café 12345", "SHORTAGE")]
    [InlineData("Café12345", "INVALID")]
    [InlineData("aB123456", null)]
    public void A_password_is_told_its_first_fault(string password, string? fault) =>
        Assert.Equal(fault, TransferPassword.FindFault(password)?["C_DIALOG_MESSAGE_PASSWORD_".Length..]);

    /// <summary>
    /// The clock is set to 1 March 09:30. Code 302 gives a time seven days later, and code 303
    /// takes its time from the message. A 303 without a message is treated like an answer that
    /// can't be read.
    /// </summary>
    [Theory]
    [InlineData("""{"result_code":302}""", true, "8 Mar 09:30")]
    [InlineData("""{"result_code":303,"message":"2027-03-01 10:00:00"}""", false, "1 Mar 10:00")]
    [InlineData("""{"result_code":317}""", false, "contact support")]
    [InlineData("""{"result_code":303}""", false, "connect")]
    [InlineData("<html>", false, "connect")]
    public void The_servers_word_on_a_password_is_explained(string reply, bool isSet, string words)
    {
        var outcome = TransferPassword.Describe(0, reply, new(2027, 3, 1, 9, 30, 0));
        Assert.Equal(isSet, outcome.IsSet);
        Assert.Contains(words, outcome.Text, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>
    /// The value is escaped and joined with a question mark or, where a query exists, an ampersand.
    /// It goes before the fragment.
    /// </summary>
    [Theory]
    [InlineData("http://zel/page", "http://zel/page?name=a%26b%3D%20c")]
    [InlineData("http://zel/page?x=1#part", "http://zel/page?x=1&name=a%26b%3D%20c#part")]
    public void Values_join_an_address_and_change_nothing_else(string page, string address) =>
        Assert.Equal(address, WebPage.WithQuery(page, ("name", "a&b= c")));

    /// <summary>
    /// The second target is left at zero and gets no "0/0" of its own.
    /// </summary>
    [Fact]
    public void A_task_shows_only_the_targets_that_it_has() =>
        Assert.Equal("0/5, 0/3", new EventMissionTaskItem(new() { para1 = 5, para3 = 3 }).Progress);

    [Fact]
    public void Files_for_experiments_stay_in_their_folder()
    {
        var (before, folder) = (Utility.DataFolder, Directory.CreateTempSubdirectory("zel-files").FullName);
        Utility.DataFolder = folder + "/";
        try
        {
            // The second write to the same file replaces its content, so reading gives 3 alone.
            Assert.True(FileIO.MakeFolder("a") && FileIO.Write("a/b", [1, 2]) && FileIO.Write("a/b", [3]));
            Assert.Equal([3], FileIO.Read("a/b"));
            Assert.Empty(FileIO.Read("missing"));
            // The names leave the folder directly, leave it by way of a subfolder, or are
            // absolute. The absolute one is refused although it points into the folder.
            Assert.All(["../b", "a/../../Development2", Path.Combine(folder, "b")], name => Assert.False(FileIO.Write(name, [1])));
            Assert.Empty(Directory.GetFiles(folder));
        }
        finally
        {
            Utility.DataFolder = before;
            Directory.Delete(folder, recursive: true);
        }
    }
}
