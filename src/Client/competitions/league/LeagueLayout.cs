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
        var scene = new LeagueManager { Page = page, Promotion = new(), Fixture = new(), CostLine = new() };
        (play.Clicked, cup.Clicked) = (scene.GoToLockerRoom, scene.GoToRepresentation);
        scene.Promotion.PutInto(page.Body);
        scene.Fixture.PutInto(page.Body);
        page.Foot.Put(Edge.Left, 0, 0, scene.CostLine);
        return [InterfaceCamera.Create(), .. GameResultScreen.Before(page.Create(scene))];
    }
}
