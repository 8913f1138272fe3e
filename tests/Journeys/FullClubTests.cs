/*
 * Fills a club's squad and centre to 250 men each through the database, then pages, searches,
 * filters and sells in the real player list. A first client signs in so that there is a club and a
 * squad for Fill to copy from; only a second client, started afterwards, sees the full lists. Both
 * tabs go through the same checks, and the sale comes last because it needs the tab for selling
 * and changes the counts.
 */
using Zel.Footballers;

namespace Zel.Tests;

/// <summary>A club whose squad and centre hold as many men as they ever can, at a real server.</summary>
public sealed class FullClubTests(StartTests.Server server) : IClassFixture<StartTests.Server>, IDisposable
{
    private const int Most = 250;

    private readonly string device = Directory.CreateTempSubdirectory("zel").FullName;

    private static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;

    public void Dispose() => Directory.Delete(device, recursive: true);

    [Fact]
    public void Every_man_is_found_and_the_last_one_is_sold()
    {
        // Fill reads the static squad and tables, which this sign-in provides.
        new GameClient(server.Installation, device).SignIn();
        Fill();
        var game = new GameClient(server.Installation, device);
        game.Open("PlayerList");
        var screen = game.World.Find<PlayerListScene>()!;

        foreach (var tab in new[] { PlayerListScene.UI_TYPE.FOR_IMPORT, PlayerListScene.UI_TYPE.FOR_SELL })
        {
            screen.ClickTab(tab);
            var all = ReadPages();
            // Counting the distinct men shows that no page repeats another's in place of someone
            // who is missing.
            Assert.Equal(Most, all.Distinct().Count());

            screen.OnClickSearch();
            game.Rest();
            // The last man is searched for because he stands on the last page, so a search limited
            // to the page in view would miss him.
            game.Type(all[^1].GetName());
            game.Press("C_FRIEND_BUTTON_SEARCH");
            game.Rest();
            Assert.Contains(all[^1], ReadPages());
            // The search is opened once more and left with Escape to lift it; otherwise the
            // filters below would work on its result.
            screen.OnClickSearch();
            game.Rest();
            game.PressKey(Engine.Key.Escape);

            var byPosition = new List<OwnedFootballerData>();
            // Four clicks go through the four positions and the fifth, after the comparison,
            // returns to all men. Together the four must give each man once, hence the comparison
            // of sorted ids.
            for (var position = 0; position < 4; position++)
            {
                screen.OnClickFilter();
                byPosition.AddRange(ReadPages());
            }
            Assert.Equal(all.Select(man => man.id).Order(), byPosition.Select(man => man.id).Order());
            screen.OnClickFilter();
        }

        // The order inside the tuple matters: ReadPages leaves the list on its last page, and only
        // then is the page number read. The last row in view is therefore the man called last.
        var (last, page, money) = (ReadPages()[^1], screen.Pages.Page, GameStateManager.UserData.Value!.game_point);
        Rows().Last().saleButtonObj.Click();
        game.Rest();
        game.Click<ListRow>();
        game.Press("C_PLAYERLIST_BUTTON_SELL");
        game.CloseDialog();
        // 249 men are left, and the list stays on the page where the player was.
        Assert.Equal((Most - 1, page), (Squad.Count, screen.Pages.Page));
        Assert.Equal(money + last.pcData!.sell_price, GameStateManager.UserData.Value!.game_point);
        Assert.DoesNotContain(last, ReadPages());

        // Gives the rows of the page in view only, and reads them when it is enumerated.
        IEnumerable<PlayerListPanel> Rows() =>
            Enumerable.Range(0, screen.playerList.List.Count).Select(row => screen.playerList.List.GetItem(row).Get<PlayerListPanel>()!);

        List<OwnedFootballerData> ReadPages()
        {
            var men = new List<OwnedFootballerData>();
            for (var number = 1; ; number++)
            {
                screen.OnClickPage(number);
                game.Rest();
                // A number past the end leaves the page where it was, and that ends the loop: with
                // three pages the request for a fourth finds Page still at 3, and the men of all
                // three are returned.
                if (screen.Pages.Page != number) return men;
                men.AddRange(Rows().Select(row => row.data));
            }
        }
    }

    /// <summary>Signs copies of one man under other names, behind the server's back.</summary>
    private void Fill()
    {
        var signed = Squad.Values.Select(man => man.footballer_id).ToHashSet();
        // Men already in the squad are left out, so that no copy doubles one of them, and so are
        // those who can't be sold, since the last in the list will be.
        var people = PcFootballerDataManager.AllData.Where(person => person.can_sell != 0 && !signed.Contains(person.id)).ToList();
        // The squad is topped up from the front of the list and the centre filled from its end.
        // With 20 men in the squad, 230 join it and 250 go to the centre.
        var newcomers = people.Take(Most - Squad.Count).Select(person => (person.id, Kind: OwnedFootballerType.Pc))
            .Concat(people.TakeLast(Most).Select(person => (person.id, Kind: OwnedFootballerType.Center)));

        // The pattern table has to exist before the first update, so its statement is put in
        // front. The null id lets each insert get a new one.
        server.Change(string.Concat(newcomers
            .Select(man => $"""
                update pattern set id = null, footballer_id = {man.id}, footballer_type = {(int)man.Kind};
                insert into footballers select * from pattern;
                """)
            .Prepend($"create temp table pattern as select * from footballers where id = {Squad.Keys.First()};")));
    }
}
