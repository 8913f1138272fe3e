/*
 * Builds the levels of the day cup and the night cup with one method, which takes the words and
 * the choice of buttons from the CupSeries. Buttons, tabs and the request guard are made first,
 * then the scene that holds them, and last the areas into which the scene's views are put. The day
 * cup alone gets a button for signing up.
 */
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using Zel.Match;

namespace Zel.Competitions;

internal static class CupLayout
{
    private const float BarLeft = 220, CostGap = 28;

    [Level("RepresentationGame")]
    private static IEnumerable<SceneObject> BuildCup() => Build(CupSeries.Day);

    [Level("NightRepresentationGame")]
    private static IEnumerable<SceneObject> BuildNightCup() => Build(CupSeries.Night);

    private static IEnumerable<SceneObject> Build(CupSeries series)
    {
        // The callbacks below capture this variable and not its value, so they reach the scene
        // that is assigned further down. None of them may run before that.
        RepresentationGameScene scene = null!;
        var next = LabelButton.InDialog("C_CUP_BUTTON_NEXT", 220, () => scene.OnClickNextButton(), ButtonKind.Primary);
        var signUp = series.IsDay ? LabelButton.InDialog("C_CUP_DECK_SIGN_UP_BUTTON", 220, () => scene.OnClickTeamSignUpButton()) : null;
        var tabs = HelperKind.Cup.CreateTabs(mayLeave: () => !scene.IsLocked);
        var page = new PageFrame
        {
            Title = series.Title, HasMenu = false, Back = () => scene.OnClickBackButton(), Tabs = tabs,
            Primary = next, Secondary = signUp is null ? [] : [signUp],
        };
        var news = World.Current.Catalogue.Template(NewsViewLayout.Template)!;
        // Minus one is State.NONE: the scene counts as locked until its arrival brings in the
        // first panel.
        var panels = new PanelManager { InitialPanel = -1, ShowsEverything = false };
        var (bar, cost) = (TextLine.Right("", TextStyles.BodyLarge, 0), new MatchCostLine());
        var guard = new RequestGuard(page.Body.Root.Add(panels));
        var refill = new HealItemButton(guard, CostProcess.CostType.Cup) { IsIgnored = () => scene.IsLocked }.Button;
        scene = new(series, guard)
        {
            Panels = panels, Top = new(series), newsView = news.Get<NewsView>()!,
            Controls = new()
            {
                Tabs = tabs, LabelBar = bar, NextButton = next, ItemButton = refill, TeamSignUpButton = signUp, CostLine = cost,
            },
        };
        // The text gets what the head leaves beside the first 220: 780 of a width of 1000, and 0
        // rather than a negative width when the head is narrower.
        page.Head.Put(Edge.Right, 0, 0, bar).Fit(size => bar.textWidth = MathF.Max(size.X - BarLeft, 0));
        page.Foot.Put(Edge.Left, refill.Size.X / 2 + Slant.Overhang(refill.Size.Y), 0, refill)
            .Put(Edge.Left, refill.Size.X + CostGap, 0, cost);
        // Each call of Panel appends to the manager, and the scene casts the index to its State.
        // So the four must stay in the order TOP, RECORD, MYPAGE, MATCH.
        scene.Top.PutInto(Panel("Top"), scene);
        scene.History.View.PutInto(Panel("Record"), scene.History);
        scene.MyPage.View.PutInto(Panel("My page"), scene.MyPage.OnClickFriendPlayer);
        scene.Match.View.PutInto(Panel("Match"));
        return [InterfaceCamera.Create(), .. GameResultScreen.Before(page.Create(scene)), news];

        // The manager slides a panel by its object, so the area that follows the window lies one further out.
        Area Panel(string name)
        {
            var panel = new Area(name);
            page.Body.Inside(name, size => (0, Theme.RowGap, size.X, size.Y - Theme.RowGap)).Fit(size => panel.Size = size)
                .Root.Children.Add(panel.Root);
            scene.Panels.Panels.Add(panel.Root);
            return panel;
        }
    }
}
