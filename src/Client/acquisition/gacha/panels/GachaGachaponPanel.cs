using System.Collections;
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Acquisition;

/// <summary>Where drawn footballers are presented, in the club's own kit.</summary>
internal sealed class GachaGachaponPanel : Component
{
    /// <param name="ended">Hears whether the player wants to see no more.</param>
    public void setup(PcFootballerData man, bool showAllSkip, bool isShowEffect, Action<bool> ended) =>
        Run(Present(man, showAllSkip, isShowEffect, ended));

    protected override void OnCreate() => PlayerGetLayout.AddStadium(Object);

    /// <summary>It begins out of the dark, where nobody sees that each part of the work has a frame of its own.</summary>
    private IEnumerator Present(PcFootballerData man, bool showAllSkip, bool isShowEffect, Action<bool> ended)
    {
        var club = GameStateManager.UserData.Value!;
        var kit = man.position_id == FootballerPositionType.GK ? club.keeper_uniform : club.field_uniform;
        var presentation = World.Create(PlayerGetScene.Template, Object).Get<PlayerGetScene>()!;
        yield return null;
        presentation.Prepare(man, kit);
        yield return null;
        presentation.StartAction(man, kit, showAllSkip, isShowEffect, (scene, _, isAllSkip) =>
        {
            scene.Object.Destroy();
            ended(isAllSkip);
        });
    }
}
