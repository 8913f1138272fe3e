/*
 * Plays the arrival of a new footballer in a loop over the rarities. Stage signs in and returns a
 * host whose start action adds the stadium and calls Present. Present runs one scene and, in its
 * callback, removes it and calls itself with the next rarity.
 */
using Zel.Club;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>
/// A new footballer runs out, without a server. The last picture stands after about ten seconds; a click brings the next rarity.
/// </summary>
internal static class PresentationStages
{
    private const int Rarities = 7;

    [Level("New footballer", IsStage = true)]
    private static IEnumerable<SceneObject> Icon() => Stage(6);

    [Level("New footballer of two stars", IsStage = true)]
    private static IEnumerable<SceneObject> Regular() => Stage(2);

    [Level("New footballer of seven stars", IsStage = true)]
    private static IEnumerable<SceneObject> Legend() => Stage(7);

    private static SceneObject[] Stage(int rarity)
    {
        StageSquad.SignIn();
        var host = new SceneObject("Presentation");
        host.Add(new AtStart(() =>
        {
            GameStateManager.SetUseFullScreen(true);
            PlayerGetLayout.AddStadium(host);
            Present(host, rarity);
        }));
        return [InterfaceCamera.Create(), host];
    }

    private static void Present(SceneObject host, int rarity)
    {
        // Takes the first forward of the rarity and throws if there is none, so each rarity from 1
        // to 7 needs one.
        var man = PcFootballerDataManager.AllData.First(one => one.rarity_id == rarity && one.position_id == FootballerPositionType.FW);
        host.World!.Create(PlayerGetScene.Template, host).Get<PlayerGetScene>()!.StartAction(
            man, ClientState.Current.User!.field_uniform, showAllSkip: true, isShowEffect: rarity == Rarities, (scene, _, _) =>
            {
                scene.Object.Destroy();
                // Counts round from 1 to 7: 6 gives 7, and 7 gives 7 % 7 + 1 = 1.
                Present(host, rarity % Rarities + 1);
            });
    }
}
