/*
 * Drives the window that renames a club from typing to the server's reply. The constructor opens
 * it with the current name and an item number, and its two callbacks write to the log, so a test
 * can tell a rename from a mere close and see their order. Replies come from the stage's Answer,
 * so no real server is needed.
 */
namespace Zel.Tests;

public class PlayerChangeNameTests
{
    private const int Item = 40;

    private readonly NetworkStage stage = new();
    private readonly List<string> log = [];
    private readonly PlayerChangeName window;

    public PlayerChangeNameTests()
    {
        stage.World.Add(InterfaceCamera.Create());
        window = PopupManager.Instance.getPopupTemplate<PlayerChangeName>(PopupManager.POPUP_TYPE.POPUP_CHANGE_CLUB_NAME)!;
        stage.World.Add(window.Object);
        window.Renamed = (club, item) => log.Add($"{club.club_name} {item}");
        window.OpenWindow("Merrow Bay", Item, () => log.Add("closed"));
        stage.Run();
    }

    [Theory]
    [InlineData("   ", "C_CREATECLUB_MESSAGE_ERROR_NOTHING_CLUBNAME")]
    [InlineData("Merrow Bay ", "C_CREATECLUB_MESSAGE_WARNING_UNCHANGED")]
    [InlineData("#%$is#", "C_CREATECLUB_MESSAGE_ERROR_WRONG_CLUBNAME")]
    public void A_bad_name_is_refused_and_can_be_mended(string name, string text)
    {
        // The first name is only blanks, and the second differs from the current one by a trailing
        // blank, which must not make it new. Each case has its own message.
        Type(name);
        window.OnClick_OK();
        Assert.Equal(TextDataManager.Change(text), stage.World.Find<SystemDialog>()!.pageMessage);
        stage.World.Find<SystemDialog>()!.OnButtonClickOk();
        // The refusal leaves the window open, so it can still be cancelled. The log then holds the
        // close alone, with no rename.
        window.OnClick_Cancel();
        Assert.Equal(["closed"], log);
        Assert.False(window.IsAlive);
    }

    [Fact]
    public void A_name_takes_only_what_can_be_drawn_up_to_its_limit()
    {
        var limit = ClubNameRules.MaxLength;
        Type(new string('a', limit - 1) + "🦊xy");
        // The fox is dropped without using up a place, so x takes the last one and y is too much.
        Assert.Equal(new string('a', limit - 1) + "x", window.InputNewNameField.Text);
    }

    [Theory]
    [InlineData(0, new[] { "Skerry 09 40", "closed" })]
    [InlineData(1, new[] { "closed" })]
    public void The_server_has_the_last_word(int code, string[] expected)
    {
        var club = JsonWriter.Write(JsonHelper.ToJson(new UserData
        {
            level = 1, club_name = "Skerry 09",
            field_uniform_items = UniformSetDataManager.Get(1).field_uniform_items,
            keeper_uniform_items = UniformSetDataManager.Get(1).keeper_uniform_items,
        }));
        // The reply carries the renamed club even with code 1, so the window has to go by the
        // code. Only code 0 may log the rename, with the item number 40, before the close.
        stage.Answer = _ => stage.Reply($"\"user\":{club},\"timeRemain\":0", code);
        Type("Skerry 09");
        window.OnClick_OK();
        // OK in the window only brings up a question. The request goes out once that is answered,
        // and the run gives the reply time to arrive.
        stage.World.Find<MessagePopup>()!.OnClickOK();
        stage.Run(20);
        stage.Close?.Invoke();
        Assert.Equal(expected, log);
        Assert.Contains("Skerry 09", System.Text.Encoding.UTF8.GetString(stage.Call.Body!));
        // A refusal is told by the standard dialog.
        Assert.Equal(code != 0, stage.Close is not null);
        Assert.Empty(stage.Failures);
    }

    private void Type(string text)
    {
        stage.World.Input.Type(text);
        stage.Run();
    }
}
