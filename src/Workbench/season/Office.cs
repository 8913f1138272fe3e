/*
 * Does the simulated player's chores away from the pitch: in-box, greetings, draws, sales,
 * lessons, line-up, shop, combining and trades. Each public method stands alone and takes the
 * running GameClient; it visits its screen, acts through the buttons there and leaves early when
 * there is nothing to gain. What he decides on comes from the game's own data, such as Own, Squad
 * and the item counts, and not from what is written on the screen. LineUp is the longest way, as
 * it swaps men first and then hands those with enough points to SpendPoints.
 */
using Zel.Acquisition;
using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using Zel.Match;
using Zel.Social;
using Zel.Workbench.Journeys;
using static Zel.Workbench.Journeys.ItemSteps;

namespace Zel.Workbench;

/// <summary>The diligent player at his desk.</summary>
internal static class Office
{
    private const int FreePlaces = 6, MostDraws = 2, MostGreetings = 10, PointsWorthTheWay = 4, Savings = 10_000;
    private const int BronzeTicket = 11, TicketRecipe = 1, TicketsInRecipe = 3, TrainingBook = 20, YouthCoach = 41;

    public static void Collect(GameClient game)
    {
        game.Visit(GameScene.Inbox);
        if (game.PressAny("C_COMMON_GET_ALL")) game.CarryOn();
        // The count is taken once and falls with each round, so five entries mean at most five
        // rounds, even if one of them cannot be removed.
        for (var left = Own.user_box_cnt; left > 0 && InBoxJourney.Rows(game).Any(row => row.mItemData.IsFootballer()); left--)
        {
            // A full squad cannot take another man, so he is sold straight from the in-box.
            if (Squad.Count < Own.max_footballer_cnt) InBoxJourney.Act(game, entry => entry.IsFootballer());
            else InBoxJourney.SellFootballer(game);
            game.Rest();
            game.PressAny(Yes);
            game.CarryOn();
        }
    }

    public static void Greet(GameClient game)
    {
        game.Visit(GameScene.Friends);
        FriendsJourney.Turn(game, "FRIENDS");
        game.Rest();
        for (var row = 0; row < MostGreetings && game.PressAny("C_FRIEND_LABEL_BUTTON_INVITED_ACCEPT", "GREETING_SKIP"); row++)
            game.CarryOn();
    }

    /// <summary>He spends tickets and friend points, takes the day's first prices, and keeps some money.</summary>
    public static void Scout(GameClient game)
    {
        game.Visit(GameScene.Gachapon);
        // Draws of one category that are paid with the same item count as one, and only the first
        // in the list is played.
        foreach (var draw in GachaGroupDataManager.MakeList().DistinctBy(draw => (PriceOf(draw).Item, draw.Category)))
        {
            for (var plays = 0; plays < MostDraws && Wants(PriceOf(draw), plays); plays++)
            {
                DrawsJourney.Choose(game, $"GachListItem{draw.id}");
                game.Press(DrawsJourney.Start);
                DrawsJourney.Skip(game);
                game.CarryOn("the man", () => game.CanPress(DrawsJourney.Back));
                game.Press(DrawsJourney.Back);
            }
        }

        static GachaPrice PriceOf(GachaGroupData draw) => new(draw, ClientState.Current.Now);

        // A friend draw is tried once without a look at the purse, and again only if the running
        // price is held. A premium draw is played once, while its first price is below the usual
        // one. Silver needs savings of 10,000, and other draws are played only for tickets.
        // MostDraws ends all of them after two.
        static bool Wants(GachaPrice price, int plays) => price.Draw.Category switch
        {
            GachaCategory.FRIEND => plays == 0 || GachaPurse.Held(price) >= price.Running,
            GachaCategory.PREMIUM => plays == 0 && price.Draw.init_price < price.Draw.price && GachaPurse.Held(price) >= price.First,
            GachaCategory.SILVER => plays == 0 && GachaPurse.Held(price) >= Savings,
            _ => price.Payment == GachaPayment.Ticket && GachaPurse.getRest(price) > 0,
        };
    }

    /// <summary>He sells his weakest reserves, but no keeper: cups with rules of their own may need one.</summary>
    public static void MakeRoom(GameClient game)
    {
        // With 46 men and room for 50, 46 + 6 - 50 = 2 men have to go; with 44 or fewer nothing
        // happens.
        var surplus = Squad.Count + FreePlaces - Own.max_footballer_cnt;
        if (surplus <= 0) return;
        game.Visit(GameScene.PlayerList);
        var reserves = Squad.Values.Where(man => GameStateManager.TeamData.Value!.reserves.Contains(man.id));
        // The choice is put into an array before the first sale, because the sales change the
        // squad that the query reads.
        foreach (var man in reserves.Where(man => !man.IsGk() && PresentMessenger.ReasonOf(man) is null)
            .OrderBy(man => man.GetTotal()).Take(surplus).ToArray())
            SquadJourney.SellFor(game, man, reward: 0);
    }

    /// <summary>A book or a coach a day goes to the starter with the most stars.</summary>
    public static void Coach(GameClient game)
    {
        // The book is looked for before the coach. Find gives 0 when neither is held, which the
        // pattern turns away.
        if (Array.Find([TrainingBook, YouthCoach], id => Held(id) > 0) is not (> 0 and var item)) return;
        var pupil = GameStateManager.TeamData.Value!.fieldPlayers.Select(id => Squad[id])
            .Where(man => man.level < man.levelMax && FootballerItems.IsCandidate(ItemDataManager.Get(item), man))
            .MaxBy(man => man.GetRarity());
        if (pupil is null) return;
        game.Visit(GameScene.Inventory);
        // The number held is noted beforehand, because its fall is the sign that the lesson has
        // been booked.
        var held = Held(item);
        game.GiveTo(item, pupil);
        game.Answer(Yes);
        game.WaitFor("the lesson", () => Held(item) < held);
        game.Rest();
        while (game.Dialog != null) game.Answer(game.CanPress(Ok) ? Ok : "C_COMMON_BUTTON_NO");
        game.Escape();
    }

    /// <summary>Each starter makes way for a stronger man of his position, and spends his points.</summary>
    public static void LineUp(GameClient game)
    {
        game.CarryOn();
        game.Open("Team");
        var screen = TeamManager.Instance!;
        var side = screen.playerTeam;
        // The swaps change the side, so the loop runs over a copy of the starters.
        foreach (var starter in side.Starters.ToArray())
        {
            var best = side.reserves.Concat(side.subPlayers).OfType<Player>()
                .Where(man => RecordOf(man).pcData!.position_id == RecordOf(starter).pcData!.position_id)
                .MaxBy(man => RecordOf(man).GetTotal());
            // At equal strength the starter stays, which spares a swap that gains nothing.
            if (best is null || RecordOf(best).GetTotal() <= RecordOf(starter).GetTotal()) continue;
            screen.ChangeObjects(new(best, starter));
            TeamJourney.WaitForTheScreen(game);
        }
        // The starters are read again after the swaps, so men who have just come in spend their
        // points too. Fewer than four points are left to gather.
        foreach (var man in side.Starters.Where(man => man.AllocatablePt >= PointsWorthTheWay).ToArray()) SpendPoints(game, man);
        game.Click("Bar/Return Button");
        game.CarryOn("the way back", () => game.World.Level != "Team");

        static OwnedFootballerData RecordOf(Player man) => Squad[man.NumberInTheClub];
    }

    /// <summary>He buys what the shop shows first: a training drink.</summary>
    public static void Shop(GameClient game)
    {
        game.Visit(GameScene.Shop);
        if (Own.Money < game.World.Find<ShopScene>()!.Shelf.Order!.Offer.money_price) return;
        game.Press("C_SHOP_BUTTON_BUY");
        game.Press("C_SHOP_BUTTON_BUY");
        game.Escape();
    }

    public static void Combine(GameClient game)
    {
        if (Held(BronzeTicket) < TicketsInRecipe) return;
        game.Visit(GameScene.ItemCombine);
        ExchangeJourney.Select(game, TicketRecipe);
        ExchangeJourney.Confirm(game, "ticket");
    }

    /// <summary>He answers a friend's offer with a reserve, or offers one himself and takes what comes back.</summary>
    public static void Trade(GameClient game)
    {
        // A club that is not established has no trades, so he does not even open the screen.
        if (!Own.IsEstablished) return;
        game.Visit(GameScene.Trade);
        // Whether a friend's offer was waiting decides the buttons and the generosity of all that
        // follows.
        var isAsked = game.PressAny(TradeJourney.View);
        game.Press(isAsked ? TradeJourney.GoAhead : "C_TRADE_REQUEST_BUTTON");
        TradeJourney.Compose(game, men: 1, drinks: "0", isGenerous: isAsked);
        game.Press(isAsked ? TradeJourney.GoAhead : "C_TRADE_OK");
        InBoxJourney.Agree(game);
        game.CarryOn();
        game.Leap(TimeSpan.FromMinutes(2));
        game.Visit(GameScene.Top);
        // Visit does not reload a scene that is already showing. The detour by the top page opens
        // the trades anew, so that an answer given in the two minutes can appear.
        game.Visit(GameScene.Trade);
        if (game.PressAny(TradeJourney.View)) TradeJourney.Decide(game, TradeJourney.GoAhead, "C_TRADE_COMPLETE_MESSAGE");
    }

    private static void SpendPoints(GameClient game, Player man)
    {
        TeamProfiles.Open(TeamManager.Instance!, man);
        game.Click<LabelButton>(button => button.Kind == ButtonKind.Primary);
        game.WaitFor("the points", () => game.CanPress("C_PROFILE_BUTTON_CANCEL"));
        game.Rest();
        // He goes on where he stopped last time, or the last abilities would get none.
        var learned = Squad[man.NumberInTheClub].GetParamTotal();
        // The rows are gathered anew for each point, since a plus may be switched off by the last
        // one; with none left the loop ends. A man with 17 learned points and five open rows
        // begins at 17 % 5 = 2, then goes on with 3, 4 and 0.
        for (var point = learned; game.World.FindAll<PointRow>().Where(row => row.Plus.controlIsEnabled).ToArray() is [_, ..] rows; point++)
        {
            rows[point % rows.Length].Plus.Click();
            game.Step();
        }
        game.Press(Ok);
        game.Rest();
        // Spending points may bring up the mission board, which has to be followed until it is
        // normal again before Escape can lead out.
        if (MissionBoard.IsOpen) new Pupil(game).Follow("the board", () => game.World.Find<Tutorial2Scene>()!.isNormal);
        while (game.IsCovered || !game.IsFree) game.Escape();
    }
}
