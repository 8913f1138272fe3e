/*
 * Lays out the top page and ties it to a new RtmPanelTop. The buttons and cards are made first,
 * with clicks that reach the panel through a variable filled in at the end. The page is then
 * created, and the panel is added to its tree together with the pieces it has to fill or switch.
 * RtmSwitches decides whether the exchange, the quick match and the stakes appear.
 */
using Zel.Engine;
using Zel.Home;
using Zel.Network;

namespace Zel.Live;

internal static class TopLayout
{
    private const float StripHeight = 76, CountWidth = 204, CardStep = 284, CardsY = 168, CampaignWidth = 480;

    public static SceneObject Create(NewsView news)
    {
        // The clicks are lambdas so that they read this variable when pressed. Passing
        // panel.OnClickHelp directly would fail here, while it is still null.
        RtmPanelTop panel = null!;
        LabelButton[] buttons =
        [
            LabelButton.InDialog("C_LIVE_HELP", 176, () => panel.OnClickHelp()),
            .. RtmSwitches.HasExchange ? [LabelButton.InDialog("C_MENUBAR_LABEL_EXCHANGE", 160, () => panel.OnClickExchange())]
                : Array.Empty<LabelButton>(),
            LabelButton.InDialog("C_LIVE_LINE_UP", 160, () => panel.OnClickTeamSignUp()),
        ];
        var page = RealtimeMatchSceneLayout.Page("C_LIVE_TITLE", () => panel.OnClickBack(), secondary: buttons);
        // The quick match has to stay last: the line below the array drops the last card when
        // there is none, and the opening plays its fourth step over the last card.
        RtmCard[] cards =
        [
            new("C_LIVE_JOIN_ROOM", TextDataManager.Change("C_LIVE_JOIN_ROOM_NOTE"), "login", () => panel.OnClickJoinTournament()),
            new("C_LIVE_CREATE", TextDataManager.Change("C_LIVE_CREATE_NOTE"), "trophy", () => panel.OnClickCreateTournament()),
            new(
                "C_LIVE_QUICK", TextDataManager.Format("C_LIVE_QUICK_NOTE", LiveRules.QuickSize.Clubs()), "bolt",
                () => panel.OnClickQuickMatch(), isPrimary: true),
        ];
        if (!RtmSwitches.HasQuickMatch) cards = cards[..^1];

        // Made even without stakes, since the panel requires both and fills them in; they are then
        // just not placed on the page.
        var (coins, tickets) = (new ItemPicture { Side = 44, NameWidth = 126 }, new ItemPicture { Side = 44, NameWidth = 126 });
        // Empty or a single object, so it can be placed here and spread into the opening's Rest
        // without a further check.
        SceneObject[] stakes = RtmSwitches.HasStakes ? [new("Counts") { Children = { Count(0, coins), Count(1, tickets) } }] : [];
        foreach (var counts in stakes) page.Body.Put(Edge.TopLeft, CountWidth / 2, StripHeight / 2, counts);

        // Empty until ShowCampaign writes the texts.
        var (goal, state) = (TextLine.Left("", TextStyles.Button, 330), TextLine.Right("", TextStyles.Label, 104));
        var meter = new MeterFace { Size = new(300, Theme.MeterHeight), Fill = Theme.Success };
        // The goal has one row, the meter and the count another. The meter is placed by its
        // middle, so half its width is added to line its left side up with the goal.
        var campaign = new Area(Piece.At(0, 0, new Panel { Size = new(CampaignWidth, StripHeight) }))
        { Size = new(CampaignWidth, StripHeight) }
            .Put(Edge.Left, Theme.RowPadding, 13, goal)
            .Put(Edge.Left, Theme.RowPadding + meter.Size.X / 2, -14, meter)
            .Put(Edge.Right, 68, -14, state)
            .Put(Edge.Right, 36, 0, Named("C_LIVE_CAMPAIGN",
                new() { Icon = "calendar", Size = new(Theme.HitMinimum), Clicked = () => panel.OnClickCampaign() }));
        page.Body.Put(Edge.TopRight, CampaignWidth / 2, StripHeight / 2, campaign.Root);
        // Centres the row for any number of cards: three stand at -284, 0 and 284, two at -142 and
        // 142. Dividing by 2f keeps the half that two cards need.
        foreach (var (place, card) in cards.Index())
            page.Body.Put(Edge.Bottom, (place - (cards.Length - 1) / 2f) * CardStep, CardsY, card.Button);
        // Three steps wide, 852, whether or not the quick match is there.
        var cover = Piece.At(0, 0, new Panel { Size = new(3 * CardStep, RtmCard.Size.Y) });
        cover.Children.Add(Piece.At(0, -30, -1, new EmptyState("lock", "C_LIVE_CLOSED")));
        page.Body.Put(Edge.Bottom, 0, CardsY, cover);

        // The tree has to exist before the panel is made, because the opening looks up the title
        // and the back button in it by name and takes it as its Stage.
        var tree = page.Create();
        // From here on the clicks work. The campaign strip and the cover are left out of Rest,
        // since the panel alone decides when they show.
        tree.Add(panel = new()
        {
            Page = page, newsView = news, Coins = coins, Tickets = tickets, GrayOut = cover,
            Campaign = campaign.Root, AchievementName = goal, AchievementState = state, Achievement = meter,
            Opening = new()
            {
                Stage = tree, Cards = cards, Title = tree.Child(nameof(Label))!,
                Rest = [tree.Child("Back")!, .. stakes, .. buttons.Select(button => button.Object)],
            },
        });
        return tree;
    }

    private static SceneObject Named(string name, LabelButton button) =>
        new(name) { LocalPosition = new(0, 0, -1), Components = { button } };

    private static SceneObject Count(int place, ItemPicture item)
    {
        // The first plate is centred on its parent, which is why the parent sits half a plate in
        // from the corner.
        var plate = Piece.At(place * (CountWidth + Theme.PanelGap), 0, new Panel { Size = new(CountWidth, StripHeight) });
        plate.Children.Add(Piece.At(Theme.PanelGap - CountWidth / 2, 0, -1, item));
        return plate;
    }
}
