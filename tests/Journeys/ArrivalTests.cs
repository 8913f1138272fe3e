using System.Globalization;
using System.Text.RegularExpressions;
using Zel.Home;

namespace Zel.Tests;

/// <summary>What a player is told when he comes to the top page.</summary>
public sealed class ArrivalTests : IDisposable
{
    private const string Friends = "C_LOGINBONUS_GET_FRIEND_POINT", Thing = "C_LOGINBONUS_GET_ITEM";
    private const string Campaign = "Double experience in training", Legend = "LEGEND_MESSAGE_MISSION_START";
    private const string Appearance = "the legend's show";
    private const string Board = "the board", Award = "C_TUTORIAL2_MESSAGE_GET_CLEAR_AWARD";
    private const string SignUp = "C_CUP_DECK_SIGN_UP_INFOMATION";

    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;

    /// <summary>How far away the noon of a Saturday is: then a campaign and a legend are on, and a cup begins in the evening.</summary>
    private readonly TimeSpan saturday;
    private ServerProcess server;

    public ArrivalTests()
    {
        _ = GameContent.Resources;
        saturday = DateTime.Today.AddDays(7 + (DayOfWeek.Saturday - DateTime.Today.DayOfWeek)).AddHours(12) - DateTime.Now;
        server = Start(saturday);
    }

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(folder, recursive: true);
        Directory.Delete(device, recursive: true);
    }

    [Fact]
    public void Every_notice_comes_in_its_turn_and_the_next_day_brings_the_next_stamp()
    {
        var game = new GameClient(server.Installation, device, saturday);
        game.Arrive();
        game.FoundClub();
        game.EnterTop();
        Assert.Equal([Friends, "stamp 1", Campaign, Board], ReadAll(game, byKey: true));

        // The line breaks while the server is told that the player has met the legend: that may cost no other notice.
        game = new GameClient(server.Installation, device, saturday);
        game.Arrive();
        Assert.Equal([Campaign, Appearance, Legend, SignUp], ReadAll(game, byKey: true, breakAt: Legend));
        server.Dispose();
        server = Start(saturday + TimeSpan.FromDays(1));
        game = new GameClient(server.Installation, device, saturday + TimeSpan.FromDays(1));
        game.Arrive();
        Assert.Equal([Thing, "stamp 2", Campaign, Board, Award], ReadAll(game, byKey: false));
    }

    private ServerProcess Start(TimeSpan ahead) =>
        new(folder, "--urls", "http://127.0.0.1:0", "--ahead", ahead.ToString("c", CultureInfo.InvariantCulture));

    /// <summary>Reads notice after notice and closes each, until the player has his hands free.</summary>
    /// <param name="byKey">With the back key instead of buttons.</param>
    /// <param name="breakAt">The line is cut while this one is closed.</param>
    private static List<string> ReadAll(GameClient game, bool byKey, string? breakAt = null)
    {
        var notices = new List<string>();
        game.WaitFor("the last notice", () =>
        {
            var notice = Read(game);
            if (notice is { Length: > 0 } && notices.LastOrDefault() != notice && !(notice == Board && notices.Contains(Board)))
            {
                notices.Add(notice);
                game.Wire.BreakAfter = notice == breakAt ? 0 : null;
            }
            if (notice != null) Close(game, byKey);
            return notice == null && game.World.Level == "Top" && GameStateManager.BonusData == null && game.IsFree;
        });
        return notices;
    }

    /// <summary>The key of a dialog's text, the stamps on a card or the name of a campaign; null when nothing is open.</summary>
    private static string? Read(GameClient game) =>
        game.Dialog is { } text ? new[] { Friends, Thing, SignUp, Legend, Award }.FirstOrDefault(key => IsMadeOf(key, text), text)
        : game.World.Find<ContinuousLoginBonusDialog>() is { } card ? $"stamp {card.StampList.Count(box => box.ImageStamp.Enabled)}"
        : game.World.Find<Zel.Legend.CLegendAppearanceScene>() is not null ? Appearance
        : MissionBoard.IsOpen ? Board
        : game.World.Find<CampaignInfoDialog>()?.Headline.Text;

    private static bool IsMadeOf(string key, string text)
    {
        var template = TextCode.ReadAnswers(key == Legend ? LegendTextDataManager.Change(key) : TextDataManager.Change(key)).Text;
        return Regex.IsMatch(text, $"^{Regex.Replace(Regex.Escape(template), @"\\\{\d[^}]*}", ".*")}$", RegexOptions.Singleline);
    }

    private static void Close(GameClient game, bool byKey)
    {
        if (game.World.Find<TouchPrompt>() is { IsWaiting: true }) game.Tap();
        else if (byKey) game.PressKey(Engine.Key.Escape);
        else game.CloseNotice();
    }
}
