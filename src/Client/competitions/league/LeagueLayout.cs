/*
 * Assembles the league scene: it makes the page with its buttons, hands both to a LeagueManager,
 * and places that manager's panels on the page.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Competitions;

internal static class LeagueLayout
{
    [Level("League")]
    private static IEnumerable<SceneObject> Build()
    {
        var play = LabelButton.InDialog("C_LEAGUE_BUTTON_PLAY", 220, () => { }, ButtonKind.Primary);
        var cup = LabelButton.InDialog("C_LEAGUE_BUTTON_CUP", 150, () => { });
        var page = new PageFrame { HasGround = false, Primary = play, Secondary = [cup] };
        var excuse = TextLine.Centre("", TextStyles.Body with { Colour = Theme.Muted }, 410);
        // The manager needs the page, and the page needs the buttons, so the buttons begin with
        // empty or no-op clicks and get the manager's methods only after this line.
        var scene = new LeagueManager { Page = page, Promotion = new(), Fixture = new(), CostLine = new(), Excuse = excuse };
        (play.Clicked, cup.Clicked) = (scene.GoToLockerRoom, scene.GoToRepresentation);
        scene.Promotion.PutInto(page.Body);
        scene.Fixture.PutInto(page.Body);
        page.Body.Put(Edge.Bottom, 0, 0, excuse)
            .Fit(size => excuse.Object.LocalPosition = new(size.X / 4, Fixture.Height * .7f - size.Y / 2, -4));
        page.Foot.Put(Edge.Left, 0, 0, scene.CostLine);
        return [InterfaceCamera.Create(), .. GameResultScreen.Before(page.Create(scene, new LockerRoom(scene)))];
    }
}
